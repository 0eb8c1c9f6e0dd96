using System.Runtime.CompilerServices;

namespace Grimlet.Game;

/// <summary>
/// What the first network's two implementations share: set-up, the ad timer, the reports and the reward bookkeeping, with banners
/// and interstitials in files of their own. The implementations differ in how they load and show rewarded videos.
/// </summary>
public abstract partial class AdnetImpl : ORBISAdInterface
{
    protected const string HolderName = "AdnetUtil";

    /// <summary>How long a video may stay on screen before its close counts as lost.</summary>
    protected const float WatchdogSeconds = 60;

    private const float LateRewardSeconds = 0.5f;
    private const int MediationType = 1;

    private ORBISMainThreadDispatcher m_Dispatcher = null!;
    private IReportUtils? reportUtils;
    private ISystemProperty? systemPropertyUtils;
    private string? mTestDevice;
    private Routine? m_AdTimer;
    private Routine? m_LateClose;

    private ORBISAdsCustomEvent? videoCloseEventArgs;
    private AdReward? videoRewardedEventArgs;
    private bool hasRewarded;
    private bool hasClosed;

    protected static ORBISAdnetManager Front => ORBISAdnetManager.Instance;

    protected static IAdPlugin Plugin => World.Current.Service<IAdPlugin>();

    protected abstract AdnetSettings Settings { get; }

    /// <summary>The unit ids that the component's own requests use.</summary>
    protected abstract AdUnitIds Ids { get; set; }

    /// <summary>Where the last rewarded video was asked for.</summary>
    protected AdPlace VideoPlace { get; set; }

    public override void ResetRewardVideoAdUnitId(string adUnitId) => Ids = Ids with { RewardedVideo = adUnitId };

    public override bool IsHasRewarded() => hasRewarded;

    public override void setHasRewarded(bool has) => hasRewarded = has;

    public override ORBISAdsCustomEvent? getVideoCloseEventArgs() => videoCloseEventArgs;

    public override AdReward? getvideoRewardedEventArgs() => videoRewardedEventArgs;

    public void ReportRewardVideoBtnAvailable(bool available) =>
        ReportAdnetAd(new(AdKind.RewardedVideo, available ? AdAction.ButtonAvailable : AdAction.ButtonUnavailable));

    public void onNetWorkAviable(string networkType)
    {
        AdAutoTestHelper.PostTryRequestOnNetWorkAviableExecute();
        RequestMissingAds();
    }

    protected internal override void OnNativeMessage(string method, string text)
    {
        if (method == nameof(onNetWorkAviable))
            onNetWorkAviable(text);
    }

    protected static void Trace(string text) => SdkIntegrateManager.Log(ORBISAdnetManager.TAG + text);

    /// <summary>Logs which event of a banner or an interstitial has come. The newer interface logs only how its handler ends.</summary>
    protected virtual void TraceReceived(string text)
    {
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Dispatcher = ORBISMainThreadDispatcher.Instance;
        Front.mAdnetAdImpl = this;
        systemPropertyUtils = LoadJavaClassHelper.getSystemPropertyClass();
        reportUtils = LoadJavaClassHelper.getReportUtilsClass();
        systemPropertyUtils?.setOpenAdTestManual(ORBISAdnetSetting.OPEN_AD_TEST_VIEW);
        Trace($"ORBISAdnetSetting.OPEN_AD_TEST_VIEW:{ORBISAdnetSetting.OPEN_AD_TEST_VIEW}   isOpenAdTest:{IsTestMode()}");
        mTestDevice = systemPropertyUtils?.getTestDevice();
        OrbisSDKTest.OpenIfSwitchedOn(Settings.Ids);
    }

    protected override void OnStart()
    {
        var ids = Settings.Ids;
        if (string.IsNullOrEmpty(ids.App))
            Trace("error:AdnetAppid is null please invoke Initialize");
        Plugin.MediationTestSuiteDismissed += (_, _) => Trace("HandleMediationTestSuiteDismissed event received");
        LoadJavaClassHelper.getAdUtilsClass()?.registeredNetWorkChangeReceiver(HolderName);
        if (!string.IsNullOrEmpty(ids.RewardedVideo))
            RequestRewardedVideoAd(ids.RewardedVideo, false);
        if (!string.IsNullOrEmpty(ids.Interstitial))
            RequestInterstitialAd(ids.Interstitial, false);
        if (!string.IsNullOrEmpty(ids.Banner))
            RequestBanner(ids.Banner, Settings.BannerSize, Settings.BannerPostion);
        StartAdTimer();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
        {
            AdAutoTestHelper.PostTryRequestOnResueExecute();
            RequestMissingAds();
        }
    }

    /// <summary>Forgets which videos were on screen or loading, and requests those that are not loaded.</summary>
    protected abstract void RequestMissingVideos();

    /// <summary>The value of a report row's second failure field.</summary>
    protected abstract int SecondFailure(AdReport report);

    /// <summary>A handler for a plug-in event, which may come on any thread: logs the line there, and runs the step on the game's.</summary>
    protected EventHandler OnMainThread(Action step, string? line = null) => (_, _) => HandOver(step, line);

    /// <inheritdoc cref="OnMainThread(Action, string)"/>
    protected EventHandler<T> OnMainThread<T>(Action<T> step, string? line = null) => (_, args) => HandOver(() => step(args), line);

    protected void ReportAdnetAd(AdReport report) => reportUtils?.reportData(
        AdReport.TableOr(Settings.TableName),
        report.ToRow(AdReport.SourceOf(report.Adapter), SecondFailure(report), ORBISAdnetManager.sdkVersion, MediationType));

    protected void ReportRequestCall(AdSlot slot) => ReportAdnetAd(new(slot.Kind, AdAction.RequestCalled, Seconds: slot.NoteRequestCall()));

    protected void ReportAdShowChance(AdSlot slot, AdPlace place) =>
        ReportAdnetAd(new(slot.Kind, AdAction.ShowCalled, Seconds: slot.NoteShowCall(), Place: place));

    protected void ReportNothingToShow(AdKind kind, bool isLoading, AdPlace place) =>
        ReportAdnetAd(new(kind, AdAction.NothingToShow, Failure: AdReport.ShowFailure(isLoading), Place: place));

    protected void ReportLoaded(AdSlot slot, IAd ad) =>
        ReportAdnetAd(new(slot.Kind, AdAction.Loaded, ad.AdapterName, 0, slot.SecondsSinceLoadSent));

    protected void ReportLoadFailed(AdSlot slot, string adapter) =>
        ReportAdnetAd(new(slot.Kind, AdAction.LoadFailed, adapter, AdReport.LoadFailure, slot.SecondsSinceLoadSent));

    protected void ReportVideo(AdAction action, IAd ad) =>
        ReportAdnetAd(new(AdKind.RewardedVideo, action, ad.AdapterName, Place: VideoPlace));

    protected AdRequest CreateAdRequest()
    {
        var extras = new Dictionary<string, string>();
        if (!Settings.IsAgreeGDPR)
            extras["npa"] = "1";
        if (!IsTestMode() || string.IsNullOrEmpty(mTestDevice))
            return new AdRequest(extras, null);
        Trace("CreateAdRequest   AddTestDevice:" + mTestDevice);
        return new AdRequest(extras, mTestDevice);
    }

    /// <summary>Retries a failed load at once, or leaves it to the timer when the retries are used up.</summary>
    protected void RetryOrWait(AdSlot slot, Action retry)
    {
        if (slot.RetryCount < AdSlot.MaxRetries)
            retry();
        else
            StartAdTimer();
    }

    protected void StopAdTimer()
    {
        m_AdTimer?.Stop();
        m_AdTimer = null;
    }

    /// <summary>Whether a video request is turned away, and with which report; none lets it through.</summary>
    protected static AdAction? RefuseVideoRequest(AdSlot slot, IAd? ad, bool isOccupied, string adUnitId)
    {
        if (ad is { IsLoaded: true })
        {
            AdAutoTestHelper.PostRequestRewardedVideoAdExecuteFailAdHasLoaded(adUnitId);
            return AdAction.RefusedLoaded;
        }
        if (isOccupied)
        {
            AdAutoTestHelper.PostRequestRewardedVideoAdExecuteFailAdIsOccupied(adUnitId);
            return AdAction.RefusedLoaded;
        }
        if (slot.RefusesRequest())
        {
            AdAutoTestHelper.PostRequestRewardedVideoAdExecuteFailAdIsLoading(adUnitId);
            return AdAction.RefusedLoading;
        }
        return null;
    }

    /// <summary>The adapter that served a video, as the log and the test hooks name it.</summary>
    protected virtual string AdapterName(IAd ad, string unit) => ad.AdapterName;

    protected void NoteVideoLoaded(AdSlot slot, IAd ad)
    {
        if (IsInterstitialReady())
            StopAdTimer();
        slot.StopLoading();
        slot.CountAttempt(isRetry: false);
        AdAutoTestHelper.PostRewardedVideoAdOnAdLoaded(ad.AdapterName);
        ReportLoaded(slot, ad);
        Front.Handle(Front.ORBISAdnetRewardVideoOnAdLoaded, EventArgs.Empty);
    }

    protected void NoteVideoOpened(IAd ad, string unit)
    {
        // A skipped video's close may still be waiting for a late reward, and would be taken for this video's.
        m_LateClose?.Stop();
        hasRewarded = false;
        hasClosed = false;
        AdAutoTestHelper.PostRewardedVideoAdOnAdOpened(AdapterName(ad, unit), unit);
        Front.Handle(Front.ORBISAdnetRewardVideoOnAdOpening, EventArgs.Empty);
    }

    /// <summary>Whether the reward came in time: one that comes after the close is found by the wait for it.</summary>
    protected bool NoteVideoRewarded(IAd ad, string unit, AdReward reward)
    {
        hasRewarded = true;
        videoRewardedEventArgs = reward;
        AdAutoTestHelper.PostRewardedVideoAdOnAdRewarded(AdapterName(ad, unit), unit);
        ReportVideo(AdAction.Rewarded, ad);
        if (!hasClosed)
            Front.Handle(Front.ORBISAdnetRewardVideoOnAdRewarded, reward);
        return !hasClosed;
    }

    /// <summary>Some networks report the reward after the close, so a close without one waits a moment for it.</summary>
    protected void NoteVideoClosed(IAd ad, string unit)
    {
        hasClosed = true;
        videoCloseEventArgs = new ORBISAdsCustomEvent(hasRewarded);
        if (hasRewarded)
        {
            hasRewarded = false;
            Front.Handle(Front.ORBISAdnetRewardVideoOnAdClosed, videoCloseEventArgs);
        }
        else
        {
            m_LateClose = After(LateRewardSeconds, Front.DelayHandleRewardBasedVideoClosed);
        }
        AdAutoTestHelper.PostRewardedVideoAdOnAdClosed(ad.AdapterName, unit);
        ReportVideo(AdAction.Closed, ad);
    }

    /// <summary>The last act of a banner's or an interstitial's handler: the front raises the event for everybody else.</summary>
    private static void Finish(
        AdEvent adEvent, EventArgs args, string ending = "event end",
        [CallerMemberName] string handler = "", [CallerArgumentExpression(nameof(adEvent))] string expression = "")
    {
        Front.Handle(adEvent, args, expression);
        Trace($"{handler} {ending}");
    }

    private void HandOver(Action step, string? line)
    {
        if (line != null)
            Trace(line);
        m_Dispatcher.RunOnMainThread(step);
    }

    private bool IsTestMode() => systemPropertyUtils?.isOpenAdTest() ?? false;

    private void StartAdTimer()
    {
        if (Settings.TimerInterval <= 0 || m_AdTimer != null)
            return;
        m_AdTimer = Every(Settings.TimerInterval, TryRequestAdsTimed);
        TryRequestAdsTimed();
    }

    private void TryRequestAdsTimed()
    {
        AdAutoTestHelper.PostTryRequestAdsTimedExecute();
        if (IsRewardedVideoReady() && IsInterstitialReady())
        {
            StopAdTimer();
            return;
        }
        if (!IsRewardedVideoReady())
            RequestRewardedVideoAd(Ids.RewardedVideo, false);
        if (!IsInterstitialReady())
            RequestInterstitialAd(Ids.Interstitial, false);
    }

    private void RequestMissingAds()
    {
        if (adnetInterstitialAd is { IsLoaded: false })
        {
            m_Interstitial.StopLoading();
            RequestInterstitialAd(Ids.Interstitial, false);
        }
        RequestMissingVideos();
    }
}
