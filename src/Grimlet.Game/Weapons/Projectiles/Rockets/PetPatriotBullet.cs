namespace Grimlet.Game;

/// <summary>A pet's missile, which flies a fixed arc and bursts at its end.</summary>
public sealed class PetPatriotBullet : BurstingBullet
{
    private const float ShortestFlight = 0.1f;

    /// <summary>The greatest height of the point that bends the arc.</summary>
    [Tunable] private float m_MaxHeight = 10f;

    /// <summary>Its least height.</summary>
    [Tunable] private float m_MinHeight = 6f;

    private float m_ActTime = 1f;
    private Vector3 m_StartPos;
    private Vector3 m_CenterPoint;
    private Vector3 m_LockPos;

    protected override bool IgnoresContacts => true;

    public void Init(double damage, Vector3 startPos, Vector3 lockPos)
    {
        m_StartPos = startPos;
        m_LockPos = lockPos;
        m_ActTime = MathF.Max(ShortestFlight, Vector3.Distance(startPos, lockPos) / m_Speed);
        m_CenterPoint = (startPos + lockPos) / 2f + Maths.Up * Rng.Range(m_MinHeight, m_MaxHeight);
        m_Damage = damage;
        JoinBullets();
        Node.Position = startPos;
        InitBulletEffect(Node, true);
    }

    protected override void OnUpdate()
    {
        bool arrived = AgeTo(m_ActTime);
        float share = m_CurTime / m_ActTime;
        var early = Maths.Lerp(m_StartPos, m_CenterPoint, share);
        var late = Maths.Lerp(m_CenterPoint, m_LockPos, share);
        Node.Position = Maths.Lerp(early, late, share);
        Node.Rotation = Projectile.Pointing(late - early);
        if (!arrived)
            return;

        PlayHitClip();
        OnHitted();
    }
}
