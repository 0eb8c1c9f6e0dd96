namespace Grimlet.Game;

/// <summary>The event's monster health by the best weapon's level.</summary>
public sealed class EvilOriginHpParam_data : Table<int, EvilOriginHpParam_dataItem>;

/// <summary>The health factor at one weapon level.</summary>
public sealed class EvilOriginHpParam_dataItem : TableRecord
{
    public int weaponLevel { get; init; }
    public double hpParam { get; init; }
}
