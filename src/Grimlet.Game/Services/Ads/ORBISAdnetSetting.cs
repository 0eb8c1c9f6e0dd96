/*
 * Holds the ad ids and switches as constants for each platform, followed by fields that carry the
 * values in force. Those fields are all filled from the Android constants or from the shared
 * USE_BU_ADS, so editing an iOS constant changes none of them. Code that should follow the
 * platform choice has to read the fields, not the constants.
 */
namespace Grimlet.Game;

/// <summary>The build's ad settings. An empty unit id means that the game does not use that kind of ad.</summary>
public static class ORBISAdnetSetting
{
    /// <summary>
    /// Being readonly fields and not constants, these switches can guard code without the compiler
    /// treating a branch as unreachable.
    /// </summary>
    public static readonly bool OPEN_DEBUG_LOG = true;
    public static readonly bool OPEN_AD_TEST_VIEW = false;
    public static readonly bool AD_AUTO_TEST_HELPER_OPEN = false;

    /// <summary>
    /// Feeds isUseNewApi below; the iOS twin does not.
    /// </summary>
    public const bool USE_RV_NEW_API_ANDROID = true;
    public const bool USE_RV_NEW_API_IOS = true;
    public const string ADNET_APP_ID_ANDROID = "adnet-pub-2005000000000001~1000000001";
    public const string ADNET_INTERSTITIAL_AD_UNIT_ID_ANDROID = "";
    public const string ADNET_REWARDED_VIDEO_AD_UNIT_ID_ANDROID = "adnet-pub-2005000000000001/1000000002";
    public const string ADNET_BANNER_AD_UNIT_ID_ANDROID = "";
    public const string ADNET_APP_ID_IOS = "adnet-pub-2005000000000001~2000000001";
    public const string ADNET_INTERSTITIAL_AD_UNIT_ID_IOS = "";
    public const string ADNET_REWARDED_VIDEO_AD_UNIT_ID_IOS = "adnet-pub-2005000000000001/2000000002";
    public const string ADNET_BANNER_AD_UNIT_ID_IOS = "";

    /// <summary>Start the ads through the mediation front instead of the first network alone.</summary>
    public const bool USE_BU_ADS = true;

    public const string BU_ADS_APP_ID_ANDROID = "";
    public const string BU_ADS_INTERSTITIAL_AD_UNIT_ID_ANDROID = "";
    public const string BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_ANDROID = "";
    public const string BU_ADS_BANNER_AD_UNIT_ID_ANDROID = "";
    /// <summary>
    /// No field below takes its value from the iOS constants of this group.
    /// </summary>
    public const string BU_ADS_APP_ID_IOS = "2005001";
    public const string BU_ADS_INTERSTITIAL_AD_UNIT_ID_IOS = "";
    public const string BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_IOS = "200500102";
    public const string BU_ADS_BANNER_AD_UNIT_ID_IOS = "";

    // The values in force on the running platform.
    public static readonly string appId = ADNET_APP_ID_ANDROID;
    /// <summary>
    /// Each field copies one constant when the class is initialized and can't be assigned later.
    /// Switching platform means changing the whole group together, or app ids and unit ids of
    /// different platforms would be mixed.
    /// </summary>
    public static readonly string interstitialAdUnitId = ADNET_INTERSTITIAL_AD_UNIT_ID_ANDROID;
    public static readonly string rewardedVideoAdUnitId = ADNET_REWARDED_VIDEO_AD_UNIT_ID_ANDROID;
    public static readonly string bannerAdUnitId = ADNET_BANNER_AD_UNIT_ID_ANDROID;
    public static readonly bool isUseNewApi = USE_RV_NEW_API_ANDROID;
    /// <summary>
    /// The one switch without a platform variant, so it holds for both.
    /// </summary>
    public static readonly bool isUseBuAds = USE_BU_ADS;
    public static readonly string buAdsAppId = BU_ADS_APP_ID_ANDROID;
    public static readonly string buInterstitialAdUnitId = BU_ADS_INTERSTITIAL_AD_UNIT_ID_ANDROID;
    public static readonly string buRewardVideoAdUnitId = BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_ANDROID;
    /// <summary>
    /// Takes the banner id, although its name also says video; the rewarded video id is in the
    /// field above.
    /// </summary>
    public static readonly string buBannerVideoAdUnitId = BU_ADS_BANNER_AD_UNIT_ID_ANDROID;
}
