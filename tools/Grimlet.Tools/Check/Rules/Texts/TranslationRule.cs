using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>Every tip is in every language, with the same placeholders and markup, and every translation belongs to a tip.</summary>
public sealed class TranslationRule : ICheckRule
{
    private static readonly Regex s_token = new(@"\{\d+|</?[a-z]+(=[^>]*)?>|[{}]");

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        foreach (string language in Translations.Languages)
        {
            foreach (var tip in UntranslatedVerb.Find(content, language))
                report.Add(tip.Source, $"the tip {tip.id} is missing from {Translations.FileOf(language)}");

            foreach (var translated in Translations.Read(content, language))
            {
                if (tips.Get(translated.id) is not { } tip)
                    report.Add(translated.Source, $"there is no tip {translated.id}; remove the row");
                else if (!TokensOf(tip.txtcontent).SetEquals(TokensOf(translated.In(language))))
                    report.Add(translated.Source, $"the placeholders and markup must be those of \"{tip.txtcontent}\"");
            }
        }
    }

    private static HashSet<string> TokensOf(string text) => [.. s_token.Matches(text).Select(token => token.Value)];
}
