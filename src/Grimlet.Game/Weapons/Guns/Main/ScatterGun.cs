namespace Grimlet.Game;

/// <summary>The scatter gun: a fan of bullets, which at the top step take a share of a monster's health.</summary>
public sealed class ScatterGun : MainGun
{
    protected override string WeaponName => GameConstVal.WScatter;

    protected override void InitQaulityInfo(int step) => m_BaseCurve = WeaponScatterGunSkillCfg.BaseBulletCurve[step];

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        if (IsTopStep)
            bullet.SetExternDamageInfo(WeaponScatterGunSkillCfg.MaxHpDamageParam, WeaponScatterGunSkillCfg.MaxDamageMultiple);
    }
}
