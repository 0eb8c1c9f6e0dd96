namespace Grimlet.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Taps_within_one_frame_are_each_seen_as_a_press_and_a_release_in_their_own_place()
    {
        Input.Feed.Tap(new Vector2(10, 0));
        Input.Feed.Tap(new Vector2(20, 0));

        string[] seen = Frames(5, () =>
            $"{(Input.PointerPressed ? "down" : Input.PointerReleased ? "up" : "idle")} {Input.PointerPosition.X}");

        Assert.Equal(["down 10", "up 10", "down 20", "up 20", "idle 20"], seen);
    }

    [Fact]
    public void A_held_key_is_pressed_once_and_its_repeats_only_type()
    {
        Input.Feed.PressKey(Key.Escape);
        Input.Feed.PressKey(Key.Escape);

        var seen = Frames(3, () => (Input.BackPressed, Input.WasTyped(Key.Escape), Input.IsHeld(Key.Escape)));

        Assert.Equal([(true, true, true), (false, true, true), (false, false, true)], seen);
    }

    private T[] Frames<T>(int count, Func<T> look) =>
    [
        .. Enumerable.Range(0, count).Select(_ =>
        {
            _world.Step();
            return look();
        }),
    ];
}
