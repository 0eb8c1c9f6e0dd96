using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Gives a translator the tips that a language still lacks.</summary>
public sealed class UntranslatedVerb : IVerb
{
    /// <summary>The tips with words that have no text in a language, in the order in which their features wrote them.</summary>
    public static IEnumerable<TipsItem> Find(ContentLibrary content, string language) => content.Catalog<TableCatalog>().Get<Tips>().items
        .Where(tip => tip.Column<string>(language) is "" && tip.txtcontent.Any(char.IsLetter))
        .OrderBy(tip => tip.Source.File, StringComparer.Ordinal).ThenBy(tip => tip.Source.Line);

    public Command Describe()
    {
        var language = new Argument<string>("CODE") { Description = "A language other than English." }.AcceptOnlyFromAmong(
            [.. Translations.Languages]);
        var command = new Command("untranslated", "Print the tips that a language lacks, by the file that they come from.") { language };
        command.SetAction(result =>
        {
            foreach (var file in Find(ContentLibrary.Shipped, result.GetRequiredValue(language)).GroupBy(tip => tip.Source.File))
            {
                string rows = TableCsv.Write(file, [.. TableColumn.Of(typeof(TipsItem)).Take(2)]);
                Console.Write($"# {Path.GetFileNameWithoutExtension(file.Key)}{rows[rows.IndexOf('\n')..]}");
            }
        });
        return command;
    }
}
