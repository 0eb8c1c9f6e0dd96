namespace Grimlet.Game;

/// <summary>A blast whose burning its template sets.</summary>
public sealed class RocketExplodeFireBuff : Blast
{
    /// <summary>Seconds of burning.</summary>
    [Tunable] public float FireBuffTime;

    /// <summary>The share of the damage that one tick of burning deals.</summary>
    [Tunable] public double FireBuffDamageParam;

    /// <summary>Ticks of burning.</summary>
    [Tunable] public int FireDamageTimes = 1;

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        if (FireBuffDamageParam > 0)
            monster.AddBuff(AiBuffType.FireBuff, FireBuffTime, FireBuffDamageParam * m_Damage, FireBuffTime / FireDamageTimes);
    }
}
