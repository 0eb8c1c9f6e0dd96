namespace Grimlet.Game;

/// <summary>The camp guide's steps, numbered from 0 without gaps.</summary>
public sealed class CampStep : Table<int, CampStepItem>;

/// <summary>One step.</summary>
public sealed class CampStepItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Must hold before the step starts; the first row's opens the camp.</summary>
    public float[] condition { get; init; } = [];

    public int[] dialogue { get; init; } = [];

    /// <summary>The task that the old woman gets when the step ends.</summary>
    public int nextTaskId { get; init; }

    /// <summary>The badge granted when the step ends.</summary>
    public int brageId { get; init; }
}
