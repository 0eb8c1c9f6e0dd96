namespace Grimlet.Game;

/// <summary>A lunge along a locked direction at a falling speed.</summary>
public abstract class LungeAct() : AITriggerSkill(cooldown: 3f)
{
    /// <summary>The speed at the start.</summary>
    [Tunable] public float StartSpeed = 10f;

    /// <summary>The speed at the end.</summary>
    [Tunable] public float EndSpeed;

    /// <summary>Seconds that it lasts.</summary>
    [Tunable] public float m_EndTime = 1f;

    private Vector2 m_LockSpeed;

    protected virtual Vector2 Aim => ToTarget;

    protected override void Begin()
    {
        m_LockSpeed = Aim.Normalized();
        PlaySkillAnim(MonsterAnim.Skill01);
        m_Monster.Face(m_LockSpeed);
    }

    protected override void Run()
    {
        if (m_CurTime <= m_EndTime)
            m_Monster.SetSpeed(m_LockSpeed * Maths.Lerp(StartSpeed, EndSpeed, m_CurTime / m_EndTime));
        else
            StandUntil(m_EndTime);
    }
}
