/*
 * Asks TakeSpecialShot once a volley, so its bolts are all normal or all freezing; InitSuperBullet
 * sets up the freezing ones.
 */
namespace Grimlet.Game;

/// <summary>The ice crossbow. Every few shots it fires freezing bolts.</summary>
public sealed class IceCrossbowGun : BaseCrossbowGun
{
    protected override string WeaponName => GameConstVal.WIcecrossbowGun;

    protected override void FireVolley()
    {
        if (TakeSpecialShot(WeaponIcecrossGunSkillCfg.NewFrozenCrossBulletInterval[m_RealWpnQuality]))
            InstanceSuperBullet(WeaponIcecrossGunSkillCfg.FrozenCrossPath);
        else
            InstanceNormalBullet();
    }

    protected override void InitSuperBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? WeaponIcecrossGunSkillCfg.IncreaseDamageFrozenBuff : WeaponIcecrossGunSkillCfg.NormalFrozenBuff;
        // Scales the damage passed in, so 100 with a factor of 1.5 launches at 150; normal bolts
        // get no such factor here.
        bullet.Init(damage * WeaponIcecrossGunSkillCfg.FrozenCrossDamageParam, firePoint, dtAngleZ, offset);
    }
}
