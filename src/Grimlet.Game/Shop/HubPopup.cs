namespace Grimlet.Game;

/// <summary>A popup whose closing makes the main screen redraw its entries and their red dots.</summary>
public abstract class HubPopup : BaseUi
{
    [Bind] private Button? m_BtnC;

    public override void TouchClose()
    {
        base.TouchClose();
        Shortcuts.Events.Broadcast(MsgIds.UIFresh);
    }

    protected override void InitOnceInfo() => m_BtnC?.OnClick(TouchClose);
}
