namespace Grimlet.Game;

/// <summary>The gold factor by player level.</summary>
public sealed class Gold_params : Table<int, Gold_paramsItem>;

/// <summary>The gold factor of one player level.</summary>
public sealed class Gold_paramsItem : TableRecord
{
    public int level { get; init; }

    /// <summary>Multiplies the gold rewards that grow with the player.</summary>
    public double coinParams { get; init; }
}
