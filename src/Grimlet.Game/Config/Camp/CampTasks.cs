namespace Grimlet.Game;

/// <summary>Survivors' tasks and the steps of camp achievements.</summary>
public sealed class CampTasks : Table<int, CampTasksItem>;

/// <summary>One task.</summary>
public sealed class CampTasksItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Survivors draw tasks by kind; an achievement chain is all rows of one kind.</summary>
    public int kind { get; init; }

    public string type { get; init; } = "";

    /// <summary>Weight of the kind, read from its first row.</summary>
    public int taskWeight { get; init; }

    public int title { get; init; }
    public int describe { get; init; }

    /// <summary>Condition type, parameters, target.</summary>
    public float[] taskCondition { get; init; } = [];

    /// <summary>Pairs of item id and count.</summary>
    public string[] reward { get; init; } = [];

    /// <summary>Weight within the kind.</summary>
    public int detailWeight { get; init; }

    /// <summary>With two entries, the second is the number of extra drops when the reward is taken.</summary>
    public string[] fallHeart { get; init; } = [];

    /// <summary>Must hold before an achievement step opens; its last entry orders the chain.</summary>
    public float[] startCondition { get; init; } = [];

    public int startDialogue { get; init; }

    /// <summary>The dialogue at the reward, then the one after a facility is built.</summary>
    public int[] endDialogue { get; init; } = [];
}
