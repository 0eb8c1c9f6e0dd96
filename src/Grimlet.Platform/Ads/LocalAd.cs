/*
 * Imitates an ad's life by raising its events in an order that the platform's video mode selects.
 * Load answers a frame later with Loaded or FailedToLoad; Show uses the ad up and either fails or
 * runs through to Finish, which raises Closed.
 */
namespace Grimlet.Platform;

/// <summary>One ad of the local network. Videos load on the next frame; banners and interstitials never fill.</summary>
internal sealed class LocalAd(LocalPlatform platform, bool isVideo) : IRewardedAd, ISharedRewardedVideo, IInterstitialAd, IBannerAd
{
    public event EventHandler? Loaded;

    public event EventHandler<AdErrorEventArgs>? FailedToLoad;

    public event EventHandler<AdErrorEventArgs>? FailedToShow;

    public event EventHandler? Opening;

    public event EventHandler? Started;

    public event EventHandler<AdReward>? Rewarded;

    public event EventHandler? Closed;

    /// <summary>The video links to nothing.</summary>
    public event EventHandler? LeavingApplication { add { } remove { } }

    public string AdapterName => "com.adnet.mediation.own.AdnetAdapter";

    /// <summary>A switch to no fill also takes back the ads that were loaded before it.</summary>
    public bool IsLoaded { get => field && Mode != VideoMode.NoFill; private set; }

    private VideoMode Mode => platform.Options.Video;

    public void Load(AdRequest request, string adUnitId) => Load(request);

    /// <summary>
    /// The options are read inside the callback, so a change made between the call and the next
    /// frame still counts.
    /// </summary>
    public void Load(AdRequest request) => platform.NextFrame(() =>
    {
        IsLoaded = isVideo && !platform.Options.Offline && Mode != VideoMode.NoFill;
        if (IsLoaded)
            Loaded?.Invoke(this, EventArgs.Empty);
        else
            FailedToLoad?.Invoke(this, new AdErrorEventArgs("no fill"));
    });

    public void Show()
    {
        // Counted before the failure check, so a show that fails is counted too.
        platform.Charges++;
        // Each show uses up the ad; another Load is needed before IsLoaded can be true again.
        IsLoaded = false;
        if (Mode == VideoMode.FailToShow || VideoScreen.IsPlaying)
        {
            FailedToShow?.Invoke(this, new AdErrorEventArgs("The video cannot be shown."));
            return;
        }
        Opening?.Invoke(this, EventArgs.Empty);
        Started?.Invoke(this, EventArgs.Empty);
        switch (Mode)
        {
            case VideoMode.Play:
                // The increment hands over the old count, so if it starts at 0 the first video
                // gets 0 and the second 1.
                VideoScreen.Play(platform.VideosPlayed++, Finish);
                break;
            case VideoMode.RewardAfterClose:
                // Closed comes first and the reward a frame later, which exercises callers that
                // must cope with a late reward.
                Finish(watched: false);
                platform.NextFrame(Reward);
                break;
            default:
                // No video is played here: Reward mode pays and closes at once, while the
                // remaining modes close without paying.
                Finish(watched: Mode == VideoMode.Reward);
                break;
        }
    }

    public void Hide()
    {
    }

    public void Destroy() => IsLoaded = false;

    private void Finish(bool watched)
    {
        // The reward is raised before Closed, so a listener to Closed already knows of it.
        if (watched)
            Reward();
        Closed?.Invoke(this, EventArgs.Empty);
    }

    private void Reward() => Rewarded?.Invoke(this, new AdReward("reward", 1));
}
