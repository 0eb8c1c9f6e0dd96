namespace Grimlet.Game;

/// <summary>Glides the camera rig after its target.</summary>
public sealed class AutoCam : Component
{
    /// <summary>How eagerly it closes the gap: the lag in metres is the target's speed divided by this.</summary>
    [Tunable] private float m_MoveSpeed = 7f;

    /// <summary>How far a glance takes it from its target at most, which is thus still in view.</summary>
    private const float LongestGlance = 4f;

    private Node? m_Target;
    private Vector3? m_Sight;
    private bool m_HasArrived;

    /// <summary>The rig jumps to a new target, and glides from then on.</summary>
    public void SetTarget(Node? target)
    {
        m_Target = target;
        m_Sight = null;
        m_HasArrived = false;
    }

    /// <summary>The rig stays half-way between the target and this spot, until it gets a new target or no spot.</summary>
    public void GlanceAt(Vector3? sight) => m_Sight = sight;

    protected override void OnLateUpdate()
    {
        if (!m_Target.IsAlive())
            return;

        float share = m_HasArrived ? 1f - MathF.Exp(-m_MoveSpeed * Time.Delta) : 1f;
        Node.LocalPosition = Maths.Lerp(Node.LocalPosition, (m_Target.Position + Glance(m_Target.Position)).WithZ(0f), share);
        m_HasArrived = true;
    }

    private Vector3 Glance(Vector3 from)
    {
        var way = ((m_Sight ?? from) - from) / 2f;
        return way / Math.Max(1f, way.Length() / LongestGlance);
    }
}
