namespace Grimlet.Game;

/// <summary>The blast of the area bomb: one stunning instant, and after that perhaps a pulsing field.</summary>
public sealed class DizzyRocketExplode : Blast
{
    private static readonly Vector3 s_away = new(10_000f, 10_000f, 0f);

    /// <summary>The share of the damage that each pulse of the field deals.</summary>
    [Tunable] private float m_FireDamageRadio = 0.5f;

    private float m_BuffTime;
    private bool m_First;
    private bool m_IsDizzyHit;

    /// <summary>
    /// Arms the instant blast, which stuns for <paramref name="effect"/> seconds; <paramref name="isDizzy"/> says a field follows.
    /// </summary>
    public void SetDamageExplode(double damage, bool isDizzy, float effect, float explodeTime)
    {
        Arm(damage, effect, pulses: false);
        if (!isDizzy)
            Root.Destroy(explodeTime);
    }

    /// <summary>Turns it into the pulsing field for <paramref name="effectTime"/> seconds.</summary>
    public void SetDamageAndBuff(double damage, float effect, float effectTime)
    {
        Arm(m_FireDamageRadio * damage, effect, pulses: true);
        Root.Destroy(effectTime);
    }

    protected override void OnUpdate()
    {
        if (m_IsDizzyHit)
        {
            m_CurTime += BaseScene.GetDtTime();
            Node.LocalPosition = m_CurTime % (m_EffectTime + m_ShowTime) < m_EffectTime ? Vector3.Zero : s_away;
            return;
        }

        Node.LocalPosition = m_First ? s_away : Vector3.Zero;
        m_First = true;
    }

    protected override void OnExploded()
    {
    }

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        if (!m_IsDizzyHit)
            monster.AddBuff(AiBuffType.Dizzy, m_BuffTime, -1);
    }

    private void Arm(double damage, float stunTime, bool pulses)
    {
        Node.Active = true;
        m_Damage = damage;
        m_BuffTime = stunTime;
        m_IsDizzyHit = pulses;
    }
}
