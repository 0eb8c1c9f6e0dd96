namespace Grimlet.Game;

/// <summary>The rounds of the pass-progress activity.</summary>
public sealed class PassReward : Table<int, PassRewardItem>;

/// <summary>One round; each reward is an item id and a count.</summary>
public sealed class PassRewardItem : TableRecord
{
    /// <summary>The pass serial from which the row applies.</summary>
    public int start { get; init; }

    /// <summary>Rewards in a round, one for every ten passes.</summary>
    public int num { get; init; }

    public int[] reward1 { get; init; } = [];
    public int[] reward2 { get; init; } = [];
    public int[] reward3 { get; init; } = [];
    public int[] reward4 { get; init; } = [];
    public int[] reward5 { get; init; } = [];
    public int[] reward6 { get; init; } = [];
    public int[] reward7 { get; init; } = [];
    public int[] reward8 { get; init; } = [];
    public int[] reward9 { get; init; } = [];
    public int[] reward10 { get; init; } = [];
    public int[] reward11 { get; init; } = [];
    public int[] reward12 { get; init; } = [];
    public int[] reward13 { get; init; } = [];
    public int[] reward14 { get; init; } = [];
    public int[] reward15 { get; init; } = [];
}
