namespace Grimlet.Game;

/// <summary>The lightning gun: an arc every frame, and once an interval a real shock that chains.</summary>
public sealed class ElecgunGun : MainGun
{
    private readonly LightningPulse m_Pulse = new();
    private double m_CacheDamage;

    protected override string WeaponName => GameConstVal.WElecGun;

    protected override bool LoopsAudio => true;

    public override double GetBaseDamage() => m_CacheDamage;

    public override void SetDamageCoefficient(double coefficient) => m_CacheDamage *= coefficient;

    protected override void InitDamage()
    {
        base.InitDamage();
        m_CacheDamage = m_Damage;
        m_Damage = 0;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        m_Pulse.TokenDue = true;
    }

    protected override void OnUpdate()
    {
        if (BaseScene.GetDtTime() <= 0f)
            return;

        m_Damage = m_Pulse.Step(ref m_CurTime, GetDtTime(), m_CacheDamage);
        Fire();
    }

    protected override void Fire()
    {
        if (!m_Pulse.IsReal)
            MustCallFire();
        InstanceFireBulletEffect();
        InstanceNormalBullet(synScaleToEffect: true);
        if (!m_Pulse.IsReal || !m_FireBullets.Exists(static arc => arc.LocalScale.X > 0f))
            return;

        MustCallFire();
        PlayAudio();
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponElecGunSkillCfg.LinkMonster[m_RealWpnQuality];
        bullet.Param2 = IsTopStep ? WeaponElecGunSkillCfg.InCreaseDamageCount : 0;
        bullet.Param3 = IsTopStep ? WeaponElecGunSkillCfg.InCreaseDamageParam : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
