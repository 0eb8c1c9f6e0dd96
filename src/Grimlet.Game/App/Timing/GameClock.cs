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
    public static readonly double End = (new DateTime(2200, 1, 1) - DateTime.UnixEpoch).TotalMilliseconds;

    private const double Near = DateTimeUtil.m_Hour_Secs * DateTimeUtil.m_Sec_Mills;

    /// <summary>The last moment that was read.</summary>
    public double latest;

    /// <summary>How far that was ahead of the device's clock.</summary>
    public double lead;

    /// <summary>The moment since which it has been ahead.</summary>
    public double leadBegan;

    /// <summary>How far it was ahead before the device's clock was last set back.</summary>
    public double leadBefore;

    /// <summary>Goes on to the present moment, given what the device takes for it.</summary>
    public double Read(double device)
    {
        (device, latest) = (device % End, latest % End);
        double behind = latest - device;
        double passed = lead - behind;
        if (passed < -Near)
        {
            if (lead < Near)
                leadBegan = latest;
            leadBefore = lead;
        }

        // Who puts the clock right again may end a little short of where it was. Only what lies beyond that has really passed.
        bool isPutRight = passed > Near && behind < leadBefore + Near;
        if (behind > 0)
            latest = isPutRight ? Math.Max(latest, device + leadBefore) : latest + Math.Max(0, passed);
        else
            latest = device;
        lead = latest - device;
        return latest;
    }

    /// <summary>
    /// How much of the time since a moment did not really pass: the lead, unless it was there first. Some moments stand for their whole day,
    /// and a device that has not even come to one proves nothing.
    /// </summary>
    public double LeadSince(double start) => start < leadBegan - DateTimeUtil.m_Day_Mills && start <= latest - lead ? lead : 0;
}
