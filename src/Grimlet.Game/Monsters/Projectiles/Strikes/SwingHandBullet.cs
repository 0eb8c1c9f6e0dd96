namespace Grimlet.Game;

/// <summary>The sweep of an arm, which throws the hero along its y axis.</summary>
public sealed class SwingHandBullet : HostileBullet
{
    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.OnHit_RealVec(Node, Node.AxisY);
        ShowBurst(damageRange.Position);
    }
}
