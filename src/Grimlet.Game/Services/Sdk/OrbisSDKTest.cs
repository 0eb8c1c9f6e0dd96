namespace Grimlet.Game;

/// <summary>Opens the SDK's ad test screen and mirrors the ad events on it, in builds with that screen switched on.</summary>
public sealed class OrbisSDKTest : SdkComponent
{
    private const string HolderName = "OrbisSDKTest";

    private IAdTestView? m_view;
    private AdUnitIds m_ids = new();
    private bool m_mirroring;

    public static OrbisSDKTest? Instance => Registered<OrbisSDKTest>();

    public static OrbisSDKTest Initialize(
        string? adnetAppId, string? interstitialAdUnitId, string? rewardedVideoAdUnitId, string? bannerAdUnitId, string? nativeAdUnitId)
    {
        var test = Ensure<OrbisSDKTest>(HolderName);
        test.m_ids = new AdUnitIds(adnetAppId, interstitialAdUnitId, rewardedVideoAdUnitId, bannerAdUnitId, nativeAdUnitId);
        SdkIntegrateManager.Log("OrbisSDKTest " + test.m_ids);
        return test;
    }

    /// <summary>Opens the screen when the build asks for it; the ids count only if it has none yet.</summary>
    public static void OpenIfSwitchedOn(AdUnitIds ids)
    {
        if (ORBISAdnetSetting.OPEN_AD_TEST_VIEW)
        {
            (Instance ?? Initialize(ids.App, ids.Interstitial, ids.RewardedVideo, ids.Banner, ids.Native)).OpenAdnetTestUI();
        }
    }

    public void OpenAdnetTestUI()
    {
        if (!m_mirroring)
        {
            m_mirroring = true;
            MirrorEvents();
        }
        m_view?.setAdTestId(m_ids.App ?? "", m_ids.Interstitial ?? "", m_ids.RewardedVideo ?? "", m_ids.Banner ?? "");
        m_view?.startOrbisAdTestActivity(HolderName);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_view = LoadJavaClassHelper.getAdTestViewClass();
    }

    private void MirrorEvents()
    {
        Mirror(SDKAdsManager.SDKAdsInterstitialOnAdLoaded, "onInterstitialAdLoaded");
        Mirror(SDKAdsManager.SDKAdsInterstitialOnAdFailedToLoad, "onInterstitialAdFailedToLoad");
        Mirror(SDKAdsManager.SDKAdsInterstitialOnAdClosed, "onInterstitialClose");
        Mirror(SDKAdsManager.SDKAdsRewardVideoOnAdLoaded, "onVideoAdLoaded");
        Mirror(SDKAdsManager.SDKAdsRewardVideoOnAdFailedToLoad, "onRewardedVideoAdFailedToLoad");
        Mirror(SDKAdsManager.SDKAdsRewardVideoOnAdClosed, "onRewardedVideoClose");
        SDKAdsManager.SDKAdsRewardVideoOnAdRewarded.Add((_, _) => m_view?.ShowToast("RewardVideo had Rewarded"));
    }

    private void Mirror(AdEvent adEvent, string name) => adEvent.Add((_, _) =>
    {
        SdkIntegrateManager.Log("OrbisSDKTest " + name);
        m_view?.Notify(name);
    });
}
