namespace Grimlet.Game;

/// <summary>One quest.</summary>
public sealed class HD_SevenDaysRewardItem : TableRecord
{
    public int quest_id { get; init; }

    /// <summary>Tip filled with the target.</summary>
    public int desc { get; init; }

    /// <summary>A SevenDaysRewardQuestType value and the target.</summary>
    public float[] condition { get; init; } = [];

    /// <summary>Pairs of item id and count.</summary>
    public float[] award { get; init; } = [];

    /// <summary>The event's day, 1 to 7.</summary>
    public int day { get; init; }
}
