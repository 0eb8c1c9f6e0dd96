namespace Grimlet.Game;

/// <summary>One currency on the top bar.</summary>
public sealed class BarCounter : Widget
{
    [Bind] private Node m_Icon = null!;
    [Bind] private Text m_Amount = null!;
    [Bind(".")] private Tweener m_Bounce = null!;

    /// <summary>Where flying rewards land.</summary>
    public Node Icon => m_Icon;

    /// <summary>While frozen, the counter keeps showing its old amount, so that a reward can be seen to arrive.</summary>
    public bool Frozen { get; set; }

    public void Show(string amount) => m_Amount.Value = amount;

    public void Bounce() => m_Bounce.Play();

    public void OnClick(Action action) => Node.Require<Button>().OnClick(action);
}
