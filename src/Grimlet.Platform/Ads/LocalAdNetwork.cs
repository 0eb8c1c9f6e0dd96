/*
 * Hands out LocalAd objects and answers the ad layer's other queries from the platform's options
 * or with fixed replies. Results that callers expect later go through the platform's NextFrame, as
 * does the watch for a returning network.
 */
namespace Grimlet.Platform;

/// <summary>An ad network whose only stock is the game's own short video.</summary>
internal sealed class LocalAdNetwork(LocalPlatform platform) : IAdPlugin, ICloudProxy, ISystemProperty, IAdUtils
{
    private bool _testMode;

    public event EventHandler? MediationTestSuiteDismissed;

    /// <summary>
    /// One instance serves all users of this property, whereas CreateRewarded makes a new ad for
    /// each call.
    /// </summary>
    public ISharedRewardedVideo SharedRewardedVideo { get; } = new LocalAd(platform, isVideo: true);

    public void Initialize(string appId)
    {
    }

    public IRewardedAd CreateRewarded(string adUnitId) => new LocalAd(platform, isVideo: true);

    public IInterstitialAd CreateInterstitial(string adUnitId) => new LocalAd(platform, isVideo: false);

    /// <summary>
    /// Size and position are not passed on, since a banner here never fills.
    /// </summary>
    public IBannerAd CreateBanner(string adUnitId, BannerViewSize size, BannerViewPostion position) =>
        new LocalAd(platform, isVideo: false);

    public IMediationPartner? FindPartner(string name) => null;

    /// <summary>There are no partners to test, so the screen is dismissed at once.</summary>
    public void ShowMediationTestSuite(string appId) =>
        platform.NextFrame(() => MediationTestSuiteDismissed?.Invoke(this, EventArgs.Empty));

    public string getData(int funcType, string section) => platform.Options.AdCloudSection;

    public void setOpenAdTestManual(bool open) => _testMode = open;

    public bool isOpenAdTest() => _testMode;

    public string? getTestDevice() => null;

    /// <summary>
    /// The present state is the starting point, so registering while online sends nothing until the
    /// network has been lost and regained.
    /// </summary>
    public void registeredNetWorkChangeReceiver(string receiver) => WatchNetwork(receiver, platform.Options.Offline);

    private void WatchNetwork(string receiver, bool wasOffline)
    {
        // Check schedules itself again each frame, and wasOffline lives on between runs as a
        // captured variable, separate for each registration.
        platform.NextFrame(Check);

        void Check()
        {
            // Only the step from offline to online is reported: offline, online, online sends one
            // message, at the second check.
            if (wasOffline && !platform.Options.Offline)
                NativeMessages.Send(receiver, "onNetWorkAviable", "wifi");
            // Must follow the comparison, which needs the previous frame's value.
            wasOffline = platform.Options.Offline;
            platform.NextFrame(Check);
        }
    }
}
