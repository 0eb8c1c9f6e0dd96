namespace Grimlet.Game;

/// <summary>Talent values and prices by level.</summary>
public sealed class Skill_data : Table<int, Skill_dataItem>;

/// <summary>One level. A talent's column holds its value; its "_cost" column the item and amount that buy the next level.</summary>
public sealed class Skill_dataItem : TableRecord
{
    public int mainLevel { get; init; }

    /// <summary>Gold price of the roulette spin of this number.</summary>
    public float coinCost { get; init; }

    public int level { get; init; }
    public float[] skill_exatk { get; init; } = [];
    public int[] skill_exatk_cost { get; init; } = [];
    public float[] skill_exgold { get; init; } = [];
    public int[] skill_exgold_cost { get; init; } = [];
    public float[] skill_exspeed { get; init; } = [];
    public int[] skill_exspeed_cost { get; init; } = [];
    public float[] skill_excrit { get; init; } = [];
    public int[] skill_excrit_cost { get; init; } = [];
    public float[] skill_exbufftime { get; init; } = [];
    public int[] skill_exbufftime_cost { get; init; } = [];
    public float[] skill_exdodge { get; init; } = [];
    public int[] skill_exdodge_cost { get; init; } = [];
    public float[] skill_exbossharm { get; init; } = [];
    public int[] skill_exbossharm_cost { get; init; } = [];
    public float[] skill_exhittime { get; init; } = [];
    public int[] skill_exhittime_cost { get; init; } = [];
    public float[] skill_exhp { get; init; } = [];
    public int[] skill_exhp_cost { get; init; } = [];
}
