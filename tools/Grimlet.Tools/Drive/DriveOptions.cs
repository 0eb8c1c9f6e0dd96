using System.CommandLine;
using Grimlet.Desktop;
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>The circumstances of a driven game. The defaults are a new player, a Monday noon, no server and no window.</summary>
public sealed record DriveOptions
{
    /// <summary>Where the saves live. Without one, a temporary folder is made and removed again.</summary>
    public string? DataFolder { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>The local time at launch.</summary>
    public DateTime Start { get; init; } = new(2027, 3, 1, 12, 0, 0);

    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;

    /// <summary>How the stand-ins for the phone behave; by default every purchase is paid and every video watched at once.</summary>
    public PlatformOptions Platform { get; init; } = PlatformOptions.Unattended();

    /// <summary>Other content than the shipped, such as <c>ContentLibrary.Shipped.With(...)</c>.</summary>
    public ContentLibrary? Content { get; init; }

    /// <summary>The plain game, the game with its cheat panels, or the lottery simulators.</summary>
    public StartMode Mode { get; init; }

    /// <inheritdoc cref="WorldOptions.RealTime"/>
    public bool RealTime { get; init; }

    /// <summary>The window for screenshots.</summary>
    public GameWindow? Window { get; init; }

    /// <summary>Draws every frame in the window instead of screenshots only.</summary>
    public bool ShowFrames { get; init; }

    /// <summary>A game that goes on where and when the saves of a folder end; a new one without a folder.</summary>
    public static DriveOptions GoingOn(DirectoryInfo? saves)
    {
        var options = new DriveOptions { DataFolder = saves?.FullName };
        return saves is null ? options : options with { Start = SavedClock.StartIn(saves.FullName, options.Start) };
    }

    /// <summary>The command-line option for <see cref="Seed"/>.</summary>
    public static Option<int> NewSeedOption() =>
        new("--seed") { Description = "The random seed.", HelpName = "S", DefaultValueFactory = _ => 1 };
}
