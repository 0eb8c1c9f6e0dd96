namespace Grimlet.Game;

/// <summary>
/// Braces itself behind a shield for a moment when it loses health much too fast, as to power-ups that multiply: a boss is to show what he
/// can do before he falls. In a pass that has been won before there is no need.
/// </summary>
public sealed class AIBraceAct : AiBase
{
    /// <summary>Seconds in which it may lose all its health, counted from the first wound.</summary>
    [Tunable] public float FairSeconds = 25f;

    /// <summary>How many seconds ahead of that the hero may get. So long the shield holds, or longer after a great blow.</summary>
    [Tunable] public float Lead = 4f;

    /// <summary>The longest that a shield holds, in seconds.</summary>
    [Tunable] public float LongestHold = 6f;

    /// <summary>Heard as it raises the shield.</summary>
    [Tunable] public Sound? RaiseSound;

    [Bind("Shield")] private Node m_Shield = null!;

    public override void Death()
    {
        if (m_StartAct)
            Hold(false);
        base.Death();
    }

    protected override void OnUpdate()
    {
        if (m_Monster.GetHpRate() >= 1 && !m_StartAct)
            return;

        m_CurTime += BaseScene.GetDtTime();
        float fair = (float)(1 - m_Monster.GetHpRate()) * FairSeconds;
        if (m_StartAct)
        {
            m_Shield.Active = m_Monster.GetBodyNode().Active;
            if (m_CurTime >= fair)
                Hold(false);
        }
        else if (fair - m_CurTime > Lead && !FightScene.Current.GetPropMgr().IsReFight())
        {
            m_CurTime = MathF.Max(m_CurTime, fair - LongestHold);
            Hold(true);
            Arena.Play(RaiseSound);
        }
    }

    private void Hold(bool shield) => m_StartAct = m_Monster.NoDamage = m_Shield.Active = shield;
}
