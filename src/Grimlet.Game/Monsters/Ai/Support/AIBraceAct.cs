namespace Grimlet.Game;

/// <summary>
/// Braces itself behind a shield for some seconds when it loses health much too fast, as to power-ups that multiply: a boss is to show what
/// he can do before he falls.
/// </summary>
public sealed class AIBraceAct : AiBase
{
    /// <summary>Seconds in which it may lose all its health, counted from the first wound.</summary>
    [Tunable] public float FairSeconds = 25f;

    /// <summary>How many seconds ahead of that the hero may get; the shield then makes up for them.</summary>
    [Tunable] public float Lead = 4f;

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
        if (m_Monster.GetHpRate() >= 1)
            return;

        m_CurTime += BaseScene.GetDtTime();
        double ahead = (1 - m_Monster.GetHpRate()) * FairSeconds - m_CurTime;
        if (m_StartAct ? ahead <= 0 : ahead > Lead)
            Hold(!m_StartAct);
    }

    private void Hold(bool shield)
    {
        m_StartAct = m_Monster.NoDamage = shield;
        m_Shield.Active = shield;
        if (shield)
            Arena.Play(RaiseSound);
    }
}
