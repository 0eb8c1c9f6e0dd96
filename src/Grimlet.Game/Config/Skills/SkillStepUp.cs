namespace Grimlet.Game;

/// <summary>The talents' steps.</summary>
public sealed class SkillStepUp : Table<int, SkillStepUpItem>;

/// <summary>One step. A talent's column is added to its value; its "_cost" column is the price of the next step.</summary>
public sealed class SkillStepUpItem : TableRecord
{
    public int step { get; init; }
    public string color { get; init; } = "";

    /// <summary>The level at which a talent must step up.</summary>
    public int maxLevel { get; init; }

    public float skill_exatk { get; init; }
    public int[] skill_exatk_cost { get; init; } = [];
    public float skill_exgold { get; init; }
    public int[] skill_exgold_cost { get; init; } = [];
    public float skill_exspeed { get; init; }
    public int[] skill_exspeed_cost { get; init; } = [];
    public float skill_excrit { get; init; }
    public int[] skill_excrit_cost { get; init; } = [];
    public float skill_exbufftime { get; init; }
    public int[] skill_exbufftime_cost { get; init; } = [];
    public float skill_exdodge { get; init; }
    public int[] skill_exdodge_cost { get; init; } = [];
    public float skill_exbossharm { get; init; }
    public int[] skill_exbossharm_cost { get; init; } = [];
    public float skill_exhittime { get; init; }
    public int[] skill_exhittime_cost { get; init; } = [];
}
