/*
 * Walks the table Item once for ids, caps, replacements and unlock conditions, and then tests the
 * default skin, the quest ids and the steps between player levels. Replacements and unlock
 * conditions both refer to other items, so each is followed through the table to find those that
 * lead back to where they began.
 */
namespace Grimlet.Tools;

/// <summary>Every item can be granted and every weapon unlocked, and the ids of items and quests are exact.</summary>
public sealed class ItemCatalogueRule : ICheckRule
{
    /// <summary>Conditions and awards hold ids as floats, which count exactly only this far.</summary>
    private const int LargestExactFloat = 1 << 24;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var items = tables.Get<Item>();
        foreach (var item in items.items)
        {
            // From 16777216 on, neighbouring ids can merge: 16777217 held as a float becomes
            // 16777216.
            if (item.id >= LargestExactFloat)
                report.Add(item.Source, $"an item id must stay below {LargestExactFloat}");
            if (item.maxnum == 0)
                report.Add(item.Source, "maxnum 0 blocks every grant; write -1 for no cap");
            if (ReplacementsOf(item, items, []).Contains(item))
                report.Add(item.Source, "its replacement leads back to itself");
            if (ItemTypeConstVal.isWeapon(item.showtype))
                CheckUnlock(item, items, report);
        }

        var skin = tables.Get<GeneralConfig>()[GeneralConfigConstVal.DEFAULT_SKIN];
        if (items.Get(skin.Int())?.showtype != ItemTypeConstVal.SKIN)
            report.Add(skin.Source, "the default skin must be the id of a skin");

        foreach (var quest in tables.Get<Quest>().items)
        {
            if (quest.quest_id >= LargestExactFloat)
                report.Add(quest.Source, $"a quest id must stay below {LargestExactFloat}");
        }

        var levels = tables.Get<Hero_data>().items;
        // Each level is paired with the next one, so the finding lands on the later row of a
        // faulty pair.
        foreach ((var lower, var higher) in levels.Zip(levels.Skip(1)))
        {
            if (higher.level != lower.level + 1 || higher.expRequire <= lower.expRequire)
                report.Add(higher.Source, "levels have no gaps, and each needs more experience than the one before");
        }
    }

    /// <summary>
    /// Collects in found whatever the item leads to, directly or through others. Add is false for
    /// an item already there, which ends the recursion on a loop. The starting item is not entered
    /// beforehand: for A to B to A, found gets B and then A, and the caller sees A in its own
    /// result. Ids without an item are dropped by OfType.
    /// </summary>
    private static HashSet<ItemItem> ReplacementsOf(ItemItem item, Item items, HashSet<ItemItem> found)
    {
        foreach (var replacement in item.replacement.Chunk(2).Select(pair => items.Get(pair[0])).OfType<ItemItem>().Where(found.Add))
            ReplacementsOf(replacement, items, found);
        return found;
    }

    private static void CheckUnlock(ItemItem weapon, Item items, ContentReport report)
    {
        // Works out which kind of item the condition counts; CUR_ITEM_NUM names a single item, so
        // its kind is looked up. Other conditions, and unknown items, give null, which equals no
        // showtype.
        int? countedKind = weapon.opencondition switch
        {
            [FilterTypeConstVal.WEAPON_UNLOCK or FilterTypeConstVal.CUR_ITEM_NUM_BY_TYPE, var kind, ..] => (int)kind,
            [FilterTypeConstVal.CUR_ITEM_NUM, var itemId, ..] => items.Get((int)itemId)?.showtype,
            [FilterTypeConstVal.HAVE_QUALEVEL_GUN, ..] => ItemTypeConstVal.BASE_MAIN_WEAPON,
            _ => null,
        };
        if (countedKind == weapon.showtype)
            report.Add(weapon.Source, "opencondition counts the weapon's own kind, so testing it would never end");
    }
}
