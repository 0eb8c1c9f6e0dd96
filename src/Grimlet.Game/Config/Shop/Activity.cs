namespace Grimlet.Game;

/// <summary>The calendar of timed activities.</summary>
public sealed class Activity : Table<string, ActivityItem>;

/// <summary>One activity. What the parameter columns mean is up to the activity.</summary>
public sealed class ActivityItem : TableRecord
{
    public string id { get; init; } = "";

    /// <summary>Pairs of start and end date; empty for always.</summary>
    public string[] Time { get; init; } = [];

    /// <summary>Not 0: it ends this many days after the player first saw it.</summary>
    public int CountDown { get; init; }

    /// <summary>The types of its quests.</summary>
    public int[] QuestType { get; init; } = [];

    /// <summary>The product keys that it sells.</summary>
    public string[] PurchaseKey { get; init; } = [];

    public int[] ParamInt { get; init; } = [];
    public string[] ParamStr { get; init; } = [];
    public string[] ParamStr1 { get; init; } = [];

    /// <summary>0 closes it whatever its dates.</summary>
    public int ForceClose { get; init; }
}
