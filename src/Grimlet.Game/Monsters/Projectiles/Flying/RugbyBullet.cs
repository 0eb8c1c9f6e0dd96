namespace Grimlet.Game;

/// <summary>A thrown ball or stone that knocks the hero back.</summary>
public sealed class RugbyBullet : HostileFlyer
{
    /// <summary>Shows the impact on the ground rather than at the height of the flight.</summary>
    [Tunable] public bool m_ForceGround;

    /// <summary>Throws it along <paramref name="right"/>, turned by some degrees.</summary>
    public void Init(double damage, Node firePoint, Vector3 right, float dtAngleZ)
    {
        Init(damage, firePoint, 0f, 0f, 0f);
        Node.Angle = right.XY().Angle() + dtAngleZ;
    }

    protected override void TouchWall() => Expire();

    protected override void Expire() => Burst(m_ForceGround ? ShownPosition.WithZ(0f) : ShownPosition);

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.StartBackActOnPos(Node);
        Expire();
    }
}
