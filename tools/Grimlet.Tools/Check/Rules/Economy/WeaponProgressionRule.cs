/*
 * Tests whether the tables and settings behind weapon, gem and core upgrades cover the whole range
 * a player can reach. Check begins with the default weapon, tests each weapon alone, and then
 * compares weapons with one another and with the crates. After that come the level caps, the
 * diamond prices of upgrade materials and the gem levels. CheckPrices serves both guns and cores,
 * each with its own costs and price setting.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>Weapons, gems and cores can be raised as far as the screens let the player go.</summary>
public sealed class WeaponProgressionRule : ICheckRule
{
    private const int LeastGemLevels = 12;

    /// <summary>The cat deals no damage, the mine deals that of the pass, and the wings' column is spelt differently.</summary>
    private static readonly string[] s_withoutColumn = [GameConstVal.WLuckyCat, GameConstVal.WWeapon_Mine, GameConstVal.WWingsOfSalvation];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var settings = tables.Get<GeneralConfig>();
        var items = tables.Get<Item>().items;
        var defaultGun = settings[DEFAULT_WEAPON];
        // An unknown weapon gives null and an empty condition has no first entry, so both fail the
        // pattern as well.
        if (Array.Find(items, item => item.name == defaultGun.content)?.opencondition is not [FilterTypeConstVal.NONE, ..])
            report.Add(defaultGun.Source, "the default weapon must be an item whose opencondition is 0");

        foreach (var weapon in items.Where(item => ItemTypeConstVal.isWeapon(item.showtype)))
            CheckWeapon(weapon, tables, report);

        CheckOrder(items, tables, report);
        CheckCrates(tables.Get<Quest>().items, items, report);

        var steps = tables.Get<GunsStepUp>().items;
        CheckCaps(steps, tables, report);
        CheckPrices(steps.Select(step => step.stepUpCost), settings[WEAPON_CHIPTO_DIAMOND], report);
        CheckPrices(tables.Get<WeaponCore_data>().items.Select(level => level.cost), settings[WEAPON_CORE_TO_DIAMOND], report);
        CheckGems(items, settings[GEM_MAXLV], report);
    }

    private static void CheckWeapon(ItemItem weapon, TableCatalog tables, ContentReport report)
    {
        if (weapon.ranklevel is < 1 or > 6)
            report.Add(weapon.Source, "ranklevel must be 1 to 6");
        if (weapon.dtime <= 0 || weapon.showParam <= 0)
            report.Add(weapon.Source, "dtime and showParam must be above 0");

        // Main guns need two columns in Guns_dataItem, one under their name and one for the cost.
        // The other weapons need one column in GunsSecond_dataItem, unless they are listed in
        // s_withoutColumn.
        if (weapon.showtype != ItemTypeConstVal.BASE_MAIN_WEAPON)
        {
            if (weapon.qualevel is not (1 or 2))
                report.Add(weapon.Source, "the qualevel of a second weapon or pet must be 1 or 2");
            if (!HasColumn<GunsSecond_dataItem>(weapon.name) && !s_withoutColumn.Contains(weapon.name))
                report.Add(weapon.Source, $"add {weapon.name} to GunsSecond_dataItem, then run ./tool.sh balance");
        }
        else if (!HasColumn<Guns_dataItem>(weapon.name) || !HasColumn<Guns_dataItem>(weapon.name + GameConstVal.Cost))
        {
            report.Add(weapon.Source, $"add {weapon.name} and {weapon.name}_cost to Guns_dataItem, then run ./tool.sh balance");
        }

        if (weapon.morelv > tables.Get<GunsSub_data>().items.Length)
            report.Add(weapon.Source, "morelv is beyond the last row of GunsSub_data");
    }

    /// <summary>Whatever the armoury lists next is presented as something better, so at the same level its attack is no lower.</summary>
    private static void CheckOrder(ItemItem[] items, TableCatalog tables, ContentReport report)
    {
        double best = 0;
        foreach (var gun in items.Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON).OrderBy(item => item.showorder))
        {
            // Guns are compared by the first row of Guns_data. A gun without a column there counts
            // as 0; CheckWeapon reports the missing column itself.
            double hit = tables.Get<Guns_data>().items[0].Column<double[]>(gun.name)?.FirstOrDefault() ?? 0;
            // The qualevel is used as an index into the rows of GunsStepUp, counted from 0. A
            // showParam of 6, a dtime of 2, a hit of 10 and an atkParam of 1.5 give 6 / 2 * 10 *
            // 1.5 = 45.
            double attack = gun.showParam / gun.dtime * hit * tables.Get<GunsStepUp>().items[gun.qualevel].atkParam;
            if (attack < best)
            {
                report.Add(gun.Source, $"{gun.name} shows less attack than a gun before it: raise its ranklevel or qualevel, or list it earlier "
                    + "(showorder), then run ./tool.sh balance");
            }

            // Keeping the highest attack so far means that a weak gun does not lower the bar for
            // those after it. Equal attacks pass.
            best = Math.Max(best, attack);
        }
    }

    private static bool HasColumn<TRecord>(string name) => TableColumn.Find(typeof(TRecord), name) != null;

    /// <summary>The pass map has room for a crate or for the weapon that a pass unlocks.</summary>
    private static void CheckCrates(QuestItem[] quests, ItemItem[] items, ContentReport report)
    {
        foreach (var crate in quests.Where(quest => quest.type == QuestConst.TYPE_LEVEL_DETAIL))
        {
            // A weapon unlocks together with the crate when both conditions hold the same numbers
            // in the same order.
            var weapon = Array.Find(items, item => ItemTypeConstVal.isWeapon(item.showtype)
                && item.opencondition.SequenceEqual(crate.condition));
            if (weapon != null)
                report.Add(crate.Source, $"the crate hides {weapon.name}, which the same level unlocks; move it to another level");
        }
    }

    /// <summary>A level that ends in 9 is a breakthrough, which would collide with the step-up at a cap.</summary>
    private static void CheckCaps(GunsStepUpItem[] steps, TableCatalog tables, ContentReport report)
    {
        var settings = tables.Get<GeneralConfig>();
        int topLevel = settings[MAXWPN_LV].Int();
        if (tables.Get<Guns_data>().Get(topLevel) == null)
            report.Add(settings[MAXWPN_LV].Source, $"Guns_data has no row for level {topLevel}");

        int guns = tables.Get<Item>().items.Count(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON);
        // Lists the caps that a gun can reach past the last step, for each number of main guns
        // from 0 to all of them, with and without the pet's bonus. If the last maxLevel is 100,
        // the bonus 5 and each gun adds 2, then two guns and the pet give 109, which is reported
        // unless topLevel cuts it down. The table GunsStepUp must have a row, since steps[^1]
        // reads the last one.
        var colourCaps =
            from count in Enumerable.Range(0, guns + 1)
            from petBonus in new[] { 0, settings[SALVATION_WEAPON_LV_ADDITION].Int() }
            select Math.Min(topLevel, steps[^1].maxLevel + petBonus + count * settings[COLOR_WPNIMPROVELV].Int());
        // The caps of the single steps are tested too, and Union drops repeats, so each bad cap is
        // reported once.
        foreach (int cap in steps.Select(step => step.maxLevel).Union(colourCaps).Where(cap => cap % 10 == 9))
            report.Add(settings[COLOR_WPNIMPROVELV].Source, $"a gun's level cap can be {cap}, but no cap may end in 9");
    }

    private static void CheckPrices(IEnumerable<int[]> costs, GeneralConfigItem prices, ContentReport report)
    {
        // A price below 1 is left out, so its material is reported just like one with no price at
        // all.
        var priced = prices.IntPairs().Where(price => price.Value >= 1).Select(price => price.Id);
        // Costs are flat lists of item and count, of which only the item matters here. Except
        // names each unpriced material once, however many levels use it.
        foreach (int itemId in costs.SelectMany(cost => cost.Chunk(2)).Select(pair => pair[0]).Except(priced))
            report.Add(prices.Source, $"the material {itemId} needs a price of 1 or more");
    }

    private static void CheckGems(ItemItem[] items, GeneralConfigItem topLevel, ContentReport report)
    {
        // The setting can raise the range but not lower it below LeastGemLevels: a top level of 10
        // still demands levels 1 to 12, and 15 demands 1 to 15.
        int[] levels = [.. Enumerable.Range(1, Math.Max(LeastGemLevels, topLevel.Int()))];
        foreach (int kind in ItemTypeConstVal.GemType)
        {
            // Any required level without a gem of this kind leaves a remainder. Gems above the
            // range and several gems at one level do no harm.
            if (levels.Except(items.Where(item => item.showtype == kind).Select(gem => GemMgr.LevelOf(gem.id))).Any())
                report.Add(topLevel.Source, $"gems of kind {kind} must exist at every level up to {levels.Length}");
        }
    }
}
