namespace Grimlet.Game;

/// <summary>The kinds of survivor.</summary>
public sealed class CampNpc : Table<string, CampNpcItem>;

/// <summary>One kind of survivor. In the word lists, a number above 1000 is a tip and any other a face sprite.</summary>
public sealed class CampNpcItem : TableRecord
{
    /// <summary>The name of its catalogue item.</summary>
    public string id { get; init; } = "";

    /// <summary>1 marks a story survivor, who is unique and never leaves.</summary>
    public int notFresh { get; init; }

    /// <summary>Not 0: joins group activities.</summary>
    public int joinActivity { get; init; }

    /// <summary>The kinds of task that it gives.</summary>
    public int[] dispatchTasks { get; init; } = [];

    /// <summary>Template path.</summary>
    public string NpcPath { get; init; } = "";

    /// <summary>Seconds between two resource drops; below 1 for none.</summary>
    public int[] FallDurTime { get; init; } = [];

    /// <summary>Tips said without a task.</summary>
    public int[] NoTask { get; init; } = [];

    /// <summary>Tips said once its task is rewarded.</summary>
    public int[] TaskFinished { get; init; } = [];

    public int[] warmWords { get; init; } = [];
    public int[] taletellingWords { get; init; } = [];
    public int[] movieWords { get; init; } = [];
    public int[] sliderWords { get; init; } = [];
    public int[] cookWords { get; init; } = [];
    public int[] autoWords { get; init; } = [];
}
