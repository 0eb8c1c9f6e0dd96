/*
 * Builds five generated tables, each with a row for every player level from 1 to TopPlayerLevel.
 * The values come from Economy formulas and from constants, and the content passed in is not read.
 * Shop, box and side-pass gold all follow the same economy, so a change to its formulas moves
 * several of these tables together.
 */
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Tools.Economy;

namespace Grimlet.Tools;

/// <summary>What follows the player's level: experience, attack, and the gold of everything outside the two lines.</summary>
public sealed class PlayerLevelSheet : IBalanceSheet
{
    /// <summary>
    /// Divides the gold of a side fight to give coinparam: a fight worth 600 gold gives 5.
    /// </summary>
    private const int CoinsInASidePass = 120;

    /// <summary>
    /// A cell with a list alternates an item id with a number. In campSourceTimes the ids ascend,
    /// and 2 + level / 20 is a whole division, so it gives 2 up to level 19 and 3 from level 20.
    /// </summary>
    public IEnumerable<TableFile> Build(ContentLibrary content) =>
    [
        TableFile.PerLevel<Hero_data>(TopPlayerLevel, level => new Row
        {
            ["level"] = level,
            ["expRequire"] = Math.Round(TotalExperience(level)),
            ["atkParams"] = HeroAttack(level),
        }),
        TableFile.PerLevel<Gold_params>(TopPlayerLevel, level => new Row { ["level"] = level, ["coinParams"] = Tidy(EarnedFactor(level)) }),
        TableFile.PerLevel<PassSpecial_data>(TopPlayerLevel, level => new Row
        {
            ["level"] = level,
            ["coinparam"] = Tidy(SideFightGold(level) / CoinsInASidePass),
            ["campFinishRand"] = new[] { WOOD, 2500, STONE, 2000, IRON, 1500, WEAPON_CHIP, 2000, PassSheet.WantedChip(level), 2001 },
        }),
        TableFile.PerLevel<Shop_data>(TopPlayerLevel, level => new Row
        {
            ["level"] = level,
            ["stageGet_1"] = Whole(2 * PassGold(level)),
            ["stageGet_2"] = Whole(7 * PassGold(level)),
            ["stageGet_3"] = Whole(20 * PassGold(level)),
        }),
        TableFile.PerLevel<FallBox_data>(TopPlayerLevel, level => new Row
        {
            ["level"] = level,
            ["coin"] = Whole(0.4 * PassGold(level)),
            ["energy"] = 6,
            ["campRandWeight"] = new[] { BREAD, 2500, WATER, 2500, WOOD, 2000, STONE, 1500, IRON, 1000, MEDICALKITS, 500 },
            ["campSourceTimes"] = SpecialItemIdConstVal.CAMP_SOURCES.Order().SelectMany(id => new[] { id, 2 + level / 20 }),
        }),
    ];
}
