namespace Grimlet.Game;

/// <summary>Marks the ground, waits, and slams it.</summary>
public sealed class AIHitGroundAct() : AITriggerSkill(cooldown: 2f)
{
    private const float MarkerScale = 1.96f;

    /// <summary>The mark outlasts the slam by its shock and a late frame, so that nothing harms unseen.</summary>
    private const float ShockSeconds = 0.2f;

    /// <summary>The shock.</summary>
    [Tunable] public Template HitGroundBullet = null!;

    /// <summary>Where it strikes.</summary>
    [Tunable] public Node FirePoint = null!;

    /// <summary>Seconds of standing before it raises its arms.</summary>
    [Tunable] public float IdleTime = 1f;

    /// <summary>Seconds from then to the slam.</summary>
    [Tunable] public float m_DelayTime = 0.5f;

    /// <summary>Seconds from then to the end.</summary>
    [Tunable] public float m_EndTime = 2f;

    /// <summary>Where the mark lies. Others may push the monster away from it.</summary>
    private Vector3 m_Spot;

    private bool m_EndedIdle;
    private bool m_InstanceBullet;

    protected override float CooldownStep => GetDtTime();

    protected override void Begin()
    {
        m_EndedIdle = m_InstanceBullet = false;
        m_Monster.PlayAnim(MonsterAnim.Idle);
        m_Spot = FirePoint.Position;
        DangerCircle.Show(m_Spot, IdleTime + m_DelayTime, IdleTime + m_DelayTime + ShockSeconds, this, MarkerScale);
    }

    protected override void Run()
    {
        Stop();
        if (!m_EndedIdle)
        {
            if (m_CurTime <= IdleTime)
                return;

            m_EndedIdle = true;
            m_CurTime = 0f;
            PlaySkillAnim(MonsterAnim.Skill01);
        }

        if (!m_InstanceBullet && m_CurTime >= m_DelayTime)
        {
            m_InstanceBullet = true;
            Arena.Spawn<HitGroundBullet>(HitGroundBullet).Init(m_Spot, this);
        }

        StandUntil(m_EndTime);
    }
}
