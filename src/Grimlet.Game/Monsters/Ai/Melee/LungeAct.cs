namespace Grimlet.Game;

/// <summary>A lunge down a warning lane at a speed that changes steadily, with a part of the body that strikes on the way.</summary>
public abstract class LungeAct() : AITriggerSkill(cooldown: 3f)
{
    /// <summary>When that part begins to hurt, and the lane is full.</summary>
    [Tunable] public float DelayTime;

    /// <summary>The length of the lane.</summary>
    [Tunable] public float Distance = 8f;

    /// <summary>The width of the lane.</summary>
    [Tunable] public float Width = 1f;

    /// <summary>The speed at the start.</summary>
    [Tunable] public float StartSpeed = 10f;

    /// <summary>The speed at the end.</summary>
    [Tunable] public float EndSpeed;

    /// <summary>Seconds that it lasts.</summary>
    [Tunable] public float m_EndTime = 1f;

    private Vector2 m_LockSpeed;

    protected virtual Vector2 Aim => ToTarget;

    /// <summary>What hurts, beside the body.</summary>
    protected abstract Node? Part { get; }

    protected override void Begin()
    {
        m_LockSpeed = Aim.Normalized();
        PlaySkillAnim(MonsterAnim.Skill01);
        m_Monster.Face(m_LockSpeed);
        WarningEffect.Show(WarningEffect.ChargeLane, this, DelayTime, m_EndTime, Distance, Width);
    }

    protected override void Run()
    {
        Part?.Active = m_CurTime >= DelayTime;
        if (m_CurTime <= m_EndTime)
            m_Monster.SetSpeed(m_LockSpeed * Maths.Lerp(StartSpeed, EndSpeed, m_CurTime / m_EndTime));
        else
            StandUntil(m_EndTime);
    }

    protected override void Restore() => Part?.Active = false;
}
