/*
 * Hands out skill objects by id from a map filled once, so a later fight gets the same object back
 * with its old fields. PlayerSkillMgr calls Init before use, which resets the common clock; what a
 * subclass keeps for one cast must be reset in its own Start.
 */
namespace Grimlet.Game;

/// <summary>The one object of each player skill, shared by every fight and by the HUD's buttons.</summary>
public sealed class PlayerSkillFactory
{
    private static readonly PerGame<PlayerSkillFactory> s_instance = new(() => new PlayerSkillFactory());

    /// <summary>
    /// A skill that reads Params also needs its key in PlayerSkillMgr's s_skillCDMap; otherwise its
    /// values are summed as a buff and Params is null.
    /// </summary>
    private readonly Dictionary<string, PlayerSkill> m_PlayerSkillMap = new()
    {
        [GameConstVal.PlayerSkillGold] = new PlayerSkillGold(),
        [GameConstVal.PlayerSkillBuffTime] = new PlayerSkillBuffTime(),
        [GameConstVal.PlayerSkillNonBossHarm] = new PlayerSkillNonBossHarm(),
        [GameConstVal.PlayerSkillBossHarm] = new PlayerSkillBossHarm(),
        [GameConstVal.PlayerSkillSource] = new PlayerSkillSource(),
        [GameConstVal.PlayerSkillStepSource] = new PlayerSkillStepSource(),
        [GameConstVal.PlayerSkillAtk] = new PlayerSkillAtk(),
        [GameConstVal.PlayerSkillHormone] = new PlayerSkillHormone(),
        [GameConstVal.PlayerSkillTank] = new PlayerSkillTank(),
        [GameConstVal.PlayerSkillRepeatBomb] = new PlayerSkillRepeatBomb(),
        [GameConstVal.PlayerSkillAOEBomb] = new PlayerSkillAOEBomb(),
    };

    public static PlayerSkillFactory GetInstance() => s_instance.Value;

    /// <summary>
    /// Null for an unknown id, which the manager logs and skips.
    /// </summary>
    public PlayerSkill? GetPlayerSkill(string id) => m_PlayerSkillMap.GetValueOrDefault(id);
}
