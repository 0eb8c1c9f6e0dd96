namespace Grimlet.Engine;

/// <summary>Keeps only one of the toggles below it on: tabs, or a choice among several.</summary>
public sealed class ToggleGroup : Widget
{
    /// <summary>Raised with the index of the toggle that was switched on.</summary>
    public event Action<int>? Changed;

    /// <summary>Whether a tap on the toggle that is on switches it off.</summary>
    [Tunable]
    public bool AllowsNone { get; set; }

    /// <summary>In hierarchy order, hidden ones included.</summary>
    public List<Toggle> Toggles => Node.GetAllInChildren<Toggle>(includeInactive: true);

    /// <summary>The toggle that is on, or -1. Setting it to something new tells the listeners.</summary>
    public int Index { get => Toggles.FindIndex(toggle => toggle.IsOn); set => Toggles[value].IsOn = true; }

    /// <summary>Switches one on without telling the listeners.</summary>
    public void Show(int index) => Toggles[index].Show(true);

    internal void NotifyChanged() => Changed?.Invoke(Index);

    protected override void OnCreate()
    {
        if (!AllowsNone && Index < 0)
            Toggles.FirstOrDefault()?.Show(true);
    }
}
