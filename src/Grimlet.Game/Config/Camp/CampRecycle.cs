namespace Grimlet.Game;

/// <summary>Camp materials that sell for gold.</summary>
public sealed class CampRecycle : Table<int, CampRecycleItem>;

/// <summary>One material.</summary>
public sealed class CampRecycleItem : TableRecord
{
    /// <summary>Its item id.</summary>
    public int id { get; init; }

    public string name { get; init; } = "";

    /// <summary>Gold for one, before the player level's factor.</summary>
    public float price { get; init; }

    /// <summary>Tip id of the description.</summary>
    public int dec { get; init; }
}
