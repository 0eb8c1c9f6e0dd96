/*
 * Gathers the ad ids into one text and shows them in a test screen, which also lists the events
 * passed to Notify and ShowToast.
 */
namespace Grimlet.Platform;

/// <summary>The SDK's side of the <see cref="AdTestScreen"/>.</summary>
internal sealed class LocalAdTestView(LocalPlatform platform) : IAdTestView
{
    private string _ids = "";
    private AdTestScreen? _screen;

    public void setAdTestId(string appId, string interstitialId, string rewardedVideoId, string bannerId) =>
        _ids = $"app: {appId}\nvideo: {rewardedVideoId}\ninterstitial: {interstitialId}\nbanner: {bannerId}";

    /// <summary>
    /// A screen that is still there is kept, with the ids and the receiver it was opened with.
    /// </summary>
    public void startOrbisAdTestActivity(string receiver) =>
        _screen = _screen.OrNull() ?? AdTestScreen.Open(_ids, operation => platform.Answer(receiver, operation, ""));

    public void Notify(string eventName) => _screen.OrNull()?.List(eventName);

    public void ShowToast(string text) => Notify(text);
}
