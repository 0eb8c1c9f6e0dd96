/*
 * Sets the contract between ORBISAdnetManager, which callers use, and the implementation it holds
 * in mAdnetAdImpl. Banner, interstitial and rewarded-video calls are abstract, so a new
 * implementation must supply them, while the native-ad ones default to doing nothing or answering
 * false. The implementation also keeps the last video's reward state and arguments until
 * DelayHandleRewardBasedVideoClosed collects them.
 */
namespace Grimlet.Game;

/// <summary>What the first network's front asks of the implementation in charge.</summary>
public abstract class ORBISAdInterface : SdkComponent
{
    public abstract void RequestBanner(string? adUnitId, BannerViewSize size, BannerViewPostion postion);

    public abstract bool IsBannerReady();

    public abstract void ShowBannerView(AdPlace place);

    public abstract void HiddenBannerView();

    public abstract void RequestInterstitialAd(string? adUnitId, bool isRetry);

    public abstract bool IsInterstitialReady();

    public abstract bool IsInterstitialAdLoading();

    public abstract bool ShowInterstitialAd(AdPlace place);

    public abstract void RequestRewardedVideoAd(string? adUnitId, bool isRetry);

    public abstract bool IsRewardedVideoReady();

    public abstract bool IsRewardedVideoAdLoading();

    public abstract bool ShowRewardedVideoAd(AdPlace place);

    public abstract void ResetInterstitialAdUnitId(string adUnitId);

    public abstract void ResetRewardVideoAdUnitId(string adUnitId);

    public abstract void ResetBannerAdUnitId(string adUnitId);

    public abstract bool IsHasRewarded();

    public abstract void setHasRewarded(bool has);

    /// <summary>
    /// May be null; DelayHandleRewardBasedVideoClosed then raises the close event with a new
    /// ORBISAdsCustomEvent instead.
    /// </summary>
    public abstract ORBISAdsCustomEvent? getVideoCloseEventArgs();

    public abstract AdReward? getvideoRewardedEventArgs();

    /// <summary>Neither implementation has native ads.</summary>
    public virtual void RequestNativeAd(string? adUnitId)
    {
    }

    public virtual bool isNativeAdReady() => false;

    public virtual bool RegisterIconImage(Node clickObj) => false;
}
