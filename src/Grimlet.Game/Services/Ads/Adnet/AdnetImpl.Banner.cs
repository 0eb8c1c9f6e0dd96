/*
 * Requests, shows and hides the network's single banner. RequestBanner replaces the current ad and
 * ties the plug-in's events to the handlers below, which run on the game's main thread. The
 * handlers keep isBannerAdLoaded and m_Banner in step with the ad, report the event, and end in
 * Finish, which raises it through Front. ShowBannerView relies on that state and shows only a
 * banner whose load has succeeded.
 */
namespace Grimlet.Game;

public abstract partial class AdnetImpl
{
    private readonly AdSlot m_Banner = new(AdKind.Banner, "bannerAdLoadingCount > 4  reset isBannerAdLoading");
    private IBannerAd? bannerView;
    /// <summary>
    /// Set by the load event, and cleared by a failed load or a new request. Hiding or closing the
    /// banner leaves it alone, so a hidden banner can be shown again without another load.
    /// </summary>
    private bool isBannerAdLoaded;

    public override void ResetBannerAdUnitId(string adUnitId) => Ids = Ids with { Banner = adUnitId };

    public override bool IsBannerReady() => bannerView != null && isBannerAdLoaded;

    public override void HiddenBannerView() => bannerView?.Hide();

    public override void RequestBanner(string? adUnitId, BannerViewSize size, BannerViewPostion postion)
    {
        AdAutoTestHelper.PostRequestBannerAdExecute(adUnitId);
        Ids = Ids with { Banner = adUnitId };
        (Settings.BannerSize, Settings.BannerPostion) = (size, postion);
        ReportRequestCall(m_Banner);
        if (string.IsNullOrEmpty(adUnitId))
        {
            AdAutoTestHelper.PostRequestBannerAdExecuteFailAdUnitIdEmpty();
            return;
        }
        // Checked before the old banner is destroyed, so a refused request leaves the current one
        // in place.
        if (m_Banner.RefusesRequest())
        {
            AdAutoTestHelper.PostRequestBannerAdExecuteFailAdIsLoading();
            ReportAdnetAd(new(AdKind.Banner, AdAction.RefusedLoading));
            return;
        }

        bannerView?.Destroy();
        // A size that is no member of the enum falls back to Normal here, while Settings keeps the
        // value as it was passed.
        var ad = bannerView = Plugin.CreateBanner(adUnitId, Enum.IsDefined(size) ? size : BannerViewSize.Normal, postion);
        // The handlers are attached before Load so that no event is missed, and they capture the
        // local ad, so each event is reported with the adapter of the ad that raised it.
        ad.Loaded += OnMainThread(() => HandleOnBannerAdLoaded(ad));
        ad.FailedToLoad += OnMainThread<AdErrorEventArgs>(error => HandleOnBannerAdFailedToLoad(ad, error));
        ad.Opening += OnMainThread(() => HandleOnBannerAdOpened(ad));
        ad.Closed += OnMainThread(() => HandleOnBannerAdClosed(ad));
        ad.LeavingApplication += OnMainThread(() => HandleOnBannerAdLeavingApplication(ad));
        ad.Load(CreateAdRequest());
        // Without this, IsBannerReady would go on answering for the banner just destroyed.
        isBannerAdLoaded = false;
        m_Banner.StartLoading();
        AdAutoTestHelper.PostRequestBannerAdExecuteSuccess();
        ReportAdnetAd(new(AdKind.Banner, AdAction.LoadSent));
    }

    public override void ShowBannerView(AdPlace place)
    {
        // Kept in the slot because later events carry no place of their own; ReportStep reads it
        // from there.
        m_Banner.Place = place;
        AdAutoTestHelper.PostShowBannerAdExecute();
        ReportAdShowChance(m_Banner, place);
        if (IsBannerReady())
        {
            bannerView!.Show();
            AdAutoTestHelper.PostShowBannerAdExecuteSuccess();
            return;
        }
        AdAutoTestHelper.PostShowBannerAdExecuteFail();
        ReportNothingToShow(AdKind.Banner, m_Banner.IsLoading, place);
    }

    private void HandleOnBannerAdLoaded(IAd ad)
    {
        TraceReceived("HandleOnBannerAdLoaded event received   adapterName:" + ad.AdapterName);
        isBannerAdLoaded = true;
        m_Banner.StopLoading();
        AdAutoTestHelper.PostBannerAdOnAdLoaded(ad.AdapterName);
        ReportLoaded(m_Banner, ad);
        ReportStep(m_Banner, AdAction.Shown, ad);
        // Finish takes the handler's name from the compiler, so this one logs
        // "HandleOnBannerAdLoaded event end"; renaming the method changes the log.
        Finish(Front.ORBISAdnetBannerOnAdLoaded, EventArgs.Empty);
    }

    /// <summary>
    /// Unlike an interstitial's failure, this neither retries nor starts the ad timer: the next
    /// load needs another RequestBanner call.
    /// </summary>
    private void HandleOnBannerAdFailedToLoad(IAd ad, AdErrorEventArgs error)
    {
        TraceReceived("HandleOnBannerAdFailedToLoad event received with message: " + error.Message);
        isBannerAdLoaded = false;
        m_Banner.StopLoading();
        AdAutoTestHelper.PostBannerAdOnAdFailedToLoad(error.Message);
        ReportLoadFailed(m_Banner, AdapterOfFailedLoad(ad));
        Finish(Front.ORBISAdnetBannerOnAdFailedToLoad, error);
    }

    private void HandleOnBannerAdOpened(IAd ad)
    {
        TraceReceived("HandleOnBannerAdOpened event received");
        AdAutoTestHelper.PostBannerAdOnAdOpened(ad.AdapterName);
        ReportStep(m_Banner, AdAction.Shown, ad);
        Finish(Front.ORBISAdnetBannerOnAdOpening, EventArgs.Empty);
    }

    private void HandleOnBannerAdClosed(IAd ad)
    {
        TraceReceived("HandleOnBannerAdClosed event received");
        AdAutoTestHelper.PostBannerAdOnAdClosed(ad.AdapterName);
        ReportStep(m_Banner, AdAction.Closed, ad);
        Finish(Front.ORBISAdnetBannerOnAdClosed, EventArgs.Empty);
    }

    private void HandleOnBannerAdLeavingApplication(IAd ad)
    {
        TraceReceived("HandleOnBannerAdLeavingApplication event received");
        AdAutoTestHelper.PostBannerAdOnAdLeftApplication(ad.AdapterName);
        // Leaving the application is what gets reported as a click.
        ReportStep(m_Banner, AdAction.Clicked, ad);
        Finish(Front.ORBISAdnetBannerOnAdLeavingApplication, EventArgs.Empty);
    }
}
