namespace Grimlet.Game;

/// <summary>The slowing blast of the repeating bomb.</summary>
public sealed class SlowDownRocketExplode : Blast
{
    private const float Life = 2f;

    /// <summary>Seconds of the slow.</summary>
    [Tunable] private float m_BuffTime = 2f;

    private float m_BuffEffect;

    /// <summary>Arms it; <paramref name="effect"/> is the share of their speed that monsters lose.</summary>
    public void SetDamageAndBuff(double damage, float effect)
    {
        m_Damage = damage;
        m_BuffEffect = effect;
        Root.Destroy(Life);
    }

    protected override void OnExploded() => Root.Destroy(Life);

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        monster.AddBuff(AiBuffType.MoveSpeed, m_BuffTime, -m_BuffEffect);
    }
}
