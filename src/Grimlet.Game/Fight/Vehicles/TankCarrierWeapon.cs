/*
 * Scales the first Tank_carrier value of the pass by the coefficient: 1.5 times 200 gives 300.
 */
namespace Grimlet.Game;

/// <summary>The tank's tracks.</summary>
public class TankCarrierWeapon : BaseCarrierWeapon
{
    protected override WeaponBulletId BulletId => WeaponBulletId.Car003;

    protected override double DamageOf(GunsPass_dataItem row, float damageCoefficient) => damageCoefficient * row.Tank_carrier[0];
}
