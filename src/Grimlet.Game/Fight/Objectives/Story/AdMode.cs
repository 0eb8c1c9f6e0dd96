namespace Grimlet.Game;

/// <summary>Offers a point of health for a video, unless the hero lacks none.</summary>
public sealed class AdMode : PopupMode
{
    protected override string PanelName => Wndid.AdModeUi;

    protected override bool IsOffered => Scene.GetMainPlayerComp().GetPlayerData().CheckCanAddHp();

    protected override void OnOpened() => Panels.GetPanelCompent<AdModeUi>(PanelName)?.SetAction(EndTask);
}
