namespace Grimlet.Engine;

/// <summary>A component that lives in a rectangle on a canvas. Its node gets a <see cref="UiRect"/> if it has none.</summary>
[Requires(typeof(UiRect))]
public abstract class Widget : Component
{
    public UiRect Rect => Node.Rect!;

    /// <summary>Stores a setting on which the size of the content depends.</summary>
    private protected bool ChangeLayout<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return false;

        setting = value;
        Node.Rect?.MarkDirty();
        return true;
    }
}
