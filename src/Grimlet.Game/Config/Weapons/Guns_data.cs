/*
 * Tabulates the main weapons and the vehicles and turrets by level, as data without logic. A
 * reader takes the row of the current level, then the column of the weapon for its strength and
 * the matching "_cost" column for the price of moving up. Columns are paired only by name, so a
 * new weapon needs both, with the suffix spelled exactly. Columns that are not set are empty
 * arrays rather than null, so check the length before indexing.
 */
namespace Grimlet.Game;

/// <summary>Attack and level-up cost of the main weapons and the support items, by level.</summary>
public sealed class Guns_data : Table<int, Guns_dataItem>;

/// <summary>One level. A weapon's column holds its attack; its "_cost" column the item and amount that buy the next level.</summary>
public sealed class Guns_dataItem : TableRecord
{
    /// <summary>
    /// The level that the attack belongs to. The price in the same row leads away from it: row 5
    /// holds the attack at level 5 and the cost of going from 5 to 6.
    /// </summary>
    public int level { get; init; }
    /// <summary>
    /// Entry 0 is the item id and entry 1 the amount. Both are doubles, so the id has to be cast to
    /// int before it can index an int-keyed table such as ItemData.
    /// </summary>
    public double[] weapon_ak47_cost { get; init; } = [];
    public double[] weapon_ak47 { get; init; } = [];
    public double[] weapon_laser_cost { get; init; } = [];
    public double[] weapon_laser { get; init; } = [];
    public double[] weapon_rpg_cost { get; init; } = [];
    public double[] weapon_rpg { get; init; } = [];
    public double[] weapon_mg_cost { get; init; } = [];
    public double[] weapon_mg { get; init; } = [];
    public double[] weapon_scatter_cost { get; init; } = [];
    public double[] weapon_scatter { get; init; } = [];
    public double[] weapon_firegun_cost { get; init; } = [];
    public double[] weapon_firegun { get; init; } = [];
    public double[] weapon_laserX_cost { get; init; } = [];
    public double[] weapon_laserX { get; init; } = [];
    public double[] weapon_awp_cost { get; init; } = [];
    public double[] weapon_awp { get; init; } = [];
    public double[] weapon_elecgun_cost { get; init; } = [];
    public double[] weapon_elecgun { get; init; } = [];
    public double[] weapon_shotgun_cost { get; init; } = [];
    public double[] weapon_shotgun { get; init; } = [];
    public double[] weapon_bouncegun_cost { get; init; } = [];
    public double[] weapon_bouncegun { get; init; } = [];
    public double[] weapon_firecrossbow_cost { get; init; } = [];
    public double[] weapon_firecrossbow { get; init; } = [];
    public double[] weapon_icecrossbow_cost { get; init; } = [];
    public double[] weapon_icecrossbow { get; init; } = [];
    public double[] weapon_elecrossbow_cost { get; init; } = [];
    public double[] weapon_elecrossbow { get; init; } = [];
    public double[] weapon_crossbow_cost { get; init; } = [];
    public double[] weapon_crossbow { get; init; } = [];
    public double[] weapon_patriot_cost { get; init; } = [];
    public double[] weapon_patriot { get; init; } = [];
    public double[] weapon_tornado_cost { get; init; } = [];
    public double[] weapon_tornado { get; init; } = [];
    public double[] weapon_tornado_super_cost { get; init; } = [];
    /// <summary>
    /// A weapon of its own with its own price column; nothing here derives it from weapon_tornado,
    /// so a change to one has to be repeated in the other if both should move.
    /// </summary>
    public double[] weapon_tornado_super { get; init; } = [];
    public double[] weapon_boomcrossbow_cost { get; init; } = [];
    public double[] weapon_boomcrossbow { get; init; } = [];
    public double[] weapon_bubble_cost { get; init; } = [];
    public double[] weapon_bubble { get; init; } = [];
    public double[] weapon_deadbyfuture_cost { get; init; } = [];
    public double[] weapon_deadbyfuture { get; init; } = [];
    public double[] weapon_winterwyvern_cost { get; init; } = [];
    public double[] weapon_winterwyvern { get; init; } = [];

    // Vehicles and turrets: their damage a second and their shots a second, as the support screen lists them.
    public double[] Carrier_cost { get; init; } = [];
    /// <summary>
    /// Unlike a weapon's column, this holds two figures for display. GunsPass_data has columns with
    /// the same names for the vehicles and turrets, but those are keyed by pass and hold base
    /// damage, so the two tables cannot stand in for each other.
    /// </summary>
    public double[] Carrier { get; init; } = [];
    public double[] Tank_carrier_cost { get; init; } = [];
    public double[] Tank_carrier { get; init; } = [];
    public double[] S_FireTurret_cost { get; init; } = [];
    public double[] S_FireTurret { get; init; } = [];
    public double[] S_Turret002_cost { get; init; } = [];
    public double[] S_Turret002 { get; init; } = [];
    public double[] S_Turret003_cost { get; init; } = [];
    public double[] S_Turret003 { get; init; } = [];
    public double[] S_Turret005_cost { get; init; } = [];
    public double[] S_Turret005 { get; init; } = [];
    public double[] S_Turret006_cost { get; init; } = [];
    public double[] S_Turret006 { get; init; } = [];
    public double[] S_BoomTurret_cost { get; init; } = [];
    public double[] S_BoomTurret { get; init; } = [];
}
