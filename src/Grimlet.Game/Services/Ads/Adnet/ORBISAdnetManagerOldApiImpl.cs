/*
 * Serves the first network through the plug-in's single rewarded-video object, which is fetched
 * and subscribed to once and then loaded again and again with an id. One AdSlot tracks loading and
 * retries, and a flag marks the time the video is on screen. RequestRewardedVideoAd is the common
 * path for callers, retries, failed shows, reloads after a close and RequestMissingVideos; it may
 * refuse. The callbacks update that state, report to the helpers and raise the manager's events.
 */
namespace Grimlet.Game;

/// <summary>The first network over the plug-in's older interface, which has one shared rewarded video.</summary>
public sealed class ORBISAdnetManagerOldApiImpl : AdnetImpl
{
    private static readonly PerGame<AdnetSettings> s_settings = new(() => new AdnetSettings());

    private readonly AdSlot m_Video = new(AdKind.RewardedVideo, "rvAdLoadingCount > 4  reset isRewardedVideoAdLoading");
    /// <summary>
    /// Null until the first request that is not refused, and then kept for good.
    /// IsRewardedVideoReady answers false while it is null.
    /// </summary>
    private ISharedRewardedVideo? rewardBasedVideo;
    /// <summary>
    /// Set by the opened and started callbacks; cleared by a close, by the next show call and by
    /// RequestMissingVideos. While set, it counts against new requests.
    /// </summary>
    private bool isRewardVideoOccupied;
    private Routine? m_Watchdog;

    public static ORBISAdnetManagerOldApiImpl Instance => Ensure<ORBISAdnetManagerOldApiImpl>(HolderName);

    public static AdnetSettings ClassSettings => s_settings.Value;

    protected override AdnetSettings Settings => ClassSettings;

    /// <summary>The ids last loaded or reset; empty before the first real request.</summary>
    protected override AdUnitIds Ids { get; set; } = new();

    /// <summary>
    /// Turns a missing id into an empty one. A show before any request thus reaches
    /// RequestRewardedVideoAd with "", which ends at its empty-id check without touching the
    /// plug-in.
    /// </summary>
    private string RVAdUnitId => Ids.RewardedVideo ?? "";

    public override bool IsRewardedVideoReady() => rewardBasedVideo is { IsLoaded: true };

    public override bool IsRewardedVideoAdLoading() => m_Video.IsLoading;

    public override void RequestRewardedVideoAd(string? adUnitId, bool isRetry)
    {
        AdAutoTestHelper.PostRequestRewardedVideoAdExecute(adUnitId);
        // Reported ahead of the id check, so a call with an empty id is counted too. The newer
        // implementation reports after that check, once per unit.
        ReportRequestCall(m_Video);
        if (string.IsNullOrEmpty(adUnitId))
        {
            AdAutoTestHelper.PostRequestRewardedVideoAdExecuteFailAdUnitIdEmpty();
            return;
        }
        if (RefuseVideoRequest(m_Video, rewardBasedVideo, isRewardVideoOccupied, adUnitId) is { } refusal)
        {
            ReportAdnetAd(new(AdKind.RewardedVideo, refusal));
            return;
        }

        // Creating it once matters because initAdnetRewardedVideo attaches handlers to the shared
        // object; doing so again would handle every callback twice.
        rewardBasedVideo ??= initAdnetRewardedVideo();
        m_Video.CountAttempt(isRetry);
        // Stored after the refusal check, so a refused request does not change the id that later
        // retries and reloads use.
        ResetRewardVideoAdUnitId(adUnitId);
        rewardBasedVideo.Load(CreateAdRequest(), adUnitId);
        m_Video.StartLoading();
        AdAutoTestHelper.PostRequestRewardedVideoAdExecuteSuccess(adUnitId);
        ReportAdnetAd(new(AdKind.RewardedVideo, AdAction.LoadSent));
    }

    public override bool ShowRewardedVideoAd(AdPlace place)
    {
        VideoPlace = place;
        AdAutoTestHelper.PostShowRewardedVideoAdExecute("");
        // Reported whether or not a video is ready, whereas the newer implementation reports a
        // chance after it has shown an ad.
        ReportAdShowChance(m_Video, place);
        // Cleared before the readiness check, so that the fallback request further down is not
        // refused on account of an earlier showing. The opened callback sets it again if the video
        // does appear.
        isRewardVideoOccupied = false;
        if (rewardBasedVideo is { IsLoaded: true })
        {
            rewardBasedVideo.Show();
            AdAutoTestHelper.PostShowRewardedVideoAdExecuteSuccess(RVAdUnitId);
            return true;
        }
        AdAutoTestHelper.PostShowRewardedVideoAdExecuteFail();
        ReportNothingToShow(AdKind.RewardedVideo, m_Video.IsLoading, place);
        RequestRewardedVideoAd(RVAdUnitId, false);
        return false;
    }

    /// <summary>
    /// Passes the failure on for NothingToShow alone: a LoadFailed report gives 0 here, but its own
    /// failure number in the newer implementation.
    /// </summary>
    protected override int SecondFailure(AdReport report) => report.Action == AdAction.NothingToShow ? report.Failure : 0;

    protected override string AdapterOfFailedLoad(IAd ad) => "";

    protected override void TraceReceived(string text) => Trace(text);

    protected override void RequestMissingVideos()
    {
        isRewardVideoOccupied = false;
        if (!IsRewardedVideoReady())
        {
            // A load that has not reported back would otherwise get the new request refused. A
            // video that is ready is kept, and nothing is requested.
            m_Video.StopLoading();
            RequestRewardedVideoAd(RVAdUnitId, false);
        }
    }

    private ISharedRewardedVideo initAdnetRewardedVideo()
    {
        var ad = Plugin.SharedRewardedVideo;
        ad.Loaded += OnMainThread(() => HandleRewardBasedVideoLoaded(ad), "OnDeleteRewardLoaded   onRewardedVideoAdLoaded");
        ad.FailedToLoad += OnMainThread<AdErrorEventArgs>(
            HandleRewardBasedVideoFailedToLoad, "OnDeleteRewardFailedToLoad   onRewardedAdFailedToLoad");
        ad.Opening += OnMainThread(() => HandleRewardBasedVideoOpened(ad), "OnDeleteRewardOpened   onRewardedVideoOpened");
        // Started is its own callback in this interface, so the video start is reported there and
        // not on opening.
        ad.Started += OnMainThread(() => HandleRewardBasedVideoStarted(ad), "OnDeleteRewardStarted   onRewardedVideoStarted");
        ad.Rewarded += OnMainThread<AdReward>(
            reward => HandleRewardBasedVideoRewarded(ad, reward), "OnDeleteRewarded   onRewardedVideoCompleted");
        ad.Closed += OnMainThread(() => HandleRewardBasedVideoClosed(ad), "OnDeleteRewardClosed   onRewardedAdClosed");
        ad.LeavingApplication += OnMainThread(() => HandleRewardBasedVideoLeftApplication(ad));
        return ad;
    }

    private void HandleRewardBasedVideoLoaded(IAd ad)
    {
        Trace("HandleRewardBasedVideoLoaded   onRewardedVideoAdLoaded   adapterName: " + ad.AdapterName);
        NoteVideoLoaded(m_Video, ad);
        Trace("HandleRewardBasedVideoLoaded event end");
    }

    private void HandleRewardBasedVideoFailedToLoad(AdErrorEventArgs error)
    {
        // Comes before RetryOrWait, because the retry passes through RefuseVideoRequest with this
        // same slot.
        m_Video.StopLoading();
        SdkIntegrateManager.Log("HandleRewardBasedVideoFailedToLoad   onRewardedAdFailedToLoad   message: " + error.Message);
        AdAutoTestHelper.PostRewardedVideoAdOnAdFailedToLoad(error.Message);
        ReportLoadFailed(m_Video, "");
        // The lambda reads RVAdUnitId when it runs, so an id that was reset while waiting is the
        // one retried.
        RetryOrWait(m_Video, () => RequestRewardedVideoAd(RVAdUnitId, true));
        // Raised directly, without the manager's Handle and its log lines around the call;
        // listeners on the NewApi twin do not hear it.
        Front.ORBISAdnetRewardVideoOnAdFailedToLoadOldApi.Raise(Front, error);
        Trace("HandleRewardBasedVideoFailedToLoad event end");
    }

    private void HandleRewardBasedVideoOpened(IAd ad)
    {
        isRewardVideoOccupied = true;
        // Stops the timer of an earlier showing, so that no more than one is running.
        m_Watchdog?.Stop();
        m_Watchdog = After(WatchdogSeconds, HandleRewardVideoShowException);
        Trace("HandleRewardBasedVideoOpened    onRewardedVideoOpened    adapterName: " + ad.AdapterName);
        NoteVideoOpened(ad, RVAdUnitId);
        Trace("HandleRewardBasedVideoOpened event end");
    }

    private void HandleRewardBasedVideoStarted(IAd ad)
    {
        // Repeats what the opened callback does, so either callback on its own is enough to mark
        // the video as on screen.
        isRewardVideoOccupied = true;
        Trace("HandleRewardBasedVideoStarted    onRewardedVideoStarted   adapterName: " + ad.AdapterName);
        AdAutoTestHelper.PostRewardedVideoAdOnAdStarted(ad.AdapterName, RVAdUnitId);
        ReportVideo(AdAction.VideoStarted, ad);
        SdkIntegrateManager.Log("call HandleRewardBasedVideoStarted");
        Front.ORBISAdnetRewardVideoOnAdStarted.Raise(Front, EventArgs.Empty);
        SdkIntegrateManager.Log("call HandleRewardBasedVideoStarted end");
        Trace("HandleRewardBasedVideoStarted   end");
    }

    private void HandleRewardBasedVideoRewarded(IAd ad, AdReward reward)
    {
        SdkIntegrateManager.Log("HandleRewardBasedVideoRewarded 1");
        NoteVideoRewarded(ad, RVAdUnitId, reward);
        Trace("HandleRewardBasedVideoRewarded     onRewardedVideoCompleted    "
            + $"Amount: {reward.Amount}   Type:{reward.Type}    adapterName: {ad.AdapterName}");
        Trace("HandleRewardBasedVideoRewarded event end");
    }

    private void HandleRewardBasedVideoClosed(IAd ad)
    {
        // Has to precede the reload at the end of this method, which would otherwise be refused as
        // occupied. The shared object itself is kept, unlike in the newer implementation, which
        // drops its ad on closing.
        isRewardVideoOccupied = false;
        m_Watchdog?.Stop();
        NoteVideoClosed(ad, RVAdUnitId);
        Trace("HandleRewardBasedVideoClosed event received: " + ad.AdapterName);
        RequestRewardedVideoAd(RVAdUnitId, false);
        Trace("HandleRewardBasedVideoClosed event end");
    }

    private void HandleRewardBasedVideoLeftApplication(IAd ad)
    {
        Trace("HandleRewardBasedVideoLeftApplication event received: " + ad.AdapterName);
        AdAutoTestHelper.PostRewardedVideoAdOnAdLeftApplication(ad.AdapterName, RVAdUnitId);
        // Leaving the application during a video is counted as a click on it.
        ReportVideo(AdAction.Clicked, ad);
        Front.ORBISAdnetRewardVideoOnAdLeavingApplication.Raise(Front, EventArgs.Empty);
        Trace("HandleRewardBasedVideoLeftApplication event end");
    }

    private static void HandleRewardVideoShowException()
    {
        Trace("HandleRewardVideoShowException01");
        Trace("HandleRewardVideoShowException02");
    }
}
