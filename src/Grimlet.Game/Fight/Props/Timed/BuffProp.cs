namespace Grimlet.Game;

/// <summary>Gives the hero a buff, for a time that talents, cores and gems lengthen.</summary>
public sealed class BuffProp : LoanProp
{
    /// <summary>The effect that the hero wears meanwhile, for the buffs that show one.</summary>
    [Tunable] public Template? ParticleEffect;

    /// <summary>The buff.</summary>
    [Tunable] private BuffType m_BuffType;

    /// <summary>Its first value.</summary>
    [Tunable] private float m_Val;

    /// <summary>Its second value.</summary>
    [Tunable] private float m_Val2;

    /// <summary>Its third value.</summary>
    [Tunable] private float m_Val3;

    protected override void Take(Player hero)
    {
        var buffs = hero.GetBuffMgr();
        float duration = buffs.GetBuffAdTime() * EffectTime;
        buffs.AddBuff(m_BuffType, duration, m_Val, m_Val2, m_Val3, ParticleEffect);
        CountDown(TallyName, TallyName, duration);
    }
}
