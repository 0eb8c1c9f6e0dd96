namespace Grimlet.Game;

/// <summary>A value as it is and as an upgrade makes it.</summary>
public sealed class BeforeAfter : Widget
{
    [Bind] private Text m_Before = null!, m_After = null!;
    [Bind] private Node m_Arrow = null!;

    /// <summary>Without a value to come, the present one stands alone.</summary>
    public void Show(string before, string? after)
    {
        m_Before.Value = before;
        m_After.Value = after ?? "";
        m_After.Node.Active = m_Arrow.Active = after is not null;
    }

    public void Tint(Color before, Color after)
    {
        m_Before.Color = before;
        m_After.Color = after;
    }
}
