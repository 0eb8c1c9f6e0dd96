namespace Grimlet.Game;

/// <summary>Each shot builds one snowman, who fights on his own.</summary>
public sealed class SnowmanGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeaponSnowman;

    protected override void InstanceNormalBullet(bool synScaleToEffect = false)
    {
        if (Bullet is not null)
            Projectile.Make<SnowmanGunS>(Bullet).Init(GetDamage(), Node.Position);
    }
}
