namespace Grimlet.Game;

/// <summary>An act that shoots out a part of the body, and pulls it back early when it meets a wall.</summary>
public abstract class ReachAct() : AITriggerSkill(cooldown: 3f)
{
    /// <summary>When the part shoots out.</summary>
    [Tunable] public float m_DelayTime = 0.5f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float m_EndTime = 2f;

    private bool m_HasShot;

    protected abstract string Anim { get; }

    protected virtual float AnimRate => 1f;

    /// <summary>Runs the animation backwards from where it stands; the act ends after as long again as it has run.</summary>
    public void PlayBackAnim()
    {
        if (!m_StartAct)
            return;

        m_CurTime = m_EndTime - m_CurTime;
        SetSpeedSymbol(-AnimRate);
    }

    protected override void Begin()
    {
        m_HasShot = false;
        Root();
        SetSpeedSymbol(AnimRate);
        PlaySkillAnim(Anim);
        FacePlayer();
    }

    protected override void Run()
    {
        if (!m_HasShot && m_CurTime >= m_DelayTime)
        {
            m_HasShot = true;
            Shoot();
        }

        StandUntil(m_EndTime);
    }

    protected abstract void Shoot();
}
