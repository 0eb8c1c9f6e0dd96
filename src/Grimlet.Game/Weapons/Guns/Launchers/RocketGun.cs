namespace Grimlet.Game;

/// <summary>The rocket launcher. Its blasts burn, and at the top step scatter bomblets.</summary>
public sealed class RocketGun : HeavyGun
{
    protected override string WeaponName => GameConstVal.WRPG;

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        bullet.Param1 = WeaponRpgGunSkillCfg.FireBuffTime[m_RealWpnQuality];
        bullet.Param2 = IsTopStep ? 1 : 0;
    }
}
