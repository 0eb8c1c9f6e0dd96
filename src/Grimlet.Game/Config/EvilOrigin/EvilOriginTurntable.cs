namespace Grimlet.Game;

/// <summary>The sectors of the event's turntables.</summary>
public sealed class EvilOriginTurntable : Table<int, EvilOriginTurntableItem>;

/// <summary>One sector.</summary>
public sealed class EvilOriginTurntableItem : TableRecord
{
    public int id { get; init; }
    public int ranklevel { get; init; }

    /// <summary>3 uses the small icon slot; 2 shows the amount scaled by the pass's gold.</summary>
    public int showType { get; init; }

    public string icon { get; init; } = "";

    /// <summary>Pairs of item id and weight; item 0 grants nothing.</summary>
    public int[] content { get; init; } = [];

    public int number { get; init; }
}
