/*
 * Keeps an interstitial loaded ahead of need and shows it on request. RequestInterstitialAd passes
 * a usable unit id to LoadInterstitial, which creates the ad, attaches the handlers and starts the
 * load. A failed load goes to RetryOrWait, while a close or a show with nothing ready asks for the
 * next ad. m_Interstitial holds the loading state, retry count and place that these steps share,
 * and Ids supplies the unit id for requests the component makes itself.
 */
namespace Grimlet.Game;

public abstract partial class AdnetImpl
{
    private readonly AdSlot m_Interstitial = new(AdKind.Interstitial, "itAdLoadingCount > 4  reset isInterstitialAdLoading");
    private IInterstitialAd? adnetInterstitialAd;

    public override void ResetInterstitialAdUnitId(string adUnitId) => Ids = Ids with { Interstitial = adUnitId };

    /// <summary>
    /// Asks the ad itself, so no separate flag has to be kept as for the banner.
    /// </summary>
    public override bool IsInterstitialReady() => adnetInterstitialAd is { IsLoaded: true };

    public override bool IsInterstitialAdLoading() => m_Interstitial.IsLoading;

    public override void RequestInterstitialAd(string? adUnitId, bool isRetry)
    {
        AdAutoTestHelper.PostRequestInterstitialAdExecute(adUnitId);
        ReportRequestCall(m_Interstitial);
        // Counted before the id is checked, so a request with an empty id is an attempt too.
        // RetryOrWait compares the slot's retry count with the limit.
        m_Interstitial.CountAttempt(isRetry);
        if (string.IsNullOrEmpty(adUnitId))
        {
            AdAutoTestHelper.PostRequestInterstitialAdExecuteFailAdUnitIdEmpty();
            return;
        }
        // LoadInterstitial returns the action to report, so a sent load and both refusals share
        // this one report; an empty id has already returned without it.
        ReportAdnetAd(new(AdKind.Interstitial, LoadInterstitial(adUnitId)));
    }

    /// <summary>
    /// True means that Show was called on a loaded ad; the Shown report waits for the opening
    /// event. False means that nothing was ready and a new request was made.
    /// </summary>
    public override bool ShowInterstitialAd(AdPlace place)
    {
        m_Interstitial.Place = place;
        AdAutoTestHelper.PostShowInterstitialAdExecute();
        ReportAdShowChance(m_Interstitial, place);
        if (adnetInterstitialAd is { IsLoaded: true } ad)
        {
            ad.Show();
            AdAutoTestHelper.PostShowInterstitialAdExecuteSuccess();
            return true;
        }
        AdAutoTestHelper.PostShowInterstitialAdExecuteFail();
        // Reported before the new request below, so that the failure reflects whether a load was
        // running when the show was asked for.
        ReportNothingToShow(AdKind.Interstitial, m_Interstitial.IsLoading, place);
        RequestInterstitialAd(Ids.Interstitial, false);
        return false;
    }

    /// <summary>The adapter name that a failed banner or interstitial load is reported with.</summary>
    protected abstract string AdapterOfFailedLoad(IAd ad);

    private AdAction LoadInterstitial(string adUnitId)
    {
        // A loaded ad is kept rather than replaced, and the slot is asked only when there is none.
        if (IsInterstitialReady())
        {
            AdAutoTestHelper.PostRequestInterstitialAdExecuteFailAdHasLoaded();
            return AdAction.RefusedLoaded;
        }
        if (m_Interstitial.RefusesRequest())
        {
            AdAutoTestHelper.PostRequestInterstitialAdExecuteFailAdIsLoading();
            return AdAction.RefusedLoading;
        }

        // Stored only once the request is accepted, so retries, timed requests and reloads after a
        // close use the id of the last load let through.
        ResetInterstitialAdUnitId(adUnitId);
        var ad = adnetInterstitialAd = Plugin.CreateInterstitial(adUnitId);
        // The text given here is logged on the thread that raises the event, before the handler is
        // passed to the main thread.
        ad.Loaded += OnMainThread(() => HandleOnAdLoaded(ad), "OnDeleteInterstitialOnAdLoaded   onAdLoaded");
        ad.FailedToLoad += OnMainThread<AdErrorEventArgs>(
            error => HandleOnAdFailedToLoad(ad, error), "OnDeleteInterstitialOnAdFailedToLoad   onAdFailedToLoad");
        ad.Opening += OnMainThread(() => HandleOnAdOpened(ad), "OnDeleteInterstitialOnAdOpened   onAdOpened");
        ad.Closed += OnMainThread(() => HandleOnAdClosed(ad), "OnDeleteInterstitialOnAdClosed   onAdClosed");
        ad.LeavingApplication += OnMainThread(() => HandleOnAdLeavingApplication(ad));
        ad.Load(CreateAdRequest());
        m_Interstitial.StartLoading();
        AdAutoTestHelper.PostRequestInterstitialAdExecuteSuccess();
        return AdAction.LoadSent;
    }

    private void HandleOnAdLoaded(IAd ad)
    {
        // One timer serves both kinds of ad, so it stops only if the video is ready as well;
        // otherwise timed requests for the video would end. NoteVideoLoaded makes the matching
        // check.
        if (IsRewardedVideoReady())
            StopAdTimer();
        m_Interstitial.StopLoading();
        Trace("HandleOnAdLoaded    onAdLoaded   adapterName: " + ad.AdapterName);
        AdAutoTestHelper.PostInterstitialAdOnAdLoaded(ad.AdapterName);
        ReportLoaded(m_Interstitial, ad);
        Finish(Front.ORBISAdnetInterstitialOnAdLoaded, EventArgs.Empty);
    }

    private void HandleOnAdFailedToLoad(IAd ad, AdErrorEventArgs error)
    {
        // Must come before RetryOrWait, whose immediate retry could otherwise be refused as still
        // loading.
        m_Interstitial.StopLoading();
        Trace("HandleOnAdFailedToLoad   onAdFailedToLoad  message: " + error.Message);
        AdAutoTestHelper.PostInterstitialAdOnAdFailedToLoad(error.Message);
        // Below the retry limit this requests again at once; at the limit it starts the ad timer,
        // which does nothing if its interval is zero or less or it is already running.
        RetryOrWait(m_Interstitial, () => RequestInterstitialAd(Ids.Interstitial, true));
        ReportLoadFailed(m_Interstitial, AdapterOfFailedLoad(ad));
        Finish(Front.ORBISAdnetInterstitialOnAdFailedToLoad, error, "end");
    }

    private void HandleOnAdOpened(IAd ad)
    {
        TraceReceived("HandleOnAdOpened onAdOpened   adapterName: " + ad.AdapterName);
        AdAutoTestHelper.PostInterstitialAdOnAdOpened(ad.AdapterName);
        ReportStep(m_Interstitial, AdAction.Shown, ad);
        Finish(Front.ORBISAdnetInterstitialOnAdOpening, EventArgs.Empty, "end");
    }

    private void HandleOnAdClosed(IInterstitialAd ad)
    {
        AdAutoTestHelper.PostInterstitialAdOnAdClosed(ad.AdapterName);
        ReportStep(m_Interstitial, AdAction.Closed, ad);
        TraceReceived("HandleOnAdClosed   onAdClosed   adapterName: " + ad.AdapterName);
        // The adapter name is read for the reports before the ad is destroyed, and the next load
        // is requested before Finish tells the listeners of the close.
        ad.Destroy();
        RequestInterstitialAd(Ids.Interstitial, false);
        Finish(Front.ORBISAdnetInterstitialOnAdClosed, EventArgs.Empty);
    }

    private void HandleOnAdLeavingApplication(IAd ad)
    {
        TraceReceived("HandleOnAdLeavingApplication event received: " + ad.AdapterName);
        AdAutoTestHelper.PostInterstitialAdOnAdLeftApplication(ad.AdapterName);
        ReportStep(m_Interstitial, AdAction.Clicked, ad);
        Finish(Front.ORBISAdnetInterstitialOnAdLeavingApplication, EventArgs.Empty);
    }

    /// <summary>
    /// Serves banners too. The place is the one stored by the slot's latest show call, not one
    /// taken from the event.
    /// </summary>
    private void ReportStep(AdSlot slot, AdAction action, IAd ad) =>
        ReportAdnetAd(new(slot.Kind, action, ad.AdapterName, Place: slot.Place));
}
