using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Grimlet.Desktop;

/// <summary>Shows a world in a window: in real time for a player, or frame by frame for a tool.</summary>
public sealed class GameHost(World world, GameWindow window)
{
    private static readonly TimeSpan s_idlePoll = TimeSpan.FromMilliseconds(30);
    private static readonly TimeSpan s_waitingPoll = TimeSpan.FromMilliseconds(2);

    /// <summary>More than any frame takes. The machine was asleep, or the program stopped.</summary>
    private static readonly TimeSpan s_sleep = TimeSpan.FromSeconds(10);

    private readonly DrawList _list = new();

    private volatile bool _stopRequested;

    private bool IsStopping => _stopRequested || window.CloseRequested;

    /// <summary>
    /// Plays until the game quits, the window is closed or the system asks the program to end. Without the focus the game stands still.
    /// </summary>
    public void Play()
    {
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, RequestStop);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, RequestStop);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, RequestStop);
        var clock = Stopwatch.StartNew();
        var lastFrame = TimeSpan.Zero;
        var due = TimeSpan.Zero;
        var lastLook = DateTime.UtcNow;
        window.Feed = Input.Feed;

        while (!world.QuitRequested && !IsStopping)
        {
            // Whoever sent the machine to sleep was away too, whether or not the window lost the focus by it.
            bool hasSlept = DateTime.UtcNow - lastLook > s_sleep;
            lastLook = DateTime.UtcNow;
            world.SetFocus(window.IsActive && !hasSlept);
            if (!world.HasFocus)
            {
                Idle();
                lastFrame = due = clock.Elapsed;
                continue;
            }

            var now = clock.Elapsed;
            world.Step((float)(now - lastFrame).TotalSeconds);
            lastFrame = now;
            window.Cursor = Input.Cursor;
            Show();

            // Counting from when a frame was due keeps the rate exact; a late frame is not made up for by hurrying the next.
            var period = TimeSpan.FromSeconds(1.0 / Time.TargetRate);
            due = now - due < period / 4 ? due + period : now + period;
            WaitUntil(clock, due);
        }
    }

    /// <summary>Draws the world as it stands.</summary>
    public void Show() => window.Show(Fill());

    /// <summary>Draws the world as it stands and returns the picture.</summary>
    public Bitmap Capture() => window.Capture(Fill());

    // Only the first signal waits for the frame to end; a second one ends a game that hangs.
    private void RequestStop(PosixSignalContext signal)
    {
        signal.Cancel = !_stopRequested;
        _stopRequested = true;
    }

    private DrawList Fill()
    {
        _list.PixelScale = window.Viewport.Scale;
        world.Get<RenderSystem>().Draw(_list);
        return _list;
    }

    // The last frame is drawn again now and then, since the window may have been uncovered or resized.
    private void Idle()
    {
        for (int polls = 0; polls < 8 && !window.IsActive && !IsStopping; polls++)
        {
            Thread.Sleep(s_idlePoll);
            window.Poll();
        }

        if (!IsStopping)
            Show();
    }

    // Polling all the while keeps a brief click from falling between two looks at the mouse.
    private void WaitUntil(Stopwatch clock, TimeSpan due)
    {
        while (due - clock.Elapsed > s_waitingPoll / 2 && !IsStopping)
        {
            Thread.Sleep(s_waitingPoll);
            window.Poll();
        }
    }
}
