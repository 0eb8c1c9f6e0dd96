namespace Grimlet.Game;

/// <summary>The rewards for final ranks.</summary>
public sealed class EvilOriginRankReward : Table<int, EvilOriginRankRewardItem>;

/// <summary>One range of ranks, both ends included.</summary>
public sealed class EvilOriginRankRewardItem : TableRecord
{
    public int id { get; init; }

    /// <summary>1 for the group board, otherwise the global one.</summary>
    public int type { get; init; }

    public int startRank { get; init; }
    public int endRank { get; init; }

    /// <summary>Pairs of item id and count.</summary>
    public int[] reward { get; init; } = [];

    public bool Holds(int rank) => startRank <= rank && rank <= endRank;
}
