namespace Grimlet.Game;

/// <summary>Drop lists of monsters, passes and boxes.</summary>
public sealed class Drop : Table<int, DropItem>;

/// <summary>One drop list.</summary>
public sealed class DropItem : TableRecord
{
    /// <summary>Ids 200000 to 239999 are box rows, with id / 10000 the box kind.</summary>
    public int id { get; init; }

    /// <summary>Prop names or item ids; in a box row, the item id and then a minimum and maximum for each grade.</summary>
    public string[] prop { get; init; } = [];

    /// <summary>Chances in 10000, or weights; in a box kind's first row, the weights of the grades.</summary>
    public int[] rate { get; init; } = [];
}
