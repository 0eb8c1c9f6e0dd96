/*
 * Gives callers one entry point to the first ad network and hides which of two plug-in interfaces
 * serves it. An Initialize call picks the interface, stores consent and ids in that
 * implementation's settings, starts the plug-in and then puts the implementation in mAdnetAdImpl.
 * From then on the instance methods forward to it, and the implementation reports back by raising
 * the manager's events. Before that, requests do nothing and queries answer false.
 */
using System.Runtime.CompilerServices;

namespace Grimlet.Game;

/// <summary>
/// The front of the first ad network. It forwards to the implementation in charge, and answers false while there is none.
/// </summary>
public sealed partial class ORBISAdnetManager
{
    public const string sdkVersion = "2.1.0";
    public const string TAG = "adnet_log__";

    private static readonly PerGame<ORBISAdnetManager> instance = new(() => new ORBISAdnetManager());

    /// <summary>
    /// Chooses both the settings object and the implementation. It starts as true, so settings
    /// written before the first Initialize go to the newer implementation's object.
    /// </summary>
    private bool mIsUseNewApi = true;

    public static ORBISAdnetManager Instance => instance.Value;

    /// <summary>Each implementation enters itself here when it is created.</summary>
    public ORBISAdInterface? mAdnetAdImpl { get; set; }

    private static AdnetSettings Settings =>
        Instance.mIsUseNewApi ? ORBISAdnetManagerNewApiImpl.ClassSettings : ORBISAdnetManagerOldApiImpl.ClassSettings;

    public static void Initialize(
        string? appid, string? interstitialAdUnitId, string? rewardvideoAdUnitId, string? bannerAdUnitId,
        bool isAgreedGDPRPolicy, int timerInterval, bool IsUseNewApi)
    {
        // Must be set before Start, because Settings looks at this flag on every access and would
        // otherwise hand back the other implementation's object.
        Instance.mIsUseNewApi = IsUseNewApi;
        Start(new AdUnitIds(appid, interstitialAdUnitId, rewardvideoAdUnitId, bannerAdUnitId), isAgreedGDPRPolicy, timerInterval);
    }

    public static void Initialize(string? appid, bool isAgreedGDPRPolicy, int timerInterval, bool IsUseNewApi)
    {
        Instance.mIsUseNewApi = IsUseNewApi;
        // Copies the ids already held in the chosen settings and replaces the app id alone, so
        // unit ids stored earlier are kept. The longer overload replaces all of them, nulls
        // included.
        Start(Settings.Ids with { App = appid }, isAgreedGDPRPolicy, timerInterval);
    }

    public static void SetGDPRAgreedStaus(bool isAgreed) => Settings.SetConsent(isAgreed);

    public static bool GetGDPRAgreedStaus() => Settings.IsAgreeGDPR;

    public static void SetBannerInfo(BannerViewSize size, BannerViewPostion postion) =>
        (Settings.BannerSize, Settings.BannerPostion) = (size, postion);

    public static void SetorbisAdsTableName(string tableName) => Settings.TableName = tableName;

    /// <summary>
    /// Goes straight to the plug-in, so it does not depend on mAdnetAdImpl being set.
    /// </summary>
    public void ShowMediationTestSuite(string appid) => World.Current.Service<IAdPlugin>().ShowMediationTestSuite(appid);

    public void RequestBanner(string? adUnitId, BannerViewSize size, BannerViewPostion postion) =>
        mAdnetAdImpl?.RequestBanner(adUnitId, size, postion);

    public bool IsBannerReady() => mAdnetAdImpl?.IsBannerReady() ?? false;

    public void ShowBannerView(AdPlace place) => mAdnetAdImpl?.ShowBannerView(place);

    public void HiddenBannerView() => mAdnetAdImpl?.HiddenBannerView();

    public void RequestInterstitialAd(string? adUnitId, bool isRetry) => mAdnetAdImpl?.RequestInterstitialAd(adUnitId, isRetry);

    public bool IsInterstitialReady() => mAdnetAdImpl?.IsInterstitialReady() ?? false;

    public bool IsInterstitialAdLoading() => mAdnetAdImpl?.IsInterstitialAdLoading() ?? false;

    public bool ShowInterstitialAd(AdPlace place) => mAdnetAdImpl?.ShowInterstitialAd(place) ?? false;

    public void RequestRewardedVideoAd(string? adUnitId, bool isRetry) => mAdnetAdImpl?.RequestRewardedVideoAd(adUnitId, isRetry);

    public bool IsRewardedVideoReady() => mAdnetAdImpl?.IsRewardedVideoReady() ?? false;

    public bool IsRewardedVideoAdLoading() => mAdnetAdImpl?.IsRewardedVideoAdLoading() ?? false;

    public bool ShowRewardedVideoAd(AdPlace place) => mAdnetAdImpl?.ShowRewardedVideoAd(place) ?? false;

    public void ResetInterstitialAdUnitId(string adUnitId) => mAdnetAdImpl?.ResetInterstitialAdUnitId(adUnitId);

    public void ResetRewardVideoAdUnitId(string adUnitId) => mAdnetAdImpl?.ResetRewardVideoAdUnitId(adUnitId);

    public void ResetBannerAdUnitId(string adUnitId) => mAdnetAdImpl?.ResetBannerAdUnitId(adUnitId);

    /// <summary>Ends a video that closed without its reward, once a late reward has had time to arrive.</summary>
    public void DelayHandleRewardBasedVideoClosed()
    {
        if (mAdnetAdImpl is not { } impl)
            return;
        // Read once, so that the reward event and needRewarded on the close event agree. The
        // reward is raised first, and close subscribers therefore run after it.
        bool rewarded = impl.IsHasRewarded();
        if (rewarded)
            ORBISAdnetRewardVideoOnAdRewarded.Raise(this, impl.getvideoRewardedEventArgs() ?? new AdReward());
        if (!ORBISAdnetRewardVideoOnAdClosed.HasSubscribers)
            return;
        var close = impl.getVideoCloseEventArgs() ?? new ORBISAdsCustomEvent();
        close.needRewarded = rewarded;
        ORBISAdnetRewardVideoOnAdClosed.Raise(this, close);
        // Cleared last, once the close subscribers have run, so that this reward is not counted
        // again for the next video.
        impl.setHasRewarded(false);
    }

    /// <summary>Raises one of the front's events on behalf of the implementation.</summary>
    internal void Handle(AdEvent adEvent, EventArgs args, [CallerArgumentExpression(nameof(adEvent))] string expression = "")
    {
        // Keeps what follows the last dot: "Front.ORBISAdnetRewardVideoOnAdFailedToShow" logs as
        // "ORBISAdnetRewardVideoOnAdFailedToShow". Without a dot LastIndexOf gives -1, the slice
        // starts at 0 and the whole text is used.
        string name = expression[(expression.LastIndexOf('.') + 1)..];
        SdkIntegrateManager.Log($"call {name}");
        adEvent.Raise(this, args);
        SdkIntegrateManager.Log($"call {name} finish");
    }

    private static void Start(AdUnitIds ids, bool isAgreedGDPRPolicy, int timerInterval)
    {
        Settings.TimerInterval = timerInterval;
        Settings.TellPartners(isAgreedGDPRPolicy);
        Settings.SetConsent(isAgreedGDPRPolicy);
        // The interval and consent above are already stored at this point. An empty app id leaves
        // the ids, the plug-in and mAdnetAdImpl as they were.
        if (string.IsNullOrEmpty(ids.App))
        {
            SdkIntegrateManager.Log(TAG + "Initialize error: please input correct adUnitId");
            return;
        }
        Settings.Ids = ids;
        AdAutoTestHelper.PosInitExecute();
        World.Current.Service<IAdPlugin>().Initialize(ids.App);
        AdAutoTestHelper.PostInitExecuteSuccess();
        // Set here even if the implementation already exists, so a second Initialize with the
        // other flag switches the front over.
        Instance.mAdnetAdImpl = Instance.mIsUseNewApi ? ORBISAdnetManagerNewApiImpl.Instance : ORBISAdnetManagerOldApiImpl.Instance;
    }
}
