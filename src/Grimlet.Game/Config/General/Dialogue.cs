namespace Grimlet.Game;

/// <summary>Story dialogues.</summary>
public sealed class Dialogue : Table<int, DialogueItem>;

/// <summary>One dialogue between two speakers.</summary>
public sealed class DialogueItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Tip ids of the lines.</summary>
    public int[] dialogues { get; init; } = [];

    /// <summary>The first speaker's portrait for each line; empty hides it.</summary>
    public string[] person1 { get; init; } = [];

    /// <summary>The second speaker's portrait for each line.</summary>
    public string[] person2 { get; init; } = [];

    /// <summary>Who speaks each line, 1 or 2.</summary>
    public int[] speakPerson { get; init; } = [];

    /// <summary>Seconds from the last line to the follow-up action.</summary>
    public float actionDelay { get; init; }

    /// <summary>Seconds before the first line.</summary>
    public float startDelay { get; init; }

    public float leastTime { get; init; }
}
