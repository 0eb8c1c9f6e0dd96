namespace Grimlet.Game;

// Taking hits, and the chances that talents and buffs give in combat.
public sealed partial class Player
{
    private const int MaxDodge = 85;
    private const int LastHeartDodgeBonus = 10;

    private float? m_DodgeVal;
    private float? m_CritVal;

    /// <summary>The one way in for all damage to the hero. True when the hit cost health.</summary>
    public bool OnHitted(float damage)
    {
        if (!m_PlayerData.CanBeHitted() || m_BuffMgr.CheckHasBuff(BuffType.NaNoboostBuff))
            return false;

        if (RollDodge())
        {
            Global.gApp.gResMgr.InstantiateObj(EffectConfig.Fighttips_miss, Node);
            return false;
        }
        if (m_BuffMgr.CheckHasBuff(BuffType.ShieldBuff))
        {
            m_BuffMgr.RemoveBuff(BuffType.ShieldBuff);
            m_PlayerData.ResetProtectTime(0);
            return false;
        }
        m_PlayerData.OnHit(damage);
        return true;
    }

    /// <summary>The chance to dodge, in percent.</summary>
    public float GetDodgeVal() => 100 * (m_DodgeVal ??= LearnedTalent(GameConstVal.SExDodge)) + m_BuffMgr.GetIncDodge();

    /// <summary>The chance of a critical hit, in percent.</summary>
    public float GetCritVal() => 100 * ((m_CritVal ??= LearnedTalent(GameConstVal.SExCrit)) + m_BuffMgr.GetIncCritVal());

    private static float LearnedTalent(string name)
    {
        var talents = Managers.GetSkillMgr();
        return talents.GetSkillLevel(name) < 1 ? 0 : talents.CalSkillParam(name);
    }

    private bool RollDodge()
    {
        float dodge = GetDodgeVal();
        if (dodge <= 0)
            return false;

        float percent = m_PlayerData.GetHp() == 1 ? dodge + LastHeartDodgeBonus : dodge;
        return Rng.Chance(MathF.Min(percent, MaxDodge) / 100);
    }
}
