/*
 * Picks by a projectile's id how its damage is worked out, and takes the result off m_Hp.
 * OnHit_Simple enters through OnHitImp, whose branches end in Hurt, or in OnHitCrush if
 * CheckHasFrozenBBuff holds. The death is left to the caller, which checks m_Hp afterwards through
 * DieIfSpent. m_DamageParam is set once and outlasts the pool, while Revive clears m_CheckKillB
 * for each life.
 */
namespace Grimlet.Game;

// How much of a projectile's damage lands, by who fired it: executions, critical hits and the hero's multipliers.
public partial class Monster
{
    private const int MaxCritChance = 85;
    private const double CritFactor = 2.5;
    private const double UnhurtRate = 0.999;
    private const double SoldierShareOnBosses = 0.005;
    private const float CampBurnTime = 2f;
    private const float CampBurnShare = 0.2f;
    private const float CampBurnTick = 0.25f;

    private float m_DamageParam = 1f;
    private bool m_CheckKillB;

    internal BuffMgr HeroBuffs => m_Player.GetBuffMgr();

    private static bool IsWithin(WeaponBulletId id, int first, int last) => (int)id >= first && (int)id <= last;

    /// <summary>
    /// InitOnceInfo calls this after setting m_Player and m_MonsterItem, which it reads. The hero's
    /// skills thus count as they stood at the monster's first life.
    /// </summary>
    private float CalcDamageParam()
    {
        var skills = m_Player.GetPlayerSkillMgr();
        return IsBoss
            ? Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExBossHarm)
                + skills.GetPlayerSkillBuff(GameConstVal.PlayerSkillBossHarm, 0)
            : 1f + skills.GetPlayerSkillBuff(GameConstVal.PlayerSkillNonBossHarm, 0);
    }

    private void OnHitImp(double damage, WeaponBulletId id)
    {
        if (CheckHasFrozenBBuff())
        {
            OnHitCrush(id);
        }
        else if (IsWithin(id, BaseBullet.MainBulletStartIndex, BaseBullet.MainBulletEndIndex))
        {
            OnHitByRoleImp(damage, id);
        }
        else if (IsWithin(id, BaseBullet.SecondWpnBulletStartIndex, BaseBullet.SecondWpnBulletEndIndex)
            || IsWithin(id, BaseBullet.PetBulletStartIndex, BaseBullet.PetBulletEndIndex))
        {
            TriggerCrit(ref damage);
            Hurt(damage * m_DamageParam, id);
        }
        else
        {
            OnHitByOtherImp(damage, id);
        }
    }

    /// <summary>
    /// Neither criticals nor m_DamageParam apply here. A rescue bullet of 1000 comes to 5 on a
    /// boss, before AddDamageImp adds the hero's boss bonus.
    /// </summary>
    private void OnHitByOtherImp(double damage, WeaponBulletId id)
    {
        if (IsBoss && IsWithin(id, BaseBullet.RescueBulletStartIndex, BaseBullet.RescueBulletEndIndex))
            damage *= SoldierShareOnBosses;
        Hurt(damage, id);
    }

    private void OnHitByRoleImp(double damage, WeaponBulletId id)
    {
        if (RollExecution() is { } sign)
        {
            ShowSign(sign);
            // Skips m_DamageParam, since a factor below 1 could leave some health.
            Hurt(m_Hp + 1, id);
            return;
        }

        // Kept apart from the critical, because burn and blast are reckoned from the damage
        // without it.
        double plain = damage * (1 + (GetBuff(AiBuffType.PatrotInjury)?.GetVal() ?? 0));
        double dealt = plain;
        bool isCritical = TriggerCrit(ref dealt);
        Hurt(dealt * m_DamageParam, id);
        if (isCritical)
        {
            TriggerCampCripBuff(plain);
            float frozenTime = HeroBuffs.GetCritFrozenTime();
            AddBuff(AiBuffType.FrozenD, IsBoss ? frozenTime / 2f : frozenTime, -1);
        }

        float slow = HeroBuffs.GetAtkReduceMoveSpeedBuffVal();
        if (slow != 0f)
            AddBuff(AiBuffType.MoveSpeed, HeroBuffs.GetAtkReduceMoveSpeedBuffTime(), slow);
    }

    /// <summary>The sign of the execution that this hit is, or none.</summary>
    private string? RollExecution()
    {
        double rate = GetHpRate();
        if (HeroBuffs.EvilKillAll > 0 && rate < HeroBuffs.EvilKillAll)
            return IsBoss ? EffectConfig.Fighttips_Zhansha_Boss : EffectConfig.Fighttips_Zhansha;
        // Without the buff the right side is null, and comparing with null gives false.
        if (IsBoss)
            return rate < HeroBuffs.GetBuff(BuffType.fightBuff_boss)?.GetVal() ? EffectConfig.Fighttips_Zhansha_Boss : null;
        if (!GetIsNormalMonster())
            return null;

        // One roll a life: the flag is set before the roll, so a failed one is not repeated. With
        // 2000 health, 1999 still counts as unhurt (0.9995), but 1990 does not.
        if (!m_CheckKillB && rate >= UnhurtRate && HeroBuffs.GetKillBRate() > 0)
        {
            m_CheckKillB = true;
            if (Rng.Chance(HeroBuffs.GetKillBRate() / 100))
                return EffectConfig.Fighttips_Miaosha;
        }

        return HeroBuffs.CampKillALine > 0 && rate < HeroBuffs.CampKillALine ? EffectConfig.Fighttips_Zhansha : null;
    }

    /// <summary>Shows the sign of an execution over it.</summary>
    public void AddZhanShaEffect() => ShowSign(EffectConfig.Fighttips_Zhansha);

    /// <summary>
    /// Changes the damage only when it returns true. A critical value of 120 counts as 85; with an
    /// increase of 0.2 the factor is 1.2 * 2.5 = 3, so 100 becomes 300.
    /// </summary>
    private bool TriggerCrit(ref double damage)
    {
        float chance = Math.Min(m_Player.GetCritVal(), MaxCritChance);
        if (chance <= 0 || Rng.Range(0, 101) >= chance)
            return false;

        ShowSign(EffectConfig.CritEffect);
        damage *= (1f + HeroBuffs.GetCritIncDamageVal()) * CritFactor;
        return true;
    }

    /// <summary>
    /// Must follow Hurt, as the burn needs health left after the hit; the blast goes off even
    /// without. A burn of 0.5 on 100 damage gives the effect 0.5 * 100 * 0.2 = 10.
    /// </summary>
    private void TriggerCampCripBuff(double damage)
    {
        float burn = HeroBuffs.CampCritFiredBuffDamageParam;
        if (m_Hp > 0 && burn > 0f)
            AddBuff(AiBuffType.FireBuff, CampBurnTime, burn * damage * CampBurnShare, CampBurnTick);

        float blast = HeroBuffs.CampCritExplodDamageParam;
        if (blast <= 0f)
            return;

        var explosion = Arena.Spawn(BulletConfig.BulletPath[BulletConfig.BulletCampExplode], Node.Position);
        explosion.GetInChildren<RocketExplode>(includeInactive: true)?.AddExplodeEffect(blast * damage);
    }

    private void ShowSign(string path) => Arena.Spawn(path, Node.Position).LocalScale = Vector3.One / Node.Scale;
}
