namespace Grimlet.Game;

/// <summary>Rides along the bend of a track, and starts again from the far end once it has passed.</summary>
public sealed class MoveTools : Component
{
    private const float Reach = 30f;

    /// <summary>Units a second.</summary>
    [Tunable] public float Speed = 6f;

    /// <summary>The track whose bend it follows.</summary>
    [Tunable] private CurveCtrol m_CurveCtrol = null!;

    private float m_OriX;

    protected override void OnStart() => m_OriX = Node.LocalPosition.X;

    protected override void OnUpdate()
    {
        float z = Node.LocalPosition.Z - Time.Delta * Speed;
        float radius = m_CurveCtrol.Radio;
        float intoBend = Math.Clamp(z - m_CurveCtrol.Offset, 0f, radius);
        float y = MathF.Sqrt(radius * radius - intoBend * intoBend) - radius;
        Node.LocalPosition = z < -Reach ? new Vector3(0f, 0f, Reach) : new Vector3(m_OriX, y, z);
        Node.LocalRotation = m_CurveCtrol.GetForward(z).LocalRotation;
    }
}
