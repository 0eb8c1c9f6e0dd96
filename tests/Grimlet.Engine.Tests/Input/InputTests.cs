/*
 * Checks how raw pointer and key events become the state that game code reads in each frame. Tests
 * put events into Input.Feed, which takes effect only when the world steps, and then look at
 * Input. Events that would hide one another within a frame are spread over the following ones.
 */
namespace Grimlet.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Taps_within_one_frame_are_each_seen_as_a_press_and_a_release_in_their_own_place()
    {
        // Both taps are queued before any step, so their four events take four frames. The fifth
        // is idle and keeps the last position.
        Input.Feed.Tap(new Vector2(10, 0));
        Input.Feed.Tap(new Vector2(20, 0));

        string[] seen = Frames(5, () =>
            $"{(Input.PointerPressed ? "down" : Input.PointerReleased ? "up" : "idle")} {Input.PointerPosition.X}");

        Assert.Equal(["down 10", "up 10", "down 20", "up 20", "idle 20"], seen);
    }

    [Fact]
    public void A_held_key_is_pressed_once_and_its_repeats_only_type()
    {
        // Two presses without a release between them are how a held key repeats. The repeat counts
        // as typed in the second frame but not as a new press.
        Input.Feed.PressKey(Key.Escape);
        Input.Feed.PressKey(Key.Escape);

        var seen = Frames(3, () => (Input.BackPressed, Input.WasTyped(Key.Escape), Input.IsHeld(Key.Escape)));

        Assert.Equal([(true, true, true), (false, true, true), (false, false, true)], seen);
    }

    /// <summary>
    /// The steps build on each other, since keys stay held until released. Right gives way to A
    /// while both are down and steers again once A is released; W and S behave likewise.
    /// </summary>
    [Fact]
    public void Of_two_opposite_keys_left_and_up_steer()
    {
        (Action<Key> Change, Key Key, int X, int Y)[] steps =
        [
            (Input.Feed.PressKey, Key.Right, 1, 0),
            (Input.Feed.PressKey, Key.A, -1, 0),
            (Input.Feed.PressKey, Key.S, -1, -1),
            (Input.Feed.PressKey, Key.W, -1, 1),
            (Input.Feed.ReleaseKey, Key.A, 1, 1),
            (Input.Feed.ReleaseKey, Key.W, 1, -1),
            (Input.Feed.ReleaseKey, Key.Right, 0, -1),
            (Input.Feed.ReleaseKey, Key.S, 0, 0),
        ];

        Assert.All(steps, step =>
        {
            step.Change(step.Key);
            _world.Step();
            Assert.Equal(new Vector2(step.X, step.Y).Normalized(), Input.Direction);
        });
    }

    private T[] Frames<T>(int count, Func<T> look) =>
    [
        .. Enumerable.Range(0, count).Select(_ =>
        {
            // The step comes first, because what was fed is visible only after it.
            _world.Step();
            return look();
        }),
    ];
}
