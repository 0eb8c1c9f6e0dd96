namespace Grimlet.Game;

/// <summary>Weapons to display for each grade. Nothing reads it.</summary>
public sealed class EvilOriginWeaponDisplay : Table<int, EvilOriginWeaponDisplayItem>;

/// <summary>The weapons of one grade.</summary>
public sealed class EvilOriginWeaponDisplayItem : TableRecord
{
    public int ranklevel { get; init; }
    public int[] WeaponDisplay1 { get; init; } = [];
    public int[] WeaponDisplay2 { get; init; } = [];
}
