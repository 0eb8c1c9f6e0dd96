namespace Grimlet.Game;

/// <summary>A bought package that pays out over days: a month card or a growth fund.</summary>
public sealed class ActivityItemDTO
{
    [PastMoment(GameDay.LongestWaitDays)] public double startTime;

    /// <summary>Length in days; 0 counts as not bought.</summary>
    public int day;

    /// <summary>The index of the day after the last claimed one.</summary>
    public int rewardNum;

    /// <summary>Time of a fund's last grant.</summary>
    [PastMoment] public double receiveTime;
}
