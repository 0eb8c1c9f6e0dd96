/*
 * Turns a projectile's hit into a timed push. The four OnHit methods differ in direction and type
 * and meet in OnHitedImp, which copies the projectile's values and starts the clock. OnUpdate then
 * calls Push until the time is up, and End hands control back to the monster. The weight is read
 * on each push, so SetWeight also affects one that is under way.
 */
namespace Grimlet.Game;

/// <summary>Pushes the monster back when it is hit, by the projectile's values and its own weight.</summary>
public sealed class AIBeatBackAct : AiBase
{
    private const float LeastWeight = 0.01f;
    private const float LeastTime = 0.01f;

    private BeatBackType m_BeatBackType;
    private Vector2 m_SpeedVec2;
    private float m_BackStartSpeed;
    private float m_BackEndSpeed;
    private float m_BackTime;
    private float m_Weight = 1f;

    private enum BeatBackType
    {
        None,
        OnPos,
        OnVec,
        OnUp,
        OnVecAbs,
    }

    /// <summary>
    /// The floor keeps Push from dividing by zero. A weight of 2 halves the push speed, one of 0.5
    /// doubles it.
    /// </summary>
    public void SetWeight(float weight) => m_Weight = Math.Max(weight, LeastWeight);

    /// <summary>Away from the projectile.</summary>
    public void OnHit_Pos(Node bulletTsf) => OnHitedImp(BeatBackType.OnPos, AwayFrom(bulletTsf), bulletTsf);

    /// <summary>Along its flight.</summary>
    public void OnHit_Vec(Node bulletTsf) => OnHitedImp(BeatBackType.OnVec, bulletTsf.AxisX.XY(), bulletTsf);

    /// <summary>A hop on the spot.</summary>
    public void OnHit_Up(Node bulletTsf) => OnHitedImp(BeatBackType.OnUp, Vector2.Zero, bulletTsf);

    /// <summary>Away from the projectile, whatever the weight.</summary>
    public void OnHit_VecAbs(Node bulletTsf) => OnHitedImp(BeatBackType.OnVecAbs, AwayFrom(bulletTsf), bulletTsf);

    protected override void OnUpdate()
    {
        if (!m_StartAct)
            return;

        float dt = GetDtTime();
        m_CurTime += dt;
        // With no time passing the push is only suspended: m_CurTime keeps its value and the push
        // goes on when time does.
        if (dt <= 0f)
            Stop();
        else if (m_CurTime < m_BackTime)
            Push(m_CurTime / m_BackTime);
        else
            End();
    }

    protected override void OnDisable()
    {
        // An interrupted push brings the node back to the ground but does not report to the
        // monster; End does that.
        m_StartAct = false;
        m_BeatBackType = BeatBackType.None;
        SetHeight(0f);
    }

    private Vector2 AwayFrom(Node bulletTsf) => (MonsterPosition - bulletTsf.Position).XY().Normalized();

    /// <summary>
    /// A hit during a push replaces it: values and clock start afresh, nothing adds up.
    /// </summary>
    private void OnHitedImp(BeatBackType type, Vector2 direction, Node bulletTsf)
    {
        var bullet = bulletTsf.Require<BaseBullet>();
        m_BeatBackType = type;
        m_SpeedVec2 = direction;
        m_BackStartSpeed = bullet.GetBackStartSpeed();
        m_BackEndSpeed = bullet.GetBackEndSpeed();
        m_BackTime = Math.Max(bullet.GetBackTime(), LeastTime);
        m_CurTime = 0f;
        m_StartAct = true;
    }

    private void Push(float progress)
    {
        // With speeds from 10 to 2, halfway gives 6, and a weight of 2 makes that 3.
        float speed = Maths.Lerp(m_BackStartSpeed, m_BackEndSpeed, progress) / (m_BeatBackType == BeatBackType.OnVecAbs ? 1f : m_Weight);
        m_Monster.SetAbsSpeed(m_SpeedVec2 * (speed * BaseScene.TimeScale));
        // The hop is a parabola, zero at both ends and highest halfway: a start speed of 4 over 1
        // second gives 4 * 0.5 * 0.5 = 1. Weight plays no part in the height.
        if (m_BeatBackType == BeatBackType.OnUp)
            SetHeight(m_BackStartSpeed * m_CurTime * (1f - progress));
    }

    private void End()
    {
        m_StartAct = false;
        SetHeight(0f);
        Stop();
        if (m_BeatBackType == BeatBackType.OnVecAbs)
            m_Monster.EndBackActAbs();
        else
            m_Monster.EndBackAct();
    }

    /// <summary>
    /// Up is towards negative z, hence the sign.
    /// </summary>
    private void SetHeight(float height) => Node.LocalPosition = Node.LocalPosition.WithZ(-height);
}
