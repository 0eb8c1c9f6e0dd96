/*
 * Reads the tables as formatted text and reports the cells that hold a negative number, except in
 * the one column per table that s_meaningful exempts. The public Check gives each table type a Try
 * of its own; the private one picks the columns once and then scans the rows.
 */
using System.Globalization;

namespace Grimlet.Tools;

/// <summary>A number is negative only where that has a meaning. A negative price would pay the buyer, and a negative reward take away.</summary>
public sealed class NegativeNumbersRule : ICheckRule
{
    private static readonly Dictionary<Type, string> s_meaningful = new()
    {
        [typeof(CampShop)] = "limitButTimes",
        [typeof(FightBuff)] = "fightBuffValue",
        [typeof(Item)] = "maxnum",
        [typeof(NewbieGuide)] = "tips_y",
        [typeof(Game.Data.Wave)] = "SpeedParam",
        [typeof(WeaponCore)] = "itemId",
    };

    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var type in TableCatalog.TableTypes)
            report.Try(() => Check(content.Catalog<TableCatalog>().Get(type), report));
    }

    private static void Check(Table table, ContentReport report)
    {
        // A table without an entry yields null, which equals no column name, so its columns are
        // all checked.
        var columns = TableColumn.Of(table.RecordType).Where(column => s_meaningful.GetValueOrDefault(table.GetType()) != column.Name).ToList();
        foreach (var row in table.Records)
        {
            // A list is split at its bars: "5|-2|3" is reported once, because of its middle part.
            foreach (var column in columns.Where(column => column.Format(row).Split('|').Any(IsNegative)))
                report.Add(row.Source, $"{column.Name} is {column.Format(row)}, but a negative number means nothing there");
        }
    }

    /// <summary>
    /// The parse lets texts pass that merely begin with a hyphen.
    /// </summary>
    private static bool IsNegative(string cell) =>
        cell.StartsWith('-') && double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
}
