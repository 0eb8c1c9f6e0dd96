namespace Grimlet.Game;

/// <summary>One wave.</summary>
public sealed class WaveItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Kind and parameters: 1 time, 2 a wave's end, 3 props, 4 area, 5 objective begins, 6 ends, 7 counts down.</summary>
    public int[] trigMode { get; init; } = [];

    /// <summary>"OutCamera", "InCamera", names of spawn points (containing "S") or names of spawn areas.</summary>
    public string[] nodeID { get; init; } = [];

    /// <summary>Monster tags.</summary>
    public int[] enemyID { get; init; } = [];

    /// <summary>A count for each tag; with fewer counts than tags, the tags are drawn at random.</summary>
    public int[] enemyNum { get; init; } = [];

    /// <summary>Seconds between batches.</summary>
    public float dtTime { get; init; }

    /// <summary>Monsters in a batch.</summary>
    public int NumTime { get; init; }

    /// <summary>Seconds from the trigger to the first batch.</summary>
    public float delayTime { get; init; }

    /// <summary>0 none, 1 the boss warning, 2 the fury warning, otherwise whichever fits.</summary>
    public int warning { get; init; }

    /// <summary>Above 0: ignores the per-frame creation limit.</summary>
    public int BornMode { get; init; }

    /// <summary>Added to the monsters' speed.</summary>
    public float SpeedParam { get; init; }

    /// <summary>Health factor; 0 counts as 1.</summary>
    public float HpParam { get; init; }

    /// <summary>1 or more: monsters appear after a one-second effect.</summary>
    public int InCamDelay { get; init; }

    /// <summary>1 or more: random draws leave out the tags that earlier waves use.</summary>
    public int OnlyOne { get; init; }
}
