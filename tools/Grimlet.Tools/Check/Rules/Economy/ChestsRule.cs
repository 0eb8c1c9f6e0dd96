/*
 * Groups the rows of the table Drop into chests by id and tests each row's layout and item, then
 * tests the clearance box in the general settings. IsChest also serves EmptyCellRule, which leaves
 * chest rows out of its own comparison of rate and prop.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>The chests and the clearance box hold what their screens can draw and show.</summary>
public sealed class ChestsRule : ICheckRule
{
    private const int RowsPerChest = 10000;
    private const int FirstChest = 20;
    private const int LastChest = 23;
    private const int ClearancePrizes = 8;

    /// <summary>
    /// The division drops the last four digits: 210003 gives 21, which is a chest, and 240000 gives
    /// 24, which is not.
    /// </summary>
    internal static bool IsChest(DropItem row) => row.id / RowsPerChest is >= FirstChest and <= LastChest;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var chests = tables.Get<Drop>().items.GroupBy(row => row.id / RowsPerChest);
        foreach (var chest in chests.Where(chest => IsChest(chest.First())))
        {
            // The first row's rate sets the number of tiers for the whole chest. With 3 tiers each
            // row's prop needs 7 entries: the item and three pairs of counts.
            int tiers = chest.First().rate.Length;
            foreach (var row in chest)
            {
                if (row.prop.Length != 2 * tiers + 1)
                    report.Add(row.Source, $"list an item, then its lowest and highest count for each of the chest's {tiers} tiers");
                else if (!HasChestEffect(int.Parse(row.prop[0])))
                    report.Add(row.Source, $"a chest cannot show item {row.prop[0]}: use a currency, a chip or a camp resource");
            }
        }

        var box = tables.Get<GeneralConfig>()[CLEARANCE_BOX_CONTENT];
        if (box.content.Split(',').Length != 2 * ClearancePrizes || box.contents.Length != ClearancePrizes)
            report.Add(box.Source, $"give the clearance box {ClearancePrizes} pairs of item and count, and as many weights");
    }

    private static bool HasChestEffect(int itemId) =>
        itemId is (>= SpecialItemIdConstVal.GOLD and <= SpecialItemIdConstVal.COLORCHIP)
            or (>= SpecialItemIdConstVal.BREAD and <= SpecialItemIdConstVal.MEDICALKITS);
}
