namespace Grimlet.Game;

// The one skill slot that its acts compete for, and the switch between chasing and being knocked back.
public partial class Monster
{
    private const int NoSkill = -1;

    protected AIPursueAct? m_PursureAct;
    protected AIBeatBackAct? m_BeatBackAct;
    protected bool m_NormalBackAct = true;

    private AiBase[] m_AiBase = [];
    private AIPauseAct? m_AiPauseAct;
    private bool m_UsingSkill;
    private int m_LastSkillId = NoSkill;

    private bool CanBeKnockedBack => m_NormalBackAct && !m_UsingSkill && !m_InDeath && m_BeatBackAct is not null;

    public bool UsingSkill() => m_UsingSkill;

    public int GetLastSkillId() => m_LastSkillId;

    public void SetLastSkillId(int skillId) => m_LastSkillId = skillId;

    /// <summary>Takes the skill slot, if it is free and the monster is neither frozen nor stunned.</summary>
    public bool TriggerAct()
    {
        if (m_UsingSkill || HasSkillBrokenBuff())
            return false;

        m_UsingSkill = true;
        SetAbsAnimSpeed(1f);
        CheckLayerChanged();
        return true;
    }

    public virtual bool TriggerNormalSkill(AITriggerSkill aiTriggerSkill) => aiTriggerSkill.CheckCondition() && TriggerAct();

    public virtual void EndNormalAct(AITriggerSkill aiTriggerSkill)
    {
        m_LastSkillId = aiTriggerSkill.GetSkillIndex();
        EndAct();
    }

    /// <summary>Ends an act that needs something of one kind of monster.</summary>
    public virtual void EndSpAct(AITriggerSkill aiTriggerSkill)
    {
    }

    public void EndAct()
    {
        m_UsingSkill = false;
        ResetAllSpeed();
    }

    public void SetActEnable(bool enable)
    {
        foreach (var act in m_AiBase)
            act.Enabled = enable;
    }

    public void CloseAllAct()
    {
        foreach (var act in m_AiBase)
            act.CloseSelf();
    }

    /// <summary>Switches from the chase to being knocked back, if that can happen now.</summary>
    public virtual bool TriggerBackAct() => m_PursureAct is not null && ForceBackAct();

    public void EndBackAct()
    {
        if (m_PursureAct is not null)
            EndBackActAbs();
    }

    public void EndBackActAbs()
    {
        if (m_UsingSkill)
            return;

        m_PursureAct?.Enabled = true;
        m_BeatBackAct?.Enabled = false;
    }

    private bool ForceBackAct()
    {
        if (!CanBeKnockedBack)
            return false;

        m_PursureAct?.Enabled = false;
        m_BeatBackAct?.Enabled = true;
        return true;
    }
}
