namespace Grimlet.Game;

/// <summary>The cutting laser's beam. With <c>Param1</c> above 0 an explosion on the monster deals the damage in its place.</summary>
public sealed class LaserBulletX : LaserBullet2
{
    protected override void Hit(Monster monster, Vector3 point)
    {
        if (Param1 <= 0)
        {
            base.Hit(monster, point);
            return;
        }

        ShowOn(monster, EffectCache.GetEffect(EffectConfig.Laser_Super_Hit)?.Node, point);
        var explosion = Projectile.Make<LasserXExplode>(BulletConfig.LasserXExplode);
        explosion.Init(m_Damage, Node);
        explosion.Node.Position = point;
    }
}
