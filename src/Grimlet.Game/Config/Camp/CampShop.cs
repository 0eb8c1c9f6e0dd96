namespace Grimlet.Game;

/// <summary>The camp's exchange shop.</summary>
public sealed class CampShop : Table<int, CampShopItem>;

/// <summary>One offer.</summary>
public sealed class CampShopItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Item id of the good.</summary>
    public int propId { get; init; }

    public string propName { get; init; } = "";
    public int propNum { get; init; }

    /// <summary>Purchases allowed; -1 for no limit.</summary>
    public int limitButTimes { get; init; }

    /// <summary>The camp level that it needs.</summary>
    public int campLevel { get; init; }

    public int showOrder { get; init; }

    /// <summary>Item id of the currency, and the amount.</summary>
    public float[] price { get; init; } = [];

    /// <summary>Tip id of the description.</summary>
    public int tips { get; init; }
}
