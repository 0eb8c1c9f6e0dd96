/*
 * Moves the hero by force in one of two exclusive modes: a slide, begun by the hit methods, or a
 * pull, begun by StartBackActToPos. Both share the clock m_CurTime, which Begin resets and
 * OnUpdate advances until Slide or Pull calls End. Init must come first, since every move goes
 * through the player. Nothing here sets Enabled to true, and the mode flags are cleared only in
 * OnDisable, so a finished move blocks the next hit until the component is disabled.
 */
namespace Grimlet.Game;

/// <summary>The hero's knock-back, a slide with a small hop, and the pull towards a point. It is enabled only while one runs.</summary>
public sealed class BeatBackAct : Component
{
    private const float HopShareOfSlide = 0.4f;

    /// <summary>The node that is raised during the hop.</summary>
    [Tunable] private Node m_HeorNode = null!;

    /// <summary>The hop's first upward speed.</summary>
    [Tunable] private float m_V0;

    private Player m_Player = null!;
    private float m_Weight = 1;
    private float m_CurTime;

    private bool m_InBeatBackState;
    private Vector2 m_SpeedVec2;
    private float m_BackStartSpeed = 1;
    private float m_BackEndSpeed = 0.5f;
    private float m_BackTime = 0.2f;

    private bool m_InLertPoPos;
    private Vector3 m_LertLockPos;
    private float m_LerpTime;

    public void Init(Player player, float weight)
    {
        m_Player = player;
        m_Weight = weight;
        Enabled = false;
    }

    public void OnHit_Vec(Node bulletTsf) => OnHitedImp(bulletTsf, bulletTsf.AxisX.XY());

    public void OnHit_Pos(Node bulletTsf)
    {
        // A source on the hero's very spot gives no direction, so its own x axis is used.
        var away = (Node.Position - bulletTsf.Position).XY();
        OnHitedImp(bulletTsf, (away == Vector2.Zero ? bulletTsf.AxisX.XY() : away).Normalized());
    }

    public void OnHit_RealVec(Node bulletTsf, Vector3 hitVec) => OnHitedImp(bulletTsf, hitVec.XY());

    public void StartBackActToPos(Vector3 position, float time)
    {
        if (m_InBeatBackState)
            return;

        m_LertLockPos = position;
        m_LerpTime = time;
        m_InLertPoPos = true;
        Begin();
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        // Pull moves a share of the remaining way on each call, so with time stopped it would
        // creep on if it were not skipped.
        if (m_InBeatBackState)
            Slide();
        else if (m_InLertPoPos && dt > 0)
            Pull();
    }

    protected override void OnDisable()
    {
        m_InBeatBackState = false;
        m_InLertPoPos = false;
        m_HeorNode.LocalPosition = Vector3.Zero;
    }

    private void OnHitedImp(Node source, Vector2 direction)
    {
        if (m_InBeatBackState || m_InLertPoPos)
            return;

        // A source that is neither a bullet nor part of a monster keeps the values of the last
        // hit, at first 1, 0.5 and 0.2.
        if (source.Get<BaseBullet>() is { } bullet)
        {
            (m_BackStartSpeed, m_BackEndSpeed, m_BackTime) = (bullet.BackStartSpeed, bullet.BackEndSpeed, bullet.BackTime);
        }
        else if (source.GetInParents<Monster>() is { } monster)
        {
            (m_BackStartSpeed, m_BackEndSpeed, m_BackTime) =
                (monster.GetBackStartSpeed(), monster.GetBackEndSpeed(), monster.GetBackTime());
        }

        // Besides skipping the slide, this keeps m_BackTime above zero for Slide, which divides by
        // it.
        if (m_BackTime <= 0)
        {
            m_Player.EndBackAct();
            return;
        }
        m_SpeedVec2 = direction;
        m_InBeatBackState = true;
        Begin();
    }

    private void Slide()
    {
        if (m_CurTime >= m_BackTime)
        {
            End();
            return;
        }
        float speed = Maths.Lerp(m_BackStartSpeed, m_BackEndSpeed, m_CurTime / m_BackTime);
        m_Player.SetSpeed(m_SpeedVec2, speed * BaseScene.TimeScale / m_Weight);

        // Gravity is chosen so that the hop lands after 0.4 of the slide. With m_BackTime 0.2 it
        // is 25 * m_V0: the peak comes at 0.04 s, the landing at 0.08 s, and Max then holds the
        // node at 0.
        float gravity = 2 * m_V0 / (HopShareOfSlide * m_BackTime);
        float height = m_V0 * m_CurTime - gravity * m_CurTime * m_CurTime / 2;
        m_HeorNode.LocalPosition = Maths.Up * MathF.Max(height, 0);
    }

    /// <summary>
    /// The share is taken of what is left, not of the whole way. With m_LerpTime 1 and steps of
    /// 0.25 s, 0.75, then 0.375, then about 0.09 of the way remains, and the fourth step ends the
    /// pull without moving.
    /// </summary>
    private void Pull()
    {
        if (m_CurTime < m_LerpTime)
            Node.Position = Maths.Lerp(Node.Position, m_LertLockPos, m_CurTime / m_LerpTime);
        else
            End();
    }

    private void Begin()
    {
        m_CurTime = 0;
        m_Player.SetSpeed(Vector2.Zero, 0);
    }

    private void End()
    {
        m_Player.SetSpeed(Vector2.Zero, 0);
        m_Player.EndBackAct();
    }
}
