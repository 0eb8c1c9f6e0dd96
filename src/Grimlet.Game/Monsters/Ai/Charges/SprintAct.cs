namespace Grimlet.Game;

/// <summary>A burst of speed along a locked direction, which falls off with time and ends at a wall.</summary>
public abstract class SprintAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>When it starts to move.</summary>
    [Tunable] public float m_DelayTime = 1f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float DashTime = 0.3f;

    /// <summary>The speed that it would have at the act's beginning.</summary>
    [Tunable] public float StartSpeed = 20f;

    /// <summary>The speed at the end.</summary>
    [Tunable] public float EndSpeed;

    /// <summary>How far beyond its body a wall is ahead and not beside it.</summary>
    private const float Grasp = 0.5f;

    private Vector2 m_SpeedVec;

    protected override float CooldownStep => GetDtTime();

    protected override void OnCreate() => Node.GetInParents<Body>()?.Collided += OnCollided;

    protected override void Begin()
    {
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

        Move(m_SpeedVec * (Maths.Lerp(StartSpeed, EndSpeed, m_CurTime / DashTime) * BaseScene.TimeScale));
        if (m_CurTime >= DashTime)
            Finish();
    }

    protected abstract void Move(Vector2 velocity);

    private void OnCollided(Collider other)
    {
        if (!m_StartAct || other.Node.Tag != GameConstVal.MapTag || !IsWallAhead())
            return;

        m_SpeedVec = Vector2.Zero;
        Stop();
        m_Monster.PlayAnim(MonsterAnim.Idle);
    }

    /// <summary>What it only brushes with a shoulder does not stop it.</summary>
    private bool IsWallAhead() =>
        Physics.Raycast(MonsterPosition.XY(), m_SpeedVec, Aiming.RadiusOf(m_Monster) + Grasp, GameConstVal.SceneryMask, out _);
}
