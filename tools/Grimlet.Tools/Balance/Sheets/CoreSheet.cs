using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The effects and prices of each level of each weapon core.</summary>
public sealed class CoreSheet : IBalanceSheet
{
    private const int TipEffects = 123000;
    private const int TipMilestones = 123100;
    private const int LevelsPerMilestone = 5;
    private const int ExclusiveHeadStart = 5;

    /// <summary>In the order of their tips.</summary>
    private static readonly string[] s_effectNames =
    [
        GameConstVal.PlayerSkillGold, GameConstVal.PlayerSkillBuffTime, GameConstVal.PlayerSkillSource,
        GameConstVal.PlayerSkillNonBossHarm, GameConstVal.PlayerSkillBossHarm, GameConstVal.PlayerSkillAtk,
        GameConstVal.PlayerSkillStepSource, GameConstVal.PlayerSkillHormone, GameConstVal.PlayerSkillTank,
        GameConstVal.PlayerSkillRepeatBomb, GameConstVal.PlayerSkillAOEBomb, GameConstVal.PlayerSkillGunLevels,
    ];

    /// <summary>What a group's first core adds for being owned, by the group's rank. All others add attack.</summary>
    private static readonly string[] s_collected =
    [
        "", GameConstVal.PlayerSkillBuffTime, GameConstVal.PlayerSkillNonBossHarm, GameConstVal.PlayerSkillBossHarm,
        GameConstVal.PlayerSkillBuffTime, GameConstVal.PlayerSkillGunLevels,
    ];

    /// <summary>Each core's effect while equipped, and its values at a level.</summary>
    private static readonly Dictionary<int, (string Name, Func<int, double[]> Values)> s_equipped = new()
    {
        [COREID_1] = (GameConstVal.PlayerSkillGold, Rising(0.02)),
        [COREID_2] = (GameConstVal.PlayerSkillBuffTime, Rising(0.04)),
        [COREID_3] = (GameConstVal.PlayerSkillSource, Rising(0.05)),
        [COREID_4] = (GameConstVal.PlayerSkillNonBossHarm, Rising(0.012)),
        [COREID_5] = (GameConstVal.PlayerSkillHormone, level => [0.25 + 0.03 * level, 0.1 + 0.02 * level, 0.1 + 0.01 * level]),
        [COREID_6] = (GameConstVal.PlayerSkillGold, Rising(0.04)),
        [COREID_7] = (GameConstVal.PlayerSkillBossHarm, Rising(0.01)),
        [COREID_8] = (GameConstVal.PlayerSkillTank, level => [0.9 + 0.1 * level, 10 + level, 1 + level / LevelsPerMilestone]),
        [COREID_9] = (GameConstVal.PlayerSkillSource, Rising(0.09)),
        [COREID_10] = (GameConstVal.PlayerSkillAtk, Rising(0.006)),
        [COREID_11] = (GameConstVal.PlayerSkillRepeatBomb,
            level => [0.9 + 0.1 * level, 0.6 - 0.1 * (level / LevelsPerMilestone), 0.3 + 0.02 * level]),
        [COREID_12] = (GameConstVal.PlayerSkillStepSource, Rising(0.08)),
        [COREID_13] = (GameConstVal.PlayerSkillAtk, Rising(0.008)),
        [COREID_14] = (GameConstVal.PlayerSkillAOEBomb, level => [0.85 + 0.15 * level, 2 + level / LevelsPerMilestone, 1 + 0.1 * level]),
    };

    /// <summary>A core that belongs to one gun is built from the parts of a common one, and works like it some levels higher.</summary>
    private static readonly Dictionary<int, int> s_builtFrom = new() { [210015] = COREID_5, [210016] = COREID_14, [210017] = COREID_8 };

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var cores = content.Catalog<TableCatalog>().Get<WeaponCore>().items;
        yield return TableFile.Of<WeaponCore_data>(
            cores.SelectMany(core => core.WeaponCore_data.Select((id, index) => LevelRow(id, core, index + 1))));
    }

    /// <summary>The first level is worth three, so that a new core is felt.</summary>
    private static Func<int, double[]> Rising(double gain) => level => [gain * (level + 2)];

    /// <summary>Small, since all cores add up. A pickup lasts some seconds, so that less would not lengthen it by a frame.</summary>
    private static double ValueWhenOwned(string effect, int level) => effect switch
    {
        GameConstVal.PlayerSkillGunLevels => 0.01 * (1 + level / LevelsPerMilestone),
        GameConstVal.PlayerSkillBuffTime => 0.005 * level,
        _ => 0.001 * level,
    };

    private static Row LevelRow(int id, WeaponCoreItem core, int level)
    {
        int part = s_builtFrom.GetValueOrDefault(core.id, core.id);
        int strength = part == core.id ? level : level + ExclusiveHeadStart;
        (string effect, var values) = s_equipped[part];
        int stone = SPARID_1 + (core.ranklevel - 1) / 2;
        string collected = core.type == 1 ? s_collected[core.ranklevel] : GameConstVal.PlayerSkillAtk;
        return new Row
        {
            ["id"] = id,
            ["cost"] = level == 1 ? [part, 1] : new[] { part, level / 2, stone, level - 1 },
            ["effectType1"] = effect,
            ["des1"] = TipEffects + Array.IndexOf(s_effectNames, effect),
            ["gradeParam1"] = values(strength),
            ["effectType2"] = collected,
            ["des2"] = TipEffects + Array.IndexOf(s_effectNames, collected),
            ["gradeParam2"] = ValueWhenOwned(collected, level),
            ["score"] = 10 * (core.ranklevel + 1) * (strength + 2),
            ["importantLv"] = level % LevelsPerMilestone == 0 ? 1 : 0,
            ["tipsId"] = TipMilestones + Array.IndexOf(s_effectNames, effect),
        };
    }
}
