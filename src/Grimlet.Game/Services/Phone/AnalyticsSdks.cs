namespace Grimlet.Game;

/// <summary>What the optional analytics SDKs have in common.</summary>
public interface IAnalyticsSdk
{
    void SetDebug(bool enabled);

    void StartTracking();

    void TrackEvent(string eventId, IReadOnlyDictionary<string, string> eventInfo);
}

/// <summary>The install-attribution SDK.</summary>
public interface IAttributionSdk : IAnalyticsSdk
{
    string? DeviceUid { get; }

    void Initialize(string appId, string developerKey);

    void StopTracking();
}

/// <summary>The second analytics SDK, which measures usage.</summary>
public interface IUsageSdk : IAnalyticsSdk
{
    void Initialize(string appKey);

    void TrackPurchase(string productName, int amount, double price);
}

/// <summary>The analytics SDKs' keys, from the native configuration.</summary>
public sealed record ORBISAnalyticsDataClass(string af_appid, string af_devenv, string um_appid);
