namespace Grimlet.Game;

/// <summary>A gob that is lobbed in an arc. It hurts nobody itself, but leaves a puddle where it lands.</summary>
public sealed class ScorpionBullet : BaseBullet
{
    /// <summary>The puddle.</summary>
    [Tunable] public Template m_VenomBullet = null!;

    /// <summary>The least height of the arc's control point, which is twice that of the arc.</summary>
    [Tunable] public float m_MinHeight = 6f;

    /// <summary>The greatest height of that point.</summary>
    [Tunable] public float m_MaxHeight = 10f;

    private Lob m_Lob;

    public void Init(double damage, Vector3 startPos, Vector3 lockPos)
    {
        BulletDamage = damage;
        m_Lob = Lob.Between(startPos, lockPos, Rng.Range(m_MinHeight, m_MaxHeight), m_Speed);
        Node.Position = startPos;
        InitBulletEffect(Node, true);
        DangerCircle.Show(lockPos, m_Lob.Seconds, m_Lob.Seconds, null);
    }

    protected override void OnUpdate()
    {
        bool arrived = AgeTo(m_Lob.Seconds);
        Node.Position = m_Lob.PositionAt(m_CurTime);
        if (!arrived)
            return;

        PlayHitClip();
        Arena.Spawn(m_VenomBullet, m_Lob.Goal);
        Node.Destroy();
    }
}
