namespace Grimlet.Game;

/// <summary>
/// The game's time. It is the device's, but never runs back: after the device's clock was set back, the game's goes on from where it was
/// until the other has caught up.
/// </summary>
public sealed class GameClock
{
    /// <summary>No device has shown an earlier time to this game, unless it had lost the date.</summary>
    public static readonly double FirstDay = (new DateTime(2026, 1, 1) - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>The events are configured up to here. A device that shows a later time is wrong, and starts over from 1970 for the game.</summary>
    private static readonly double s_end = (new DateTime(2200, 1, 1) - DateTime.UnixEpoch).TotalMilliseconds;

    private const double Near = DateTimeUtil.m_Hour_Secs * DateTimeUtil.m_Sec_Mills;

    /// <summary>The last moment that was read.</summary>
    public double latest;

    /// <summary>How far that was ahead of the device's clock.</summary>
    public double lead;

    /// <summary>Goes on to the present moment, given what the device takes for it.</summary>
    public double Read(double device)
    {
        (device, latest) = (device % s_end, latest % s_end);
        double behind = latest - device;
        double passed = lead - behind;

        // Who sets the clock right by hand may end a little short of the game's time. He was not away.
        bool isPutRight = passed > Near && behind < Near;
        latest = behind <= 0 ? device : latest + (isPutRight ? 0 : Math.Max(0, passed));
        lead = latest - device;
        return latest;
    }
}
