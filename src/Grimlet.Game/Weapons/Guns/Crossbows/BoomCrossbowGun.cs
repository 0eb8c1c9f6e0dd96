/*
 * Chooses between two fire buffs for each bolt by whether the gun is at its top step, and leaves
 * the firing itself to its base.
 */
namespace Grimlet.Game;

/// <summary>The explosive crossbow.</summary>
public sealed class BoomCrossbowGun : BaseCrossbowGun
{
    protected override string WeaponName => GameConstVal.WWeaponBoomcrossbow;

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? WeaponBoomcrossbowGunSkillCfg.SuperFireBuff : WeaponBoomcrossbowGunSkillCfg.NormalFireBuff;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
