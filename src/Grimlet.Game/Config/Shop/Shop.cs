namespace Grimlet.Game;

/// <summary>The shop's entries.</summary>
public sealed class Shop : Table<string, ShopItem>;

/// <summary>One entry.</summary>
public sealed class ShopItem : TableRecord
{
    public string id { get; init; } = "";

    /// <summary>Item id of the good.</summary>
    public int goodsType { get; init; }

    /// <summary>Amount of the good, for the premium-currency rows.</summary>
    public float goodsNum { get; init; }

    public int desc { get; init; }
    public string itemIcon { get; init; } = "";

    /// <summary>Item id of the currency paid.</summary>
    public int consumeType { get; init; }

    public float price { get; init; }

    /// <summary>Shop section, a ChargeShowTypeConstVal value.</summary>
    public int type { get; init; }

    public int platform { get; init; }

    /// <summary>Amount carried by the reward flight.</summary>
    public int effectNum { get; init; }

    public string bgLight { get; init; } = "";
}
