/*
 * Sets two values on each bolt before Init: a slowing looked up for the step, and a fire buff that
 * changes only at the top step.
 */
namespace Grimlet.Game;

/// <summary>The fire crossbow.</summary>
public sealed class FireCrossbowGun : BaseCrossbowGun
{
    protected override string WeaponName => GameConstVal.WFirecrossbowGun;

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponFirecrossbowGunSkillCfg.FireBuffDecreaseSpeed[m_RealWpnQuality];
        bullet.Param2 = IsTopStep ? WeaponFirecrossbowGunSkillCfg.FireFireBuff : WeaponFirecrossbowGunSkillCfg.NormalFireBuff;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
