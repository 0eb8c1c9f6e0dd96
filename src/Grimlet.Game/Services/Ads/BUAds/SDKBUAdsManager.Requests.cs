/*
 * Turns request and show calls into slot state and report rows. A request is reported, its id
 * checked and a load under way respected; only then is the slot marked as loading and a sent load
 * reported. A show call is reported as a miss, and several of the show methods then request a new
 * ad. The slots are shared by all these paths, so the order of reporting and state changes decides
 * what the rows say.
 */
using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

public sealed partial class SDKBUAdsManager
{
    public void RequestInterstitialAd(string? adUnitId, bool isRetry)
    {
        // Counted before the id and loading checks, so a refused call also changes the retry
        // count. RequestRewardedVideoAd counts only once a load has started.
        m_Interstitial.CountAttempt(isRetry);
        if (AcceptCall(m_Interstitial, adUnitId))
            LoadUnlessLoading(m_Interstitial, adUnitId);
    }

    public void RequestRewardedVideoAd(string? adUnitId, bool isRetry)
    {
        // The && keeps the order: a missing id stops before the slot is touched, and a refused
        // load returns false, which leaves the retry count as it was.
        if (AcceptCall(m_Video, adUnitId) && LoadUnlessLoading(m_Video, adUnitId))
            m_Video.CountAttempt(isRetry);
    }

    public void RequestStaticInterstitialAd(string? adUnitId, SDKBUStaticInterstitialSize size, bool isRetry)
    {
        // The size is kept even when the request is then refused.
        staticISSize = size;
        m_Static.CountAttempt(isRetry);
        if (AcceptCall(m_Static, adUnitId))
            LoadUnlessLoading(m_Static, adUnitId);
    }

    public void RequestBanner(string? adUnitId, SDKBUBannerViewSize size, SDKBUBannerViewPosition postion, int refreshInterval) =>
        RequestWithAnyId(m_Banner, adUnitId);

    public void RequestNativeAd(string? adUnitId) => RequestWithAnyId(m_Native, adUnitId);

    public void requestSingleInterstitialAd(string? adUnitId, bool isRetry) => RequestSingle(m_Interstitial, adUnitId, isRetry);

    public void RequestSingleRewardedVideoAd(string? adUnitId, bool isRetry) => RequestSingle(m_Video, adUnitId, isRetry);

    public void requestSingleStaticInterstitialAd(string? adUnitId, bool isRetry)
    {
        ReportRequestCall(m_Static);
        m_Static.CountAttempt(isRetry);
        Load(m_Static);
    }

    public bool IsInterstitialAdLoading() => m_Interstitial.IsLoading;

    public bool IsStaticInterstitialAdLoading() => m_Static.IsLoading;

    public bool IsRewardedVideoAdLoading() => m_Video.IsLoading;

    public void ResetInterstitialAdUnitId(string adUnitId) => m_Interstitial.UnitId = adUnitId;

    public void ResetRewardVideoAdUnitId(string adUnitId) => m_Video.UnitId = adUnitId;

    public void ResetBannerAdUnitId(string adUnitId) => m_Banner.UnitId = adUnitId;

    public void ResetNativeAdUnitId(string adUnitId) => m_Native.UnitId = adUnitId;

    public bool ShowInterstitialAd(AdPlace place)
    {
        // Only reports the miss. The variant with an id also requests a new ad.
        MissShow(m_Interstitial, place);
        return false;
    }

    public bool ShowInterstitialAdWithAdUnitId(string adUnitId, AdPlace place)
    {
        // The miss must be reported before the request. On an idle slot the row then carries
        // failure 2; the other way round the request would have marked the slot as loading, and
        // the row would say 1.
        MissShow(m_Interstitial, place);
        RequestInterstitialAd(adUnitId, false);
        return false;
    }

    public bool ShowRewardedVideoAd(AdPlace place)
    {
        MissShow(m_Video, place);
        RequestRewardedVideoAd(m_Video.UnitId, false);
        return false;
    }

    public bool ShowRewardedVideoAdWithAdUnitId(string adUnitId, AdPlace place) => ShowRewardedVideoAd(place);

    public bool ShowStaticInterstitialAd(AdPlace place) => ShowStaticInterstitialAdWithAdUnitId(m_Static.UnitId, place);

    public bool ShowStaticInterstitialAdWithAdUnitId(string adUnitId, AdPlace place)
    {
        MissShow(m_Static, place);
        // A show call brings no size, so the request it makes uses 600_400 and overwrites the size
        // kept from an earlier request.
        RequestStaticInterstitialAd(adUnitId, SDKBUStaticInterstitialSize.SDKBUStaticInterstitialSize600_400, false);
        return false;
    }

    public void ShowBanner(AdPlace place) => MissShow(m_Banner, place);

    public void ShowNativeAd(float leftMargin, float bottomMargin, float width, float height, AdPlace place) => MissShow(m_Native, place);

    private void ReportRequestCall(BUAdSlot slot) => ReportAdnetAd(slot, AdAction.RequestCalled, seconds: slot.NoteRequestCall());

    /// <summary>Reports the call, and tells whether it came with an id.</summary>
    private bool AcceptCall(BUAdSlot slot, [NotNullWhen(true)] string? adUnitId)
    {
        ReportRequestCall(slot);
        if (string.IsNullOrEmpty(adUnitId))
        {
            SdkIntegrateManager.Log($"SDKBUAdsManager Request{slot.Kind}Ad error: please input correct adUnitId");
            return false;
        }
        return true;
    }

    /// <summary>
    /// For kinds that load even without an id. The new id replaces the old one before the loading
    /// check, so it stays even if the load is refused. A null id becomes an empty string;
    /// AcceptCall logs it, but its answer does not stop the load.
    /// </summary>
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
            return;
        // Asks about this id alone, not the slot's IsLoading, so another unit of the same kind may
        // load meanwhile. A refused call leaves the retry count unchanged, and the slot's UnitId
        // is not replaced on this path.
        if (slot.Refuses(adUnitId))
        {
            Refuse(slot);
            return;
        }
        slot.CountAttempt(isRetry);
        slot.Mark(adUnitId);
        Load(slot);
    }

    /// <summary>
    /// Returns true only if a load was started. A refusal leaves the slot's UnitId and marks alone.
    /// </summary>
    private bool LoadUnlessLoading(BUAdSlot slot, string adUnitId)
    {
        if (slot.IsLoading)
        {
            Refuse(slot);
            return false;
        }
        slot.UnitId = adUnitId;
        // One string may hold several ids parted by a bar: "a|b" marks a and b separately, so that
        // RequestSingle can later ask about either, while UnitId keeps the whole string.
        foreach (string id in adUnitId.Split('|'))
            slot.Mark(id);
        Load(slot);
        return true;
    }

    /// <summary>
    /// Makes no checks of its own; the caller decides first whether a load may start.
    /// </summary>
    private void Load(BUAdSlot slot)
    {
        slot.StartLoading();
        ReportAdnetAd(slot, AdAction.LoadSent);
    }

    private void Refuse(BUAdSlot slot)
    {
        SdkIntegrateManager.Log($"SDKBUAdsManager Request{slot.Kind}Ad warning: is loading");
        ReportAdnetAd(slot, AdAction.RefusedLoading);
    }

    /// <summary>
    /// Writes two rows for one show call: first the call, with the seconds since the one before,
    /// then the reason nothing appeared, 1 while loading or 2 when idle.
    /// </summary>
    private void MissShow(BUAdSlot slot, AdPlace place)
    {
        slot.Place = place;
        ReportAdnetAd(slot, AdAction.ShowCalled, seconds: slot.NoteShowCall(), place: place);
        ReportAdnetAd(slot, AdAction.NothingToShow, AdReport.ShowFailure(slot.IsLoading), place: place);
    }
}
