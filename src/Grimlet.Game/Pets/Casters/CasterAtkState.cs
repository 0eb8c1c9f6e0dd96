namespace Grimlet.Game;

/// <summary>Plays one skill that has cooled down, where the pet stands. Cooldowns and passive skills run in every state.</summary>
/// <param name="preference">The skills that have a cooldown; of those that are ready, the first is used.</param>
public abstract class CasterAtkState(params PetAtkState.TriggerSkillType[] preference) : PetAtkState
{
    /// <summary>Chooses the skill to start; false when none is ready.</summary>
    public bool CanEnterSkill()
    {
        if (m_EnterState || m_UsingSkill)
            return false;

        foreach (var slot in preference)
        {
            if (!ActOf(slot).CanTriggerSkill())
                continue;

            m_NeedTriggerSkill = slot;
            return true;
        }
        return false;
    }

    public override bool TriggerSkill(TriggerSkillType slot) => ActOf(slot) is CooldownAct && StartAct(slot);

    protected override void OnUpdate()
    {
        if (BaseScene.GetDtTime() <= 0f)
            return;

        foreach (var act in m_Acts)
            (act as PassiveAct)?.MUpdate();
        m_CurSkillAct?.MUpdate();
        foreach (var act in m_Acts)
            (act as CooldownAct)?.MUpdateDt();
    }
}
