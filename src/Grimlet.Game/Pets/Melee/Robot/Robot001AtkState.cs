namespace Grimlet.Game;

/// <summary>The spin first and then the blow. A spin whose target falls goes straight on to the next monster.</summary>
public sealed class Robot001AtkState : RotatingAtkState
{
    [Bind(".")] private Robot001LockState m_LockState = null!;

    public Robot001AtkState() => m_NeedTriggerSkill = TriggerSkillType.Second;

    protected override void OnUpdate()
    {
        if (m_CurSkillAct is Robot001Skill2Act spin && !IsTargetLost && !HasLiveTarget && m_LockState.SearchNearestMonster() is { } next)
        {
            SetLockMonster(next);
            spin.ResetInfo();
        }

        base.OnUpdate();
    }
}
