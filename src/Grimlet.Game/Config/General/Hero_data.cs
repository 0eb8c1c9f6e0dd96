namespace Grimlet.Game;

/// <summary>The player's levels, from 1 without gaps.</summary>
public sealed class Hero_data : Table<int, Hero_dataItem>;

/// <summary>One player level.</summary>
public sealed class Hero_dataItem : TableRecord
{
    public int level { get; init; }

    /// <summary>Total experience at which the player leaves this level.</summary>
    public float expRequire { get; init; }

    /// <summary>Factor on the main gun's damage and the power score.</summary>
    public float atkParams { get; init; }
}
