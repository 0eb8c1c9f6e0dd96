/*
 * Holds the second network's callbacks as AdEvent objects, grouped by ad kind, created once with
 * the manager and read-only as properties. Code that learns of a load, a showing or a click raises
 * the matching event with a sender and arguments. SDKAdsManager.AddRegisterForBUAds links most of
 * them to the front's events, so game code can listen there instead of here.
 */
namespace Grimlet.Game;

public sealed partial class SDKBUAdsManager
{
    /// <summary>
    /// The six static interstitial events have no counterpart in the front, so a listener must add
    /// its handler here.
    /// </summary>
    public AdEvent SDKBUAdsStaticInterstitialOnAdLoaded { get; } = new();
    public AdEvent SDKBUAdsStaticInterstitialOnAdFailedToLoad { get; } = new();
    public AdEvent SDKBUAdsStaticInterstitialOnAdOpening { get; } = new();
    public AdEvent SDKBUAdsStaticInterstitialOnAdClosed { get; } = new();
    public AdEvent SDKBUAdsStaticInterstitialOnAdClick { get; } = new();
    public AdEvent SDKBUAdsStaticInterstitialShowFailed { get; } = new();
    public AdEvent SDKBUAdsInterstitialOnAdLoaded { get; } = new();
    public AdEvent SDKBUAdsInterstitialOnAdFailedToLoad { get; } = new();
    public AdEvent SDKBUAdsInterstitialOnAdOpening { get; } = new();
    public AdEvent SDKBUAdsInterstitialOnAdClosed { get; } = new();
    public AdEvent SDKBUAdsInterstitialOnAdClick { get; } = new();
    /// <summary>
    /// AddRegisterForBUAds does not relay this one either, unlike the rewarded video's show
    /// failure.
    /// </summary>
    public AdEvent SDKBUAdsInterstitialShowFailed { get; } = new();
    public AdEvent SDKBUAdsRewardVideoOnAdLoaded { get; } = new();
    public AdEvent SDKBUAdsRewardVideoDidFailToLoad { get; } = new();
    /// <summary>
    /// Relayed to two front events, started and opening, so one raise reaches the handlers of both.
    /// </summary>
    public AdEvent SDKBUAdsRewardVideoOnAdOpening { get; } = new();
    public AdEvent SDKBUAdsRewardVideoOnAdClosed { get; } = new();
    public AdEvent SDKBUAdsRewardVideoOnAdRewarded { get; } = new();
    public AdEvent SDKBUAdsRewardVideoOnAdClick { get; } = new();
    public AdEvent SDKBUAdsRewardVideoShowFailed { get; } = new();
    public AdEvent SDKBUAdsBannerOnAdLoaded { get; } = new();
    public AdEvent SDKBUAdsBannerOnAdFailedToLoad { get; } = new();
    public AdEvent SDKBUAdsBannerOnAdOpening { get; } = new();
    public AdEvent SDKBUAdsBannerOnAdClosed { get; } = new();
    public AdEvent SDKBUAdsBannerOnAdLeavingApplication { get; } = new();
    public AdEvent SDKBUAdsNativeOnAdLoaded { get; } = new();
    public AdEvent SDKBUAdsNativeOnAdFailedToLoad { get; } = new();
    public AdEvent SDKBUAdsNativeOnAdOpening { get; } = new();
    public AdEvent SDKBUAdsNativeOnAdClosed { get; } = new();
    public AdEvent SDKBUAdsNativeOnAdLeavingApplication { get; } = new();
}
