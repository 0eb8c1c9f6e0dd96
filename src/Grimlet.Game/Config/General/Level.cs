/*
 * Holds one wide row per level, with a value column and a cost column for each weapon and talent,
 * so a row is a cross-section of all of them at that level. Nothing here computes; the base Table
 * sorts the rows by level and builds the lookup by it. TableCatalog finds table classes by
 * reflection, so its Preload and Check also read this table's CSV files, from tables/Level.
 */
namespace Grimlet.Game;

/// <summary>Weapon and talent values by level in one table. The game does not load it.</summary>
public sealed class Level : Table<int, LevelItem>;

/// <summary>One level of every weapon and talent.</summary>
public sealed class LevelItem : TableRecord
{
    /// <summary>
    /// The table's key. When two rows share a level, both stay in items, but Get returns the one
    /// read first, because the sort is stable and TryAdd keeps the first; the catalogue's Check
    /// reports the second.
    /// </summary>
    public int level { get; init; }
    public int presentExp { get; init; }
    public float atkParam { get; init; }
    /// <summary>
    /// Property names double as column names, so renaming one also means renaming the CSV header. A
    /// list that is never set stays empty, not null, so test its length before indexing.
    /// </summary>
    public float[] weapon_ak47_cost { get; init; } = [];
    public float[] weapon_ak47 { get; init; } = [];
    public float[] weapon_laser_cost { get; init; } = [];
    public float[] weapon_laser { get; init; } = [];
    public float[] weapon_rpg_cost { get; init; } = [];
    public float[] weapon_rpg { get; init; } = [];
    public float[] weapon_mg_cost { get; init; } = [];
    public float[] weapon_mg { get; init; } = [];
    public float[] weapon_scatter_cost { get; init; } = [];
    public float[] weapon_scatter { get; init; } = [];
    public float[] weapon_firegun_cost { get; init; } = [];
    public float[] weapon_firegun { get; init; } = [];
    /// <summary>
    /// Has no weapon_ prefix, and neither has Car_001, so a search by that prefix would miss both
    /// pairs.
    /// </summary>
    public float[] S_FireTurret_cost { get; init; } = [];
    public float[] S_FireTurret { get; init; } = [];
    public float[] weapon_laserX_cost { get; init; } = [];
    public float[] weapon_laserX { get; init; } = [];
    public float[] weapon_awp_cost { get; init; } = [];
    public float[] weapon_awp { get; init; } = [];
    public float[] weapon_elecgun_cost { get; init; } = [];
    public float[] weapon_elecgun { get; init; } = [];
    public float[] weapon_shotgun_cost { get; init; } = [];
    public float[] weapon_shotgun { get; init; } = [];
    public float[] weapon_bouncegun_cost { get; init; } = [];
    public float[] weapon_bouncegun { get; init; } = [];
    public float[] weapon_firecrossbow_cost { get; init; } = [];
    public float[] weapon_firecrossbow { get; init; } = [];
    public float[] weapon_icecrossbow_cost { get; init; } = [];
    public float[] weapon_icecrossbow { get; init; } = [];
    public float[] weapon_elecrossbow_cost { get; init; } = [];
    public float[] weapon_elecrossbow { get; init; } = [];
    public float[] weapon_crossbow_cost { get; init; } = [];
    public float[] weapon_crossbow { get; init; } = [];
    public float[] Car_001_cost { get; init; } = [];
    public float[] Car_001 { get; init; } = [];
    /// <summary>
    /// From here on the value comes before its cost, the reverse of the pairs above; go by the
    /// _cost suffix, not by position.
    /// </summary>
    public float[] skill_exatk { get; init; } = [];
    public float[] skill_exatk_cost { get; init; } = [];
    public float[] skill_exgold { get; init; } = [];
    public float[] skill_exgold_cost { get; init; } = [];
    public float[] skill_exhp { get; init; } = [];
    public float[] skill_exhp_cost { get; init; } = [];
    public float[] skill_exspeed { get; init; } = [];
    public float[] skill_exspeed_cost { get; init; } = [];
    public float[] skill_excrit { get; init; } = [];
    public float[] skill_excrit_cost { get; init; } = [];
    public float[] skill_exbufftime { get; init; } = [];
    public float[] skill_exbufftime_cost { get; init; } = [];
    public float[] skill_exdodge { get; init; } = [];
    public float[] skill_exdodge_cost { get; init; } = [];
    public float[] skill_exbossharm { get; init; } = [];
    public float[] skill_exbossharm_cost { get; init; } = [];
}
