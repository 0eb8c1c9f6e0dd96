namespace Grimlet.Game;

/// <summary>The player's run of one timed activity.</summary>
public sealed class ActivityDTO
{
    public string id = "";

    /// <summary>Start of the current run; 0 while the activity is not running.</summary>
    public double startTime;

    /// <summary>The activity's own counters: for the daily gift, today's purchases of each gift.</summary>
    public List<int> pList = [];
}
