/*
 * Turns the steps of the ad flow into log lines: start-up, timed and other automatic requests,
 * then interstitial, rewarded and banner ads. Each method formats one line and hands it to
 * PosLogInfo, and none keeps state or checks the order of calls. For an ad the lines follow a
 * pattern of request, its success or reason for failure, load result, show and events on screen.
 * Whatever searches the log depends on the exact texts, spelling and spacing included.
 */
namespace Grimlet.Game;

public sealed partial class AdAutoTestHelper
{
    /// <summary>
    /// The text of this line is also the beginning of the success line, so a search for it alone
    /// finds both.
    /// </summary>
    public static void PosInitExecute() => PosLogInfo("Init execute");

    public static void PostInitExecuteSuccess() => PosLogInfo("Init execute success");

    public static void PostTryRequestAdsTimedExecute() => PosLogInfo("TryRequestAdsTimed");

    public static void PostTryRequestOnResueExecute() => PosLogInfo("TryRequestOnResue");

    public static void PostTryRequestOnNetWorkAviableExecute() => PosLogInfo("TryRequestOnNetWorkAviable");

    /// <summary>
    /// A null id is formatted as nothing, so the line then ends right after the colon. The same
    /// holds for the adapter names and messages below.
    /// </summary>
    public static void PostRequestInterstitialAdExecute(string? adUnitId) => PosLogInfo($"RequestInterstitialAd    adUnitId:{adUnitId}");

    public static void PostRequestInterstitialAdExecuteFailAdUnitIdEmpty() =>
        PosLogInfo("RequestInterstitialAd execute fail    adUnitId is empty");

    public static void PostRequestInterstitialAdExecuteFailAdHasLoaded() =>
        PosLogInfo("RequestInterstitialAd execute fail    ad has loaded");

    public static void PostRequestInterstitialAdExecuteFailAdIsLoading() =>
        PosLogInfo("RequestInterstitialAd execute fail    ad is loading");

    /// <summary>
    /// Tells only that the request went through. Whether an ad arrived is logged apart, by the
    /// loaded and failed-to-load hooks.
    /// </summary>
    public static void PostRequestInterstitialAdExecuteSuccess() => PosLogInfo("RequestInterstitialAd execute success");

    public static void PostInterstitialAdOnAdLoaded(string? adapter) => PosLogInfo($"OnInterstitialAdLoaded    adapterName:{adapter}");

    /// <summary>
    /// Carries the message but no adapter name, unlike the loaded line.
    /// </summary>
    public static void PostInterstitialAdOnAdFailedToLoad(string? message) =>
        PosLogInfo($"OnInterstitialAdFailedToLoad    message:{message}");

    public static void PostShowInterstitialAdExecute() => PosLogInfo("ShowInterstitialAd");

    public static void PostShowInterstitialAdExecuteSuccess() => PosLogInfo("ShowInterstitialAd execute success");

    /// <summary>
    /// Gives no reason, so the cause has to be read from the request and load lines before it.
    /// </summary>
    public static void PostShowInterstitialAdExecuteFail() => PosLogInfo("ShowInterstitialAd execute fail");

    public static void PostInterstitialAdOnAdOpened(string? adapter) => PosLogInfo($"OnInterstitialAdOpening    adapterName:{adapter}");

    public static void PostInterstitialAdOnAdClosed(string? adapter) => PosLogInfo($"OnInterstitialAdClosed    adapterName:{adapter}");

    /// <summary>
    /// Holds two event names in one line, so a search for either the leaving or the click finds it.
    /// </summary>
    public static void PostInterstitialAdOnAdLeftApplication(string? adapter) =>
        PosLogInfo($"OnInterstitialAdLeftApplication onInterstitialAdClick    adapterName:{adapter}");

    public static void PostRequestRewardedVideoAdExecute(string? adUnitId) => PosLogInfo($"RequestRewardedVideoAd    adUnitId:{adUnitId}");

    public static void PostRequestRewardedVideoAdExecuteFailAdUnitIdEmpty() =>
        PosLogInfo("RequestRewardedVideoAd execute fail    adUnitId is empty");

    /// <summary>
    /// Here a single space stands before the id, where the plain request line has four. Code that
    /// splits on the wide gap would leave the id attached to the reason.
    /// </summary>
    public static void PostRequestRewardedVideoAdExecuteFailAdHasLoaded(string? adUnitId) =>
        PosLogInfo($"RequestRewardedVideoAd execute fail    ad has loaded adUnitId:{adUnitId}");

    public static void PostRequestRewardedVideoAdExecuteFailAdIsLoading(string? adUnitId) =>
        PosLogInfo($"RequestRewardedVideoAd execute fail    ad is loading adUnitId:{adUnitId}");

    /// <summary>
    /// A refusal that only rewarded ads have here. The id in the line shows which ad unit was held,
    /// which matters when several are in use.
    /// </summary>
    public static void PostRequestRewardedVideoAdExecuteFailAdIsOccupied(string? adUnitId) =>
        PosLogInfo($"RequestRewardedVideoAd execute fail    ad is occupied adUnitId:{adUnitId}");

    public static void PostRequestRewardedVideoAdExecuteSuccess(string? adUnitId) =>
        PosLogInfo($"RequestRewardedVideoAd execute success    adUnitId:{adUnitId}");

    public static void PostRewardedVideoAdOnAdLoaded(string? adapter) => PosLogInfo($"OnRewardedVideoAdLoaded    adapterName:{adapter}");

    public static void PostRewardedVideoAdOnAdFailedToLoad(string? message) =>
        PosLogInfo($"OnRewardedVideoAdFailedToLoad    message:{message}");

    /// <summary>
    /// The id follows after one space, as in the success line below, so the two differ only by the
    /// words "execute success".
    /// </summary>
    public static void PostShowRewardedVideoAdExecute(string? adUnitId) => PosLogInfo($"ShowRewardedVideoAd adUnitId:{adUnitId}");

    public static void PostShowRewardedVideoAdExecuteSuccess(string? adUnitId) =>
        PosLogInfo($"ShowRewardedVideoAd execute success adUnitId:{adUnitId}");

    public static void PostShowRewardedVideoAdExecuteFail() => PosLogInfo("ShowRewardedVideoAd execute fail");

    /// <summary>
    /// Separate from the plain show failure above: this one names the ad unit and carries a
    /// message.
    /// </summary>
    public static void PostRewardedVideoAdOnAdFailedToShow(string? message, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdFailedToShow    message:{message}  adUnitId:{adUnitId}");

    public static void PostRewardedVideoAdOnAdOpened(string? adapter, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdOpening    adapterName:{adapter}  adUnitId:{adUnitId}");

    public static void PostRewardedVideoAdOnAdStarted(string? adapter, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdStarted    adapterName:{adapter}  adUnitId:{adUnitId}");

    public static void PostRewardedVideoAdOnAdLeftApplication(string? adapter, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdLeftApplication onRewardedVideoAdClick    adapterName:{adapter}  adUnitId:{adUnitId}");

    /// <summary>
    /// Reward and close are separate lines, and the close line does not say whether a reward was
    /// given. To tell a finished video from an abandoned one, look for this line with the same id.
    /// </summary>
    public static void PostRewardedVideoAdOnAdRewarded(string? adapter, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdRewarded    adapterName:{adapter}  adUnitId:{adUnitId}");

    /// <summary>
    /// Four spaces precede the adapter and two the id: adapter A and unit u1 give
    /// "OnRewardedVideoAdClosed    adapterName:A  adUnitId:u1".
    /// </summary>
    public static void PostRewardedVideoAdOnAdClosed(string? adapter, string? adUnitId) =>
        PosLogInfo($"OnRewardedVideoAdClosed    adapterName:{adapter}  adUnitId:{adUnitId}");

    /// <summary>
    /// Of the banner lines, only this one names the ad unit. The later ones have to be matched to
    /// it by their place in the log.
    /// </summary>
    public static void PostRequestBannerAdExecute(string? adUnitId) => PosLogInfo($"RequestBannerAd    adUnitId:{adUnitId}");

    public static void PostRequestBannerAdExecuteFailAdUnitIdEmpty() => PosLogInfo("RequestBannerAd execute fail    adUnitId is empty");

    /// <summary>
    /// Banners have a line for a load in progress but none for an ad already loaded, unlike the
    /// other two kinds.
    /// </summary>
    public static void PostRequestBannerAdExecuteFailAdIsLoading() => PosLogInfo("RequestBannerAd execute fail    ad is loading");

    public static void PostRequestBannerAdExecuteSuccess() => PosLogInfo("RequestBannerAd execute success");

    public static void PostBannerAdOnAdLoaded(string? adapter) => PosLogInfo($"OnBannerAdLoaded    adapterName:{adapter}");

    public static void PostBannerAdOnAdFailedToLoad(string? message) => PosLogInfo($"OnBannerAdFailedToLoad    message:{message}");

    public static void PostShowBannerAdExecute() => PosLogInfo("ShowBannerAd");

    public static void PostShowBannerAdExecuteSuccess() => PosLogInfo("ShowBannerAd execute success");

    public static void PostShowBannerAdExecuteFail() => PosLogInfo("ShowBannerAd execute fail");

    public static void PostBannerAdOnAdOpened(string? adapter) => PosLogInfo($"OnBannerAdOpening    adapterName:{adapter}");

    public static void PostBannerAdOnAdClosed(string? adapter) => PosLogInfo($"OnBannerAdClosed    adapterName:{adapter}");

    /// <summary>
    /// Joins the leaving and the click in one line, as the interstitial and rewarded hooks do.
    /// </summary>
    public static void PostBannerAdOnAdLeftApplication(string? adapter) =>
        PosLogInfo($"OnBannerAdLeftApplication onBannerAdClick    adapterName:{adapter}");
}
