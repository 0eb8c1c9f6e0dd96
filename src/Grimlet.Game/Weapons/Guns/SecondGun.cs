namespace Grimlet.Game;

/// <summary>A second weapon of the hero. It fires on its timer, or charges and fires when the player lets go.</summary>
public abstract class SecondGun : Gun
{
    private const float HiddenPower = -1f;

    /// <summary>When a passive weapon charges.</summary>
    [Tunable] protected PowerIncreaseTpye m_PowerTriggerType = PowerIncreaseTpye.Always;

    /// <summary>What makes it fire.</summary>
    [Tunable] protected TriggerType m_TriggerType = TriggerType.Automatic;

    /// <summary>Whether the HUD shows its charge.</summary>
    [Tunable] protected ShowPowerIncreaseIcon m_PowerShowType = ShowPowerIncreaseIcon.Show;

    /// <summary>How many shots of charge a passive weapon holds.</summary>
    [Tunable] protected float m_MaxFireTimes = 1f;

    /// <summary>Seconds after a passive shot in which it neither charges nor fires.</summary>
    [Tunable] protected float m_FireTime;

    protected ItemItem m_WeaponItem = null!;

    private float m_CurFireTime;
    private double? m_CampSecondWpnIncAtk;

    /// <summary>What makes a second weapon fire.</summary>
    public enum TriggerType
    {
        None,
        Automatic,
        Passiveness,
        PassivenessNoLockMonsterNeeded,
    }

    /// <summary>When a passive weapon charges.</summary>
    public enum PowerIncreaseTpye
    {
        None,
        Move,
        Always,
    }

    /// <summary>Whether the HUD shows the charge.</summary>
    public enum ShowPowerIncreaseIcon
    {
        UnShow,
        Show,
    }

    /// <summary>Whether it charges only while the player steers.</summary>
    public bool ChargesOnTheMove => m_PowerTriggerType == PowerIncreaseTpye.Move;

    /// <summary>The item whose damage column and intervals it uses.</summary>
    protected abstract string WeaponName { get; }

    protected Player Hero => m_Player ?? FightScene.Current.GetMainPlayerComp();

    private bool IsPassive => m_TriggerType is TriggerType.Passiveness or TriggerType.PassivenessNoLockMonsterNeeded;

    /// <summary>Seconds from one use to the next; a raised weapon has its own.</summary>
    public static float Cooldown(ItemItem weapon, int step) => step < 1 ? weapon.dtime : weapon.secDtime;

    public override void InitBaseInfo(FightWeaponMgr? mgr)
    {
        base.InitBaseInfo(mgr);
        m_Scale = 1f / (m_Player?.Node.Scale.X ?? 1f);
        m_CurTime = 0f;
        m_CurFireTime = 0f;
    }

    public override void Init(FightWeaponMgr? mgr)
    {
        InitBaseInfo(mgr);
        InitDamage();
        if (m_TriggerType == TriggerType.Automatic)
            InitAutomatic();
        BroadPowerIconInfo(0f);
    }

    public override int GetBulletCount() => m_BaseCount;

    public override int GetBulletCurves() => m_BaseCurve;

    protected override void InitDamage()
    {
        m_WeaponItem = Tables.GetItemDataByName(WeaponName)!;
        m_DtTime = Cooldown(m_WeaponItem, Weapons.GetFightSecondWeaponStep(WeaponName));
        m_Damage = CalcDamage() * GetCampDamageInc();
    }

    /// <summary>Its damage before the camp's bonus.</summary>
    protected virtual double CalcDamage() =>
        Global.gApp.CurScene.GetGunSecondPassDataItem().Column<double[]>(WeaponName)![0]
            * LevelFactor(Weapons.GetFightSecondWpnLv(WeaponName))
            * Hero.GetPlayerSkillMgr().GetSkillParamAddPlayerSkillAtk()
            * GetQualityIncrease(Weapons.GetWeaponStep(Weapons.GetCurMainWeapon()));

    protected double LevelFactor(int level) => Tables.GunSubDataConfig[level].Column<double[]>("base_params_" + m_WeaponItem.qualevel)![0];

    /// <summary>Sets the charge with which an automatic weapon starts.</summary>
    protected virtual void InitAutomatic() => m_CurTime = GetDtTime();

    protected override void Fire()
    {
        base.Fire();
        InstanceNormalBullet();
    }

    protected override void OnEnable() => FreshOffsetTime(true);

    protected override void OnDisable() => BroadPowerIconInfo(HiddenPower);

    protected override void OnUpdate()
    {
        if (IsPassive)
            UpdatePassiveness();
        else if (m_TriggerType == TriggerType.Automatic)
            base.OnUpdate();
        BroadPowerIconInfo(MathF.Min(m_CurTime / GetDtTime(), 1f));
    }

    private void UpdatePassiveness()
    {
        float dt = BaseScene.GetDtTime();
        m_CurFireTime -= dt;
        if (dt <= 0f || m_CurFireTime > 0f)
            return;

        float interval = GetDtTime();
        bool held = HeroUserControl.IsInputHeld;
        bool charges = m_PowerTriggerType == PowerIncreaseTpye.Always || m_PowerTriggerType == PowerIncreaseTpye.Move && held;
        if (charges && m_CurTime < interval * m_MaxFireTimes)
            m_CurTime += dt;
        if (held || Hero.GetFight().HasCarrier() || m_CurTime < interval)
            return;
        if (m_TriggerType == TriggerType.Passiveness && Hero.GetFight().GetLockEnemy() is null)
            return;

        Hero.GetFight().ForceFaceToEnemy();
        m_CurFireTime = m_FireTime;
        m_CurTime -= interval;
        Fire();
    }

    private void BroadPowerIconInfo(float share)
    {
        if (m_PowerShowType == ShowPowerIncreaseIcon.Show && m_WeaponItem is not null)
            Events.Broadcast(MsgIds.FreshGunPower, share, m_WeaponItem);
    }

    private double GetCampDamageInc() => 1 + (m_CampSecondWpnIncAtk ??= Hero.GetBuffMgr().CampSecondWpnIncAtk);
}
