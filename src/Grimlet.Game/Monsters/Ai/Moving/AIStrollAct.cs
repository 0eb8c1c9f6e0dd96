/*
 * Alternates rests and strolls on one timer. Init begins with a rest; when m_CurTime reaches
 * m_ActTime, RandomAct switches to the other state and sets its length. m_StartAct is true during
 * a stroll, and OnUpdate passes the chosen velocity to the monster.
 */
namespace Grimlet.Game;

/// <summary>Wanders in random directions, with rests between.</summary>
public sealed class AIStrollAct : AiBase
{
    private const float FirstRestTime = 5f;

    /// <summary>Its speed while it strolls.</summary>
    [Tunable] public float Speed;

    /// <summary>About how long a stroll lasts.</summary>
    [Tunable] public float m_StrollTime = 3.5f;

    /// <summary>About how long a rest lasts.</summary>
    [Tunable] public float m_IdleTime = 1f;

    private Vector2 m_SpeedVec;
    private float m_ActTime;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        Rest(FirstRestTime);
    }

    protected override void OnUpdate()
    {
        if (!m_Monster.IsAlive())
            return;

        float dt = GetDtTime();
        m_CurTime += dt;
        if (m_CurTime >= m_ActTime)
            RandomAct();
        // m_SpeedVec is kept unscaled and scaled afresh here, so a change of TimeScale takes
        // effect in mid-stroll.
        m_Monster.SetSpeed(dt > 0f ? m_SpeedVec * BaseScene.TimeScale : Vector2.Zero);
    }

    private void RandomAct()
    {
        m_CurTime = 0f;
        if (m_StartAct)
        {
            // An m_IdleTime of 1 gives rests of 0.8 to 1.1 seconds.
            Rest(Rng.Range(m_IdleTime - 0.2f, m_IdleTime + 0.1f));
            return;
        }

        m_StartAct = true;
        m_SpeedVec = Maths.Direction(Rng.Range(0, 360)) * Speed;
        m_ActTime = Rng.Range(m_StrollTime - 0.5f, m_StrollTime + 0.5f);
        m_Monster.PlayAnim(MonsterAnim.Run);
        m_Monster.Face(m_SpeedVec);
    }

    private void Rest(float seconds)
    {
        m_StartAct = false;
        m_SpeedVec = Vector2.Zero;
        m_ActTime = seconds;
        m_Monster.PlayAnim(MonsterAnim.Idle);
    }
}
