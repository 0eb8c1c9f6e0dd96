namespace Grimlet.Game;

/// <summary>A bought package that pays out over days: a month card or a growth fund.</summary>
public sealed class ActivityItemDTO
{
    public double startTime;

    /// <summary>Length in days; 0 counts as not bought.</summary>
    public int day;

    /// <summary>The day after the last one that an older build has paid.</summary>
    public int rewardNum;

    /// <summary>The numbers of the days that have paid, from 0; null in the saves of older builds.</summary>
    public List<int>? paidDays;

    /// <summary>Time of a fund's last grant.</summary>
    public double receiveTime;

    public List<int> PaidDays => paidDays ??= [.. Enumerable.Range(0, rewardNum)];
}
