using System.Text;
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>
/// Every tip can be filled, every tip constant in code has a row, and each caller passes as many values as its tip takes.
/// </summary>
public sealed class TipsInCodeRule : ICheckRule
{
    private static readonly Regex s_constant = new(@"const int (?<name>Tip[A-Z]\w*|\w+Tip) = (?<id>\d+);");

    // A call with a named tip; each further argument is one capture of "value", whatever brackets and strings it holds.
    private static readonly Regex s_call = new(
        """
        (?:Tip\.Text\(|FloatingTip\.Show\(|MsgIds\.ShowGameTipsByID(?:AndParam)?,\s*)
        (?:(?<owner>\w+)\.)?(?<name>\w+)
        (?:,(?<value>(?>"[^"]*"|[^,()\[\]"]|(?<open>[(\[])|(?<-open>[)\]])|(?(open),|(?!)))+))*
        \)
        """,
        RegexOptions.IgnorePatternWhitespace);

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        foreach (var tip in tips.items.Where(tip => ValuesTaken(tip) is null))
            report.Add(tip.Source, "a brace is no placeholder: write {0}, {1} and so on, or double it");

        var files = SourceFile.Beside(content);
        var constants = new Dictionary<(string Class, string Name), TipsItem>();
        foreach (var (file, constant) in Find(files, s_constant))
        {
            if (tips.Get(int.Parse(constant.Groups["id"].Value)) is { } tip)
                constants[(file.ClassName, constant.Groups["name"].Value)] = tip;
            else
                report.Add(file.PlaceOf(constant.Index), $"the tip {constant.Groups["id"]} has no row in tables/Tips");
        }

        foreach (var (file, call) in Find(files, s_call))
        {
            string owner = call.Groups["owner"].Success ? call.Groups["owner"].Value : file.ClassName;
            int passed = call.Groups["value"].Captures.Count;
            if (constants.TryGetValue((owner, call.Groups["name"].Value), out var tip) && ValuesTaken(tip) != passed)
                report.Add(tip.Source, $"the tip takes {ValuesTaken(tip)} values, but {file.PlaceOf(call.Index)} passes {passed}");
        }
    }

    private static IEnumerable<(SourceFile File, Match Match)> Find(IEnumerable<SourceFile> files, Regex pattern) =>
        files.SelectMany(file => pattern.Matches(file.Text).Select(match => (file, match)));

    /// <summary>Null for a text that is no valid format.</summary>
    internal static int? ValuesTaken(TipsItem tip)
    {
        try
        {
            return CompositeFormat.Parse(tip.txtcontent).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
