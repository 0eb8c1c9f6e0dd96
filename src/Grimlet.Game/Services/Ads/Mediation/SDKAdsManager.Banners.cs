/*
 * Routes banner and native ad calls to one of the two networks. A banner request picks the network
 * from the first cloud id and sets a flag in State; showing and hiding then follow that flag, so a
 * request has to come first. Native ads are requested from and shown by the second network alone,
 * and only once it is initialised. Ids and banner choices are also kept in State.
 */
namespace Grimlet.Game;

public static partial class SDKAdsManager
{
    /// <summary>The banner sizes of both networks.</summary>
    public enum ORBISBannerViewSize
    {
        /// <summary>
        /// The order is part of the logic. Sizes cross to the networks' enums by number, and the
        /// BUAds names must stay in one unbroken run that matches the start of SDKBUBannerViewSize.
        /// </summary>
        AdnetNormal, AdnetMediumRectangle, AdnetIABBanner, AdnetLeaderboard, AdnetSmartBanner,
        BUAds_Banner600_90, BUAds_Banner600_100, BUAds_Banner600_150, BUAds_Banner600_260, BUAds_Banner600_286,
        BUAds_Banner600_300, BUAds_Banner600_388, BUAds_Banner600_400, BUAds_Banner600_500,
    }

    /// <summary>Where a banner goes.</summary>
    public enum ORBISBannerViewPostion { Top, Bottom }

    /// <summary>
    /// Subtracting the first BUAds size gives the second network's number: BUAds_Banner600_150 is
    /// 7, less 5 is 2, which is SDKBUBannerViewSize_Banner600_150. A size outside the run, such as
    /// AdnetLeaderboard, becomes 600_100.
    /// </summary>
    public static SDKBUBannerViewSize GetSDKBUAdsBannerSize(ORBISBannerViewSize size) =>
        size is >= ORBISBannerViewSize.BUAds_Banner600_90 and <= ORBISBannerViewSize.BUAds_Banner600_500
            ? (SDKBUBannerViewSize)(size - ORBISBannerViewSize.BUAds_Banner600_90)
            : SDKBUBannerViewSize.SDKBUBannerViewSize_Banner600_100;

    public static void SetBannerInfo(ORBISBannerViewSize adnetSize, ORBISBannerViewSize BUAdsSize, ORBISBannerViewPostion postion)
    {
        (State.AdnetBannerViewSize, State.BUAdsBannerViewSize, State.BannerViewPostion) = (adnetSize, BUAdsSize, postion);
        ORBISAdnetManager.SetBannerInfo((BannerViewSize)adnetSize, (BannerViewPostion)postion);
        // The position is cast by number, which holds while both enums keep Top before Bottom.
        SDKBUAdsManager.SetBannerInfo(GetSDKBUAdsBannerSize(BUAdsSize), (SDKBUBannerViewPosition)postion);
    }

    public static void RequestBanner(
        string? adnetAdUnitId, string? BUAdUnitId, ORBISBannerViewSize adnetSize, ORBISBannerViewSize BUAdsSize,
        ORBISBannerViewPostion postion)
    {
        // Both ids are remembered, though only one network is asked below.
        State.AdnetIds = State.AdnetIds with { Banner = adnetAdUnitId };
        State.BUAdsIds = State.BUAdsIds with { Banner = BUAdUnitId };
        (State.AdnetBannerViewSize, State.BUAdsBannerViewSize, State.BannerViewPostion) = (adnetSize, BUAdsSize, postion);
        // Matches only when the second network's id comes first. An empty list, or one with that
        // id further back, goes to the first network.
        if (State.CloudIds is [ORBIS_BUAdsId, ..])
        {
            State.IsRequestBUBanner = true;
            BUAds.RequestBanner(
                BUAdUnitId, GetSDKBUAdsBannerSize(BUAdsSize), (SDKBUBannerViewPosition)postion, SDKBUAdsManager.BannerRefreshSeconds);
            return;
        }
        State.IsRequestAdnetBanner = true;
        Adnet.RequestBanner(adnetAdUnitId, (BannerViewSize)adnetSize, (BannerViewPostion)postion);
    }

    /// <summary>
    /// The initialised flag is tested first, so a network that was not started is not asked.
    /// </summary>
    public static bool IsBannerReady() => (State.IsInitAdnet && Adnet.IsBannerReady()) || (State.IsInitBUAds && BUAds.IsBannerReady());

    public static void ShowBannerView(long scene1, int cid, int completion, int retry_show)
    {
        var place = new AdPlace(scene1, cid, completion, retry_show);
        // The first network wins when both flags are set. With neither set, the call does nothing.
        if (State.IsRequestAdnetBanner)
            Adnet.ShowBannerView(place);
        else if (State.IsRequestBUBanner)
            BUAds.ShowBanner(place);
    }

    public static void HiddenBannerView()
    {
        if (State.IsRequestAdnetBanner)
            Adnet.HiddenBannerView();
        else if (State.IsRequestBUBanner)
            BUAds.HiddenBanner();
    }

    public static void ResetBannerAdUnitId(string adUnitId)
    {
        Adnet.ResetBannerAdUnitId(adUnitId);
        BUAds.ResetBannerAdUnitId(adUnitId);
    }

    public static void RequestNativeAd(string? adnetAdUnitId, string? BUAdUnitId)
    {
        State.AdnetIds = State.AdnetIds with { Native = adnetAdUnitId };
        State.BUAdsIds = State.BUAdsIds with { Native = BUAdUnitId };
        // Both ids are stored even when no request follows.
        if (State.IsInitBUAds)
            BUAds.RequestNativeAd(BUAdUnitId);
    }

    public static bool IsNativeAdReady() => State.IsInitBUAds && BUAds.IsNativeAdReady();

    public static void ShowNativeAd(
        float leftMargin, float bottomMargin, float width, float height, long scene1, int cid, int completion, int retry_show)
    {
        if (State.IsInitBUAds)
            BUAds.ShowNativeAd(leftMargin, bottomMargin, width, height, new AdPlace(scene1, cid, completion, retry_show));
    }

    public static void HiddenNativeAd()
    {
        if (State.IsInitBUAds)
            BUAds.HiddenNativeAd();
    }

    public static void CloseNativeAd()
    {
        if (State.IsInitBUAds)
            BUAds.CloseNativeAd();
    }
}
