namespace Grimlet.Game;

/// <summary>Attacks one locked monster with each of the pet's skills in turn. The turn is kept from one target to the next.</summary>
public abstract class RotatingAtkState : PetAtkState
{
    private bool m_NeedCheckNewState;

    /// <summary>Whether the attack must stop at once, without waiting for the running act to finish.</summary>
    protected virtual bool IsTargetLost => !m_LockMonsterTsf.IsAlive();

    public override void SetLockMonster(Node? monsterTsf, Monster? lockMonster, float monsterRadio)
    {
        m_NeedCheckNewState = false;
        base.SetLockMonster(monsterTsf, lockMonster, monsterRadio);
        foreach (var act in m_Acts)
            act.SetLockMonster(monsterTsf, lockMonster, monsterRadio);
    }

    public override bool TriggerSkill(TriggerSkillType slot) => m_EnterState && !m_UsingSkill && HasLiveTarget && StartAct(slot);

    public override void EndSkill(TriggerSkillType slot)
    {
        m_NeedTriggerSkill = (TriggerSkillType)((int)slot % m_Acts.Count + 1);
        base.EndSkill(slot);
    }

    /// <summary>Ends a skill and starts the next in the same frame.</summary>
    public void HandOver(TriggerSkillType slot)
    {
        EndSkill(slot);
        TriggerSkill(m_NeedTriggerSkill);
    }

    /// <summary>Gives the target up at the next step.</summary>
    public void SetNeedCheckNewStateTrue() => m_NeedCheckNewState = true;

    public void SetTriggerType(TriggerSkillType triggerSkillType) => m_NeedTriggerSkill = triggerSkillType;

    /// <summary>The skill to approach for: the one that is due if it has strikes left, else the pet's last.</summary>
    public TriggerSkillType GetTriggerType() => ActOf(m_NeedTriggerSkill).CanTriggerSkill() ? m_NeedTriggerSkill : m_Acts[^1].Slot;

    protected void SetLockMonster(Monster monster) => SetLockMonster(monster.Node, monster, Aiming.RadiusOf(monster));

    protected override void OnUpdate()
    {
        if (!m_EnterState)
            return;

        m_NeedCheckNewState |= IsTargetLost;
        if (!m_NeedCheckNewState && m_CurSkillAct is not null)
        {
            m_CurSkillAct.MUpdate();
            return;
        }

        EndSkill();
        CheckCanEnterOtherState();
    }
}
