namespace Grimlet.Game;

/// <summary>Stories told at the campfire.</summary>
public sealed class CampStory : Table<int, CampStoryItem>;

/// <summary>One story.</summary>
public sealed class CampStoryItem : TableRecord
{
    public int sort { get; init; }

    /// <summary>Its lines.</summary>
    public int[] wordIds { get; init; } = [];
}
