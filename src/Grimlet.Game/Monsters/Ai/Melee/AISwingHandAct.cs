namespace Grimlet.Game;

/// <summary>Holds its arm ready for a moment, then swings it.</summary>
public sealed class AISwingHandAct() : AITriggerSkill(cooldown: 3f)
{
    /// <summary>The swing's hit area.</summary>
    [Tunable] public Node m_SwingHandBullet = null!;

    /// <summary>Where the warning is, as its child "Effect"; the monster's "FireNode2" if not set.</summary>
    [Tunable] public Node? m_FirePoint;

    /// <summary>Seconds for which it holds the first pose.</summary>
    [Tunable] public float m_PauseTime = 0.5f;

    /// <summary>When the swing starts to hurt.</summary>
    [Tunable] public float m_DelayTime = 1.1f;

    /// <summary>When it stops hurting.</summary>
    [Tunable] public float m_BulletEndTime = 1.29f;

    /// <summary>The length of the act without the hold.</summary>
    [Tunable] public float m_RealEndTime = 2.2f;

    protected override float TimelineStep => GetActDtTime();

    private Node? Effect => field ??= (m_FirePoint ?? m_Monster.Node.Child("FireNode2")).Find("Effect");

    protected override void Begin()
    {
        Root();
        PlaySkillAnim(MonsterAnim.Skill02);
        SetSpeedSymbol(0f);
        FacePlayer();
        Effect?.Active = true;
    }

    protected override void Run()
    {
        if (m_CurTime >= m_PauseTime)
            SetSpeedSymbol(SkillSpeed);
        m_SwingHandBullet.Active = m_CurTime >= m_DelayTime && m_CurTime < m_BulletEndTime;
        StandUntil(m_RealEndTime + m_PauseTime);
    }

    protected override void Restore()
    {
        m_SwingHandBullet.Active = false;
        Effect?.Active = false;
    }
}
