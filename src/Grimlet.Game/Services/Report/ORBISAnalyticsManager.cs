/*
 * Passes analytics calls on to an attribution SDK and a usage SDK, either of which may be absent
 * from the build. Both are looked up by class name at each use, and a null result turns the call
 * into nothing, so callers need no checks. Initialize hands over the keys and track starts the
 * tracking; ORBISAnalyticsGUI calls them in that order before it sends events.
 */
using System.Globalization;
using static Grimlet.Game.LoadJavaClassHelper;

namespace Grimlet.Game;

/// <summary>Sends named events to every analytics service that the build has.</summary>
public static class ORBISAnalyticsManager
{
    public const string sdkVersion = "1.1.3";

    private static IAttributionSdk? Attribution => Find<IAttributionSdk>(AttributionSdkClass);

    private static IUsageSdk? Usage => Find<IUsageSdk>(UsageSdkClass);

    public static void setDebug(bool isEnabled)
    {
        Attribution?.SetDebug(isEnabled);
        Usage?.SetDebug(isEnabled);
    }

    public static void Initialize()
    {
        var keys = Find<ORBISAnalyticsDataClass>(AnalyticsKeysClass);
        // Both values must be present and not empty; the pattern also fails when there is no key
        // class at all. The error is logged only if the SDK is in the build, while a missing usage
        // id is passed over silently.
        if (keys is { af_appid.Length: > 0, af_devenv.Length: > 0 })
            Attribution?.Initialize(keys.af_appid, keys.af_devenv);
        else if (Attribution != null)
            SdkIntegrateManager.LogError("The attribution SDK has no app id or no developer key.");
        if (keys is { um_appid.Length: > 0 })
            Usage?.Initialize(keys.um_appid);
    }

    public static void track()
    {
        Attribution?.StartTracking();
        Usage?.StartTracking();
    }

    public static void stopTrack() => Attribution?.StopTracking();

    public static void trackEvent(string eventId)
    {
        SdkIntegrateManager.Log("trackEvent " + eventId);
        trackEvent(eventId, []);
    }

    public static void trackEvent(string eventId, Dictionary<string, string> eventInfo)
    {
        Attribution?.TrackEvent(eventId, eventInfo);
        Usage?.TrackEvent(eventId, eventInfo);
        // Runs even when neither SDK is present, so the metrics still get the event.
        SDKMetricsMgr.Instance.RepotMetricsEevent(eventId, eventInfo);
    }

    /// <summary>
    /// The two services get different parts: attribution takes the currency but no amount, usage
    /// takes the amount but no currency. Unlike trackEvent, this does not reach SDKMetricsMgr.
    /// </summary>
    public static void trackEventPurchase(string productName, int amount, double price, string currencyType)
    {
        Attribution?.TrackEvent("af_purchase", new Dictionary<string, string>
        {
            ["af_content_id"] = productName,
            ["af_price"] = price.ToString(CultureInfo.InvariantCulture),
            ["af_currency"] = currencyType,
        });
        Usage?.TrackPurchase(productName, amount, price);
    }
}
