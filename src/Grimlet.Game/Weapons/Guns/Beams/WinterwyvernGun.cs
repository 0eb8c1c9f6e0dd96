namespace Grimlet.Game;

/// <summary>
/// A breath weapon. Charge builds to an enlarged breath and a pause, the only time when the hero aims anew; after enough of those
/// comes a great freezing breath, and at the top step a burning one after it.
/// </summary>
public sealed class WinterwyvernGun : MainGun
{
    private const float PauseTime = 0.9f;
    private const float ReAimBelow = 0.3f;
    private const float HoldAim = 999f;

    /// <summary>How many times as wide an enlarged breath is.</summary>
    [Tunable] public float Width = 2f;

    /// <summary>The volume of its sound.</summary>
    [Tunable] public float Sourcevolume = 1f;

    /// <summary>The charge that an enlarged breath takes.</summary>
    [Tunable] private float m_AtkLargenCD = 2f;

    /// <summary>Seconds of rest after a freezing breath.</summary>
    [Tunable] private float m_SkillCD = 1f;

    /// <summary>Seconds of rest after a burning breath.</summary>
    [Tunable] private float m_SkillAfterCD = 1f;

    /// <summary>What is seen of an enlarged breath.</summary>
    [Tunable] private Template? m_EffectPrefab;

    private readonly List<Node> m_BulletEffect = [];
    private float m_Width = 1f;
    private float m_Charge;
    private float m_StopDt;
    private float m_Rest;
    private bool m_BurnsNext;
    private int m_LargenCount;

    protected override string WeaponName => GameConstVal.WWinterwyvern;

    protected override float FireVolume => Sourcevolume;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        GovernAim(true);
    }

    public override void ChangeGun(bool enable)
    {
        base.ChangeGun(enable);
        GovernAim(enable);
    }

    protected override void InitQaulityInfo(int step) => SetDamageCoefficient(1 + WeaponLaserGunSkillCfg.DamageInc[step]);

    protected override void OnDisable()
    {
        m_Charge = 0f;
        ClearEffect();

        // The gun is only switched on again by a new target, and a hero who holds his aim looks for none.
        m_Player?.GetFight().SetSpecialCheckDtTime(0f);
    }

    // Pause and charge both run by the whole fire timer each frame, not by the frame's time; the gun's rhythm rests on that.
    protected override void OnUpdate()
    {
        if (BaseScene.GetDtTime() <= 0f)
            return;

        m_CurTime += BaseScene.GetDtTime();
        if (m_StopDt > 0f)
        {
            Pause();
            return;
        }

        m_Player?.GetFight().SetSpecialCheckDtTime(HoldAim);
        float wait = m_Rest > 0f ? m_Rest : GetDtTime();
        m_Charge = (m_Rest > 0f ? 0f : m_Charge) + m_CurTime;
        if (m_CurTime < wait)
            return;

        m_Rest = 0f;
        m_CurTime -= wait;
        Fire();
    }

    protected override void FireVolley()
    {
        int needed = (int)WeaponWinterwyvernGunSkillCfg.BaseCount[m_RealWpnQuality];
        if (m_LargenCount >= needed)
            BreatheGreat(needed);
        else if (IsAtkLargen())
            BreatheEnlarged();
        else
            Breathe();
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        bullet.Node.LocalScale = bullet.Node.LocalScale with { Y = m_Width };
    }

    private void Pause()
    {
        m_StopDt -= m_CurTime;
        if (m_StopDt >= ReAimBelow)
            return;

        ClearEffect();
        m_Player?.GetFight().SetSpecialCheckDtTime(0f);
    }

    private void Breathe()
    {
        if (m_FireBullets.Count != CurrentFan.Size)
            ClearEffect();
        m_Width = 1f;
        FireLasting(takesShotsSize: true);
    }

    private void BreatheEnlarged()
    {
        DestroyAll(m_BulletEffect);
        AddFanEffects(m_EffectPrefab, m_BulletEffect);
        m_StopDt = PauseTime;
        m_Charge -= m_AtkLargenCD;
        m_LargenCount++;
        m_Width = Width;
        InstanceNormalBullet(synScaleToEffect: true);
    }

    private void BreatheGreat(int cost)
    {
        ClearEffect();
        bool burns = m_BurnsNext;
        var breath = GetSuperBullet(burns ? WeaponWinterwyvernGunSkillCfg.FireCrossPath : WeaponWinterwyvernGunSkillCfg.FrozenCrossPath);
        breath.Init(GetDamage(), Muzzle);
        if (!burns)
            breath.SetHasSkillBuff();

        m_Rest = burns ? m_SkillAfterCD : m_SkillCD;
        m_BurnsNext = IsTopStep && !burns;
        if (!m_BurnsNext)
            m_LargenCount -= cost;
    }

    private void ClearEffect()
    {
        DestroyAll(m_FireBullets);
        DestroyAll(m_BulletEffect);
    }

    private void GovernAim(bool governs) =>
        m_Player?.GetFight().SetFaceToEnemyType(governs ? FaceToEnemyType.GunControlToEnemy : FaceToEnemyType.FaceToEnemy);

    private bool IsAtkLargen() => m_Charge >= m_AtkLargenCD;
}
