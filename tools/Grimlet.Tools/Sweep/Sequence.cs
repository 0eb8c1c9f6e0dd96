namespace Grimlet.Tools;

/// <summary>Something that the game plays out over a while, written as lines of a drive script.</summary>
/// <param name="Setup">Leads up to it, and is not interrupted.</param>
/// <param name="Steps">The sequence itself. It holds one payment or win at most, and nothing in it may fail.</param>
public sealed record Sequence(string Name, string Setup, string Steps)
{
    /// <summary>
    /// What a fight yields depends on how it is played, so of such a sequence only what comes once in a game is accounted for: survivors,
    /// story items and the progress through the passes.
    /// </summary>
    public bool IsFight { get; init; }

    /// <summary>Fetches what can still wait for the player after an interruption, such as a box in the camp. It may bring more than that.</summary>
    public string? Collect { get; init; }

    /// <summary>Whether its steps get through however often the player is called away: they name no button or panel.</summary>
    public bool BearsVolleys => IsFight && !Steps.Contains("tap") && !Steps.Contains("wait");

    /// <summary>All sequences in the tools, by name.</summary>
    public static IReadOnlyList<Sequence> All() => [.. Plugins.All<ISequences>().SelectMany(kind => kind.Sequences())];

    public static IEnumerable<string> Lines(string script) =>
        script.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}

/// <summary>Adds sequences to the sweep; it is enough to write such a class.</summary>
public interface ISequences
{
    IEnumerable<Sequence> Sequences();
}
