/*
 * Fires normal volleys through MainGun, handing each bullet the step's fire speed increase.
 */
namespace Grimlet.Game;

/// <summary>Throws whirlwinds, whose hits quicken its fire.</summary>
public class TornadoGun : MainGun
{
    protected override string WeaponName => GameConstVal.WTornadoGun;

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponTornadoGunSkillCfg.FireSpeedIncrease[m_RealWpnQuality];
        // Below the top step the bullet gets 0 links.
        bullet.Param2 = IsTopStep ? WeaponTornadoGunSkillCfg.LinkTimes : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
