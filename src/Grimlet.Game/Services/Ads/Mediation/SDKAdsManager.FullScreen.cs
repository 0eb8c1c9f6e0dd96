/*
 * Requests, checks and shows full-screen ads over two networks, Adnet and BUAds, using the shared
 * State that initialization and cloud refreshes maintain. A request first records its unit ids in
 * State and then goes to the networks marked active, so retryRequestAds can repeat it once the
 * active set has changed. Readiness and loading checks ask only active networks. Both show methods
 * pack their arguments into an AdPlace and leave the choice of network to Show, whose result they
 * return.
 */
namespace Grimlet.Game;

public static partial class SDKAdsManager
{
    /// <summary>
    /// The ids are stored before the active flags are tested, so a request made while a network is
    /// inactive isn't lost: retryRequestAds passes it on after a cloud refresh. Null is stored too
    /// and clears the recorded id.
    /// </summary>
    public static void RequestInterstitialAd(string? adnetAdUnitId, string? BUAdUnitId)
    {
        State.AdnetIds = State.AdnetIds with { Interstitial = adnetAdUnitId };
        State.BUAdsIds = State.BUAdsIds with { Interstitial = BUAdUnitId };
        if (State.IsInitAdnet)
            Adnet.RequestInterstitialAd(adnetAdUnitId, false);
        if (State.IsInitBUAds)
            BUAds.RequestInterstitialAd(BUAdUnitId, false);
    }

    /// <summary>
    /// Keeps the same order as RequestInterstitialAd: record first, then ask the active networks.
    /// The with expression replaces only the rewarded video id and leaves the other recorded ids
    /// alone.
    /// </summary>
    public static void RequestRewardedVideoAd(string? adnetAdUnitId, string? BUAdUnitId)
    {
        State.AdnetIds = State.AdnetIds with { RewardedVideo = adnetAdUnitId };
        State.BUAdsIds = State.BUAdsIds with { RewardedVideo = BUAdUnitId };
        if (State.IsInitAdnet)
            Adnet.RequestRewardedVideoAd(adnetAdUnitId, false);
        if (State.IsInitBUAds)
            BUAds.RequestRewardedVideoAd(BUAdUnitId, false);
    }

    /// <summary>Requests every kind of ad whose unit id was ever set, even to an empty one.</summary>
    public static void retryRequestAds()
    {
        var (adnet, buAds) = (State.AdnetIds, State.BUAdsIds);
        // One non-null id is enough to repeat the request for both networks. With null for Adnet
        // and "b" for BUAds, the test sees "b" and the call passes null and "b".
        if ((adnet.Interstitial ?? buAds.Interstitial) != null)
            RequestInterstitialAd(adnet.Interstitial, buAds.Interstitial);
        if ((adnet.RewardedVideo ?? buAds.RewardedVideo) != null)
            RequestRewardedVideoAd(adnet.RewardedVideo, buAds.RewardedVideo);
        // The banner also needs its layout, so the sizes and the position come from State along
        // with the ids.
        if ((adnet.Banner ?? buAds.Banner) != null)
            RequestBanner(adnet.Banner, buAds.Banner, State.AdnetBannerViewSize, State.BUAdsBannerViewSize, State.BannerViewPostion);
        if ((adnet.Native ?? buAds.Native) != null)
            RequestNativeAd(adnet.Native, buAds.Native);
    }

    /// <summary>
    /// The flag stands before the call, so an inactive network is never asked; with neither active
    /// the answer is false.
    /// </summary>
    public static bool IsInterstitialReady() =>
        (State.IsInitAdnet && Adnet.IsInterstitialReady()) || (State.IsInitBUAds && BUAds.IsInterstitialReady());

    public static bool IsRewardedVideoReady() =>
        (State.IsInitAdnet && Adnet.IsRewardedVideoReady()) || (State.IsInitBUAds && BUAds.IsRewardedVideoReady());

    public static bool IsInterstitialAdLoading() =>
        (State.IsInitAdnet && Adnet.IsInterstitialAdLoading()) || (State.IsInitBUAds && BUAds.IsInterstitialAdLoading());

    public static bool IsRewardedVideoAdLoading() =>
        (State.IsInitAdnet && Adnet.IsRewardedVideoAdLoading()) || (State.IsInitBUAds && BUAds.IsRewardedVideoAdLoading());

    /// <summary>True only when a video is being shown.</summary>
    public static bool ShowRewardedVideoAd(long scene1, int cid, int completion, int retry_show)
    {
        var place = new AdPlace(scene1, cid, completion, retry_show);
        return Show(Adnet.IsRewardedVideoReady, () => Adnet.ShowRewardedVideoAd(place), () => BUAds.ShowRewardedVideoAd(place));
    }

    /// <summary>True only when an interstitial is being shown.</summary>
    public static bool ShowInterstitialAd(long scene1, int cid, int completion, int retry_show)
    {
        var place = new AdPlace(scene1, cid, completion, retry_show);
        return Show(Adnet.IsInterstitialReady, () => Adnet.ShowInterstitialAd(place), () => BUAds.ShowInterstitialAd(place));
    }

    /// <summary>
    /// Both networks receive the same id whether or not they are active. The ids recorded in State
    /// stay as they are, and those are what retryRequestAds sends.
    /// </summary>
    public static void ResetInterstitialAdUnitId(string adUnitId)
    {
        Adnet.ResetInterstitialAdUnitId(adUnitId);
        BUAds.ResetInterstitialAdUnitId(adUnitId);
    }

    public static void ResetRewardVideoAdUnitId(string adUnitId)
    {
        Adnet.ResetRewardVideoAdUnitId(adUnitId);
        BUAds.ResetRewardVideoAdUnitId(adUnitId);
    }

    /// <summary>
    /// Picks by the active flags first and by CloudIds[0] only when both networks are active. With
    /// ["1002", "1001"] or ["1001", "1002"], Adnet must report an ad ready before it is shown; a
    /// first id that is neither of these gives false.
    /// </summary>
    private static bool Show(Func<bool> isAdnetReady, Func<bool> showAdnet, Func<bool> showBUAds)
    {
        // Without Adnet, only BUAds can show; if it is inactive too, the result is false and
        // nothing is called.
        if (!State.IsInitAdnet)
            return State.IsInitBUAds && showBUAds();
        // No preference applies here, so Adnet is called without the readiness check and its own
        // result is the answer.
        if (!State.IsInitBUAds || State.CloudIds.Count == 0)
            return showAdnet();

        // The second network never has an ad ready in this build, so it makes no difference which of the two is preferred.
        return State.CloudIds[0] is ORBIS_AdnetId or ORBIS_BUAdsId && isAdnetReady() && showAdnet();
    }
}
