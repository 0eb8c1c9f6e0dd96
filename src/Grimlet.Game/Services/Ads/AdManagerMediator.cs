namespace Grimlet.Game;

/// <summary>The rewarded video, in the form that panels use.</summary>
public static class AdManagerMediator
{
    /// <inheritdoc cref="AdManager.ShowRewardVedio"/>
    public static void ShowRewardVedio(Action<bool> fCall, AdShowSceneType scene1, int cid = 0, int completion = 0, int retry_show = 0) =>
        AdManager.instance.ShowRewardVedio(fCall, scene1, cid, completion, retry_show);

    /// <summary>Plays a video and gives its reward.</summary>
    public static void ShowForReward(AdShowSceneType place, Action reward) => ShowRewardVedio(watched =>
    {
        if (watched)
            reward();
    }, place);

    /// <inheritdoc cref="AdManager.DeleteVedioCall"/>
    public static void DeleteVedioCall() => AdManager.instance.DeleteVedioCall();
}
