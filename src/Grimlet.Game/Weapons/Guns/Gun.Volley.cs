namespace Grimlet.Game;

public abstract partial class Gun
{
    /// <summary>The projectile's name in the pool.</summary>
    [Tunable] public string BulletName = "";

    /// <summary>The projectile, where it is not a pooled one.</summary>
    [Tunable] public Template? Bullet;

    /// <summary>The muzzle effect, whose child "01" plays at a shot.</summary>
    [Tunable] public Template? FireEffect;

    /// <summary>The lasting beam or flame of each place in the fan.</summary>
    [Tunable] public Template? FireBulletEffect;

    /// <summary>Shown in place of each of those when the gun is switched off; it must remove itself.</summary>
    [Tunable] private Template? m_StopEffect;

    /// <summary>Whose hits its projectiles deal; None leaves that to them.</summary>
    [Tunable] protected WeaponBulletId m_BulletId;

    /// <summary>Bullets side by side in each line of the fan.</summary>
    [Tunable] protected int m_BaseCount = 1;

    /// <summary>Lines in the fan.</summary>
    [Tunable] protected int m_BaseCurve = 1;

    /// <summary>Degrees between lines.</summary>
    [Tunable] protected float m_DtAngle = 10f;

    /// <summary>The distance between bullets side by side.</summary>
    [Tunable] protected float m_Offset = 0.15f;

    protected readonly List<Node> m_FireBullets = [];
    protected Node? m_FireEffect;

    private Particles? m_MuzzleFlash;

    public WeaponBulletId SourceId => m_BulletId;

    protected Fan CurrentFan => new(GetBulletCount(), GetBulletCurves(), m_Offset, m_DtAngle);

    protected static void DestroyAll(List<Node> nodes)
    {
        nodes.ForEach(node => node.Destroy());
        nodes.Clear();
    }

    /// <summary>Fires one volley; on request each lasting effect takes the size of its projectile.</summary>
    protected virtual void InstanceNormalBullet(bool synScaleToEffect = false)
    {
        var fan = CurrentFan;
        double damage = GetDamage();
        for (int i = 0; i < fan.Size; i++)
        {
            var bullet = GetBullet();
            InitNormalBullet(bullet, damage, Muzzle, fan.AngleOf(i), fan.OffsetOf(i));
            if (synScaleToEffect && i < m_FireBullets.Count)
                m_FireBullets[i].LocalScale = bullet.Node.LocalScale * m_Scale;
        }

        FlashMuzzle();
    }

    protected virtual void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset) =>
        bullet.Init(damage, firePoint, dtAngleZ, offset);

    protected virtual BaseBullet GetBullet() => Tag(BulletConfig.BulletPath.ContainsKey(BulletName)
        ? Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletName)
        : Projectile.Make<BaseBullet>(Bullet ?? throw new InvalidOperationException($"{Node.Name} names no projectile.")));

    protected BaseBullet Tag(BaseBullet bullet)
    {
        if (m_BulletId != WeaponBulletId.None)
            bullet.SetBulletId(m_BulletId);
        return bullet;
    }

    /// <summary>Fires a volley that is seen as one lasting effect for each place in the fan.</summary>
    protected void FireLasting(bool takesShotsSize)
    {
        if (m_FireBullets.Count != CurrentFan.Size)
            InstanceFireBulletEffect();
        InstanceNormalBullet(takesShotsSize);
    }

    protected void AddFanEffects(Template? template, List<Node> effects)
    {
        var fan = CurrentFan;
        for (int i = 0; i < fan.Size && template is not null; i++)
        {
            var effect = template.Instantiate(Muzzle);
            effect.LocalAngle = fan.AngleOf(i);
            effect.Position = Muzzle.Position + effect.AxisY * fan.OffsetOf(i);
            effects.Add(effect);
        }
    }

    protected void FlashMuzzle() => m_MuzzleFlash.OrNull()?.Play();

    protected void CreateFireEffect()
    {
        if (FireEffect is null || m_FireEffect.IsAlive())
            return;

        m_FireEffect = FireEffect.Instantiate(Node);
        m_MuzzleFlash = m_FireEffect.Search(GameConstVal.ParticleName)?.Get<Particles>();
        MountFireEffect();
    }

    /// <summary>Moves the muzzle effect to the fire point; it is hidden while there is none.</summary>
    protected void MountFireEffect()
    {
        m_FireEffect.OrNull()?.SetParent(Muzzle);
        m_FireEffect.OrNull()?.Active = FirePoint is not null;
    }

    private void InstanceFireBulletEffect()
    {
        DestroyAll(m_FireBullets);
        AddFanEffects(FireBulletEffect, m_FireBullets);
    }

    private void ShowStopEffect(Node flame)
    {
        if (!flame.IsAlive() || m_StopEffect?.Instantiate(Muzzle) is not { } puff)
            return;

        puff.LocalPosition = flame.LocalPosition;
        puff.LocalRotation = flame.LocalRotation;
        puff.LocalScale = flame.LocalScale;
    }

    private void DestroyFireEffect()
    {
        m_FireEffect?.Destroy();
        m_FireEffect = null;
    }
}
