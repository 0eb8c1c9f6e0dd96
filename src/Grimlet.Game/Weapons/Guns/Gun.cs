namespace Grimlet.Game;

/// <summary>Every gun of a fight: a fire timer on the fight clock, and volleys of projectiles in a fan.</summary>
public abstract partial class Gun : Component
{
    private const float ShortestInterval = 0.034f;
    private const float ChargeStep = 0.033f;
    private const float ScaleWithoutFirePoint = 1.42f;
    private const string OwnFirePoint = "firePoint";

    /// <summary>The sound of a shot.</summary>
    [Tunable] public Sound? FireClip;

    /// <summary>The radius within which its owner locks a monster.</summary>
    [Tunable] public float AtkRange = 5f;

    /// <summary>The factor on a main gun's damage.</summary>
    [Tunable] public float DamageCoefficient = 1f;

    /// <summary>The most seconds of charge that it keeps when it is switched on.</summary>
    [Tunable] public float FirstShotDtOffset = 0.4f;

    /// <summary>Whether the hero rides this second weapon.</summary>
    [Tunable] protected SecondGunType m_gunType;

    /// <summary>How high the hero sits on it.</summary>
    [Tunable] protected float m_upPos;

    /// <summary>The step forced on it; below 0, the saved one applies.</summary>
    protected int m_Quality = -1;

    protected float m_DtTime = 0.1f;
    protected float m_CurTime;
    protected double m_Damage = 10;
    protected float m_Scale = 1f;
    protected Player? m_Player;
    protected FightWeaponMgr? m_WeaponMgr;

    private Node? m_NewFirePoint;
    private DelayCallBack m_DelayCallBack = null!;

    /// <summary>How a second weapon is carried.</summary>
    public enum SecondGunType
    {
        Normal,
        Ride,
    }

    /// <summary>Where projectiles start; they fly along its +x.</summary>
    public Node? FirePoint { get; protected set; }

    protected static AudioSourceController Audio => Global.gApp.gAudioSource;

    /// <summary>The fire point, or the gun itself where it has none.</summary>
    protected Node Muzzle => FirePoint ?? Node;

    private BuffMgr? Buffs => m_Player?.GetBuffMgr();

    public virtual void InitBaseInfo(FightWeaponMgr? mgr)
    {
        m_WeaponMgr = mgr;
        FirePoint = Node.Parent?.Parent?.Find(GameConstVal.FirePoint);
        m_Player = Node.GetInParents<Player>();
        m_NewFirePoint = Node.Find(OwnFirePoint);
        MountFireEffect();
    }

    public virtual void Init(FightWeaponMgr? mgr)
    {
        InitBaseInfo(mgr);
        if (m_Player is null)
            return;

        m_Player.GetFight().SetRadius(AtkRange);
        m_Scale = FirePoint is null ? ScaleWithoutFirePoint : 1f / FirePoint.Scale.X;
    }

    public void SetDamageCoefficient(double coefficient) => m_Damage *= coefficient;

    public void SetRealDamage(double damage) => m_Damage = damage;

    public void SetQuality(int quality)
    {
        m_Quality = quality;
        InitDamage();
    }

    public virtual int GetBulletCount() => (int)(m_BaseCount + (Buffs?.GetIncFireCountTimes() ?? 0f));

    public virtual int GetBulletCurves() => (int)(m_BaseCurve + (Buffs?.GetIncFireCurveInc() ?? 0f));

    public virtual float GetDtTime() =>
        Buffs is { } buffs ? MathF.Max(m_DtTime / (1f + buffs.GetIncFireSpeed()), ShortestInterval) : m_DtTime;

    public virtual double GetDamage() => ShotDamage * (1f + (Buffs?.GetIncFireAtk() ?? 0f));

    public double GetDebugDamage() => GetDamage();

    public double GetBaseAtkTime() => m_DtTime;

    public double GetBaseDamage() => m_Damage;

    public SecondGunType GetSecondGunType() => m_gunType;

    public float GetUpPos() => m_upPos;

    /// <summary>Tells it that it is being brought in or replaced.</summary>
    public virtual void ChangeGun(bool enable)
    {
        if (!enable)
            DestroyFireEffect();
    }

    /// <summary>Lets go at once of whatever it put on its owner; called before its node is destroyed.</summary>
    public virtual void Release()
    {
    }

    /// <summary>The attack factor of a step. A weapon that was never stepped counts as step 0.</summary>
    public static float GetQualityIncrease(int quality) => Tables.GunsStepUpConfig.items[MainGun.ClampStep(quality)].atkParam;

    public float GetRealQualityIncrease(string wpnName) =>
        GetQualityIncrease(m_Quality >= 0 ? m_Quality : Weapons.GetWeaponStep(wpnName));

    protected abstract void InitDamage();

    protected virtual bool CanFire() => true;

    protected virtual void Fire()
    {
        MustCallFire();
        Audio.PlayOneShot(FireClip);
    }

    protected override void OnCreate() => m_DelayCallBack = DelayCallBack.On(Node, ChargeStep, ChargeTime, callTimes: 0);

    protected override void OnEnable()
    {
        FreshOffsetTime(true);
        CreateFireEffect();
        m_TokenDue = true;
    }

    protected override void OnDisable()
    {
        FreshOffsetTime(false);
        DestroyFireEffect();

        // A gun that goes with its node is still enabled, and leaves nothing behind.
        if (!Enabled)
            m_FireBullets.ForEach(ShowStopEffect);
        DestroyAll(m_FireBullets);
    }

    protected override void OnUpdate() => RunFireTimer(GetDtTime());

    /// <summary>Fires at most once; a gun that may not fire stays ready.</summary>
    protected void RunFireTimer(float interval)
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime < interval || BaseScene.GetDtTime() <= 0f)
            return;

        if (!CanFire())
        {
            m_CurTime = interval;
            return;
        }

        m_CurTime -= interval;
        Fire();
    }

    /// <summary>A gun that is switched off keeps charging, but brings only so much of that back.</summary>
    protected void FreshOffsetTime(bool enable)
    {
        m_DelayCallBack.Enabled = !enable;
        if (enable)
            m_CurTime = MathF.Min(m_CurTime, MathF.Min(FirstShotDtOffset, m_DtTime));
    }

    /// <summary>What every shot of the hero's does besides sound and projectiles.</summary>
    protected void MustCallFire()
    {
        InitFirePos();
        PlayFireAnim();
        AddExternBullet();
    }

    protected void InitFirePos()
    {
        if (m_Player is null || FirePoint is null)
            return;

        if (m_NewFirePoint is null)
        {
            m_Player.GetFight().ResetFirepointPos();
            return;
        }

        FirePoint.Position = m_NewFirePoint.Position;
        FirePoint.Rotation = Maths.AboutZ(m_NewFirePoint.AxisX.XY().Angle());
    }

    protected void PlayFireAnim() => m_Player?.GetFight().PlayShotAnim(GameConstVal.Shoot);

    /// <summary>Drops the hero out of the shooting pose, so that a heavy shot kicks from the start.</summary>
    protected void RestartFireAnim() => m_Player?.GetFight().PlayUAnim(GameConstVal.Idle);

    protected void AddExternBullet()
    {
        if (m_Player is null)
            return;

        var shove = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_Extern);
        shove.SetBulletId(m_BulletId);
        shove.Init(m_Damage, Muzzle);
    }

    private void ChargeTime() => m_CurTime += ChargeStep;
}
