/*
 * Lists the starting damage of second weapons and pets as plain data, one row for each main-weapon
 * level and one column for each weapon or pet. The properties are init-only, so a row's arrays
 * cannot be swapped after it is built, though their elements can still be written. GunsSub_data
 * holds the level factors of the same kinds of item, so the main weapon's level and the item's own
 * level are looked up in separate tables.
 */
namespace Grimlet.Game;

/// <summary>Base damage of second weapons and pets, by the main weapon's level.</summary>
public sealed class GunsSecond_data : Table<int, GunsSecond_dataItem>;

/// <summary>One main-weapon level; entry 0 of each column is the base damage.</summary>
public sealed class GunsSecond_dataItem : TableRecord
{
    /// <summary>
    /// The main weapon's level, not that of the second weapon or pet.
    /// </summary>
    public int curGunLv { get; init; }
    /// <summary>
    /// A column that is not set stays an empty array, not null, so reading entry 0 without a length
    /// check throws.
    /// </summary>
    public double[] weapon_howitzer { get; init; } = [];
    public double[] weapon_boomerang { get; init; } = [];
    public double[] weapon_hgrenade { get; init; } = [];
    public double[] weapon_traps { get; init; } = [];
    public double[] weapon_icegrenade { get; init; } = [];
    public double[] weapon_frozengrenade { get; init; } = [];
    public double[] weapon_elecmine { get; init; } = [];
    public double[] weapon_snowman { get; init; } = [];
    public double[] weapon_mushroom { get; init; } = [];
    public double[] weapon_destroyer { get; init; } = [];
    public double[] weapon_charmroom { get; init; } = [];
    public double[] weapon_snowleopard { get; init; } = [];
    public double[] UAV { get; init; } = [];
    public double[] UAV002 { get; init; } = [];
    public double[] Dog { get; init; } = [];
    public double[] Beetle { get; init; } = [];
    public double[] Maniac { get; init; } = [];
    public double[] DeathWalker { get; init; } = [];
    public double[] Ninja { get; init; } = [];
    public double[] ThunderLord { get; init; } = [];
    public double[] Knapsack { get; init; } = [];
    public double[] WindLord { get; init; } = [];
    public double[] BattleFortress { get; init; } = [];
    public double[] HolyAngel { get; init; } = [];
    public double[] WingsOfSalvation { get; init; } = [];
}
