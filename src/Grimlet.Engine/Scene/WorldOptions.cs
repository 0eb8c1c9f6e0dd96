namespace Grimlet.Engine;

/// <summary>What a host decides about a world. The same seed, clock and input give the same run.</summary>
public sealed record WorldOptions
{
    /// <summary>The shipped content when none is given.</summary>
    public ContentLibrary? Content { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public int Seed { get; init; }

    /// <summary>Someone is watching, so an even pace matters more than the total time; see <see cref="World.CollectGarbage"/>.</summary>
    public bool RealTime { get; init; }

    /// <summary>Where saves and settings live. Without one, settings are kept in memory only.</summary>
    public string DataFolder { get; init; } = "";
}
