/*
 * Connects the native ad test screen with the ad mediation. Open creates the component if there is
 * none and calls OpenAdnetTestUI, which passes the ad unit ids and starts the screen with the
 * holder's name. A pressed button comes back through OnNativeMessage as an operation name, which
 * runs the SDKAdsManager method of that name, or the default banner request. Answers return as
 * toasts, and ad events are mirrored to the screen as they happen.
 */
using static Grimlet.Game.ORBISAdnetSetting;
using static Grimlet.Game.SDKAdsManager;

namespace Grimlet.Game;

/// <summary>
/// Opens the SDK's ad test screen, does what its buttons ask for, and mirrors the ad events on it. Once it exists, a button over the
/// game opens the screen again.
/// </summary>
public sealed class OrbisSDKTest : SdkComponent
{
    private const string HolderName = "OrbisSDKTest";
    private const string ButtonTemplate = "Cheat/AdTestButton";

    private IAdTestView? m_View;
    private AdUnitIds m_Ids = new();
    /// <summary>
    /// Set once the ad events have been subscribed to, and not reset afterwards.
    /// </summary>
    private bool m_Mirroring;

    public static OrbisSDKTest? Instance => Registered<OrbisSDKTest>();

    public static OrbisSDKTest Initialize(
        string? adnetAppId, string? interstitialAdUnitId, string? rewardedVideoAdUnitId, string? bannerAdUnitId, string? nativeAdUnitId)
    {
        var test = Ensure<OrbisSDKTest>(HolderName);
        // Runs for an existing component too, so calling Initialize again replaces the ids,
        // whereas Open keeps those already there.
        test.m_Ids = new AdUnitIds(adnetAppId, interstitialAdUnitId, rewardedVideoAdUnitId, bannerAdUnitId, nativeAdUnitId);
        SdkIntegrateManager.Log("OrbisSDKTest " + test.m_Ids);
        return test;
    }

    /// <summary>Opens the screen when the build asks for it.</summary>
    public static void OpenIfSwitchedOn(AdUnitIds ids)
    {
        if (OPEN_AD_TEST_VIEW)
            Open(ids);
    }

    /// <summary>Opens the screen for the ad units of this build.</summary>
    public static void Open() => Open(new AdUnitIds(appId, interstitialAdUnitId, rewardedVideoAdUnitId, bannerAdUnitId));

    public void OpenAdnetTestUI()
    {
        // The screen can be opened many times, but the handlers may be added only once. Without
        // this check, a loaded ad would be notified twice after the second opening.
        if (!m_Mirroring)
        {
            m_Mirroring = true;
            MirrorEvents();
        }
        // Missing ids go over as empty texts. The native ad unit id is not passed on.
        m_View?.setAdTestId(m_Ids.App ?? "", m_Ids.Interstitial ?? "", m_Ids.RewardedVideo ?? "", m_Ids.Banner ?? "");
        m_View?.startOrbisAdTestActivity(HolderName);
    }

    /// <summary>Each button of the screen sends the name of an operation of the mediation front.</summary>
    protected internal override void OnNativeMessage(string method, string text)
    {
        switch (method)
        {
            // The case labels are the texts that the screen sends. Renaming one of these methods
            // changes its label, and the button would then end in the default case, which only
            // logs a warning. The first id comes from Initialize, the second from the build's
            // settings.
            case nameof(RequestRewardedVideoAd): RequestRewardedVideoAd(m_Ids.RewardedVideo, buRewardVideoAdUnitId); break;
            case nameof(RequestInterstitialAd): RequestInterstitialAd(m_Ids.Interstitial, buInterstitialAdUnitId); break;
            case nameof(RequestBanner): RequestDefaultBanner(); break;
            case nameof(IsRewardedVideoReady): Tell(method, IsRewardedVideoReady()); break;
            case nameof(IsInterstitialReady): Tell(method, IsInterstitialReady()); break;
            case nameof(IsBannerReady): Tell(method, IsBannerReady()); break;
            case nameof(ShowRewardedVideoAd): Tell(method, ShowRewardedVideoAd(0, 0, 0, 0)); break;
            case nameof(ShowInterstitialAd): Tell(method, ShowInterstitialAd(0, 0, 0, 0)); break;
            case nameof(ShowBannerView): ShowBannerView(0, 0, 0, 0); break;
            default: base.OnNativeMessage(method, text); break;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_View = LoadJavaClassHelper.getAdTestViewClass();
        // The template must contain a Button, as the result is used without a null check. The
        // template is placed on the holder, which survives scene loads.
        World.Instantiate(ButtonTemplate, Node).GetInChildren<Button>()!.OnClick(OpenAdnetTestUI);
    }

    /// <summary>The ids count only if the screen has none yet.</summary>
    private static void Open(AdUnitIds ids) =>
        (Instance ?? Initialize(ids.App, ids.Interstitial, ids.RewardedVideo, ids.Banner, ids.Native)).OpenAdnetTestUI();

    /// <summary>
    /// The button's message carries no layout, so both sizes and the bottom position are fixed
    /// here.
    /// </summary>
    private void RequestDefaultBanner() => RequestBanner(
        m_Ids.Banner, buBannerVideoAdUnitId, ORBISBannerViewSize.AdnetNormal, ORBISBannerViewSize.BUAds_Banner600_90,
        ORBISBannerViewPostion.Bottom);

    /// <summary>
    /// Shows the operation with its result, such as "IsBannerReady: True".
    /// </summary>
    private void Tell(string operation, bool answer) => m_View?.ShowToast($"{operation}: {answer}");

    private void MirrorEvents()
    {
        Mirror(SDKAdsInterstitialOnAdLoaded, "onInterstitialAdLoaded");
        Mirror(SDKAdsInterstitialOnAdFailedToLoad, "onInterstitialAdFailedToLoad");
        Mirror(SDKAdsInterstitialOnAdClosed, "onInterstitialClose");
        Mirror(SDKAdsRewardVideoOnAdLoaded, "onVideoAdLoaded");
        Mirror(SDKAdsRewardVideoOnAdFailedToLoad, "onRewardedVideoAdFailedToLoad");
        Mirror(SDKAdsRewardVideoOnAdClosed, "onRewardedVideoClose");
        // The reward is shown as a toast to the tester, while the events above go to the screen by
        // name through Notify.
        SDKAdsRewardVideoOnAdRewarded.Add((_, _) => m_View?.ShowToast("RewardVideo had Rewarded"));
    }

    private void Mirror(AdEvent adEvent, string name) => adEvent.Add((_, _) =>
    {
        SdkIntegrateManager.Log("OrbisSDKTest " + name);
        m_View?.Notify(name);
    });
}
