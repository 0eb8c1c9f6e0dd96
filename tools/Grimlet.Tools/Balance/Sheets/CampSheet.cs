using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The camp buffs' values and prices by level, and the camp's drops by player level.</summary>
public sealed class CampSheet : IBalanceSheet
{
    private const int DropWeightTotal = 10000;

    /// <summary>The population that takes the first buff from each level to the next; every buff has this many levels.</summary>
    private static readonly int[] s_populations = [10, 13, 16, 20, 24, 28, 32, 37, 42, 47, 52, 58, 64, 70, 77, 84, 91, 99, 107, 107];

    /// <summary>Each buff's value at level 0, and what a level adds.</summary>
    private static readonly Dictionary<string, (double Start, double Gain)> s_values = new()
    {
        [NpcMgr.PopulationBuff] = (1, 0.003),
        ["buff_atk"] = (1, 0.003),
        ["buff_fireSpeed"] = (1, 0.003),
        ["buff_Beheading"] = (1, 0.3),
        ["buff_second"] = (1, 0.015),
        ["buff_robot"] = (1, 0.015),
        ["buff_seckill"] = (0.3, 0.3),
        ["buff_critBoom"] = (6, 2),
        ["buff_critIgnition"] = (5, 1),
    };

    /// <summary>What drops beside hearts: its weight, and the player level from which it does.</summary>
    private static readonly (int Item, int Weight, int FromLevel)[] s_drops =
    [
        (BREAD, 500, 1), (WATER, 500, 1), (WOOD, 450, 1), (STONE, 300, 1), (IRON, 200, 1), (MEDICALKITS, 150, 1),
        (WEAPON_CHIP, 300, 1), (GREENCHIP, 150, 10), (BLUECHIP, 60, 30),
    ];

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var buffs = content.Catalog<TableCatalog>().Get<CampBuff>().items;
        yield return TableFile.PerLevel<CampBuff_data>(s_populations.Length, level => BuffRow(buffs, level));
        yield return TableFile.PerLevel<CampResDrop_params>(Economy.TopPlayerLevel, DropRow);
    }

    private static Row BuffRow(CampBuffItem[] buffs, int level)
    {
        var row = new Row { ["level"] = level };
        foreach (var buff in buffs)
        {
            row[buff.id] = s_values[buff.id].Start + s_values[buff.id].Gain * level;
            row[buff.id + "_cost"] = buff.id == NpcMgr.PopulationBuff ? s_populations[level - 1] : Hearts(buff, level);
        }

        return row;
    }

    /// <summary>A buff that is dear to learn stays dear; the price rises by about a seventh a level, in fives.</summary>
    private static double Hearts(CampBuffItem buff, int level) => 5 * Math.Round((6 + buff.unlockCost / 6.0) * Math.Pow(1.15, level) / 5);

    private static Row DropRow(int level)
    {
        var others = s_drops.Where(drop => level >= drop.FromLevel).ToList();
        int[] group =
            [RED_HEART, DropWeightTotal - others.Sum(drop => drop.Weight), .. others.SelectMany(drop => new[] { drop.Item, drop.Weight })];
        return new Row
        {
            ["level"] = level,
            ["adDropTimesParam"] = 1 + 0.05 * ((level - 1) / 5),
            ["bhvrDropTimes"] = 1 + 0.1 * ((level - 1) / 10),
            ["fallGroup"] = group,
        };
    }
}
