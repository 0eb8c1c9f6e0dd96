namespace Grimlet.Game;

/// <summary>Offers a point of health for a video.</summary>
public sealed class AdMode : PopupMode
{
    protected override string PanelName => Wndid.AdModeUi;

    protected override void OnOpened() => Panels.GetPanelCompent<AdModeUi>(PanelName)?.SetAction(EndTask);
}
