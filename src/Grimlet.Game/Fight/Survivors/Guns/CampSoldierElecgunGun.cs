namespace Grimlet.Game;

/// <summary>A soldier's lightning gun: a beam on every frame, and one full hit in each interval.</summary>
public sealed class CampSoldierElecgunGun() : CampSoldierGun(GameConstVal.WS_Soldier06)
{
    private readonly LightningPulse m_Pulse = new();

    private double m_CacheDamage;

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
        if (BaseScene.GetDtTime() <= 0)
            return;

        m_Damage = m_Pulse.Step(ref m_CurTime, GetDtTime(), m_CacheDamage);
        InstanceFireBulletEffect();
        InstanceNormalBullet(synScaleToEffect: true);
        if (m_Pulse.IsReal && m_FireBullets.Exists(static beam => beam.LocalScale.X > 0))
            Audio.PlayOneShot(FireClip);
    }
}
