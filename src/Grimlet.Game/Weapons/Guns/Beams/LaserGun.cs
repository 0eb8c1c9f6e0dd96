/*
 * Leaves timing to its base, and sets only the damage for the step and the width and skill buff of
 * each bullet.
 */
namespace Grimlet.Game;

/// <summary>A piercing laser that widens with its step, and at the top stuns.</summary>
public sealed class LaserGun : MainGun
{
    protected override string WeaponName => GameConstVal.WLaser;

    /// <summary>
    /// Multiplies m_Damage in place, so repeated calls compound: 0.2 gives a factor of 1.2, then
    /// 1.44.
    /// </summary>
    protected override void InitQaulityInfo(int step) => SetDamageCoefficient(1 + WeaponLaserGunSkillCfg.DamageInc[step]);

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        bullet.Node.LocalScale = bullet.Node.LocalScale with { Y = WeaponLaserGunSkillCfg.BulletWidth[m_RealWpnQuality] };
        if (IsTopStep)
            bullet.SetHasSkillBuff();
    }
}
