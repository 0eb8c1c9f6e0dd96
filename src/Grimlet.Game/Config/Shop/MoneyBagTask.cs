namespace Grimlet.Game;

/// <summary>The tiers of the video money bag.</summary>
public sealed class MoneyBagTask : Table<int, MoneyBagTaskItem>;

/// <summary>One tier.</summary>
public sealed class MoneyBagTaskItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Videos that fill the bag.</summary>
    public int moneyBagTarget { get; init; }

    /// <summary>Pairs of item id and count.</summary>
    public int[] moneyBagReward { get; init; } = [];

    /// <summary>Seconds that the bag stays open.</summary>
    public int moneyBagCountdown { get; init; }
}
