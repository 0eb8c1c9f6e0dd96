/*
 * Turns the second network's native messages into reports, events and follow-up requests.
 * OnNativeMessage looks the method name up in a table, whose entries go to shared helpers (Step,
 * Loaded, Failed, FailAndRetry) or to a handler of their own where a close, reward or failure
 * needs more. The slots carry the loading state and the ids in progress, which must be freed
 * before the same id is requested again. For videos, hasRewarded links the show, reward and close
 * messages.
 */
namespace Grimlet.Game;

public sealed partial class SDKBUAdsManager
{
    /// <summary>
    /// Built on the first message and then reused; its entries refer to this instance's slots and
    /// events.
    /// </summary>
    private Dictionary<string, Action<string>>? m_Callbacks;
    /// <summary>
    /// Reset when a video shows, set by the reward message and handed to listeners with the close
    /// event, so the reward has to arrive before the close to be counted there.
    /// </summary>
    private bool hasRewarded;

    protected internal override void OnNativeMessage(string method, string text)
    {
        // Names must match exactly, including case. A name missing from the table goes to the base
        // class.
        if ((m_Callbacks ??= Callbacks()).TryGetValue(method, out var callback))
        {
            callback(text);
            return;
        }
        base.OnNativeMessage(method, text);
    }

    /// <summary>
    /// An empty text becomes "no fill"; anything else is passed on as it is, so for a failure that
    /// names a slot id, the id is the message.
    /// </summary>
    private static AdErrorEventArgs ErrorOf(string text) => new(text.Length > 0 ? text : "no fill");

    /// <summary>The plug-in's callbacks by name. Each takes the slot id, or for banners and native ads a message.</summary>
    private Dictionary<string, Action<string>> Callbacks() => new()
    {
        [nameof(onNetWorkAviable)] = onNetWorkAviable,

        ["SDKBUStaticInterstitialDidLoad"] = id => Loaded(m_Static, SDKBUAdsStaticInterstitialOnAdLoaded, id),
        ["SDKBUStaticInterstitialDidOpen"] = id => Step(m_Static, AdAction.Shown, SDKBUAdsStaticInterstitialOnAdOpening, id),
        ["SDKBUStaticInterstitialDidClick"] = id => Step(m_Static, AdAction.Clicked, SDKBUAdsStaticInterstitialOnAdClick, id),
        ["SDKBUStaticInterstitialDidClose"] = StaticInterstitialDidClose,
        ["SDKBUStaticInterstitialDidFailToLoad"] = StaticInterstitialDidFailToLoad,

        ["SDKBUInterstitialDidLoad"] = id => Loaded(m_Interstitial, SDKBUAdsInterstitialOnAdLoaded, id),
        ["SDKBUInterstitialDidOpen"] = id => Step(m_Interstitial, AdAction.Shown, SDKBUAdsInterstitialOnAdOpening, id),
        ["SDKBUInterstitialDidClick"] = id => Step(m_Interstitial, AdAction.Clicked, SDKBUAdsInterstitialOnAdClick, id),
        ["SDKBUInterstitialDidClose"] = InterstitialDidClose,
        ["SDKBUInterstitialDidFailToLoad"] = id =>
            FailAndRetry(m_Interstitial, SDKBUAdsInterstitialOnAdFailedToLoad, id, RequestInterstitialAd),

        ["SDKBURewardVideoDidLoad"] = id => Loaded(m_Video, SDKBUAdsRewardVideoOnAdLoaded, id),
        ["SDKBURewardVideoDidShow"] = RewardVideoDidShow,
        ["SDKBURewardVideoDidClick"] = id => Step(m_Video, AdAction.Clicked, SDKBUAdsRewardVideoOnAdClick, id),
        ["SDKBURewardVideoDidReward"] = RewardVideoDidReward,
        ["SDKBURewardVideoShowFailed"] = RewardVideoShowFailed,
        ["SDKBURewardVideoDidClose"] = RewardVideoDidClose,
        ["SDKBURewardVideoDidFailToLoad"] = id => FailAndRetry(m_Video, SDKBUAdsRewardVideoDidFailToLoad, id, RequestRewardedVideoAd),

        ["SDKBUBannerAdLoaded"] = _ => Loaded(m_Banner, SDKBUAdsBannerOnAdLoaded, ""),
        ["SDKBUBannerAdFailedToLoad"] = text => Failed(m_Banner, SDKBUAdsBannerOnAdFailedToLoad, text),
        ["SDKBUBannerAdOpened"] = _ => Step(m_Banner, AdAction.Shown, SDKBUAdsBannerOnAdOpening, ""),
        ["SDKBUBannerAdClosed"] = _ => Step(m_Banner, AdAction.Closed, SDKBUAdsBannerOnAdClosed, ""),
        ["SDKBUBannerAdLeavingApplication"] = _ => Step(m_Banner, AdAction.Clicked, SDKBUAdsBannerOnAdLeavingApplication, ""),

        ["SDKBUNativeAdLoaded"] = _ => Loaded(m_Native, SDKBUAdsNativeOnAdLoaded, ""),
        ["SDKBUNativeAdFailedToLoad"] = text => Failed(m_Native, SDKBUAdsNativeOnAdFailedToLoad, text),
        ["SDKBUNativeAdOpened"] = _ => Step(m_Native, AdAction.Shown, SDKBUAdsNativeOnAdOpening, ""),
        ["SDKBUNativeAdClosed"] = _ => Step(m_Native, AdAction.Closed, SDKBUAdsNativeOnAdClosed, ""),
        ["SDKBUNativeAdLeavingApplication"] = _ => Step(m_Native, AdAction.Clicked, SDKBUAdsNativeOnAdLeavingApplication, ""),
    };

    private void Step(BUAdSlot slot, AdAction action, AdEvent adEvent, string id)
    {
        ReportAdnetAd(slot, action, place: slot.Place);
        adEvent.Raise(this, new SDKBUAdsEventArgs(id));
    }

    private void Loaded(BUAdSlot slot, AdEvent adEvent, string id)
    {
        ReportAdnetAd(slot, AdAction.Loaded, 0, slot.SecondsSinceLoadSent, slot.Place);
        adEvent.Raise(this, new SDKBUAdsEventArgs(id));
        // Ends the loading state but does not free the id, which stays marked until a failure or
        // close frees it or Refuses has turned down too many requests.
        slot.StopLoading();
    }

    private void Failed(BUAdSlot slot, AdEvent adEvent, string text)
    {
        slot.StopLoading();
        // For banners and native ads the text is a message and not an id; removing an unknown key
        // from the dictionary does nothing.
        slot.Free(text);
        ReportAdnetAd(slot, AdAction.LoadFailed, AdReport.LoadFailure, slot.SecondsSinceLoadSent, slot.Place);
        adEvent.Raise(this, ErrorOf(text));
    }

    private void FailAndRetry(BUAdSlot slot, AdEvent adEvent, string id, Action<string, bool> requestAll)
    {
        Failed(slot, adEvent, id);
        // Failed has already cleared the slot, so a retry can go out. At the retry limit the timer
        // takes over. Below it, a known id is retried alone: with UnitId "a|b" and id "b", only b
        // is requested, while an empty id requests "a|b" as a whole.
        if (slot.RetryCount >= AdSlot.MaxRetries)
            StartBUAdTimer();
        else if (id.Length > 0)
            RequestSingle(slot, id, true);
        else
            requestAll(slot.UnitId, true);
    }

    private void StaticInterstitialDidClose(string id)
    {
        Step(m_Static, AdAction.Closed, SDKBUAdsStaticInterstitialOnAdClosed, id);
        requestSingleStaticInterstitialAd(id, false);
    }

    private void StaticInterstitialDidFailToLoad(string id)
    {
        Failed(m_Static, SDKBUAdsStaticInterstitialOnAdFailedToLoad, id);
        // Kept apart from FailAndRetry because the request for all ids also needs staticISSize. At
        // the limit this handler stops without starting the timer.
        if (m_Static.RetryCount >= AdSlot.MaxRetries)
            return;
        if (id.Length > 0)
            requestSingleStaticInterstitialAd(id, true);
        else
            RequestStaticInterstitialAd(m_Static.UnitId, staticISSize, true);
    }

    private void InterstitialDidClose(string id)
    {
        // Freed first, since the request at the end asks for the same id and a marked one is
        // refused.
        m_Interstitial.Free(id);
        Step(m_Interstitial, AdAction.Closed, SDKBUAdsInterstitialOnAdClosed, id);
        requestSingleInterstitialAd(id.Length > 0 ? id : m_Interstitial.UnitId, false);
    }

    private void RewardVideoDidShow(string id)
    {
        // Clears what an earlier video may have left, before listeners are told that this one has
        // opened.
        hasRewarded = false;
        Step(m_Video, AdAction.VideoStarted, SDKBUAdsRewardVideoOnAdOpening, id);
    }

    private void RewardVideoDidReward(string id)
    {
        hasRewarded = true;
        ReportAdnetAd(m_Video, AdAction.Rewarded, place: m_Video.Place);
        SDKBUAdsRewardVideoOnAdRewarded.Raise(this, new AdReward(id, 1));
    }

    private void RewardVideoShowFailed(string id)
    {
        // Lets the id be requested again, though no request is made here. The text serves both as
        // the id and as the error message.
        m_Video.Free(id);
        hasRewarded = false;
        ReportAdnetAd(m_Video, AdAction.NothingToShow, AdReport.LoadFailure, place: m_Video.Place);
        SDKBUAdsRewardVideoShowFailed.Raise(this, ErrorOf(id));
    }

    private void RewardVideoDidClose(string id)
    {
        ReportAdnetAd(m_Video, AdAction.Closed, place: m_Video.Place);
        m_Video.Free(id);
        if (SDKBUAdsRewardVideoOnAdClosed.HasSubscribers)
        {
            SDKBUAdsRewardVideoOnAdClosed.Raise(this, new SDKBUAdsEventArgs(id, hasRewarded));
            // Cleared after the event has carried it. With no subscribers it stays as it is until
            // the next show resets it.
            hasRewarded = false;
        }
        // Runs after the subscribers and after the id is freed. A known id is reloaded by itself;
        // otherwise the slot's whole UnitId is requested.
        if (id.Length > 0)
            RequestSingleRewardedVideoAd(id, false);
        else
            RequestRewardedVideoAd(m_Video.UnitId, false);
    }
}
