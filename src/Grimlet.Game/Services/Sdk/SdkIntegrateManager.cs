/*
 * Starts the SDK layer and writes its log. Initialize brings up the report layer, the ad test
 * helper and the metrics component, and then one of two ad managers, chosen by isUseBuAds. Both
 * managers take the consent flag as an argument, so the player's answer must be known before the
 * call.
 */
using static Grimlet.Game.ORBISAdnetSetting;

namespace Grimlet.Game;

/// <summary>Starts the SDK layer once the consent is known, and is the layer's switchable log.</summary>
public static class SdkIntegrateManager
{
    private const string Tag = "sdk_integrate_speeded_up  ";
    private const int AdTimerSeconds = 15;

    public static void Initialize(bool isAgreedGDPRPolicy)
    {
        Log("SdkIntegrateManager.Initialize() init start");
        Log("SdkIntegrateManager init OrbisUtils");
        OrbisUtils.Initialize();
        Log("SdkIntegrateManager init AdAutoTestHelper");
        AdAutoTestHelper.Initialize(AD_AUTO_TEST_HELPER_OPEN);
        // Creates only the component; the native activity is looked up at the first event.
        SDKMetricsMgr.Initialize();
        if (isUseBuAds)
        {
            SDKAdsManager.Initialize(
                appId, interstitialAdUnitId, rewardedVideoAdUnitId, bannerAdUnitId,
                buAdsAppId, buInterstitialAdUnitId, buRewardVideoAdUnitId, buBannerVideoAdUnitId, "",
                isAgreedGDPRPolicy, AdTimerSeconds, isUseNewApi);
        }
        else
        {
            ORBISAdnetManager.Initialize(
                appId, interstitialAdUnitId, rewardedVideoAdUnitId, bannerAdUnitId, isAgreedGDPRPolicy, AdTimerSeconds, isUseNewApi);
        }
        Log("SdkIntegrateManager.Initialize() init finish");
    }

    public static void Log(string msg) => Write(Engine.Log.Info, msg);

    public static void LogWarning(string msg) => Write(Engine.Log.Warning, msg);

    public static void LogError(string msg) => Write(Engine.Log.Error, msg);

    private static void Write(Action<string> log, string msg)
    {
        // The switch covers all levels, so with OPEN_DEBUG_LOG off even a missing expected class
        // leaves no trace in the log.
        if (OPEN_DEBUG_LOG)
            log(Tag + msg);
    }
}
