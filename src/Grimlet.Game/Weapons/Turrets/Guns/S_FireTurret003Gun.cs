namespace Grimlet.Game;

/// <summary>A turret's beam, drawn as long as its last shot reached.</summary>
public sealed class S_FireTurret003Gun() : TurretGun(GameConstVal.WSFireTurret003, WeaponBulletId.S_Turret003)
{
    protected override void Fire()
    {
        PlayFireClip();
        FireLasting(takesShotsSize: true);
    }
}
