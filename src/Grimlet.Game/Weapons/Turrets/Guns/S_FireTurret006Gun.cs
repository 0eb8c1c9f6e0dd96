namespace Grimlet.Game;

/// <summary>A turret's arc. It is aimed anew in every frame and does its damage once an interval.</summary>
public sealed class S_FireTurret006Gun() : TurretGun(GameConstVal.WSFireTurret006, WeaponBulletId.S_Turret006)
{
    private readonly LightningPulse m_Pulse = new();
    private double m_CacheDamage;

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
        InstanceFireBulletEffect();
        InstanceNormalBullet(synScaleToEffect: true);
        if (m_Pulse.IsReal && m_FireBullets.Exists(static arc => arc.LocalScale.X > 0f))
            PlayFireClip();
    }
}
