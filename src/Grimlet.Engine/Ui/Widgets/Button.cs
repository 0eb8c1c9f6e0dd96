namespace Grimlet.Engine;

/// <summary>Tells its listeners when it is tapped.</summary>
public sealed class Button : Control, ITapHandler
{
    private Action? _action;

    /// <summary>For listeners that stay for the button's life. They hear a tap before the action given to <see cref="OnClick"/>.</summary>
    public event Action? Clicked;

    /// <summary>Whether it leads out of where the player is, as a cross does. The back key then stands for a tap on it.</summary>
    [Tunable]
    public bool IsWayOut { get; set; }

    /// <summary>The first text on it, if there is one.</summary>
    public Text? Label => Node.GetInChildren<Text>(includeInactive: true);

    /// <summary>Sets what a tap does, in place of what was set before; so it is safe on reopened panels and pooled rows.</summary>
    public void OnClick(Action? action) => _action = action;

    /// <summary>Acts as a tap does.</summary>
    public void Click()
    {
        if (TryUse())
        {
            Clicked?.Invoke();
            _action?.Invoke();
        }
    }

    void ITapHandler.OnTap(in PointerEvent pointer) => Click();
}
