namespace Grimlet.Game;

/// <summary>Rewards of the passes outside the main lines, by player level.</summary>
public sealed class PassSpecial_data : Table<int, PassSpecial_dataItem>;

/// <summary>The side-pass factors of one player level.</summary>
public sealed class PassSpecial_dataItem : TableRecord
{
    public int level { get; init; }
    public float coinparam { get; init; }

    /// <summary>Pairs of item id and weight in 10000, drawn after a won camp defence.</summary>
    public int[] campFinishRand { get; init; } = [];
}
