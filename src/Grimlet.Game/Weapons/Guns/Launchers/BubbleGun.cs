/*
 * Supplies SalvoGun with the volley size, group gap and bullet setup of the bubble gun.
 */
namespace Grimlet.Game;

/// <summary>Blows homing bubbles, which at the top step leave puddles.</summary>
public sealed class BubbleGun : SalvoGun
{
    protected override string WeaponName => GameConstVal.WBubbleGun;

    /// <summary>
    /// A share of the current fire interval, so a faster gun also releases its groups closer
    /// together.
    /// </summary>
    protected override float GroupGap => GetDtTime() * WeaponBubbleGunSkillCfg.ContinueFireDtTime;

    protected override void InitQaulityInfo(int step) => m_BaseCount = WeaponBubbleGunSkillCfg.BaseCount[step];

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? 1 : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
