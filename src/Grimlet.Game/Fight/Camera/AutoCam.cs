namespace Grimlet.Game;

/// <summary>Glides the camera rig after its target.</summary>
public sealed class AutoCam : Component
{
    /// <summary>How eagerly it closes the gap: the lag in metres is the target's speed divided by this.</summary>
    [Tunable] private float m_MoveSpeed = 7f;

    private Node? m_Target;
    private bool m_HasArrived;

    /// <summary>The rig jumps to a new target, and glides from then on.</summary>
    public void SetTarget(Node? target)
    {
        m_Target = target;
        m_HasArrived = false;
    }

    protected override void OnLateUpdate()
    {
        if (!m_Target.IsAlive())
            return;

        float share = m_HasArrived ? 1f - MathF.Exp(-m_MoveSpeed * Time.Delta) : 1f;
        Node.LocalPosition = Maths.Lerp(Node.LocalPosition, m_Target.Position.WithZ(0f), share);
        m_HasArrived = true;
    }
}
