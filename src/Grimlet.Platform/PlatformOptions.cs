namespace Grimlet.Platform;

/// <summary>How the stand-ins behave. The defaults are a player's; the switches that can be set may change while the game runs.</summary>
public sealed class PlatformOptions
{
    /// <summary>The stored setting that is 1 once the player has consented.</summary>
    public const string ConsentSetting = "consent_agreed";

    /// <summary>The base address of the game and content server. Without one every request fails at once.</summary>
    public string? ServerUrl { get; set; }

    /// <summary>The device reports no network, and requests and ad loads fail.</summary>
    public bool Offline { get; set; }

    /// <summary>How long a request may take.</summary>
    public TimeSpan RequestTimeout { get; set; } = TimeSpan.FromSeconds(15);

    /// <summary>Answers the consent question with yes, without the dialog.</summary>
    public bool ConsentGiven { get; init; }

    /// <summary>What the server knows this device by. Without one it is drawn once and kept in the settings.</summary>
    public string? DeviceId { get; init; }

    /// <summary>At 23 and below the game asks for permissions.</summary>
    public string OsVersion { get; init; } = "34";

    public bool PermissionGranted { get; init; } = true;

    /// <summary>A language and a region, such as "en-US".</summary>
    public string Locale { get; init; } = "en-US";

    /// <summary>Whether the game has a page in an app store, where it could be rated.</summary>
    public bool HasStorePage { get; set; }

    public StoreMode Store { get; set; }

    public VideoMode Video { get; set; }

    /// <summary>The cloud's ad section, as JSON. Empty leaves the first network alone in charge.</summary>
    public string AdCloudSection { get; set; } = "";

    /// <summary>Keeps reports and crash logs in files in the data folder; otherwise only the latest rows are kept, in memory.</summary>
    public bool WriteFiles { get; init; } = true;

    /// <summary>
    /// For tests and tools: nothing asks a question, every purchase is paid, every video earns its reward, no file is written.
    /// </summary>
    public static PlatformOptions Unattended(string? serverUrl = null, string? deviceId = "unattended") => new()
    {
        ServerUrl = serverUrl,
        DeviceId = deviceId,
        ConsentGiven = true,
        Store = StoreMode.Pay,
        Video = VideoMode.Reward,
        WriteFiles = false,
    };
}

/// <summary>How the store answers a purchase: by asking the player, or always in one way.</summary>
public enum StoreMode { Ask, Pay, Cancel, ReportTwice, Unavailable }

/// <summary>How a rewarded video goes: it plays on screen, or always ends in one way at once.</summary>
public enum VideoMode { Play, Reward, RewardAfterClose, Skip, NoFill, FailToShow }
