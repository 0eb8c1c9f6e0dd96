namespace Grimlet.Game;

/// <summary>The slot machines' rewards by prize level. Its first column repeats, so it has no lookup.</summary>
public sealed class RobotLottery_prizeLv : Table<RobotLottery_prizeLvItem>;

/// <summary>One prize level; each reward is a RobotLottery_reward id and a weight.</summary>
public sealed class RobotLottery_prizeLvItem : TableRecord
{
    /// <summary>1 for machine one, otherwise machine two.</summary>
    public int lotteryType { get; init; }

    public int prizeLv { get; init; }
    public int[] reward1 { get; init; } = [];
    public int[] reward2 { get; init; } = [];
    public int[] reward3 { get; init; } = [];
    public int[] reward4 { get; init; } = [];
    public int[] reward5 { get; init; } = [];
}
