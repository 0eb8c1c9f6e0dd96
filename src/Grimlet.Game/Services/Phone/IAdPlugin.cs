namespace Grimlet.Game;

/// <summary>The first ad network's client plug-in. The events of its ads may arrive on any thread.</summary>
public interface IAdPlugin
{
    event EventHandler? MediationTestSuiteDismissed;

    /// <summary>The one rewarded video of the plug-in's older interface.</summary>
    ISharedRewardedVideo SharedRewardedVideo { get; }

    void Initialize(string appId);

    IInterstitialAd CreateInterstitial(string adUnitId);

    IRewardedAd CreateRewarded(string adUnitId);

    IBannerAd CreateBanner(string adUnitId, BannerViewSize size, BannerViewPostion position);

    /// <summary>The mediation partner of that name, when its adapter is in the build.</summary>
    IMediationPartner? FindPartner(string name);

    void ShowMediationTestSuite(string appId);
}

/// <summary>A network behind the first one. Each wants the player's consent in a form of its own.</summary>
public interface IMediationPartner
{
    void SetConsent(params object[] values);
}
