namespace Grimlet.Game;

/// <summary>The last boss's series of charges, in which it is three times as broad.</summary>
public sealed class AI4001CrazyPursueXAct : AICrazyPursueXAct
{
    private const float ChargingRadius = 1.5f;
    private const float RestingRadius = 0.5f;

    /// <summary>The collider that widens.</summary>
    [Tunable] public CircleCollider MCircleCollider2D = null!;

    public AI4001CrazyPursueXAct() => (m_SkillTime, Distance) = (2f, 12f);

    protected override float LaneScale => 4f;

    /// <summary>So broad, it would strike whoever comes near while it still winds up.</summary>
    protected override void Run()
    {
        base.Run();
        MCircleCollider2D.Radius = m_CurTime > DelayTime ? ChargingRadius : RestingRadius;
    }

    protected override void Restore()
    {
        base.Restore();
        MCircleCollider2D.Radius = RestingRadius;
    }
}
