/*
 * Collects a monster's acts and switches between them. Init finds them in the first life and
 * prepares them afresh in every life. While a normal skill runs, the chase and the knock-back are
 * off; EndNormalAct hands control back through EndBackActAbs. Each act may be missing, so calls on
 * them are guarded.
 */
namespace Grimlet.Game;

/// <summary>A monster that fights with acts: a chase and a knock-back on its root, and skills under its "SkillNode".</summary>
public class SkillMonster : Monster
{
    private AiBase[]? m_AllSkillAi;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        if (m_AllSkillAi is null)
        {
            // Without a "SkillNode" this becomes an empty array rather than null, so the search is
            // not repeated in later lives.
            m_AllSkillAi = [.. Node.Find("SkillNode")?.GetAllInChildren<AiBase>() ?? []];
            m_PursureAct = Node.Get<AIPursueAct>();
            m_BeatBackAct = Node.Get<AIBeatBackAct>();
        }

        m_PursureAct?.Init(player, wave, this);
        m_BeatBackAct?.Init(player, wave, this);
        m_BeatBackAct?.SetWeight(Weight);
        foreach (var skill in m_AllSkillAi)
            skill.Init(player, wave, this);
    }

    public override bool TriggerNormalSkill(AITriggerSkill aiTriggerSkill)
    {
        // A refused skill returns here, before the chase and the knock-back are touched.
        if (!base.TriggerNormalSkill(aiTriggerSkill))
            return false;

        m_PursureAct?.Enabled = false;
        m_BeatBackAct?.Enabled = false;
        return true;
    }

    public override void EndNormalAct(AITriggerSkill aiTriggerSkill)
    {
        base.EndNormalAct(aiTriggerSkill);
        EndBackActAbs();
    }

    public override void DeadthSimple(bool ingoreBroad = false)
    {
        if (m_MonsterItem.fury > 0 && Arena.Scene is ChallengeFightScene challenge)
            challenge.SetDeadthFuryMonsterId(GetMonsterId());
        base.DeadthSimple(ingoreBroad);
    }
}
