/*
 * Generates two tables: a row per player level with coin price and talent values, and a row per
 * step with a level cap and a bonus. Both loop over s_talents, whose ids are the column names; a
 * talent's price stands under its id followed by Cost. Health is handled apart and only by level.
 */
using static Grimlet.Game.GameConstVal;

namespace Grimlet.Tools;

/// <summary>Talent values and prices. The table has a row for every upgrade; a talent's own columns end at its top level.</summary>
public sealed class TalentSheet : IBalanceSheet
{
    private const int LevelsPerStep = 5;
    private const int StepCount = 6;
    private const int TopHealthLevel = 5;

    /// <summary>What a level adds; a step adds twice that.</summary>
    private static readonly (string Id, double Gain)[] s_talents =
    [
        (SExAtk, 0.03), (SExGold, 0.02), (SExSpeed, 0.005), (SExCrit, 0.01),
        (SExBuffTime, 0.03), (SExDodge, 0.01), (SExBossHarm, 0.03), (SExHitTime, 0.01),
    ];

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var talents = content.Catalog<TableCatalog>().Get<Skill>();
        return
        [
            TableFile.PerLevel<Skill_data>(Economy.TopPlayerLevel, level => LevelRow(level, talents)),
            TableFile.PerLevel<SkillStepUp>(StepCount, number => StepRow(number - 1)),
        ];
    }

    private static Row LevelRow(int level, Skill talents)
    {
        var row = new Row { ["mainLevel"] = level, ["coinCost"] = Economy.Whole(Economy.TalentCost(level)) };
        // Past level 30, which is 5 levels in each of 6 steps, the filter lets nothing through and
        // these cells are written empty.
        foreach ((string id, double gain) in s_talents.Where(_ => level <= LevelsPerStep * StepCount))
        {
            row[id] = talents[id].init + gain * level;
            row[id + Cost] = Diamonds(10 + 4 * level);
        }

        // Costs 150 diamonds at level 1 and 510 at level 5.
        if (level <= TopHealthLevel)
        {
            row[SExHp] = talents[SExHp].init + level;
            row[SExHp + Cost] = Diamonds(60 + 90 * level);
        }

        return row;
    }

    /// <summary>
    /// Steps count from 0: step 0 adds nothing and caps at level 5, step 5 adds ten gains and caps
    /// at 30.
    /// </summary>
    private static Row StepRow(int step)
    {
        var row = new Row { ["step"] = step, ["maxLevel"] = LevelsPerStep * (step + 1) };
        foreach ((string id, double gain) in s_talents)
        {
            row[id] = 2 * gain * step;
            row[id + Cost] = Diamonds(50 * (step + 1));
        }

        return row;
    }

    private static int[] Diamonds(int amount) => [SpecialItemIdConstVal.DIAMOND, amount];
}
