namespace Grimlet.Game;

/// <summary>Makes a widget explain itself in a <see cref="Bubble"/> when it is tapped.</summary>
public sealed class BubbleTip : Widget
{
    /// <summary>Where the bubble's text lies, from the widget's position.</summary>
    [Tunable] private float m_X, m_Y = 150f;

    /// <summary>Where its arrow lies, and how far it is turned.</summary>
    [Tunable] private float m_ArrowX, m_ArrowY = 70f, m_ArrowRotationZ;

    [Tunable] public int TipId { get; set; }

    public void AddButton() => Node.GetOrAdd<Button>().OnClick(OpenBubble);

    public void OpenBubble()
    {
        Panels.OpenPanel(Wndid.Bubble, TipId.ToString());
        Panels.GetOpenPanelCompent<Bubble>(Wndid.Bubble)?.SetPos(m_X, m_Y, m_ArrowX, m_ArrowY, m_ArrowRotationZ, Node.Position);
    }
}
