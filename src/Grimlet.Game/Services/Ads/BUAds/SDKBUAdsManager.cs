/*
 * Sets up the second network's component and composes its report rows. The static calls store
 * their values in shared settings, which works before any component exists; Initialize then
 * ensures the component, and OnStart reads the settings to make the first requests. Banner
 * information and ids must therefore be stored before OnStart runs. Requests and shows pass
 * through the five slots and end in ReportAdnetAd, which hands each row to the listeners of
 * RowComposed.
 */
namespace Grimlet.Game;

/// <summary>
/// The second ad network. This build has no plug-in for it: a request only marks its kind as loading, nothing is ever ready,
/// and every show answers false. The callbacks stay, for a platform that has the plug-in.
/// </summary>
public sealed partial class SDKBUAdsManager : SdkComponent
{
    public const string sdkBUAdsSdkVersion = "2.0.0";
    public const int BannerRefreshSeconds = 30;

    private const string HolderName = "SDKBUAdsUtil";
    /// <summary>
    /// The same code that AdReport.SourceOf gives for this network's adapter names; it fills both
    /// the ad_source and the mediation_type column.
    /// </summary>
    private const int NetworkCode = 10;

    private static readonly PerGame<StartSettings> s_settings = new(() => new StartSettings());

    /// <summary>
    /// One slot per kind, so a load under way in one kind does not refuse requests for another.
    /// </summary>
    private readonly BUAdSlot m_Interstitial = new(AdKind.Interstitial);
    private readonly BUAdSlot m_Static = new(AdKind.StaticInterstitial);
    private readonly BUAdSlot m_Video = new(AdKind.RewardedVideo);
    private readonly BUAdSlot m_Banner = new(AdKind.Banner);
    private readonly BUAdSlot m_Native = new(AdKind.Native);
    private SDKBUStaticInterstitialSize staticISSize;
    private Routine? m_AdTimer;

    /// <summary>Each report row with its table. Nothing forwards them in this build.</summary>
    public event Action<string, string>? RowComposed;

    public static SDKBUAdsManager Instance => Ensure<SDKBUAdsManager>(HolderName);

    private static StartSettings Settings => s_settings.Value;

    public static void Initialize(
        string? appid, string? interstitialAdUnitId, string? rewardvideoAdUnitId, string? bannerAdUnitId, string? nativeAdUnitId,
        bool isAgreedGDPRPolicy, int timerInterval)
    {
        // Must come before the call below, which may create the component whose OnStart reads
        // these ids. They are stored even if the application id turns out to be missing.
        Settings.Ids = new AdUnitIds(appid, interstitialAdUnitId, rewardvideoAdUnitId, bannerAdUnitId, nativeAdUnitId);
        Initialize(appid, isAgreedGDPRPolicy, timerInterval);
    }

    /// <summary>
    /// Leaves the stored unit ids alone. If none were ever set, OnStart requests nothing.
    /// </summary>
    public static void Initialize(string? appid, bool isAgreedGDPRPolicy, int timerInterval)
    {
        Settings.TimerInterval = timerInterval;
        // Without an application id no component is ensured here, though the interval has already
        // been stored.
        if (string.IsNullOrEmpty(appid))
        {
            SdkIntegrateManager.Log("SDKBUAdsManager Initialize error: please input correct appid");
            return;
        }
        Ensure<SDKBUAdsManager>(HolderName);
    }

    public static void SetBannerInfo(SDKBUBannerViewSize size, SDKBUBannerViewPosition postion) =>
        (Settings.BannerSize, Settings.BannerPostion) = (size, postion);

    public static void SetorbisAdsTableName(string tableName) => Settings.TableName = tableName;

    /// <summary>
    /// Asks again for the two full-screen kinds with their current ids. A slot that is still
    /// loading refuses, so a network change does not start a second load.
    /// </summary>
    public void onNetWorkAviable(string networkType)
    {
        SdkIntegrateManager.Log("SDKBUAdsManager onNetWorkAviable networkType:" + networkType);
        RequestInterstitialAd(m_Interstitial.UnitId, false);
        RequestRewardedVideoAd(m_Video.UnitId, false);
    }

    protected override void OnStart()
    {
        var ids = Settings.Ids;
        OrbisSDKTest.OpenIfSwitchedOn(ids);
        // A kind without an id is passed over here, so it writes neither a request row nor the
        // log's error about a missing id.
        if (!string.IsNullOrEmpty(ids.Interstitial))
            RequestInterstitialAd(ids.Interstitial, false);
        if (!string.IsNullOrEmpty(ids.RewardedVideo))
            RequestRewardedVideoAd(ids.RewardedVideo, false);
        if (!string.IsNullOrEmpty(ids.Banner))
            RequestBanner(ids.Banner, Settings.BannerSize, Settings.BannerPostion, BannerRefreshSeconds);
        if (!string.IsNullOrEmpty(ids.Native))
            RequestNativeAd(ids.Native);
    }

    private void StartBUAdTimer()
    {
        if (Settings.TimerInterval <= 0 || m_AdTimer != null)
            return;
        m_AdTimer = Every(Settings.TimerInterval, TryRequestBUAds);
        TryRequestBUAds();
    }

    private void TryRequestBUAds()
    {
        RequestRewardedVideoAd(m_Video.UnitId, false);
        RequestInterstitialAd(m_Interstitial.UnitId, false);
    }

    private void ReportAdnetAd(BUAdSlot slot, AdAction action, int failure = 0, int seconds = 0, AdPlace place = default)
    {
        string adapter = slot == m_Video ? "WMRewardVideoCustomEvent" : slot == m_Interstitial ? "WMInterstitialCustomEvent" : "";
        // Static interstitial and native rows carry 0 seconds, whatever the caller measured.
        bool isTimed = slot != m_Static && slot != m_Native;
        // Only a miss has a second reason. It equals the first except for a static interstitial,
        // where it is always 2: while loading, that kind reports failure 1 and second failure 2,
        // but a video reports 1 and 1.
        int secondFailure = action == AdAction.NothingToShow ? AdReport.ShowFailure(slot.IsLoading && slot != m_Static) : 0;
        var report = new AdReport(slot.Kind, action, adapter, failure, isTimed ? seconds : 0, place);
        string row = report.ToRow(NetworkCode, secondFailure, sdkBUAdsSdkVersion, NetworkCode);
        // With no listener the row is dropped, not queued.
        RowComposed?.Invoke(AdReport.TableOr(Settings.TableName), row);
    }

    private sealed class StartSettings
    {
        public AdUnitIds Ids = new();
        public int TimerInterval;
        public string? TableName;
        /// <summary>
        /// Used by OnStart's banner request when SetBannerInfo was not called before it.
        /// </summary>
        public SDKBUBannerViewSize BannerSize = SDKBUBannerViewSize.SDKBUBannerViewSize_Banner600_100;
        public SDKBUBannerViewPosition BannerPostion = SDKBUBannerViewPosition.Bottom;
    }
}
