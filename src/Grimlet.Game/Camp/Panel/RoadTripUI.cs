/*
 * Shows how many drives are left and, once confirmed, enters a pass, closes the panels and changes
 * to the fight.
 */
namespace Grimlet.Game;

/// <summary>Invites to a drive through the horde.</summary>
public sealed class RoadTripUI : ActionConfirmation
{
    private const int TipOffer = 133021;

    [Bind] private Text m_Offer = null!;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        m_Offer.Value = Tip.Text(TipOffer, Passes.GetLeftEnterCarPassCount());
        SetConfirmAction(SetOut);
    }

    private static void SetOut()
    {
        int passId = Passes.EnterBranchPass();
        // Without a positive id nothing is closed or loaded.
        if (passId <= 0)
            return;

        Panels.ClossAllPanel(false);
        Global.gApp.gGameCtrl.ChangeToFightScene(passId, 0);
    }
}
