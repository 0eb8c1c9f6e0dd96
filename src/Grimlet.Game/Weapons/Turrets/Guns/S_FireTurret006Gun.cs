/*
 * Tries its arc on every update, and plays the clip only when FireArc succeeds.
 */
namespace Grimlet.Game;

/// <summary>A turret's arc.</summary>
public sealed class S_FireTurret006Gun() : TurretGun(GameConstVal.WSFireTurret006, WeaponBulletId.S_Turret006)
{
    protected override void OnUpdate()
    {
        if (FireArc())
            PlayFireClip();
    }
}
