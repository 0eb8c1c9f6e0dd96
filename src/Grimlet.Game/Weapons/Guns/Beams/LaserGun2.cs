namespace Grimlet.Game;

/// <summary>A steady cutting beam on one monster. Every few shots it surges, and at the top step the surge explodes.</summary>
public sealed class LaserGun2 : MainGun
{
    private bool m_Surging;

    protected override string WeaponName => GameConstVal.WLaserX;

    protected override bool LoopsAudio => true;

    protected override void FireVolley()
    {
        m_Surging = TakeSpecialShot(WeaponLaserXGunSkillCfg.ExplodeBulletInterval[m_RealWpnQuality]);
        FireLasting(takesShotsSize: true);
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        if (m_Surging)
            damage *= IsTopStep ? WeaponLaserXGunSkillCfg.SuperDamage : WeaponLaserXGunSkillCfg.NormalDamage;
        bullet.Param1 = m_Surging && IsTopStep ? 1 : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
