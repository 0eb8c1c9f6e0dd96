namespace Grimlet.Game;

/// <summary>The talents.</summary>
public sealed class Skill : Table<string, SkillItem>;

/// <summary>One talent.</summary>
public sealed class SkillItem : TableRecord
{
    /// <summary>Also its column in Skill_data and SkillStepUp.</summary>
    public string id { get; init; } = "";

    public int name { get; init; }

    /// <summary>Tip filled with the current and the next value.</summary>
    public int desc { get; init; }

    /// <summary>Tip filled with the first value.</summary>
    public int desc_nolearn { get; init; }

    public string icon { get; init; } = "";

    /// <summary>Its place on the talent panel.</summary>
    public int location { get; init; }

    public string bg { get; init; } = "";
    public string bgs { get; init; } = "";
    public string bgn { get; init; } = "";

    /// <summary>Weight on the roulette.</summary>
    public int weight { get; init; }

    /// <summary>The value at level 0.</summary>
    public int init { get; init; }

    /// <summary>1: shown as a percentage above init.</summary>
    public int percentage { get; init; }

    /// <summary>Tip filled with the value at the highest level.</summary>
    public int max_desc { get; init; }

    /// <summary>Item id and amount that learn it.</summary>
    public int[] active_cost { get; init; } = [];

    /// <summary>The highlighted icon.</summary>
    public string iconPositive { get; init; } = "";
}
