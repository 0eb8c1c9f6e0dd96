namespace Grimlet.Engine;

/// <summary>What the player is doing in this frame. The mouse is the finger, and Esc is the back key.</summary>
public static class Input
{
    private static readonly PerGame<InputState> s_state = new(() => new InputState());

    /// <summary>Where hosts and tests put events; they show from the next frame.</summary>
    public static InputFeed Feed => s_state.Value.Feed;

    /// <summary>In screen units; beyond the screen's edges over the black bars.</summary>
    public static Vector2 PointerPosition => s_state.Value.PointerPosition;

    public static Vector2 PointerDelta => s_state.Value.PointerDelta;

    public static bool PointerHeld => s_state.Value.PointerHeld;

    public static bool PointerPressed => s_state.Value.PointerPressed;

    public static bool PointerReleased => s_state.Value.PointerReleased;

    /// <summary>Notches turned in this frame; positive is away from the player.</summary>
    public static float Wheel => s_state.Value.Wheel;

    public static string TypedText => s_state.Value.TypedText;

    public static bool BackPressed => WasPressed(Key.Escape);

    /// <summary>The direction held on WASD or the arrows, of length one or zero.</summary>
    public static Vector2 Direction
    {
        get
        {
            var held = new Vector2(Axis(Key.D, Key.Right) - Axis(Key.A, Key.Left), Axis(Key.W, Key.Up) - Axis(Key.S, Key.Down));
            return held == Vector2.Zero ? held : Vector2.Normalize(held);
        }
    }

    /// <summary>The shape that the host gives the mouse cursor.</summary>
    public static CursorShape Cursor
    {
        get => s_state.Value.Cursor;
        set => s_state.Value.Cursor = value;
    }

    public static bool IsHeld(Key key) => s_state.Value.Held.Contains(key);

    public static bool WasPressed(Key key) => s_state.Value.Pressed.Contains(key);

    /// <summary>Pressed, or auto-repeated while held: for editing text.</summary>
    public static bool WasTyped(Key key) => WasPressed(key) || s_state.Value.Repeated.Contains(key);

    public static bool WasReleased(Key key) => s_state.Value.Released.Contains(key);

    internal static void BeginFrame() => s_state.Value.BeginFrame();

    private static float Axis(Key letter, Key arrow) => IsHeld(letter) || IsHeld(arrow) ? 1 : 0;
}
