/*
 * Shows the super picture and the skill text of the second weapon whose row it is given, and
 * broadcasts UIFresh when it is touched closed, just before the base class closes it.
 */
namespace Grimlet.Game;

/// <summary>Celebrates a second weapon's raise.</summary>
public sealed class WeaponSecRaiseSucess_UI : ClosablePopup<RaiseRow>
{
    [Bind("Picture")] private Image m_NextWpnIcon = null!;
    [Bind] private Text m_Description = null!;

    public override void TouchClose()
    {
        Events.Broadcast(MsgIds.UIFresh);
        base.TouchClose();
    }

    protected override void InitNode(RaiseRow subject)
    {
        m_NextWpnIcon.SetSprite(WeaponLook.Picture(subject.GetItemConfig(), super: true));
        m_Description.Tip = subject.GetItemConfig().skillDec1;
        Upgrades.PlayFanfare();
    }
}
