namespace Grimlet.Engine;

/// <summary>A switch, or one tab of the <see cref="ToggleGroup"/> above it. It shows its child "On" or its child "Off".</summary>
public sealed class Toggle : Control, ITapHandler
{
    [Bind] private Node? _on;
    [Bind] private Node? _off;

    /// <summary>Whether it starts switched on.</summary>
    [Tunable]
    private bool _isOn;

    public event Action<bool>? Changed;

    /// <summary>Setting it to something new tells the listeners, as a tap does.</summary>
    public bool IsOn { get => _isOn; set => Set(value, notify: true); }

    /// <summary>Shows a state without telling the listeners.</summary>
    public void Show(bool isOn) => Set(isOn, notify: false);

    void ITapHandler.OnTap(in PointerEvent pointer)
    {
        if (TryUse())
            IsOn = !_isOn || Node.GetInParents<ToggleGroup>() is { AllowsNone: false };
    }

    protected override void OnCreate() => ShowChild();

    private void Set(bool isOn, bool notify)
    {
        if (isOn == _isOn)
            return;

        _isOn = isOn;
        ShowChild();
        var group = isOn ? Node.GetInParents<ToggleGroup>() : null;
        foreach (var other in group?.Toggles.Where(toggle => toggle != this) ?? [])
            other.Set(false, notify);

        if (notify)
        {
            Changed?.Invoke(isOn);
            group?.NotifyChanged();
        }
    }

    private void ShowChild()
    {
        _on?.Active = _isOn;
        _off?.Active = !_isOn;
    }
}
