namespace Grimlet.Game;

/// <summary>A bought package that pays out over days: a month card or a growth fund.</summary>
public sealed class ActivityItemDTO
{
    public double startTime;

    /// <summary>Length in days; 0 counts as not bought.</summary>
    public int day;

    /// <summary>The numbers of the days that have paid, from 0.</summary>
    public List<int> paidDays = [];

    /// <summary>For a month card the day after the last one that has paid, for a fund how many have.</summary>
    public int rewardNum;

    /// <summary>Time of a fund's last grant.</summary>
    public double receiveTime;

    /// <summary>An older build has kept no list of the days.</summary>
    public bool HasPaid(int dayNumber) => paidDays.Count > 0 ? paidDays.Contains(dayNumber) : dayNumber == rewardNum - 1;
}
