namespace Grimlet.Game;

/// <summary>The argument of most of the second network's events.</summary>
public sealed class SDKBUAdsEventArgs(string adUnitId = "", bool needReward = false) : EventArgs
{
    public string adUnitId { get; set; } = adUnitId;

    public string extraMessage { get; set; } = "";

    /// <summary>Set only when a rewarded video closes.</summary>
    public bool needRewarded { get; set; } = needReward;
}

/// <summary>Where the second network puts a banner.</summary>
public enum SDKBUBannerViewPosition { Top, Bottom }

/// <summary>The second network's view sizes.</summary>
public enum SDKBUBannerViewSize
{
    SDKBUBannerViewSize_Banner600_90, SDKBUBannerViewSize_Banner600_100, SDKBUBannerViewSize_Banner600_150,
    SDKBUBannerViewSize_Banner600_260, SDKBUBannerViewSize_Banner600_286, SDKBUBannerViewSize_Banner600_300,
    SDKBUBannerViewSize_Banner600_388, SDKBUBannerViewSize_Banner600_400, SDKBUBannerViewSize_Banner600_500,
    SDKBUBannerViewSize_Feed228_150, SDKBUBannerViewSize_Feed690_388, SDKBUBannerViewSize_Interstitial600_400,
    SDKBUBannerViewSize_Interstitial600_600, SDKBUBannerViewSize_Interstitial600_900, SDKBUBannerViewSize_DrawFullScreen,
}

/// <summary>The sizes of a static interstitial.</summary>
public enum SDKBUStaticInterstitialSize
{
    SDKBUStaticInterstitialSize600_400, SDKBUStaticInterstitialSize600_600, SDKBUStaticInterstitialSize600_900,
}
