namespace Grimlet.Game;

/// <summary>The flame gun. Its flame grows with its step, and at the top it leaves fire on the ground.</summary>
public sealed class FireGun : MainGun
{
    private const float LongestLockRadius = 8f;

    private float m_NewFireDtTime;

    protected override string WeaponName => GameConstVal.WFireGun;

    protected override bool LoopsAudio => true;

    private float FlameSize => WeaponFireGunSkillCfg.BulletScale[m_RealWpnQuality];

    protected override void InitQaulityInfo(int step) => m_Player?.GetFight().SetRadius(MathF.Min(FlameSize * AtkRange, LongestLockRadius));

    protected override void OnUpdate()
    {
        m_NewFireDtTime += BaseScene.GetDtTime();
        base.OnUpdate();
    }

    protected override void Fire()
    {
        // Each lick shoves twice, which keeps monsters at the tip of so short a flame.
        MustCallFire();
        m_FireTimes++;
        base.Fire();
    }

    protected override void FireVolley()
    {
        FireLasting(takesShotsSize: true);
        if (!IsTopStep || m_NewFireDtTime < WeaponFireGunSkillCfg.NewFireDtTime)
            return;

        m_NewFireDtTime -= WeaponFireGunSkillCfg.NewFireDtTime;
        var patch = GetSuperBullet(BulletConfig.Bullet_Firegun_s_vestigital);
        patch.Node.LocalScale = new Vector3(FlameSize);
        patch.Init(GetDamage(), Muzzle);
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        bullet.Node.LocalScale = new Vector3(FlameSize, FlameSize, 1f);
    }
}
