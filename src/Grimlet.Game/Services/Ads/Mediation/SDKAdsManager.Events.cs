/*
 * Gives the game one set of ad events, whichever network an ad came from. The properties look up
 * their AdEvent in State.Events under their own name, and it is created on first use. The two
 * register methods link the networks' events to these, after which a raise by a network runs the
 * front's handlers in the same call, with the same sender and arguments. Handlers may be added
 * before or after registering, since both sides reach the same stored object.
 */
using System.Runtime.CompilerServices;

namespace Grimlet.Game;

public static partial class SDKAdsManager
{
    /// <summary>
    /// The property's own name is the key, so repeated reads return the same event while
    /// State.Events holds it. Calling Event() from a helper method would use the helper's name and
    /// give a different event.
    /// </summary>
    public static AdEvent SDKAdsInterstitialOnAdLoaded => Event();
    public static AdEvent SDKAdsInterstitialOnAdFailedToLoad => Event();
    public static AdEvent SDKAdsInterstitialOnAdOpening => Event();
    public static AdEvent SDKAdsInterstitialOnAdClosed => Event();
    public static AdEvent SDKAdsInterstitialOnAdLeavingApplication => Event();
    public static AdEvent SDKAdsRewardVideoOnAdLoaded => Event();
    public static AdEvent SDKAdsRewardVideoOnAdFailedToLoad => Event();
    /// <summary>
    /// Only the first network feeds this one; the second reports its load failures through the
    /// event above alone.
    /// </summary>
    public static AdEvent SDKAdsRewardVideoOnAdFailedToLoadOldApi => Event();
    public static AdEvent SDKAdsRewardVideoOnAdFailedToShow => Event();
    public static AdEvent SDKAdsRewardVideoOnAdOpening => Event();
    public static AdEvent SDKAdsRewardVideoOnAdStarted => Event();
    public static AdEvent SDKAdsRewardVideoOnAdClosed => Event();
    public static AdEvent SDKAdsRewardVideoOnAdRewarded => Event();
    public static AdEvent SDKAdsRewardVideoOnAdLeavingApplication => Event();
    public static AdEvent SDKAdsBannerOnAdLoaded => Event();
    public static AdEvent SDKAdsBannerOnAdFailedToLoad => Event();
    public static AdEvent SDKAdsBannerOnAdOpening => Event();
    public static AdEvent SDKAdsBannerOnAdClosed => Event();
    public static AdEvent SDKAdsBannerOnAdLeavingApplication => Event();
    /// <summary>
    /// The native events are fed by the second network only; AddRegisterForAdnet links none of
    /// them.
    /// </summary>
    public static AdEvent SDKAdsNativeOnAdLoaded => Event();
    public static AdEvent SDKAdsNativeOnAdFailedToLoad => Event();
    public static AdEvent SDKAdsNativeOnAdOpening => Event();
    public static AdEvent SDKAdsNativeOnAdClosed => Event();
    public static AdEvent SDKAdsNativeOnAdLeavingApplication => Event();

    /// <summary>Relays the first network's events as the front's own; a second call adds nothing.</summary>
    public static void AddRegisterForAdnet()
    {
        // RelayTo removes the target's Raise before adding it. That prevents doubles only because
        // both property reads return the same AdEvent, so the delegates compare equal.
        Adnet.ORBISAdnetInterstitialOnAdLoaded.RelayTo(SDKAdsInterstitialOnAdLoaded);
        Adnet.ORBISAdnetInterstitialOnAdFailedToLoad.RelayTo(SDKAdsInterstitialOnAdFailedToLoad);
        Adnet.ORBISAdnetInterstitialOnAdOpening.RelayTo(SDKAdsInterstitialOnAdOpening);
        Adnet.ORBISAdnetInterstitialOnAdClosed.RelayTo(SDKAdsInterstitialOnAdClosed);
        Adnet.ORBISAdnetInterstitialOnAdLeavingApplication.RelayTo(SDKAdsInterstitialOnAdLeavingApplication);
        Adnet.ORBISAdnetRewardVideoOnAdLoaded.RelayTo(SDKAdsRewardVideoOnAdLoaded);
        // The first network's new and old failure callbacks stay apart here, so a handler that
        // needs both must be added to both front events.
        Adnet.ORBISAdnetRewardVideoOnAdFailedToLoadNewApi.RelayTo(SDKAdsRewardVideoOnAdFailedToLoad);
        Adnet.ORBISAdnetRewardVideoOnAdFailedToLoadOldApi.RelayTo(SDKAdsRewardVideoOnAdFailedToLoadOldApi);
        Adnet.ORBISAdnetRewardVideoOnAdFailedToShow.RelayTo(SDKAdsRewardVideoOnAdFailedToShow);
        Adnet.ORBISAdnetRewardVideoOnAdOpening.RelayTo(SDKAdsRewardVideoOnAdOpening);
        Adnet.ORBISAdnetRewardVideoOnAdStarted.RelayTo(SDKAdsRewardVideoOnAdStarted);
        Adnet.ORBISAdnetRewardVideoOnAdClosed.RelayTo(SDKAdsRewardVideoOnAdClosed);
        Adnet.ORBISAdnetRewardVideoOnAdRewarded.RelayTo(SDKAdsRewardVideoOnAdRewarded);
        Adnet.ORBISAdnetRewardVideoOnAdLeavingApplication.RelayTo(SDKAdsRewardVideoOnAdLeavingApplication);
        Adnet.ORBISAdnetBannerOnAdLoaded.RelayTo(SDKAdsBannerOnAdLoaded);
        Adnet.ORBISAdnetBannerOnAdFailedToLoad.RelayTo(SDKAdsBannerOnAdFailedToLoad);
        Adnet.ORBISAdnetBannerOnAdOpening.RelayTo(SDKAdsBannerOnAdOpening);
        Adnet.ORBISAdnetBannerOnAdClosed.RelayTo(SDKAdsBannerOnAdClosed);
        Adnet.ORBISAdnetBannerOnAdLeavingApplication.RelayTo(SDKAdsBannerOnAdLeavingApplication);
    }

    /// <summary>Relays the second network's events as the front's own; a second call adds nothing.</summary>
    public static void AddRegisterForBUAds()
    {
        // These targets are shared with the first network. If both are registered, a handler hears
        // from either, so it should check the type of its arguments before casting them.
        BUAds.SDKBUAdsInterstitialOnAdLoaded.RelayTo(SDKAdsInterstitialOnAdLoaded);
        BUAds.SDKBUAdsInterstitialOnAdFailedToLoad.RelayTo(SDKAdsInterstitialOnAdFailedToLoad);
        BUAds.SDKBUAdsInterstitialOnAdOpening.RelayTo(SDKAdsInterstitialOnAdOpening);
        BUAds.SDKBUAdsInterstitialOnAdClosed.RelayTo(SDKAdsInterstitialOnAdClosed);
        // A click stands in for leaving the application, as this network has no such event for
        // interstitials. The rewarded video below is treated the same way.
        BUAds.SDKBUAdsInterstitialOnAdClick.RelayTo(SDKAdsInterstitialOnAdLeavingApplication);
        BUAds.SDKBUAdsRewardVideoOnAdLoaded.RelayTo(SDKAdsRewardVideoOnAdLoaded);
        BUAds.SDKBUAdsRewardVideoDidFailToLoad.RelayTo(SDKAdsRewardVideoOnAdFailedToLoad);
        // Only the rewarded video has a front event for a failed showing; the interstitial's
        // ShowFailed is left to direct listeners.
        BUAds.SDKBUAdsRewardVideoShowFailed.RelayTo(SDKAdsRewardVideoOnAdFailedToShow);
        // One opening raises two front events, as this network has no separate start event. Relays
        // run in the order they were added, so the started handlers run before the opening ones.
        // Registering again moves both to the end in turn and keeps that order.
        BUAds.SDKBUAdsRewardVideoOnAdOpening.RelayTo(SDKAdsRewardVideoOnAdStarted);
        BUAds.SDKBUAdsRewardVideoOnAdOpening.RelayTo(SDKAdsRewardVideoOnAdOpening);
        BUAds.SDKBUAdsRewardVideoOnAdClosed.RelayTo(SDKAdsRewardVideoOnAdClosed);
        BUAds.SDKBUAdsRewardVideoOnAdRewarded.RelayTo(SDKAdsRewardVideoOnAdRewarded);
        BUAds.SDKBUAdsRewardVideoOnAdClick.RelayTo(SDKAdsRewardVideoOnAdLeavingApplication);
        BUAds.SDKBUAdsBannerOnAdLoaded.RelayTo(SDKAdsBannerOnAdLoaded);
        BUAds.SDKBUAdsBannerOnAdFailedToLoad.RelayTo(SDKAdsBannerOnAdFailedToLoad);
        BUAds.SDKBUAdsBannerOnAdOpening.RelayTo(SDKAdsBannerOnAdOpening);
        BUAds.SDKBUAdsBannerOnAdClosed.RelayTo(SDKAdsBannerOnAdClosed);
        // Banners and native ads have a leaving event of their own, so no click is used in its
        // place.
        BUAds.SDKBUAdsBannerOnAdLeavingApplication.RelayTo(SDKAdsBannerOnAdLeavingApplication);
        BUAds.SDKBUAdsNativeOnAdLoaded.RelayTo(SDKAdsNativeOnAdLoaded);
        BUAds.SDKBUAdsNativeOnAdFailedToLoad.RelayTo(SDKAdsNativeOnAdFailedToLoad);
        BUAds.SDKBUAdsNativeOnAdOpening.RelayTo(SDKAdsNativeOnAdOpening);
        BUAds.SDKBUAdsNativeOnAdClosed.RelayTo(SDKAdsNativeOnAdClosed);
        BUAds.SDKBUAdsNativeOnAdLeavingApplication.RelayTo(SDKAdsNativeOnAdLeavingApplication);
    }

    /// <summary>
    /// The compiler fills in name with the calling property's name; passing one by hand would
    /// bypass that. GetOrAdd returns the stored event if there is one, so handlers already added
    /// are kept.
    /// </summary>
    private static AdEvent Event([CallerMemberName] string name = "") => State.Events.GetOrAdd(name, _ => new AdEvent());
}
