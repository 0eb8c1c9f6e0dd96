namespace Grimlet.Game;

/// <summary>The slots of the in-fight shop.</summary>
public sealed class Shop_gaming : Table<int, Shop_gamingItem>;

/// <summary>One slot.</summary>
public sealed class Shop_gamingItem : TableRecord
{
    public int id { get; init; }

    /// <summary>The offers of which each fight draws one.</summary>
    public int[] skillIds { get; init; } = [];
}
