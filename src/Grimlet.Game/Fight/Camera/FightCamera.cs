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

    private Vector3 Focus => new Vector3(0f, m_LookAhead, 0f).Rotated(m_Yaw);

    /// <summary>Turns and stretches the spawn ring so that it hugs this camera's view.</summary>
    public void FitToView(Node ring)
    {
        ring.Angle = m_Yaw;
        ring.LocalScale = new Vector3(m_Distance / UsualDistance);
        foreach (var circle in ring.Children)
            circle.Position += Focus;
    }

    protected override void OnCreate() =>
        Node.Require<Camera>().LookAt((Node.Parent?.Position ?? default) + Focus, m_Distance, m_Pitch, m_Yaw);
}
