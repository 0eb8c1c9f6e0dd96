namespace Grimlet.Game;

/// <summary>The last boss's series of charges, for which it is three times as broad.</summary>
public sealed class AI4001CrazyPursueXAct : AICrazyPursueXAct
{
    private const float ChargingRadius = 1.5f;
    private const float RestingRadius = 0.5f;

    /// <summary>The collider that widens.</summary>
    [Tunable] public CircleCollider MCircleCollider2D = null!;

    public AI4001CrazyPursueXAct() => (m_SkillTime, Distance) = (2f, 12f);

    protected override float LaneScale => 4f;

    protected override void Begin()
    {
        base.Begin();
        MCircleCollider2D.Radius = ChargingRadius;
        MCircleCollider2D.Enabled = false;
    }

    /// <summary>So broad, it would strike whoever comes near while it still winds up.</summary>
    protected override void Run()
    {
        MCircleCollider2D.Enabled = m_CurTime > DelayTime;
        base.Run();
    }

    protected override void Restore()
    {
        base.Restore();
        MCircleCollider2D.Radius = RestingRadius;
        MCircleCollider2D.Enabled = true;
    }
}
