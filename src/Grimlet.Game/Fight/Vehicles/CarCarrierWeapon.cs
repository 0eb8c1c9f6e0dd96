namespace Grimlet.Game;

/// <summary>The car's bumper, whose damage no coefficient changes.</summary>
public sealed class CarCarrierWeapon : BaseCarrierWeapon
{
    protected override WeaponBulletId BulletId => WeaponBulletId.Car002;

    protected override double DamageOf(GunsPass_dataItem row, float damageCoefficient) => row.Carrier[0];
}
