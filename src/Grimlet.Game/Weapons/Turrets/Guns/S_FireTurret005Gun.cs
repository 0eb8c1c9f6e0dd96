/*
 * Each shot plays the clip, then fires through FireLasting without taking the shots' size.
 */
namespace Grimlet.Game;

/// <summary>A turret's jet of flame.</summary>
public sealed class S_FireTurret005Gun() : TurretGun(GameConstVal.WSFireTurret005, WeaponBulletId.S_Turret005)
{
    protected override void Fire()
    {
        PlayFireClip();
        FireLasting(takesShotsSize: false);
    }
}
