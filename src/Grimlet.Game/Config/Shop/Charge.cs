namespace Grimlet.Game;

/// <summary>Top-up entries, laid out like the shop's. The game does not load it.</summary>
public sealed class Charge : Table<string, ChargeItem>;

/// <summary>One top-up entry.</summary>
public sealed class ChargeItem : TableRecord
{
    public string id { get; init; } = "";
    public int goodsType { get; init; }
    public float goodsNum { get; init; }
    public int desc { get; init; }
    public string itemIcon { get; init; } = "";
    public int consumeType { get; init; }
    public float price { get; init; }
    public int type { get; init; }
    public int platform { get; init; }
    public int effectNum { get; init; }
    public string bgLight { get; init; } = "";
}
