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

    protected override void Begin()
    {
        base.Begin();
        MCircleCollider2D.Radius = ChargingRadius;
    }

    protected override void Restore()
    {
        base.Restore();
        MCircleCollider2D.Radius = RestingRadius;
    }
}
