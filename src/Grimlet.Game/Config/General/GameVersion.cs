namespace Grimlet.Game;

/// <summary>The version of the configuration data; only the first row counts.</summary>
public sealed class GameVersion : Table<int, GameVersionItem>;

/// <summary>A version of the configuration data.</summary>
public sealed class GameVersionItem : TableRecord
{
    /// <summary>The application version that the data belongs to: major x 10000 + minor.</summary>
    public int EngineVersion { get; init; }

    /// <summary>The revision of the data.</summary>
    public int ResVersion { get; init; }
}
