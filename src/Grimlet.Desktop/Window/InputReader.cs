using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Passes the window's mouse and keyboard on to the engine's input feed.</summary>
internal sealed class InputReader
{
    private const Gesture AnySwipe = Gesture.SwipeLeft | Gesture.SwipeRight | Gesture.SwipeUp | Gesture.SwipeDown;

    private static readonly Dictionary<KeyboardKey, Key> s_keys = new(
        Enum.GetValues<Key>().Select(key => KeyValuePair.Create(Enum.Parse<KeyboardKey>(key.ToString()), key)))
    {
        [KeyboardKey.KpEnter] = Key.Enter,
    };

    private readonly HashSet<KeyboardKey> _held = [];
    private Vector2 _pointer;
    private bool _buttonDown;

    /// <summary>Call after every poll of the window: the next one forgets the presses, the text and the wheel of this one.</summary>
    public void Read(InputFeed feed)
    {
        ReadMouse(feed);
        ReadKeys(feed);
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            feed.Type(char.ConvertFromUtf32(character));
    }

    private void ReadMouse(InputFeed feed)
    {
        var mouse = Raylib.GetMousePosition();
        var height = Raylib.GetScreenHeight();
        var pointer = Viewport.Fit(Raylib.GetScreenWidth(), height).ToScreenUnits(new Vector2(mouse.X, height - mouse.Y));
        if (pointer != _pointer)
            feed.MovePointer(pointer);
        _pointer = pointer;

        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (down && !_buttonDown)
            feed.PressPointer();
        else if (!down && _buttonDown)
            feed.ReleasePointer();
        else if (!down && WasClickedBetweenPolls())
            feed.Tap(pointer);
        _buttonDown = down;

        var wheel = Raylib.GetMouseWheelMoveV().Y;
        if (wheel != 0)
            feed.TurnWheel(wheel);
    }

    // Raylib keeps only a button's last state, so a touchpad tap that begins and ends within one slow frame would be lost.
    // Its gesture detector sees both ends, though, and takes so quick a touch for a swipe.
    private static bool WasClickedBetweenPolls() =>
        (Raylib.GetGestureDetected() & AnySwipe) != 0
        && !Raylib.IsMouseButtonReleased(MouseButton.Right)
        && !Raylib.IsMouseButtonReleased(MouseButton.Middle);

    private void ReadKeys(InputFeed feed)
    {
        for (var pressed = (KeyboardKey)Raylib.GetKeyPressed(); pressed != KeyboardKey.Null; pressed = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (!s_keys.TryGetValue(pressed, out var key))
                continue;
            if (!_held.Add(pressed))
                feed.ReleaseKey(key);
            feed.PressKey(key);
        }

        foreach (var held in _held)
        {
            if (!Raylib.IsKeyDown(held))
            {
                feed.ReleaseKey(s_keys[held]);
                _held.Remove(held);
            }
            else if (Raylib.IsKeyPressedRepeat(held))
            {
                feed.PressKey(s_keys[held]);
            }
        }
    }
}
