namespace Grimlet.Game;

public sealed partial class SDKBUAdsManager
{
    private Dictionary<string, Action<string>>? m_callbacks;
    private bool hasRewarded;

    protected internal override void OnNativeMessage(string method, string text)
    {
        if ((m_callbacks ??= Callbacks()).TryGetValue(method, out var callback))
        {
            callback(text);
            return;
        }
        base.OnNativeMessage(method, text);
    }

    private static AdErrorEventArgs ErrorOf(string text) => new(text.Length > 0 ? text : "no fill");

    /// <summary>The plug-in's callbacks by name. Each takes the slot id, or for banners and native ads a message.</summary>
    private Dictionary<string, Action<string>> Callbacks() => new()
    {
        [nameof(onNetWorkAviable)] = onNetWorkAviable,

        ["SDKBUStaticInterstitialDidLoad"] = id => Loaded(m_static, SDKBUAdsStaticInterstitialOnAdLoaded, id),
        ["SDKBUStaticInterstitialDidOpen"] = id => Step(m_static, AdAction.Shown, SDKBUAdsStaticInterstitialOnAdOpening, id),
        ["SDKBUStaticInterstitialDidClick"] = id => Step(m_static, AdAction.Clicked, SDKBUAdsStaticInterstitialOnAdClick, id),
        ["SDKBUStaticInterstitialDidClose"] = StaticInterstitialDidClose,
        ["SDKBUStaticInterstitialDidFailToLoad"] = StaticInterstitialDidFailToLoad,

        ["SDKBUInterstitialDidLoad"] = id => Loaded(m_interstitial, SDKBUAdsInterstitialOnAdLoaded, id),
        ["SDKBUInterstitialDidOpen"] = id => Step(m_interstitial, AdAction.Shown, SDKBUAdsInterstitialOnAdOpening, id),
        ["SDKBUInterstitialDidClick"] = id => Step(m_interstitial, AdAction.Clicked, SDKBUAdsInterstitialOnAdClick, id),
        ["SDKBUInterstitialDidClose"] = InterstitialDidClose,
        ["SDKBUInterstitialDidFailToLoad"] = id =>
            FailAndRetry(m_interstitial, SDKBUAdsInterstitialOnAdFailedToLoad, id, RequestInterstitialAd),

        ["SDKBURewardVideoDidLoad"] = id => Loaded(m_video, SDKBUAdsRewardVideoOnAdLoaded, id),
        ["SDKBURewardVideoDidShow"] = RewardVideoDidShow,
        ["SDKBURewardVideoDidClick"] = id => Step(m_video, AdAction.Clicked, SDKBUAdsRewardVideoOnAdClick, id),
        ["SDKBURewardVideoDidReward"] = RewardVideoDidReward,
        ["SDKBURewardVideoShowFailed"] = RewardVideoShowFailed,
        ["SDKBURewardVideoDidClose"] = RewardVideoDidClose,
        ["SDKBURewardVideoDidFailToLoad"] = id => FailAndRetry(m_video, SDKBUAdsRewardVideoDidFailToLoad, id, RequestRewardedVideoAd),

        ["SDKBUBannerAdLoaded"] = _ => Loaded(m_banner, SDKBUAdsBannerOnAdLoaded, ""),
        ["SDKBUBannerAdFailedToLoad"] = text => Failed(m_banner, SDKBUAdsBannerOnAdFailedToLoad, text),
        ["SDKBUBannerAdOpened"] = _ => Step(m_banner, AdAction.Shown, SDKBUAdsBannerOnAdOpening, ""),
        ["SDKBUBannerAdClosed"] = _ => Step(m_banner, AdAction.Closed, SDKBUAdsBannerOnAdClosed, ""),
        ["SDKBUBannerAdLeavingApplication"] = _ => Step(m_banner, AdAction.Clicked, SDKBUAdsBannerOnAdLeavingApplication, ""),

        ["SDKBUNativeAdLoaded"] = _ => Loaded(m_native, SDKBUAdsNativeOnAdLoaded, ""),
        ["SDKBUNativeAdFailedToLoad"] = text => Failed(m_native, SDKBUAdsNativeOnAdFailedToLoad, text),
        ["SDKBUNativeAdOpened"] = _ => Step(m_native, AdAction.Shown, SDKBUAdsNativeOnAdOpening, ""),
        ["SDKBUNativeAdClosed"] = _ => Step(m_native, AdAction.Closed, SDKBUAdsNativeOnAdClosed, ""),
        ["SDKBUNativeAdLeavingApplication"] = _ => Step(m_native, AdAction.Clicked, SDKBUAdsNativeOnAdLeavingApplication, ""),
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
        slot.StopLoading();
    }

    private void Failed(BUAdSlot slot, AdEvent adEvent, string text)
    {
        slot.StopLoading();
        slot.Free(text);
        ReportAdnetAd(slot, AdAction.LoadFailed, AdReport.LoadFailure, slot.SecondsSinceLoadSent, slot.Place);
        adEvent.Raise(this, ErrorOf(text));
    }

    private void FailAndRetry(BUAdSlot slot, AdEvent adEvent, string id, Action<string, bool> requestAll)
    {
        Failed(slot, adEvent, id);
        if (slot.RetryCount >= AdSlot.MaxRetries)
        {
            StartBUAdTimer();
        }
        else if (id.Length > 0)
        {
            RequestSingle(slot, id, true);
        }
        else
        {
            requestAll(slot.UnitId, true);
        }
    }

    private void StaticInterstitialDidClose(string id)
    {
        Step(m_static, AdAction.Closed, SDKBUAdsStaticInterstitialOnAdClosed, id);
        requestSingleStaticInterstitialAd(id, false);
    }

    private void StaticInterstitialDidFailToLoad(string id)
    {
        Failed(m_static, SDKBUAdsStaticInterstitialOnAdFailedToLoad, id);
        if (m_static.RetryCount >= AdSlot.MaxRetries)
        {
            return;
        }
        if (id.Length > 0)
        {
            requestSingleStaticInterstitialAd(id, true);
        }
        else
        {
            RequestStaticInterstitialAd(m_static.UnitId, staticISSize, true);
        }
    }

    private void InterstitialDidClose(string id)
    {
        m_interstitial.Free(id);
        Step(m_interstitial, AdAction.Closed, SDKBUAdsInterstitialOnAdClosed, id);
        requestSingleInterstitialAd(id.Length > 0 ? id : m_interstitial.UnitId, false);
    }

    private void RewardVideoDidShow(string id)
    {
        hasRewarded = false;
        Step(m_video, AdAction.VideoStarted, SDKBUAdsRewardVideoOnAdOpening, id);
    }

    private void RewardVideoDidReward(string id)
    {
        hasRewarded = true;
        ReportAdnetAd(m_video, AdAction.Rewarded, place: m_video.Place);
        SDKBUAdsRewardVideoOnAdRewarded.Raise(this, new AdReward(id, 1));
    }

    private void RewardVideoShowFailed(string id)
    {
        m_video.Free(id);
        hasRewarded = false;
        ReportAdnetAd(m_video, AdAction.NothingToShow, AdReport.LoadFailure, place: m_video.Place);
        SDKBUAdsRewardVideoShowFailed.Raise(this, ErrorOf(id));
    }

    private void RewardVideoDidClose(string id)
    {
        ReportAdnetAd(m_video, AdAction.Closed, place: m_video.Place);
        m_video.Free(id);
        if (SDKBUAdsRewardVideoOnAdClosed.HasSubscribers)
        {
            SDKBUAdsRewardVideoOnAdClosed.Raise(this, new SDKBUAdsEventArgs(id, hasRewarded));
            hasRewarded = false;
        }
        if (id.Length > 0)
        {
            RequestSingleRewardedVideoAd(id, false);
        }
        else
        {
            RequestRewardedVideoAd(m_video.UnitId, false);
        }
    }
}
