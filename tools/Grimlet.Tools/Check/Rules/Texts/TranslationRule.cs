/*
 * Checks the translation files against the Tips table. LanguagesWithFile compares the listed
 * languages with the files, the settings menu and the name table, and hands on those that have a
 * file. Check then counts the tips a language lacks and compares each translated row with its tip
 * by the tokens of both texts.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>
/// Every language has its file, its names and its place in the settings. Every tip is in every language, with the same placeholders and
/// markup, and every translation belongs to a tip.
/// </summary>
public sealed class TranslationRule : ICheckRule
{
    /// <summary>
    /// Takes a placeholder only up to its number, so "{0:F1}" and "{0}" both give "{0" and "}", and
    /// a translation may format a value differently. A tag counts with its value.
    /// </summary>
    private static readonly Regex s_token = new(@"\{\d+|</?[a-z]+(=[^>]*)?>|[{}]");

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        // LanguagesWithFile is an iterator, so its own reports are made while this loop runs.
        foreach (string language in LanguagesWithFile(content, report))
        {
            // One report with the count stands for all missing tips of the language.
            if (UntranslatedVerb.Find(content, language).Count() is > 0 and int missing)
            {
                report.Add(
                    new SourceLocation(Translations.FileOf(language), 1),
                    $"tips are missing here: {missing}. Print them with ./tool.sh untranslated {language}");
            }

            foreach (var translated in Translations.Read(content, language))
            {
                if (tips.Get(translated.id) is not { } tip)
                    report.Add(translated.Source, $"there is no tip {translated.id}; remove the row");
                else if (!TokensOf(tip.txtcontent).SetEquals(TokensOf(translated.In(language))))
                    report.Add(translated.Source, $"the placeholders and markup must be those of \"{tip.txtcontent}\"");
            }
        }
    }

    private static IEnumerable<string> LanguagesWithFile(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var names = tables.Get<RandomName>().items[0];
        var menu = tables.Get<GeneralConfig>()[GeneralConfigConstVal.LANGUAGE_LIST];
        // The list holds three entries per language, the second of which is compared with the
        // language's name here.
        string[] offered = [.. menu.contents.Chunk(3).Select(entry => entry[1])];
        string[] files = [.. content.Files(Translations.Folder, ".csv")];
        foreach (string file in files.Except(Translations.Languages.Select(Translations.FileOf)))
            report.Add(new SourceLocation(file, 1), "Translations.Languages in the code does not list this language");

        foreach (string language in Translations.Languages)
        {
            if (!offered.Contains(language))
                report.Add(menu.Source, $"the player cannot choose the language {language}");
            if (names.Column<object>(language) is not string { Length: > 0 })
                report.Add(names.Source, $"there are no names in the language {language}");
            // A language without a file is reported but not yielded, so Check does not try to read
            // it.
            if (files.Contains(Translations.FileOf(language)))
                yield return language;
            else
                report.Add(menu.Source, $"{Translations.FileOf(language)} is missing");
        }
    }

    private static HashSet<string> TokensOf(string text) => [.. s_token.Matches(text).Select(token => token.Value)];
}
