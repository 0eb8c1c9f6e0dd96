namespace Grimlet.Game;

/// <summary>The plain crossbow: faster with each step, and at the top its bolts split.</summary>
public sealed class CrossbowGun : BaseCrossbowGun
{
    protected override string WeaponName => GameConstVal.WCrossbowGun;

    protected override void InitQaulityInfo(int step) => m_DtTime /= 1f + WeaponCrossbowGunSkillCfg.FireSpeedIncrease[step];

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? WeaponCrossbowGunSkillCfg.CrossBowSplitCount : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
