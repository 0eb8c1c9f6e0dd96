namespace Grimlet.Game;

/// <summary>The air drops by player level.</summary>
public sealed class FallBox_data : Table<int, FallBox_dataItem>;

/// <summary>The air drops of one player level.</summary>
public sealed class FallBox_dataItem : TableRecord
{
    public int level { get; init; }
    public float coin { get; init; }
    public int energy { get; init; }

    /// <summary>Pairs of item id and weight for the camp-resource drop.</summary>
    public int[] campRandWeight { get; init; } = [];

    /// <summary>Pairs of item id and the amount that each draw of it adds.</summary>
    public int[] campSourceTimes { get; init; } = [];
}
