namespace Grimlet.Engine;

/// <summary>A place in a content file; the path is relative to the content folder.</summary>
public readonly record struct SourceLocation(string File, int Line)
{
    public override string ToString() => $"content/{File}:{Line}";
}

/// <summary>Content that cannot be used: where, and why.</summary>
public sealed class ContentException(SourceLocation location, string reason) : Exception($"{location}: {reason}")
{
    public SourceLocation Location { get; } = location;

    public string Reason { get; } = reason;
}
