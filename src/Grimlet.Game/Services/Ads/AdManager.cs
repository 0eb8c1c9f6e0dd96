namespace Grimlet.Game;

/// <summary>
/// The one road to a rewarded video. Every request is answered exactly once, unless its callback is withdrawn. The player learns here, and
/// nowhere else, why there is no reward.
/// </summary>
public sealed class AdManager
{
    private const int TipNoVideo = 3039;
    private const int TipVideoUnfinished = 3040;
    private const float AnswerDelay = 0.1f;
    private const int CountEventStep = 5;

    private static readonly PerGame<AdManager> mInstance = new(() => new AdManager());

    private AdShowSceneType mAdShowSceneType;

    private AdManager()
    {
        SDKAdsManager.SDKAdsRewardVideoOnAdClosed.Add(AdVideoClosed);
        SDKAdsManager.SDKAdsRewardVideoOnAdFailedToShow.Add((_, _) => GiveUp());
    }

    public static AdManager instance => mInstance.Value;

    /// <summary>
    /// The callback that waits for its answer. Nothing can be tapped meanwhile: the panel that asked would still take a second tap.
    /// </summary>
    private PendingCall? VideoCall
    {
        get;
        set
        {
            var input = Global.gApp.gGameCtrl;
            if (field == null && value != null)
                input.AddGlobalTouchMask();
            else if (field != null && value == null)
                input.RemoveGlobalTouchMask();
            field = value;
        }
    }

    /// <param name="fCall">Learns whether the reward is due, within this call or after the video.</param>
    public void ShowRewardVedio(Action<bool> fCall, AdShowSceneType scene1, int cid = 0, int completion = 0, int retry_show = 0)
    {
        if (Misc.HasAdMonthCard())
        {
            fCall(true);
            CountForQuests();
            return;
        }

        var earlier = VideoCall;
        VideoCall = new PendingCall(fCall);
        mAdShowSceneType = scene1;
        if (!SDKAdsManager.ShowRewardedVideoAd((long)scene1, cid, completion, retry_show))
            GiveUp();
        earlier?.Answer();
    }

    /// <summary>Shows a video that nobody waits for.</summary>
    public void ListenAD(AdShowSceneType scene1, int cid, int completion, int retry_show) =>
        SDKAdsManager.ShowRewardedVideoAd((long)scene1, cid, completion, retry_show);

    /// <summary>Withdraws the pending callback, for a panel that closes while its video may still run.</summary>
    public void DeleteVedioCall() => VideoCall = null;

    public void AdVideoStart(object? sender, EventArgs args) => Log.Info("ORBISAdnetManager.Instance.ShowRewardedVideoAd = start");

    public void AdVideoClosed(object? sender, EventArgs args)
    {
        Log.Info("AdVideoClosed mVideoCall == null is " + (VideoCall == null));
        bool? rewarded = args switch
        {
            SDKBUAdsEventArgs second => second.needRewarded,
            ORBISAdsCustomEvent first => first.needRewarded,
            _ => null,
        };
        Log.Info(rewarded == null
            ? "IsInstanceOfType error"
            : $"{args.GetType().Name} HandleRewardBasedVideoClosed needRewarded: {rewarded}");

        if (VideoCall is { } call)
        {
            call.Earned = rewarded == true;
            Global.gApp.gTimerMgr.AddTimer(AnswerDelay, 1, (_, _) => Complete(call));
        }
        else if (rewarded == true)
        {
            CountWatched();
        }
        else if (rewarded == false)
        {
            FloatingTip.Show(TipVideoUnfinished);
        }

        Misc.SumAdTimes++;
        AdLog();
        mAdShowSceneType = AdShowSceneType.UNDIFINEND;
        Log.Info("ORBISAdnetManager.Instance.ShowRewardedVideoAd = close");
    }

    /// <summary>Sends the attribution events of one closed video.</summary>
    public void AdLog()
    {
        string? placeEvent = mAdShowSceneType switch
        {
            AdShowSceneType.REVIVE or AdShowSceneType.SHOP_GET_VEX or AdShowSceneType.NO_VEX_GET => "af_vj_ad_revive",
            AdShowSceneType.BALANCE or AdShowSceneType.GET_REWARD or AdShowSceneType.LEVEL_DETAIL_THREE => "af_vj_ad_coin",
            AdShowSceneType.GET_ENERGY or AdShowSceneType.SHOP_GET_ENERGY => "af_vj_ad_energy",
            AdShowSceneType.SHOP_GET_BOX => "af_vj_ad_box",
            _ => null,
        };
        if (placeEvent != null)
            ORBISAnalyticsManager.trackEvent(placeEvent);

        int count = Misc.SumAdTimes;
        if (count % CountEventStep != 0)
            return;
        int days = Misc.GetCreateDays();
        if (days == 1)
            ORBISAnalyticsManager.trackEvent($"af_vj_1day_ad_{count}");
        if (days <= 6)
            ORBISAnalyticsManager.trackEvent($"af_vj_7day_ad_{count}");
    }

    private static void CountForQuests() => Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WATCH_AD, 1);

    private static void CountWatched()
    {
        CountForQuests();
        ORBISAnalyticsManager.trackEvent("af_vj_video_watched");
    }

    private void Complete(PendingCall call)
    {
        if (call.Earned)
            CountWatched();
        if (VideoCall != call)
            return;

        VideoCall = null;
        call.Answer();
        if (!call.Earned)
            FloatingTip.Show(TipVideoUnfinished);
    }

    /// <summary>No video could be shown.</summary>
    private void GiveUp()
    {
        var call = VideoCall;
        VideoCall = null;
        mAdShowSceneType = AdShowSceneType.UNDIFINEND;
        call?.Answer();
        FloatingTip.Show(TipNoVideo);

        // If the card has run out on an open panel, there has to be a way on without a video.
        AdIconStateUtil.FreshAll();
    }

    /// <summary>A callback that waits for its video, and what the video has earned so far.</summary>
    private sealed class PendingCall(Action<bool> callback)
    {
        public bool Earned { get; set; }

        public void Answer() => callback(Earned);
    }
}
