/*
 * Checks the rows of GeneralConfig by themselves for decimal commas and impossible dates, then
 * searches the source files for mentions of GeneralConfigConstVal constants. Each mention is
 * turned into its key by s_keys; a key without a row is reported at the mention, and a row that
 * exists is parsed by Read as the calling code would parse it.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>Every general setting that code names has a row, which holds what its reader parses, with points in its decimals and dates that exist.</summary>
public sealed class SettingsInCodeRule : ICheckRule
{
    /// <summary>
    /// In "GeneralSetting.Int(GeneralConfigConstVal.NAME" the reader is "Int", the owner
    /// "GeneralConfigConstVal." with its point, and the name "NAME". Reader and owner may be
    /// missing.
    /// </summary>
    private static readonly Regex s_mention = new(@"(?:GeneralSetting\.(?<reader>\w+)\()?(?<owner>\b\w+\.)?\b(?<name>[A-Z]\w+)\b");

    /// <summary>
    /// Matches "1,5" but not "1,2,3", so longer lists of numbers pass.
    /// </summary>
    private static readonly Regex s_decimalComma = new(@"^-?\d+,\d+$");

    /// <summary>
    /// Only the start is fixed, so a time may follow. A thirtieth of February has this form but
    /// fails to parse, and is reported.
    /// </summary>
    private static readonly Regex s_date = new(@"^\d{4}-\d+-\d+");

    /// <summary>The keys by their constants' names. The repair price's is only the stem of a key for each camp level.</summary>
    private static readonly Dictionary<string, string> s_keys = typeof(GeneralConfigConstVal).GetFields()
        .Where(field => field.Name != nameof(GeneralConfigConstVal.CAMP_REPAIRLEVEL))
        .ToDictionary(field => field.Name, field => (string)field.GetRawConstantValue()!);

    public void Check(ContentLibrary content, ContentReport report)
    {
        var settings = content.Catalog<TableCatalog>().Get<GeneralConfig>();
        foreach (var row in settings.items.Where(HasDecimalComma))
            report.Add(row.Source, $"the setting {row.id} has a comma in its number: write a point");
        foreach (var row in settings.items.Where(HasImpossibleDate))
            report.Add(row.Source, $"the setting {row.id} names a day that does not exist");

        foreach (var file in SourceFile.Beside(content).Where(file => file.Text.Contains(nameof(GeneralConfigConstVal))))
        {
            bool imported = file.Text.Contains($"using static {typeof(GeneralConfigConstVal).FullName};");
            foreach (Match mention in s_mention.Matches(file.Text))
            {
                string owner = mention.Groups["owner"].Value;
                // A bare name counts only where the constants are imported; behind any other owner
                // it means something else.
                bool isSetting = owner == $"{nameof(GeneralConfigConstVal)}." || (imported && owner.Length == 0);
                if (!isSetting || !s_keys.TryGetValue(mention.Groups["name"].Value, out string? key))
                    continue;

                // Where no reader was matched its name is empty, and Read then parses nothing:
                // having the row is enough.
                if (settings.Get(key) is { } row)
                    report.Try(() => Read(row, mention.Groups["reader"].Value));
                else
                    report.Add(file.PlaceOf(mention.Index), $"the setting {key} has no row: add one to tables/GeneralConfig");
            }
        }
    }

    /// <summary>Unless it is quoted, the comma parts the number into both cells.</summary>
    private static bool HasDecimalComma(GeneralConfigItem row) =>
        s_decimalComma.IsMatch(row.contents is [var rest] ? $"{row.content},{rest}" : row.content);

    private static bool HasImpossibleDate(GeneralConfigItem row) =>
        row.contents.Append(row.content).Any(text => s_date.IsMatch(text) && !DateTime.TryParse(text, out _));

    /// <summary>
    /// The result is thrown away, as the parsing is done only for the exception it raises on bad
    /// content.
    /// </summary>
    private static void Read(GeneralConfigItem row, string reader) => _ = reader switch
    {
        nameof(GeneralSetting.Int) => row.Int(),
        nameof(GeneralSetting.Float) or nameof(GeneralSetting.Double) => row.Double(),
        nameof(GeneralSetting.Ints) => row.Ints(),
        nameof(GeneralSetting.Floats) or nameof(GeneralSetting.Doubles) => row.Doubles(),
        nameof(GeneralSetting.IntPairs) => row.IntPairs(),
        _ => (object)row,
    };
}
