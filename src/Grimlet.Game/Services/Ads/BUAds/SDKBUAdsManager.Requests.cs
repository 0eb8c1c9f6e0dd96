using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

public sealed partial class SDKBUAdsManager
{
    public void RequestInterstitialAd(string? adUnitId, bool isRetry)
    {
        m_interstitial.CountAttempt(isRetry);
        if (AcceptCall(m_interstitial, adUnitId))
        {
            LoadUnlessLoading(m_interstitial, adUnitId);
        }
    }

    public void RequestRewardedVideoAd(string? adUnitId, bool isRetry)
    {
        if (AcceptCall(m_video, adUnitId) && LoadUnlessLoading(m_video, adUnitId))
        {
            m_video.CountAttempt(isRetry);
        }
    }

    public void RequestStaticInterstitialAd(string? adUnitId, SDKBUStaticInterstitialSize size, bool isRetry)
    {
        staticISSize = size;
        m_static.CountAttempt(isRetry);
        if (AcceptCall(m_static, adUnitId))
        {
            LoadUnlessLoading(m_static, adUnitId);
        }
    }

    public void RequestBanner(string? adUnitId, SDKBUBannerViewSize size, SDKBUBannerViewPosition postion, int refreshInterval) =>
        RequestWithAnyId(m_banner, adUnitId);

    public void RequestNativeAd(string? adUnitId) => RequestWithAnyId(m_native, adUnitId);

    public void requestSingleInterstitialAd(string? adUnitId, bool isRetry) => RequestSingle(m_interstitial, adUnitId, isRetry);

    public void RequestSingleRewardedVideoAd(string? adUnitId, bool isRetry) => RequestSingle(m_video, adUnitId, isRetry);

    public void requestSingleStaticInterstitialAd(string? adUnitId, bool isRetry)
    {
        AcceptCall(m_static, adUnitId);
        m_static.CountAttempt(isRetry);
        Load(m_static, adUnitId ?? "");
    }

    public bool IsInterstitialAdLoading() => m_interstitial.IsLoading;

    public bool IsStaticInterstitialAdLoading() => m_static.IsLoading;

    public bool IsRewardedVideoAdLoading() => m_video.IsLoading;

    public void ResetInterstitialAdUnitId(string adUnitId) => m_interstitial.UnitId = adUnitId;

    public void ResetRewardVideoAdUnitId(string adUnitId) => m_video.UnitId = adUnitId;

    public void ResetBannerAdUnitId(string adUnitId) => m_banner.UnitId = adUnitId;

    public void ResetNativeAdUnitId(string adUnitId) => m_native.UnitId = adUnitId;

    public bool ShowInterstitialAd(AdPlace place)
    {
        MissShow(m_interstitial, place);
        return false;
    }

    public bool ShowInterstitialAdWithAdUnitId(string adUnitId, AdPlace place)
    {
        MissShow(m_interstitial, place);
        RequestInterstitialAd(adUnitId, false);
        return false;
    }

    public bool ShowRewardedVideoAd(AdPlace place)
    {
        MissShow(m_video, place);
        RequestRewardedVideoAd(m_video.UnitId, false);
        return false;
    }

    public bool ShowRewardedVideoAdWithAdUnitId(string adUnitId, AdPlace place) => ShowRewardedVideoAd(place);

    public bool ShowStaticInterstitialAd(AdPlace place) => ShowStaticInterstitialAdWithAdUnitId(m_static.UnitId, place);

    public bool ShowStaticInterstitialAdWithAdUnitId(string adUnitId, AdPlace place)
    {
        MissShow(m_static, place);
        RequestStaticInterstitialAd(adUnitId, SDKBUStaticInterstitialSize.SDKBUStaticInterstitialSize600_400, false);
        return false;
    }

    public void ShowBanner(AdPlace place) => MissShow(m_banner, place);

    public void ShowNativeAd(float leftMargin, float bottomMargin, float width, float height, AdPlace place) => MissShow(m_native, place);

    /// <summary>Reports the call, and tells whether it came with an id.</summary>
    private bool AcceptCall(BUAdSlot slot, [NotNullWhen(true)] string? adUnitId)
    {
        ReportAdnetAd(slot, AdAction.RequestCalled, seconds: slot.NoteRequestCall());
        if (string.IsNullOrEmpty(adUnitId))
        {
            SdkIntegrateManager.Log($"SDKBUAdsManager Request{slot.Kind}Ad error: please input correct adUnitId");
            return false;
        }
        return true;
    }

    private void RequestWithAnyId(BUAdSlot slot, string? adUnitId)
    {
        slot.UnitId = adUnitId ?? "";
        AcceptCall(slot, adUnitId);
        LoadUnlessLoading(slot, slot.UnitId);
    }

    /// <summary>Goes by the one id's mark, whatever the rest of its kind is doing.</summary>
    private void RequestSingle(BUAdSlot slot, string? adUnitId, bool isRetry)
    {
        if (!AcceptCall(slot, adUnitId))
        {
            return;
        }
        if (slot.Refuses(adUnitId))
        {
            Refuse(slot);
            return;
        }
        slot.CountAttempt(isRetry);
        Load(slot, adUnitId);
    }

    private bool LoadUnlessLoading(BUAdSlot slot, string adUnitId)
    {
        if (slot.IsLoading)
        {
            Refuse(slot);
            return false;
        }
        slot.UnitId = adUnitId;
        Load(slot, adUnitId);
        return true;
    }

    private void Load(BUAdSlot slot, string adUnitId)
    {
        slot.StartLoading();
        slot.Mark(adUnitId);
        ReportAdnetAd(slot, AdAction.LoadSent);
    }

    private void Refuse(BUAdSlot slot)
    {
        SdkIntegrateManager.Log($"SDKBUAdsManager Request{slot.Kind}Ad warning: is loading");
        ReportAdnetAd(slot, AdAction.RefusedLoading);
    }

    private void MissShow(BUAdSlot slot, AdPlace place)
    {
        slot.Place = place;
        ReportAdnetAd(slot, AdAction.ShowCalled, seconds: slot.NoteShowCall(), place: place);
        ReportAdnetAd(slot, AdAction.NothingToShow, AdReport.ShowFailure(slot.IsLoading), place: place);
    }
}
