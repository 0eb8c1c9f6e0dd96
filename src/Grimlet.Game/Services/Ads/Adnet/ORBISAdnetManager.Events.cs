/*
 * Holds the events through which listeners hear from the first network, whichever implementation
 * is in charge. The implementations raise them with the manager as sender, either through Handle
 * or directly by Raise. The objects are created with the manager and have no setter, so
 * subscriptions survive a change of implementation.
 */
namespace Grimlet.Game;

public sealed partial class ORBISAdnetManager
{
    public AdEvent ORBISAdnetInterstitialOnAdLoaded { get; } = new();
    public AdEvent ORBISAdnetInterstitialOnAdFailedToLoad { get; } = new();
    public AdEvent ORBISAdnetInterstitialOnAdOpening { get; } = new();
    public AdEvent ORBISAdnetInterstitialOnAdClosed { get; } = new();
    public AdEvent ORBISAdnetInterstitialOnAdLeavingApplication { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdLoaded { get; } = new();
    /// <summary>
    /// The newer implementation raises this one and the older raises the OldApi twin, so a listener
    /// for both needs two subscriptions.
    /// </summary>
    public AdEvent ORBISAdnetRewardVideoOnAdFailedToLoadNewApi { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdFailedToLoadOldApi { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdFailedToShow { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdOpening { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdStarted { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdClosed { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdRewarded { get; } = new();
    public AdEvent ORBISAdnetRewardVideoOnAdLeavingApplication { get; } = new();
    public AdEvent ORBISAdnetBannerOnAdLoaded { get; } = new();
    public AdEvent ORBISAdnetBannerOnAdFailedToLoad { get; } = new();
    public AdEvent ORBISAdnetBannerOnAdOpening { get; } = new();
    public AdEvent ORBISAdnetBannerOnAdClosed { get; } = new();
    public AdEvent ORBISAdnetBannerOnAdLeavingApplication { get; } = new();
}
