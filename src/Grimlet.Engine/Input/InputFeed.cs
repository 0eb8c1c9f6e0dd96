namespace Grimlet.Engine;

/// <summary>
/// Where a host or a test puts what the player does. Events wait here until a frame begins. A frame takes at most one change
/// of the button and of each key, so a tap that is shorter than a frame is still seen as a press and then a release.
/// </summary>
public sealed class InputFeed
{
    private readonly Queue<Event> _events = new();

    private enum Kind
    {
        Move,
        Button,
        Wheel,
        Key,
        Text,
    }

    public bool IsEmpty => _events.Count == 0;

    /// <summary>Moves the pointer to a point in screen units.</summary>
    public void MovePointer(Vector2 position) => _events.Enqueue(new Event(Kind.Move, Value: position));

    public void PressPointer() => _events.Enqueue(new Event(Kind.Button, Down: true));

    public void ReleasePointer() => _events.Enqueue(new Event(Kind.Button));

    /// <summary>Presses at a point in the next frame and releases in the one after.</summary>
    public void Tap(Vector2 position)
    {
        MovePointer(position);
        PressPointer();
        ReleasePointer();
    }

    /// <summary>Turns the wheel; positive is away from the player.</summary>
    public void TurnWheel(float notches) => _events.Enqueue(new Event(Kind.Wheel, Value: new Vector2(0, notches)));

    /// <summary>Presses a key. Pressing one that is already held counts as its auto-repeat.</summary>
    public void PressKey(Key key) => _events.Enqueue(new Event(Kind.Key, Down: true, Key: key));

    public void ReleaseKey(Key key) => _events.Enqueue(new Event(Kind.Key, Key: key));

    public void Type(string text) => _events.Enqueue(new Event(Kind.Text, Text: text));

    internal void DrainInto(InputState state)
    {
        while (_events.TryPeek(out var next) && TryApply(next, state))
            _events.Dequeue();
    }

    private static bool TryApply(Event input, InputState state)
    {
        bool buttonChanged = state.PointerPressed || state.PointerReleased;
        switch (input.Kind)
        {
            // A press or release belongs to the place where it happened, so later moves wait too.
            case Kind.Move or Kind.Button when buttonChanged:
                return false;
            case Kind.Move:
                state.PointerPosition = input.Value;
                return true;
            case Kind.Button:
                state.SetButton(input.Down);
                return true;
            case Kind.Wheel:
                state.Wheel += input.Value.Y;
                return true;
            case Kind.Key:
                return state.TrySetKey(input.Key, input.Down);
            default:
                state.TypedText += input.Text;
                return true;
        }
    }

    private readonly record struct Event(Kind Kind, bool Down = false, Vector2 Value = default, Key Key = default, string Text = "");
}
