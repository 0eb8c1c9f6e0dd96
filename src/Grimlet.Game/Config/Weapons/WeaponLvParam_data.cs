namespace Grimlet.Game;

/// <summary>Damage bases of player skills, by the best weapon's level.</summary>
public sealed class WeaponLvParam_data : Table<int, WeaponLvParam_dataItem>;

/// <summary>The bases at one weapon level.</summary>
public sealed class WeaponLvParam_dataItem : TableRecord
{
    public int weaponLevel { get; init; }
    public double skillTank { get; init; }
    public double skillrepeatBomb { get; init; }
    public double skillBomb { get; init; }
}
