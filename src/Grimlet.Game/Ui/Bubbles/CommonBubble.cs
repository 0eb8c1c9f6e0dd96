namespace Grimlet.Game;

/// <summary>A tip that shows while something is held. It goes when the finger is up, or a while later for whoever only tapped.</summary>
public class CommonBubble : Component
{
    /// <summary>The seconds that it stays without a finger down; the next press ends them.</summary>
    [Tunable] private float m_Linger;

    private float m_Left;

    protected override void OnEnable() => m_Left = m_Linger;

    protected override void OnUpdate()
    {
        if (Input.PointerHeld ? m_Left < m_Linger : (m_Left -= Time.Delta) < 0)
            Node.Active = false;
    }
}

/// <summary>The held tip of a gem.</summary>
public sealed class GemBubble : CommonBubble;
