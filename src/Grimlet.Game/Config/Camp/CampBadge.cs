namespace Grimlet.Game;

/// <summary>Camp badges, which raise the guard's gold.</summary>
public sealed class CampBadge : Table<int, CampBadgeItem>;

/// <summary>One badge.</summary>
public sealed class CampBadgeItem : TableRecord
{
    /// <summary>Its item id.</summary>
    public int id { get; init; }

    public string activeIcon { get; init; } = "";
    public string noActiveIcon { get; init; } = "";
    public int title { get; init; }
    public int detail { get; init; }

    /// <summary>Tip filled with coinInc.</summary>
    public int coindes { get; init; }

    /// <summary>Percentage points added to the guard's gold.</summary>
    public int coinInc { get; init; }
}
