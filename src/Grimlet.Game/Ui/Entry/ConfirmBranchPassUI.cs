/*
 * Lets the player enter the due story branch for the normal entry price or put it off. Confirming
 * goes through PassEntry, which takes the cost before it starts the fight; delaying changes the
 * state in Passes first and then refreshes the main panel, so that its enter button is drawn from
 * the new state.
 */
namespace Grimlet.Game;

/// <summary>Offers the story branch that is due: now, or further down the line.</summary>
public sealed class ConfirmBranchPassUI : BaseUi
{
    private const int TipComesBack = 145051;

    [Bind] private Button m_Close = null!, m_DelayBtn = null!, m_Confirm = null!;
    [Bind] private Text m_confirmtxt = null!, m_ComesBack = null!, m_Price = null!;

    protected override void InitOnceInfo()
    {
        m_Close.OnClick(TouchClose);
        m_Confirm.OnClick(EnterBranchPass);
        m_DelayBtn.OnClick(DelayEnterPass);

        // After the last pass there is no later.
        m_DelayBtn.Node.Active = m_ComesBack.Node.Active = !Passes.GetHasPassedMaxPass();
        // Counts the current pass too, and caps the promised delay: with a last id of 100 and
        // current pass 99, 2 are left, so a setting of 5 shows 2.
        int levelsLeft = Tables.m_MaxNormalId - Passes.GetCurPassId() + 1;
        m_ComesBack.Value = Tip.Text(TipComesBack, Math.Min(levelsLeft, GeneralSetting.Int(GeneralConfigConstVal.NUMBER_OFDELAY_PASS)));
        m_Price.Value = GeneralSetting.Texts(GeneralConfigConstVal.GAME_CONSUME_ITEMS)[1];
        if (Passes.GetBranchPassItem() is { } branch)
            m_confirmtxt.Tip = branch.tipsId;
    }

    private static void EnterBranchPass()
    {
        if (PassEntry.TryPay(GeneralConfigConstVal.GAME_CONSUME_ITEMS))
            PassEntry.Start(Passes.GetBranchPassId(), countEntry: false);
    }

    private void DelayEnterPass()
    {
        Passes.DelayBranchPass();
        Panels.GetPanelCompent<MainUi>(Wndid.MainPanel)?.FreshEnterBtn();
        Events.Broadcast(MsgIds.UIFresh);
        TouchClose();
    }
}
