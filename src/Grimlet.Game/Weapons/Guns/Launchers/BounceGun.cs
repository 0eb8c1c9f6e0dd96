/*
 * The base timer starts a burst through Fire, which counts down the shots left, and OnUpdate fires
 * the rest at a shorter rhythm of its own.
 */
namespace Grimlet.Game;

/// <summary>Fires shots that ricochet; at the top step in bursts.</summary>
public sealed class BounceGun : HeavyGun
{
    private int m_CurFireCount;
    private float m_ContinueFireTime;

    protected override string WeaponName => GameConstVal.WBounceGun;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_CurFireCount < 1)
            return;

        m_ContinueFireTime += BaseScene.GetDtTime();
        // The gap is a share of the buffed interval, so bursts quicken with fire speed.
        if (m_ContinueFireTime > GetDtTime() * WeaponBounceGunSkillCfg.ContinueFireDtTime)
            Fire();
    }

    protected override void Fire()
    {
        // Only a finished burst is refilled: with 3 shots, this one leaves 2 for OnUpdate, while a
        // single shot leaves none.
        if (m_CurFireCount == 0)
            m_CurFireCount = IsTopStep ? WeaponBounceGunSkillCfg.ContinueFireTimes : 1;
        m_CurFireCount--;
        m_ContinueFireTime = 0f;
        base.Fire();
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponBounceGunSkillCfg.BounceTimes[m_RealWpnQuality];
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
