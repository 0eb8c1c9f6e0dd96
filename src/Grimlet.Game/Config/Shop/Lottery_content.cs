namespace Grimlet.Game;

/// <summary>The prizes on the new-gun lottery's board.</summary>
public sealed class Lottery_content : Table<int, Lottery_contentItem>;

/// <summary>One prize.</summary>
public sealed class Lottery_contentItem : TableRecord
{
    public int lotteryID { get; init; }

    /// <summary>Board position, 1 to 8.</summary>
    public int rewardPos { get; init; }

    public int lotteryLevel { get; init; }

    /// <summary>Item id and count.</summary>
    public int[] lotteryItemNumber { get; init; } = [];
}
