/*
 * Hands each bolt its slowing, linking and extra damage values before Init launches it.
 */
namespace Grimlet.Game;

/// <summary>The electric crossbow.</summary>
public sealed class EleCrossbowGun : BaseCrossbowGun
{
    protected override string WeaponName => GameConstVal.WElecrossbowGun;

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponElecrossbowGunSkillCfg.ReduceSpeedParam[m_RealWpnQuality];
        // Written at every step, 0 included, so that a pooled bolt can't keep an earlier link
        // count.
        bullet.Param2 = IsTopStep ? WeaponElecrossbowGunSkillCfg.LinkTimes : 0;
        bullet.SetExternDamageInfo(
            WeaponElecrossbowGunSkillCfg.MaxHpDamageParam[m_RealWpnQuality], WeaponElecrossbowGunSkillCfg.MaxDamageMultiple);
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
