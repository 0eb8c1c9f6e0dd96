namespace Grimlet.Game;

/// <summary>What every ad object of the plug-in offers.</summary>
public interface IAd
{
    event EventHandler? Loaded;

    event EventHandler<AdErrorEventArgs>? FailedToLoad;

    event EventHandler? Opening;

    event EventHandler? Closed;

    event EventHandler? LeavingApplication;

    /// <summary>The class name of the mediation adapter that served the ad.</summary>
    string AdapterName { get; }

    bool IsLoaded { get; }

    void Show();
}

/// <summary>A full-screen ad that is loaded and shown once.</summary>
public interface IInterstitialAd : IAd
{
    void Load(AdRequest request);

    void Destroy();
}

/// <summary>A strip along the screen's edge.</summary>
public interface IBannerAd : IAd
{
    void Load(AdRequest request);

    void Hide();

    void Destroy();
}

/// <summary>A rewarded video that is loaded and shown once.</summary>
public interface IRewardedAd : IAd
{
    event EventHandler<AdErrorEventArgs>? FailedToShow;

    event EventHandler<AdReward>? Rewarded;

    void Load(AdRequest request);
}

/// <summary>The rewarded video of the older interface, loaded anew after each showing.</summary>
public interface ISharedRewardedVideo : IAd
{
    event EventHandler? Started;

    event EventHandler<AdReward>? Rewarded;

    void Load(AdRequest request, string adUnitId);
}

/// <summary>What an ad is asked for with.</summary>
public sealed record AdRequest(IReadOnlyDictionary<string, string> Extras, string? TestDevice);

/// <summary>Why an ad did not load or show.</summary>
public sealed class AdErrorEventArgs(string message) : EventArgs
{
    public string Message { get; } = message;
}

/// <summary>What the network says a watched video earned.</summary>
public sealed class AdReward(string type = "", double amount = 0) : EventArgs
{
    public string Type { get; } = type;

    public double Amount { get; } = amount;
}
