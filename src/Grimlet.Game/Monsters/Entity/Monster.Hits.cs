namespace Grimlet.Game;

// The ways in which it is hit, and what becomes of its health.
public partial class Monster
{
    private const float EffectDtTime = 0.05f;
    private const double CrushingMargin = 100;

    private double m_Hp;
    private double m_MaxHp = 1;
    private float m_CurEffectTime = EffectDtTime;

    public double GetCurHp() => m_Hp;

    public double GetMaxHp() => m_MaxHp;

    public double GetHpRate() => m_Hp / m_MaxHp;

    /// <summary>Lets through at most one hit effect in a twentieth of a second.</summary>
    public bool CheckCanAddHittedEffect()
    {
        if (m_CurEffectTime > 0f)
            return false;

        m_CurEffectTime = EffectDtTime;
        return true;
    }

    /// <summary>A projectile's hit without knock-back. With <paramref name="ingnoreEffect"/> a kill shows no death effect.</summary>
    public void OnHit_Simple(double damage, Node bulletTsf, bool ingnoreEffect = false)
    {
        OnHitImp(damage, bulletTsf.Require<BaseBullet>().GetBulletId());
        FlashHit();
        DieIfSpent(damage, ingnoreEffect, hitByCarrier: false);
    }

    /// <summary>A hit that knocks it back along the projectile's flight.</summary>
    public void OnHit_Vec(double damage, Node bulletTsf, bool ingnoreEffect = false)
    {
        OnHit_Simple(damage, bulletTsf, ingnoreEffect);
        if (TriggerBackAct())
            m_BeatBackAct?.OnHit_Vec(bulletTsf);
    }

    /// <summary>A hit that knocks it away from the projectile.</summary>
    public void OnHit_Pos(double damage, Node bulletTsf, bool ingnoreEffect = false)
    {
        OnHit_Simple(damage, bulletTsf, ingnoreEffect);
        if (TriggerBackAct())
            m_BeatBackAct?.OnHit_Pos(bulletTsf);
    }

    /// <summary>A hit that makes it hop.</summary>
    public void OnHit_Up(double damage, Node bulletTsf, bool ingnoreEffect = false)
    {
        OnHit_Simple(damage, bulletTsf, ingnoreEffect);
        if (TriggerBackAct())
            m_BeatBackAct?.OnHit_Up(bulletTsf);
    }

    /// <summary>A hit that knocks it away from the projectile whatever its weight, and whether or not it chases.</summary>
    public void OnHit_VecAbs(double damage, Node bulletTsf, bool ingnoreEffect = false)
    {
        OnHit_Simple(damage, bulletTsf, ingnoreEffect);
        if (ForceBackAct())
            m_BeatBackAct?.OnHit_VecAbs(bulletTsf);
    }

    /// <summary>A vehicle rams it.</summary>
    public void OnHitByCarrier(double damage, WeaponBulletId weaponBulletId)
    {
        HittedByCarChangeRightBodyProp();
        OnHitByOtherImp(damage, weaponBulletId);
        FlashHit();
        DieIfSpent(damage, ingnoreEffect: false, hitByCarrier: true);
    }

    /// <summary>A vehicle crushes it.</summary>
    public void HitDeadth()
    {
        double damage = m_MaxHp + CrushingMargin;
        OnHitByOtherImp(damage, WeaponBulletId.Car002);
        DieIfSpent(damage, ingnoreEffect: false, hitByCarrier: true);
    }

    /// <summary>Damage from a status effect, or from anything else that is no projectile.</summary>
    public void OnDamage(double damage, WeaponBulletId bulletId)
    {
        Hurt(damage, bulletId);
        DieIfSpent(damage, ingnoreEffect: false, hitByCarrier: false);
    }

    /// <summary>Shatters it like ice. The caller sees to the death.</summary>
    public void OnHitCrush(WeaponBulletId weaponBulletId)
    {
        const float shatteredBodyTime = 0.1f;
        AddDamageImp(m_Hp + 1, weaponBulletId);
        Arena.ShowPooled(EffectConfig.Icegrenade_Bingsui, Node.Position);
        m_CurDeadTime = shatteredBodyTime;
    }

    /// <summary>Heals a share of its full health.</summary>
    public void AddHpByPercent(float percent)
    {
        m_Hp = Math.Min(m_MaxHp, m_Hp + m_MaxHp * percent);
        BroadHpChanged();
    }

    protected void SetFullHp(double hp) => m_Hp = m_MaxHp = hp;

    private void Hurt(double damage, WeaponBulletId bulletId)
    {
        AddDamageImp(damage, bulletId);
        OnHitAct();
    }

    private void OnHitAct()
    {
        m_AiPauseAct?.ResumeAi();
        BroadHpChanged();
    }

    private void AddDamageImp(double damage, WeaponBulletId bulletId)
    {
        if (IsImmune)
            return;

        m_Wave?.CacheDamage(bulletId, Math.Min(damage, m_Hp));
        if (IsBoss)
            damage *= 1f + HeroBuffs.GetBossDamageIncVal();
        m_Hp -= damage;
    }

    private void BroadHpChanged()
    {
        if (m_MonsterItem.hasHpSlider > 0)
            Events.Broadcast(MsgIds.MonsterHpChanged, m_Guid, m_Hp <= 0 ? 0f : (float)GetHpRate());
    }

    private void DieIfSpent(double damage, bool ingnoreEffect, bool hitByCarrier)
    {
        if (m_Hp <= 0)
            OnHittedDeath(damage, ingnoreEffect, hitByCarrier);
    }
}
