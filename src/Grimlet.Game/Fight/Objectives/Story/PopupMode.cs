namespace Grimlet.Game;

/// <summary>An objective that opens a popup after a short breather, and is complete when that is closed.</summary>
public abstract class PopupMode : BaseTaskMode
{
    private const float BreatherSeconds = 2f;

    protected override bool HiddenUntilBegun => true;

    protected abstract string PanelName { get; }

    public override void BeginTask()
    {
        base.BeginTask();
        After(BreatherSeconds, Open);
    }

    /// <summary>Fills the popup, and has its closing end this objective.</summary>
    protected abstract void OnOpened();

    protected override void OnEnding()
    {
        Panels.ClosePanel(PanelName);
        Node.Active = false;
    }

    private void Open()
    {
        if (Scene.Ended)
            return;

        // A run that goes on from a checkpoint begins with a choice of boosts.
        if (Panels.CheckPanelExit(Wndid.FightBuffUI))
        {
            After(BreatherSeconds, Open);
            return;
        }

        Panels.OpenPanel(PanelName);
        OnOpened();
    }
}
