namespace Grimlet.Game;

/// <summary>The gold in the shop's three packs, by player level.</summary>
public sealed class Shop_data : Table<int, Shop_dataItem>;

/// <summary>The packs at one player level.</summary>
public sealed class Shop_dataItem : TableRecord
{
    public int level { get; init; }
    public float stageGet_1 { get; init; }
    public float stageGet_2 { get; init; }
    public float stageGet_3 { get; init; }
}
