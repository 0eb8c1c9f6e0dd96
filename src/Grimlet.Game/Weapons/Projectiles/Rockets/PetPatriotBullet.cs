namespace Grimlet.Game;

/// <summary>A pet's missile, which flies a fixed arc and bursts at its end.</summary>
public sealed class PetPatriotBullet : BurstingBullet
{
    /// <summary>The greatest height of the point that bends the arc.</summary>
    [Tunable] private float m_MaxHeight = 10f;

    /// <summary>Its least height.</summary>
    [Tunable] private float m_MinHeight = 6f;

    private Lob m_Lob;

    protected override bool IgnoresContacts => true;

    public void Init(double damage, Vector3 startPos, Vector3 lockPos)
    {
        m_Lob = Lob.Between(startPos, lockPos, Rng.Range(m_MinHeight, m_MaxHeight), m_Speed);
        m_Damage = damage;
        JoinBullets();
        Node.Position = startPos;
        InitBulletEffect(Node, true);
    }

    protected override void OnUpdate()
    {
        bool arrived = AgeTo(m_Lob.Seconds);
        Node.Position = m_Lob.PositionAt(m_CurTime);
        Node.Rotation = Projectile.Pointing(m_Lob.HeadingAt(m_CurTime));
        if (!arrived)
            return;

        PlayHitClip();
        OnHitted();
    }
}
