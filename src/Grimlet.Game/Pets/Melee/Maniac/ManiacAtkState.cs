namespace Grimlet.Game;

/// <summary>Swing and leap in turn; every leap picks its own target.</summary>
public sealed class ManiacAtkState : RotatingAtkState
{
    [Bind(".")] private ManiacLockState m_LockState = null!;

    public override bool TriggerSkill(TriggerSkillType slot)
    {
        if (slot == TriggerSkillType.Second && m_EnterState && !m_UsingSkill && m_LockState.GetLockMonster() is { } target)
            SetLockMonster(target);
        return base.TriggerSkill(slot);
    }
}
