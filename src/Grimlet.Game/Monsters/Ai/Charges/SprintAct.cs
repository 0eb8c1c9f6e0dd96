namespace Grimlet.Game;

/// <summary>A burst of speed along a locked direction, which falls off with time and ends at the first wall that it runs into.</summary>
public abstract class SprintAct : RunAct
{
    /// <summary>When it starts to move.</summary>
    [Tunable] public float m_DelayTime = 1f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float DashTime = 0.3f;

    /// <summary>The speed that it would have at the act's beginning.</summary>
    [Tunable] public float StartSpeed = 20f;

    /// <summary>The speed at the end.</summary>
    [Tunable] public float EndSpeed;

    private Vector2 m_SpeedVec;

    protected override float CooldownStep => GetDtTime();

    protected override void OnCreate() => Node.GetInParents<Body>()?.Collided += OnCollided;

    protected override void Begin()
    {
        base.Begin();
        m_SpeedVec = ToTarget.Normalized();
        PlaySkillAnim(MonsterAnim.Skill01);
        FacePlayer();
    }

    protected override void Run()
    {
        if (m_CurTime < m_DelayTime)
        {
            Stop();
            return;
        }

        RunOn(m_SpeedVec * Maths.Lerp(StartSpeed, EndSpeed, m_CurTime / DashTime));
        if (m_CurTime >= DashTime)
            Finish();
    }

    private void OnCollided(Collider other)
    {
        if (m_StartAct && other.Node.Tag == GameConstVal.MapTag)
            Halt();
    }
}
