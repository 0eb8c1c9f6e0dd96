namespace Grimlet.Game;

/// <summary>One network's application id and unit ids; none where an id was never set.</summary>
public sealed record AdUnitIds(
    string? App = null, string? Interstitial = null, string? RewardedVideo = null, string? Banner = null, string? Native = null);

/// <summary>Where in the game an ad was shown; only copied into the report rows.</summary>
public readonly record struct AdPlace(long scene1, int cid, int completion, int retry_show);

/// <summary>The kinds of ad, by their codes in the report rows.</summary>
public enum AdKind { Interstitial = 1, RewardedVideo = 5, Banner = 6, Native = 7, StaticInterstitial = 8 }

/// <summary>The steps of an ad's life, by their codes in the report rows.</summary>
public enum AdAction
{
    Shown = 1,
    Clicked = 2,
    VideoStarted = 3,
    Rewarded = 4,
    ButtonUnavailable = 6,
    Closed = 7,
    LoadSent = 8,
    NothingToShow = 10,
    ButtonAvailable = 11,
    RequestCalled = 101,
    ShowCalled = 102,
    Loaded = 103,
    LoadFailed = 104,
    RefusedLoaded = 105,
    RefusedLoading = 106,
}

/// <summary>How a rewarded video of the first network closed.</summary>
public sealed class ORBISAdsCustomEvent(bool hasRewarded = false) : EventArgs
{
    public bool needRewarded { get; set; } = hasRewarded;
}
