namespace Grimlet.Engine;

/// <summary>What the player is doing in this frame. The mouse is the finger, and Esc is the back key.</summary>
public static class Input
{
    /// <summary>Where hosts and tests put events; they show from the next frame.</summary>
    public static InputFeed Feed => State.Feed;

    /// <summary>In screen units; beyond the screen's edges over the black bars.</summary>
    public static Vector2 PointerPosition => State.PointerPosition;

    public static Vector2 PointerDelta => State.PointerDelta;

    public static bool PointerHeld => State.PointerHeld;

    public static bool PointerPressed => State.PointerPressed;

    public static bool PointerReleased => State.PointerReleased;

    /// <summary>Notches turned in this frame; positive is away from the player.</summary>
    public static float Wheel => State.Wheel;

    public static string TypedText => State.TypedText;

    public static bool BackPressed => WasPressed(Key.Escape);

    /// <summary>The direction held on WASD or the arrows, of length one or zero. Left goes before right, and up before down.</summary>
    public static Vector2 Direction
    {
        get
        {
            float x = IsHeld(Key.A) || IsHeld(Key.Left) ? -1 : IsHeld(Key.D) || IsHeld(Key.Right) ? 1 : 0;
            float y = IsHeld(Key.W) || IsHeld(Key.Up) ? 1 : IsHeld(Key.S) || IsHeld(Key.Down) ? -1 : 0;
            return new Vector2(x, y).Normalized();
        }
    }

    /// <summary>The shape that the host gives the mouse cursor.</summary>
    public static CursorShape Cursor
    {
        get => State.Cursor;
        set => State.Cursor = value;
    }

    private static InputState State => World.Current.Get<InputState>();

    public static bool IsHeld(Key key) => State.Held.Contains(key);

    public static bool WasPressed(Key key) => State.Pressed.Contains(key);

    /// <summary>Whether the key was pressed in this frame; whoever asks later finds that it was not.</summary>
    public static bool Take(Key key) => State.Pressed.Remove(key);

    /// <summary>Pressed, or auto-repeated while held: for editing text.</summary>
    public static bool WasTyped(Key key) => WasPressed(key) || State.Repeated.Contains(key);
}
