namespace Grimlet.Server;

/// <summary>What a server is set up with.</summary>
/// <param name="DatabasePath">The SQLite file; it is created when missing.</param>
public sealed record ServerOptions(string DatabasePath)
{
    /// <summary>Whether a damaged database is set aside as "NAME.bad" and a new one begun. Otherwise the server does not start.</summary>
    public bool ReplacesDamagedDatabase { get; init; }

    /// <summary>The part of its addresses before the path of each call; none unless given.</summary>
    public string Folder { get; init; } = "";

    /// <summary>Holds the data bundles, laid out as the bundle tool writes them. None serves no bundles.</summary>
    public string? BundleFolder { get; init; }

    /// <summary>The newest app version, as major × 10000 + minor. Older apps are asked to update.</summary>
    public int AnnouncedVersion { get; init; }

    public string UpdateUrl { get; init; } = "";

    public TimeProvider Time { get; init; } = TimeProvider.System;
}
