namespace Grimlet.Game;

/// <summary>A patch on the ground that touches the monsters standing in it again and again.</summary>
public abstract class PulsingArea : AreaBullet
{
    private const float AwayTime = 0.1f;

    private static readonly Vector2 s_away = new(1000f, 1000f);

    private float m_NewCurTime;

    /// <summary>Seconds for which the collider stays in place in each pulse.</summary>
    protected abstract float PresentTime { get; }

    /// <summary>Its nominal life, of which it lasts half: patches age at double speed.</summary>
    protected abstract float NominalLife { get; }

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);
        Node.Rotation = Quaternion.Identity;
        m_BulletEffect?.LocalPosition = Vector3.Zero;
        m_Collider2D?.Offset = Vector2.Zero;
        m_NewCurTime = 0f;
        m_LiveTime = NominalLife / 2f;
    }

    protected override void OnUpdate()
    {
        // Leaving and coming back makes the physics report a fresh contact.
        m_NewCurTime += BaseScene.GetDtTime();
        if (m_NewCurTime > PresentTime + AwayTime)
            m_NewCurTime = 0f;
        m_Collider2D?.Offset = m_NewCurTime > PresentTime ? s_away : Vector2.Zero;
        base.OnUpdate();
    }
}
