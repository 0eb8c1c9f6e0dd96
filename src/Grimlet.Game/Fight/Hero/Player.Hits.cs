namespace Grimlet.Game;

// Taking hits, and the chances that talents and buffs give in combat.
public sealed partial class Player
{
    private const int MaxDodge = 85;
    private const int LastHeartDodgeBonus = 10;

    private int? m_DodgeVal;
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
    public int GetDodgeVal()
    {
        m_DodgeVal ??= (int)Percent(LearnedTalent(GameConstVal.SExDodge));
        return m_DodgeVal.Value + (int)m_BuffMgr.GetIncDodge();
    }

    /// <summary>The chance of a critical hit, in percent.</summary>
    public int GetCritVal()
    {
        m_CritVal ??= LearnedTalent(GameConstVal.SExCrit);
        return (int)MathF.Ceiling(Percent(m_CritVal.Value + m_BuffMgr.GetIncCritVal()));
    }

    /// <summary>Without the traces that a share such as 0.07 leaves, and which would cut or raise it to another whole number.</summary>
    private static float Percent(float share) => MathF.Round(100 * share, 2);

    private static float LearnedTalent(string name)
    {
        var talents = Managers.GetSkillMgr();
        return talents.GetSkillLevel(name) < 1 ? 0 : talents.CalSkillParam(name);
    }

    private bool RollDodge()
    {
        int dodge = GetDodgeVal();
        if (dodge < 1)
            return false;

        int limit = m_PlayerData.GetHp() == 1 ? dodge + LastHeartDodgeBonus : dodge;
        return Rng.Range(0, 101) < Math.Min(limit, MaxDodge);
    }
}
