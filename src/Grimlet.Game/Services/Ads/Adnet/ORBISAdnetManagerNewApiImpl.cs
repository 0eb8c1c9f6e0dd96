/*
 * Serves the first network through ad objects that are created anew for each rewarded-video load.
 * Two VideoUnits, high and low, each hold their own id, ad and loading state, and shows alternate
 * between them when both are loaded. Request is the one place where a video is created and loaded:
 * public requests, retries, the reload after a close and RequestMissingVideos all end there, and
 * it may refuse. The ad's callbacks then move the unit through loaded, opened, rewarded and
 * closed, and a close starts the next load.
 */
namespace Grimlet.Game;

/// <summary>The first network over the plug-in's newer interface: rewarded videos come from a high and a low unit, in turn.</summary>
public sealed class ORBISAdnetManagerNewApiImpl : AdnetImpl
{
    /// <summary>
    /// Static, so the manager can store ids and consent here before an instance exists.
    /// </summary>
    private static readonly PerGame<AdnetSettings> s_settings = new(() => new AdnetSettings());

    private readonly VideoUnit m_High = new("High", "rvAdHightLoadingCount > 4  reset isRewardedVideoHighAdLoading");
    private readonly VideoUnit m_Low = new("Low", "rvAdLowLoadingCount > 4  reset isRewardedVideoLowAdLoading");
    /// <summary>
    /// Null until the first show; ShowRewardedVideoAd compares it with the high unit to decide
    /// whose turn it is.
    /// </summary>
    private VideoUnit? m_ShownLast;

    public static ORBISAdnetManagerNewApiImpl Instance => Ensure<ORBISAdnetManagerNewApiImpl>(HolderName);

    public static AdnetSettings ClassSettings => s_settings.Value;

    protected override AdnetSettings Settings => ClassSettings;

    protected override AdUnitIds Ids
    {
        get => Settings.Ids;
        set => Settings.Ids = value;
    }

    /// <summary>One id serves both units; of ids joined by "|" the first is the high unit's and the second the low one's.</summary>
    public override void ResetRewardVideoAdUnitId(string adUnitId)
    {
        base.ResetRewardVideoAdUnitId(adUnitId);
        // The base gets the unsplit string, while the units get the pieces: "a|b" gives high "a"
        // and low "b", "a" gives "a" to both, and in "a|b|c" the third is ignored.
        string[] ids = adUnitId.Split('|');
        m_High.Id = ids[0];
        m_Low.Id = ids.Length > 1 ? ids[1] : ids[0];
    }

    public override bool IsRewardedVideoReady() => m_High.IsLoaded || m_Low.IsLoaded;

    public override bool IsRewardedVideoAdLoading() => m_High.IsLoading || m_Low.IsLoading;

    public override void RequestRewardedVideoAd(string? adUnitId, bool isRetry)
    {
        if (string.IsNullOrEmpty(adUnitId))
        {
            AdAutoTestHelper.PostRequestRewardedVideoAdExecuteFailAdUnitIdEmpty();
            return;
        }
        ResetRewardVideoAdUnitId(adUnitId);
        Trace($"RequestRewardedVideoAd  adUnitId:{adUnitId}    RVHighAdUnitId:{m_High.Id}    RVLowAdUnitId:{m_Low.Id}");
        // Both units start as fresh attempts whatever isRetry says. Retries are made per unit, by
        // the failed-load handler calling Request with true.
        Request(m_High, false);
        Request(m_Low, false);
    }

    public override bool ShowRewardedVideoAd(AdPlace place)
    {
        VideoPlace = place;
        AdAutoTestHelper.PostShowRewardedVideoAdExecute("");
        if (!IsRewardedVideoReady())
        {
            // Nothing is loaded, so neither unit can be showing an ad from here on. Without this,
            // a unit still marked as occupied could have the request below refused.
            m_High.IsOccupied = m_Low.IsOccupied = false;
            AdAutoTestHelper.PostShowRewardedVideoAdExecuteFail();
            ReportNothingToShow(AdKind.RewardedVideo, IsRewardedVideoAdLoading(), place);
            RequestRewardedVideoAd(Ids.RewardedVideo, false);
            return false;
        }

        // Low is taken if it is loaded and high either had the last turn or has nothing. With both
        // loaded the order is high, low, high and so on; with low alone loaded, low is shown twice
        // running. When this is false high must be loaded, given the check above, so unit.Ad is
        // not null below.
        bool showLow = m_Low.IsLoaded && (m_ShownLast == m_High || !m_High.IsLoaded);
        var (unit, other) = showLow ? (m_Low, m_High) : (m_High, m_Low);
        m_ShownLast = unit;
        unit.IsOccupied = false;
        unit.Ad!.Show();
        AdAutoTestHelper.PostShowRewardedVideoAdExecuteSuccess(unit.Id);
        ReportAdShowChance(unit, place);
        // Uses the show as a chance to refill the other unit. One whose Ad is null is skipped, and
        // Request may still refuse, for instance while a load is under way.
        if (other.Ad is { IsLoaded: false })
            Request(other, false);
        return true;
    }

    protected override int SecondFailure(AdReport report) => report.Failure;

    protected override string AdapterOfFailedLoad(IAd ad) => ad.AdapterName;

    protected override string AdapterName(IAd ad, string unit) => $"{ad.AdapterName}     curRV:{unit}";

    protected override void RequestMissingVideos()
    {
        foreach (var unit in (VideoUnit[])[m_High, m_Low])
        {
            unit.IsOccupied = false;
            if (unit.Ad is { IsLoaded: false })
            {
                // Drops the loading state first, so that a load which has not reported back does
                // not block the new request.
                unit.StopLoading();
                Request(unit, false);
            }
        }
    }

    private void Request(VideoUnit unit, bool isRetry)
    {
        AdAutoTestHelper.PostRequestRewardedVideoAdExecute(unit.Id);
        ReportRequestCall(unit);
        // A non-null result is the reason for refusing. It is reported as the outcome, and the
        // unit's current ad and attempt count stay untouched.
        if (RefuseVideoRequest(unit, unit.Ad, unit.IsOccupied, unit.Id) is { } refusal)
        {
            ReportAdnetAd(new(AdKind.RewardedVideo, refusal));
            return;
        }

        unit.CountAttempt(isRetry);
        // The local variable ties the handlers below to this ad, even if unit.Ad has been cleared
        // or replaced by the time they run. They are attached before Load so that no callback is
        // missed.
        var ad = unit.Ad = Plugin.CreateRewarded(unit.Id);
        ad.Loaded += OnMainThread(() => HandleRewardBasedVideoLoaded(unit, ad), "OnDeleteRewardLoaded   onRewardedVideoAdLoaded");
        ad.FailedToLoad += OnMainThread<AdErrorEventArgs>(
            error => HandleRewardBasedVideoFailedToLoad(unit, error), "OnDeleteRewardFailedToLoad   onRewardedAdFailedToLoad");
        ad.Opening += OnMainThread(
            () => HandleRewardBasedVideoOpened(unit, ad), "OnDeleteRewardOpened   onRewardedVideoOpened   onRewardedVideoStarted");
        ad.FailedToShow += OnMainThread<AdErrorEventArgs>(
            error => HandleRewardBasedVideoFailedToShow(unit, error), "OnDeleteRewardFailedToShow   onRewardedAdFailedToShow");
        ad.Rewarded += OnMainThread<AdReward>(
            reward => HandleRewardBasedVideoRewarded(unit, ad, reward), "OnDeleteRewarded   onRewardedVideoCompleted");
        ad.Closed += OnMainThread(() => HandleRewardBasedVideoClosed(unit, ad), "OnDeleteRewardClosed   onRewardedAdClosed");
        ad.Load(CreateAdRequest());
        unit.StartLoading();
        AdAutoTestHelper.PostRequestRewardedVideoAdExecuteSuccess($"{unit.Id}     rewardedAd{unit.Name}");
        ReportAdnetAd(new(AdKind.RewardedVideo, AdAction.LoadSent));
    }

    private void HandleRewardBasedVideoLoaded(VideoUnit unit, IAd ad)
    {
        Trace("HandleRewardBasedVideoLoaded   onRewardedVideoAdLoaded");
        Trace("HandleRewardBasedVideoLoaded event received: " + AdapterName(ad, unit.ToString()));
        NoteVideoLoaded(unit, ad);
    }

    private void HandleRewardBasedVideoFailedToLoad(VideoUnit unit, AdErrorEventArgs error)
    {
        Trace("HandleRewardBasedVideoFailedToLoad   onRewardedAdFailedToLoad");
        Trace($"HandleRewardBasedVideoFailedToLoad event received with message: {error.Message}     curRV:{unit}");
        AdAutoTestHelper.PostRewardedVideoAdOnAdFailedToLoad(error.Message);
        ReportLoadFailed(unit, "");
        // The unit must stop counting as loading before a retry is arranged, since the retry
        // passes through the same refusal check.
        unit.StopLoading();
        // Retries this unit alone, with the id it holds when the retry runs; the other unit's load
        // is not disturbed.
        RetryOrWait(unit, () => Request(unit, true));
        Front.Handle(Front.ORBISAdnetRewardVideoOnAdFailedToLoadNewApi, error, "ORBISAdnetRewardVideoOnAdFailedToLoad");
    }

    private void HandleRewardBasedVideoOpened(VideoUnit unit, IAd ad)
    {
        unit.IsOccupied = true;
        unit.Watchdog?.Stop();
        // Frees the unit if no close arrives in time, as it could not be requested again
        // otherwise. An earlier timer is stopped first, so that it cannot release the unit in the
        // middle of this showing.
        unit.Watchdog = After(WatchdogSeconds, () =>
        {
            Trace($"Handle{unit.Name}RewardVideoShowException01");
            if (!unit.IsOccupied)
                return;
            Trace($"Handle{unit.Name}RewardVideoShowException02");
            unit.IsOccupied = false;
        });
        // Reported on opening because no separate started callback is subscribed to here, unlike
        // in the older implementation.
        ReportVideo(AdAction.VideoStarted, ad);
        NoteVideoOpened(ad, unit.ToString());
    }

    private static void HandleRewardBasedVideoFailedToShow(VideoUnit unit, AdErrorEventArgs error)
    {
        unit.IsOccupied = false;
        AdAutoTestHelper.PostRewardedVideoAdOnAdFailedToShow(error.Message, unit.ToString());
        Front.Handle(Front.ORBISAdnetRewardVideoOnAdFailedToShow, error);
        Trace("HandleRewardBasedVideoFailedToShow event endcurRV: " + unit);
    }

    private void HandleRewardBasedVideoRewarded(VideoUnit unit, IAd ad, AdReward reward)
    {
        // The closing trace depends on NoteVideoRewarded returning true; the older implementation
        // ignores that result.
        if (NoteVideoRewarded(ad, unit.ToString(), reward))
            Trace("HandleRewardBasedVideoRewarded event end");
    }

    private void HandleRewardBasedVideoClosed(VideoUnit unit, IAd ad)
    {
        NoteVideoClosed(ad, unit.Label);
        unit.IsOccupied = false;
        unit.Watchdog?.Stop();
        // The unit has to look free and empty before Request, which passes both IsOccupied and Ad
        // to the refusal check.
        unit.Ad = null;
        Request(unit, false);
        Trace("HandleRewardBasedVideoClosed event end curRV: " + unit.Label);
    }

    /// <summary>One of the two rewarded-video units, with its current ad.</summary>
    private sealed class VideoUnit(string name, string lostLoad) : AdSlot(AdKind.RewardedVideo, lostLoad)
    {
        public string Name { get; } = name;

        public string Id { get; set; } = "";

        /// <summary>
        /// Null before the first accepted request, and again from a close until the following
        /// request is accepted.
        /// </summary>
        public IRewardedAd? Ad { get; set; }

        /// <summary>Its ad is on screen, and the unit is not requested meanwhile.</summary>
        public bool IsOccupied { get; set; }

        public Routine? Watchdog { get; set; }

        public bool IsLoaded => Ad is { IsLoaded: true };

        /// <summary>
        /// With id "x" the high unit gives "x rewardedAdHigh"; ToString puts "adUnitId: " in front
        /// of that.
        /// </summary>
        public string Label => $"{Id} rewardedAd{Name}";

        public override string ToString() => "adUnitId: " + Label;
    }
}
