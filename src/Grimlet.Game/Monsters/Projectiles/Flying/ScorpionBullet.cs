namespace Grimlet.Game;

/// <summary>A gob that is lobbed in an arc. It hurts nobody itself, but leaves a puddle where it lands.</summary>
public sealed class ScorpionBullet : BaseBullet
{
    private const float ShortestFlight = 0.1f;

    /// <summary>The puddle.</summary>
    [Tunable] public Template m_VenomBullet = null!;

    /// <summary>The least height of the arc's control point, which is twice that of the arc.</summary>
    [Tunable] public float m_MinHeight = 6f;

    /// <summary>The greatest height of that point.</summary>
    [Tunable] public float m_MaxHeight = 10f;

    private Vector3 m_StartPos;
    private Vector3 m_CenterPoint;
    private Vector3 m_LockPos;
    private float m_ActTime = 1f;

    public void Init(double damage, Vector3 startPos, Vector3 lockPos)
    {
        BulletDamage = damage;
        m_StartPos = Node.Position = startPos;
        m_LockPos = lockPos;
        m_CenterPoint = (startPos + lockPos) / 2f + Maths.Up * Rng.Range(m_MinHeight, m_MaxHeight);
        m_ActTime = Math.Max(ShortestFlight, Vector3.Distance(startPos, lockPos) / m_Speed);
        InitBulletEffect(Node, true);
        DangerCircle.Show(lockPos, m_ActTime, m_ActTime, null);
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        float t = m_CurTime / m_ActTime;
        Node.Position = Maths.Lerp(Maths.Lerp(m_StartPos, m_CenterPoint, t), Maths.Lerp(m_CenterPoint, m_LockPos, t), t);
        if (t < 1f)
            return;

        PlayHitClip();
        Arena.Spawn(m_VenomBullet, m_LockPos);
        Node.Destroy();
    }
}
