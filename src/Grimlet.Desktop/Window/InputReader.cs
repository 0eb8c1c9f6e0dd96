using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Passes the window's mouse and keyboard on to the engine's input feed.</summary>
internal sealed class InputReader
{
    private static readonly Dictionary<KeyboardKey, Key> s_keys = new(
        Enum.GetValues<Key>().Select(key => KeyValuePair.Create(Enum.Parse<KeyboardKey>(key.ToString()), key)))
    {
        [KeyboardKey.KpEnter] = Key.Enter,
    };

    private readonly HashSet<KeyboardKey> _held = [];
    private readonly bool _hearsEveryClick = X11Button.TryListen();
    private Vector2 _pointer;
    private bool _buttonDown;

    /// <summary>Call after every poll of the window: the next one forgets the presses, the text and the wheel of this one.</summary>
    public void Read(InputFeed feed)
    {
        ReadMouse(feed);
        ReadKeys(feed);
        for (int character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            feed.Type(char.ConvertFromUtf32(character));
    }

    private void ReadMouse(InputFeed feed)
    {
        while (X11Button.Events.TryDequeue(out var change))
        {
            MoveTo(feed, change.Place);
            SetButton(feed, change.Down);
        }

        // A window that loses the focus is not always told of the release, but Raylib then lets go by itself.
        MoveTo(feed, Raylib.GetMousePosition());
        if (!_hearsEveryClick || !Raylib.IsWindowFocused())
            SetButton(feed, Raylib.IsMouseButtonDown(MouseButton.Left));

        float wheel = Raylib.GetMouseWheelMoveV().Y;
        if (wheel != 0)
            feed.TurnWheel(wheel);
    }

    private void MoveTo(InputFeed feed, Vector2 mouse)
    {
        int height = Raylib.GetScreenHeight();
        var pointer = Viewport.Fit(Raylib.GetScreenWidth(), height).ToScreenUnits(new Vector2(mouse.X, height - mouse.Y));
        if (pointer != _pointer)
            feed.MovePointer(pointer);
        _pointer = pointer;
    }

    private void SetButton(InputFeed feed, bool down)
    {
        if (down && !_buttonDown)
            feed.PressPointer();
        else if (!down && _buttonDown)
            feed.ReleasePointer();
        _buttonDown = down;
    }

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
