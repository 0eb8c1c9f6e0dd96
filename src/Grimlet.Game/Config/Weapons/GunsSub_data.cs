namespace Grimlet.Game;

/// <summary>Level factors and costs of second weapons and pets.</summary>
public sealed class GunsSub_data : Table<int, GunsSub_dataItem>;

/// <summary>One level: the next level's price (item id, amount) and the damage factor, for qualities 1 and 2.</summary>
public sealed class GunsSub_dataItem : TableRecord
{
    public int level { get; init; }
    public double[] base_cost_1 { get; init; } = [];
    public double[] base_params_1 { get; init; } = [];
    public double[] base_cost_2 { get; init; } = [];
    public double[] base_params_2 { get; init; } = [];
}
