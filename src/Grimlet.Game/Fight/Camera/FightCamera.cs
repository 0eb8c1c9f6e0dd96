namespace Grimlet.Game;

/// <summary>Aims a fight's camera at the rig that it hangs from.</summary>
[Requires(typeof(Camera))]
public sealed class FightCamera : Component
{
    /// <summary>The distance for which the spawn ring is laid out.</summary>
    private const float UsualDistance = 46f;

    /// <summary>Metres from the hero.</summary>
    [Tunable] private float m_Distance = UsualDistance;

    /// <summary>Degrees below the horizon.</summary>
    [Tunable] private float m_Pitch = 55f;

    /// <summary>Degrees about the vertical. The stick is turned by the same.</summary>
    [Tunable] private float m_Yaw = -30f;

    /// <summary>Metres up the screen from the hero to the point that it looks at.</summary>
    [Tunable] private float m_LookAhead;

    private Node? m_Ring;
    private int m_RingHeight;

    private Vector3 Focus => new Vector3(0f, m_LookAhead, 0f).Rotated(m_Yaw);

    /// <summary>Turns and stretches the spawn ring so that it hugs this camera's view, also when the screen changes its height.</summary>
    public void FitToView(Node ring)
    {
        m_Ring = ring;
        ring.Angle = m_Yaw;
        StretchRing(ring);
        foreach (var circle in ring.Children)
            circle.Position += Focus;
    }

    protected override void OnCreate() =>
        Node.Require<Camera>().LookAt((Node.Parent?.Position ?? default) + Focus, m_Distance, m_Pitch, m_Yaw);

    protected override void OnUpdate()
    {
        if (m_RingHeight != Screen.Height && m_Ring.IsAlive())
            StretchRing(m_Ring);
    }

    private void StretchRing(Node ring)
    {
        m_RingHeight = Screen.Height;
        float scale = m_Distance / UsualDistance;
        ring.LocalScale = new Vector3(scale, scale * Screen.Height / Screen.LeastHeight, scale);
    }
}
