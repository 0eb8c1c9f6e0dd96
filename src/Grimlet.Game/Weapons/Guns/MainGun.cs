namespace Grimlet.Game;

/// <summary>A main weapon of the hero: damage and interval from the tables, a step with its skills, gems, and a sound channel.</summary>
public abstract partial class MainGun : Gun
{
    /// <summary>The highest step, at which a gun's second skill applies.</summary>
    public const int TopStep = 5;

    /// <summary>The share of an interval with which a slow gun starts charged.</summary>
    protected const float HeadStart = 0.8f;

    protected int m_FireTimes;
    protected int m_RealWpnQuality;

    private InlaidSkillMgr? m_InlaidSkillMgr;
    private string m_CurWpnName = "";
    private bool m_HasInit;

    /// <summary>The item whose damage column and interval it uses.</summary>
    protected abstract string WeaponName { get; }

    protected virtual float StartCharge => 0f;

    protected bool IsTopStep => m_RealWpnQuality >= TopStep;

    /// <summary>A saved step as an index into the tables of steps.</summary>
    public static int ClampStep(int step) => Math.Clamp(step, 0, TopStep);

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        if (m_CurWpnName.Length == 0)
            m_CurWpnName = WeaponName;
        m_InlaidSkillMgr = Node.GetOrAdd<InlaidSkillMgr>();
        m_InlaidSkillMgr.Init(m_CurWpnName);
        m_HasInit = true;
        InitDamage();
        m_CurTime = StartCharge * GetDtTime();
    }

    /// <summary>Names the weapon whose level, step and gems apply, where that is not its own.</summary>
    public void SetCurWpnName(string name) => m_CurWpnName = name;

    public void SetBaseBulletCount(int count) => m_BaseCount = count;

    public void SetBaseCurrveCount(int count) => m_BaseCurve = count;

    public void SetDtTime(float dtTime) => m_DtTime = dtTime;

    public int GetWpnQuality() => m_RealWpnQuality;

    public override double GetDamage() => base.GetDamage() * (m_InlaidSkillMgr?.GetAtkWeakVal() ?? 1f);

    public override void Release()
    {
        if (!m_HasInit)
            return;

        m_HasInit = false;
        m_InlaidSkillMgr?.Release();
        StopLoopAudio();
    }

    protected override void InitDamage()
    {
        var item = Tables.GetItemDataByName(WeaponName)!;
        CalcDtTime(item);
        SetDamage(GetConfigCalcDamage(item) * GetRealQualityIncrease(m_CurWpnName));
        m_RealWpnQuality = ClampStep(m_Quality >= 0 ? m_Quality : m_WeaponMgr?.GetQuality(WeaponName) ?? 0);
        InitQaulityInfo(m_RealWpnQuality);
    }

    /// <summary>Takes up the skills of a step, after damage and interval have been worked out afresh.</summary>
    protected virtual void InitQaulityInfo(int step)
    {
    }

    protected override void Fire()
    {
        MustCallFire();
        PlayAudio();
        m_FireTimes++;
        FireVolley();
    }

    /// <summary>The projectiles of a shot.</summary>
    protected virtual void FireVolley() => InstanceNormalBullet();

    /// <summary>Whether this shot is the special one that comes every so many; below 1, none is.</summary>
    protected bool TakeSpecialShot(int interval)
    {
        if (interval < 1 || m_FireTimes < interval)
            return false;

        m_FireTimes -= interval;
        return true;
    }

    /// <summary>Fires a volley of another projectile, given by its pooled name or its path.</summary>
    protected void InstanceSuperBullet(string bulletPath)
    {
        var fan = CurrentFan;
        double damage = GetDamage();
        for (int i = 0; i < fan.Size; i++)
            InitSuperBullet(GetSuperBullet(bulletPath), damage, Muzzle, fan.AngleOf(i), fan.OffsetOf(i));
        FlashMuzzle();
    }

    protected BaseBullet GetSuperBullet(string path) => Tag(BulletConfig.BulletPath.ContainsKey(path)
        ? Global.gApp.gGameCtrl.BulletCache.GetBullet(path)
        : Projectile.Make<BaseBullet>(path));

    protected virtual void InitSuperBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset) =>
        bullet.Init(damage, firePoint, dtAngleZ, offset);

    private void CalcDtTime(ItemItem item) => m_DtTime = (float)(item.dtime / Managers.GetSkillMgr().GetHitTimeSkillParam());

    private double GetConfigCalcDamage(ItemItem item) => Weapons.GetFightConfigAtk(item, m_CurWpnName);

    /// <summary>Takes the weapon's own damage and adds what the hero brings: his level, talents and cores.</summary>
    private void SetDamage(double weaponDamage)
    {
        var hero = Global.gApp.CurScene.GetMainPlayerComp() ?? m_Player!;
        m_Damage = Tables.HeroDataConfig[Managers.GetBaseAttrMgr().GetLevel()].atkParams
            * weaponDamage
            * hero.GetPlayerSkillMgr().GetSkillParamAddPlayerSkillAtk()
            * DamageCoefficient;
    }
}
