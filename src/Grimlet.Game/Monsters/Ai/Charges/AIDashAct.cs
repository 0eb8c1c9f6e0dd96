namespace Grimlet.Game;

/// <summary>A sprint down a warning lane that nothing slows or pushes aside.</summary>
public sealed class AIDashAct : SprintAct
{
    /// <summary>The length of the lane.</summary>
    [Tunable] public float MoveDistance = 4f;

    protected override void Begin()
    {
        base.Begin();
        m_Monster.SetUnstoppable();
        WarningEffect.Show(WarningEffect.ChargeLane, this, m_DelayTime, DashTime, MoveDistance, WarningEffect.LaneScaleFor(m_Monster));
    }

    protected override void Restore() => m_Monster.ResetStaticByRigidProp();
}
