namespace Grimlet.Engine;

/// <summary>The pointer and the keys as one frame sees them.</summary>
internal sealed class InputState : WorldSystem
{
    protected internal override int Order => -100;

    public InputFeed Feed { get; } = new();

    public HashSet<Key> Held { get; } = [];

    public HashSet<Key> Pressed { get; } = [];

    public HashSet<Key> Repeated { get; } = [];

    public HashSet<Key> Released { get; } = [];

    public Vector2 PointerPosition { get; set; } = new(-1, -1);

    public Vector2 PointerDelta { get; private set; }

    public bool PointerHeld { get; private set; }

    public bool PointerPressed { get; private set; }

    public bool PointerReleased { get; private set; }

    public float Wheel { get; set; }

    public string TypedText { get; set; } = "";

    public CursorShape Cursor { get; set; }

    protected internal override void OnInput()
    {
        Pressed.Clear();
        Repeated.Clear();
        Released.Clear();
        PointerPressed = PointerReleased = false;
        Wheel = 0;
        TypedText = "";

        var before = PointerPosition;
        Feed.DrainInto(this);
        PointerDelta = PointerPressed ? Vector2.Zero : PointerPosition - before;
    }

    public void SetButton(bool down)
    {
        PointerPressed = down && !PointerHeld;
        PointerReleased = !down && PointerHeld;
        PointerHeld = down;
    }

    /// <summary>Hides this frame's press from whoever waits for one. The pointer is still held, and can drag.</summary>
    public void DropPress() => PointerPressed = false;

    /// <summary>False when the key has already changed in this frame.</summary>
    public bool TrySetKey(Key key, bool down)
    {
        if (Pressed.Contains(key) || Released.Contains(key))
            return false;

        if (down)
            (Held.Add(key) ? Pressed : Repeated).Add(key);
        else if (Held.Remove(key))
            Released.Add(key);
        return true;
    }
}
