using static Grimlet.Tools.Economy;

namespace Grimlet.Tools;

/// <summary>Damage and prices of main guns, second weapons and pets. Guns of one rank and level deal nearly the same damage a second.</summary>
public sealed class GunSheet : IBalanceSheet
{
    /// <summary>A second weapon or pet at its level 1 deals this share of the main gun's damage.</summary>
    private const double HelperShare = 0.2;

    /// <summary>How much more a gun deals than the one before it in its rank, so that a new gun never looks like a step back.</summary>
    private const double LaterGunBonus = 0.01;

    /// <summary>The columns of a wide table that are named after an item, with that item.</summary>
    public static IEnumerable<(string Column, ItemItem Item)> ItemColumns<TRecord>(Item items) =>
        TableColumn.Of(typeof(TRecord)).Select(column => column.Name)
            .Join(items.items, column => column, item => item.name, (column, item) => (column, item), StringComparer.OrdinalIgnoreCase);

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var items = content.Catalog<TableCatalog>().Get<Item>();
        return
        [
            TableFile.PerLevel<Guns_data>(TopGunLevel, level => GunRow(level, items)),
            TableFile.PerLevel<GunsStepUp>(Steps.Length, number => StepRow(number - 1)),
            TableFile.PerLevel<GunsSecond_data>(TopGunLevel, level => HelperBaseRow(level, items)),
            TableFile.PerLevel<GunsSub_data>(TopHelperLevel, HelperLevelRow),
            TableFile.PerLevel<WeaponLvParam_data>(TopGunLevel, PlayerSkillRow),
        ];
    }

    private static Row GunRow(int level, Item items)
    {
        var row = new Row { ["level"] = level };
        foreach ((string column, var item) in ItemColumns<Guns_dataItem>(items))
        {
            if (item.showtype is not (ItemTypeConstVal.CARRIER or ItemTypeConstVal.SPECIAL))
            {
                row[column + GameConstVal.Cost] = GoldPrice(GunLevelCost(level));
                row[column] = Math.Round(HitDamage(item, GunDamagePerSecond(level) * RankFactor(item.ranklevel) * PlaceFactor(item, items)), 2);
            }
            else if (level <= TopHelperLevel)
            {
                row[column + GameConstVal.Cost] = GoldPrice(HelperLevelCost(level, item.qualevel));
                row[column] = (double[])[Whole(BaseDamagePerSecond * HelperFactor(level, item.qualevel)), Math.Round(1.0 / item.dtime, 1)];
            }
        }

        return row;
    }

    private static double PlaceFactor(ItemItem gun, Item items) => 1 + LaterGunBonus
        * items.items.Count(other => other.showtype == gun.showtype && other.ranklevel == gun.ranklevel && other.showorder < gun.showorder);

    /// <summary>A step-up takes the next step's chips, and half as many of the step's own.</summary>
    private static Row StepRow(int step)
    {
        var row = new Row { ["step"] = step + 1, ["atkParam"] = Steps[step].Attack, ["maxLevel"] = Steps[step].Cap };
        if (step + 1 == Steps.Length)
            return row;

        int chips = 8 + 4 * step;
        int[] next = [Steps[step + 1].Chip, chips];
        row["stepUpCost"] = step == 0 ? next : [.. next, Steps[step].Chip, chips / 2];
        return row;
    }

    private static Row HelperBaseRow(int gunLevel, Item items)
    {
        var row = new Row { ["curGunLv"] = gunLevel };
        foreach ((string column, var helper) in ItemColumns<GunsSecond_dataItem>(items))
            row[column] = Tidy(HitDamage(helper, HelperShare * GunDamagePerSecond(gunLevel) * RankFactor(helper.ranklevel)));
        return row;
    }

    private static Row HelperLevelRow(int level) => new()
    {
        ["level"] = level,
        ["base_cost_1"] = GoldPrice(HelperLevelCost(level, 1)),
        ["base_params_1"] = HelperFactor(level, 1),
        ["base_cost_2"] = GoldPrice(HelperLevelCost(level, 2)),
        ["base_params_2"] = HelperFactor(level, 2),
    };

    /// <summary>
    /// One hit of each player skill, in seconds of a par player's fire. A whole bombing run, a dozen bombs or more, may come down on a lone boss.
    /// </summary>
    private static Row PlayerSkillRow(int level)
    {
        double second = BaseDamagePerSecond * ParPower(level);
        return new Row
        {
            ["weaponLevel"] = level,
            ["skillTank"] = Tidy(0.25 * second),
            ["skillrepeatBomb"] = Tidy(0.2 * second),
            ["skillBomb"] = Tidy(second),
        };
    }

    private static double[] GoldPrice(double gold) => [SpecialItemIdConstVal.GOLD, Whole(gold)];
}
