namespace Grimlet.Game;

/// <summary>The slot machines' rewards.</summary>
public sealed class RobotLottery_reward : Table<int, RobotLottery_rewardItem>;

/// <summary>One reward.</summary>
public sealed class RobotLottery_rewardItem : TableRecord
{
    /// <summary>Above 1999 for machine two.</summary>
    public int id { get; init; }

    public int itemId { get; init; }
    public int number { get; init; }
}
