/*
 * Reads the rows of each listed language and looks up their tips by id. A row without a tip is
 * reported; otherwise the tokens of both texts must form the same set, whatever their order or
 * number.
 */
using System.Text.RegularExpressions;
using Grimlet.Game;

namespace Grimlet.Tools;

/// <summary>A translation belongs to a tip, and has that tip's placeholders and markup.</summary>
public sealed class TranslationRule : ICheckRule
{
    /// <summary>
    /// Takes a placeholder whole, format included, so "{0:F1}" and "{0}" differ. A brace outside a
    /// placeholder is a token by itself.
    /// </summary>
    private static readonly Regex Token = new(@"\{\d+[^}]*\}|</?[a-z]+(=[^>]*)?>|[{}]");

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        foreach (string language in Translations.Languages)
        {
            foreach (var translated in Translations.Read(content, language))
            {
                if (tips.Get(translated.id) is not { } tip)
                    report.Add(translated.Source, $"there is no tip {translated.id}; remove the row");
                else if (!TokensOf(tip.txtcontent).SetEquals(TokensOf(translated.In(language))))
                    report.Add(translated.Source, $"the placeholders and markup must be those of \"{tip.txtcontent}\"");
            }
        }
    }

    private static HashSet<string> TokensOf(string text) => [.. Token.Matches(text).Select(token => token.Value)];
}
