/*
 * Gives the manager's callers fixed answers: readiness queries return false, and the display and
 * receiver calls do nothing. The queries without an id pass their slot's current unit id to the
 * variant that takes one, so an answer need only be changed in that variant.
 */
namespace Grimlet.Game;

// What only the network's plug-in could answer or do. Without it no ad is ever ready or on screen.
public sealed partial class SDKBUAdsManager
{
    public bool IsInterstitialReady() => IsInterstitialReadyWithAdUnitId(m_Interstitial.UnitId);

    public bool IsInterstitialReadyWithAdUnitId(string adUnitId) => false;

    /// <summary>
    /// Follows the slot's unit id, which a static interstitial request replaces only when its load
    /// starts.
    /// </summary>
    public bool IsStaticInterstitialReady() => IsStaticInterstitialReadyWithAdUnitId(m_Static.UnitId);

    public bool IsStaticInterstitialReadyWithAdUnitId(string adUnitId) => false;

    public bool IsRewardedVideoReady() => IsRewardedVideoReadyWithAdUnitId(m_Video.UnitId);

    public bool IsRewardedVideoReadyWithAdUnitId(string adUnitId) => false;

    public bool IsBannerReady() => false;

    public bool IsNativeAdReady() => false;

    public void setStaticInterstitialSize(SDKBUStaticInterstitialSize size)
    {
    }

    public void SetBannerRefreshInterval(int interval)
    {
    }

    public void SetCustomBannerPosition(float leftMargin, float bottomMargin)
    {
    }

    public void HiddenBanner()
    {
    }

    public void HiddenNativeAd()
    {
    }

    public void CloseNativeAd()
    {
    }

    public void RegisteredNetWorkChangeReceiver()
    {
    }

    public void RegisteredCloudDataRefreshReceiver()
    {
    }

    public void onCloudDataRefreshNotify()
    {
    }
}
