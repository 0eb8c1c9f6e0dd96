/*
 * Chooses the start button and leads from a tap to PassEntry.Start. The three buttons share
 * StartGame, which asks BranchIsDue again and goes to the branch or to the current line. Both ways
 * check the cost first, then let the weapon trial offer step in, and take the payment only in the
 * callback that starts the pass. Queued vehicle passes take their own way, without cost or offer.
 */
namespace Grimlet.Game;

// From the start button to the fight.
public sealed partial class MainUi
{
    private const int TipStayTuned = 129004;

    [Bind] private Button Btnstart = null!, BtnstartHard = null!, Btnstartbranch = null!;
    [Bind] private Text StartCost = null!, HardCost = null!, BranchCost = null!;
    [Bind] private Node levelContent = null!, BranchLevel = null!;

    /// <summary>For developers: the id of a pass to start in place of the current one.</summary>
    [Bind] private InputField InputFieldCmp = null!;

    /// <summary>
    /// The hard line never has a branch due, whatever id is waiting.
    /// </summary>
    public static bool BranchIsDue => PassSerials.OnNormalLine && Passes.GetBranchPassId() >= 1;

    /// <summary>Shows the start button of the pass that is due: a story branch, the normal line or the hard one.</summary>
    public void FreshEnterBtn()
    {
        // Exactly one of the three buttons ends up active: the hard one off the normal line, and
        // on it either the branch or the normal one.
        bool branch = BranchIsDue;
        Btnstart.Node.Active = PassSerials.OnNormalLine && !branch;
        BtnstartHard.Node.Active = !PassSerials.OnNormalLine;
        Btnstartbranch.Node.Active = BranchLevel.Active = branch;
        levelContent.Active = !branch;
        StartCost.Value = HardCost.Value = GeneralSetting.Texts(PassEntry.CurrentCostSetting)[1];
        BranchCost.Value = GeneralSetting.Texts(GeneralConfigConstVal.GAME_CONSUME_ITEMS)[1];
    }

    public void StartGame()
    {
        ReportLogUtilMediator.SendClickLog(ClickEnum.MAIN_START_GAME);
        if (BranchIsDue)
            StartBranch();
        else
            StartLinePass();
    }

    /// <summary>Starts one of the queued vehicle passes, which cost nothing and need no gun.</summary>
    public static void OnClickEnterBranchPass()
    {
        ReportLogUtilMediator.SendClickLog(ClickEnum.GAME_SPECIAL_GAME);
        if (Passes.GetData().branchPass.Count > 0)
            StartQueuedPass();
    }

    private static void StartBranch()
    {
        // An optional branch asks for confirmation first. One that must be played goes straight to
        // the payment check.
        if (Passes.GetBranchPassItem() is { isMust: < 1 })
            Panels.OpenPanel(Wndid.ConfirmBranchPassUI);
        else if (PassEntry.CanPay(GeneralConfigConstVal.GAME_CONSUME_ITEMS))
            AfterWeaponTrialOffer(PayAndStartBranch);
    }

    private static void PayAndStartBranch()
    {
        // Paid only now, since the trial offer may come between the check and the start. If the
        // payment fails, nothing starts.
        if (PassEntry.TryPay(GeneralConfigConstVal.GAME_CONSUME_ITEMS))
            PassEntry.Start(Passes.GetBranchPassId(), countEntry: false);
    }

    private static void StartQueuedPass()
    {
        if (Passes.EnterBranchPass() is >= 1 and var passId)
            PassEntry.Start(passId, countEntry: false);
    }

    private static void AfterWeaponTrialOffer(Action start)
    {
        // When the manager answers true, it has been handed the callback and start is not run
        // here. Running it as well could pay and start twice.
        if (!Managers.GetLotteryMgr().IsWeaponTrial(start))
            start();
    }

    private void StartLinePass()
    {
        var cost = Inventory.DealItems(GeneralSetting.Texts(PassEntry.CurrentCostSetting), BehaviorTypeConstVal.OPT_GAME_CONSUME);
        if (cost is null || !Inventory.CanReduce(cost))
        {
            ReportLogUtilMediator.SendClickLog(ClickEnum.GAME_NO_ENERGY);
            Panels.OpenPanel(Wndid.EnergyShowPanel);
            return;
        }

        // Text that is not a number leaves typed null, and the current pass is used.
        var typed = int.TryParse(InputFieldCmp.Value, out int typedId) ? Passes.GetPassItemById(typedId) : null;
        if ((typed ?? Passes.GetCurPassItem()) is not { } pass)
        {
            FloatingTip.Show(TipStayTuned);
            return;
        }

        // Only normal passes are held back by the warning. Nothing has been paid at this point.
        if (pass.passType == PassTypeConstVal.Normal && Passes.PowerWarning(pass))
        {
            Panels.OpenPanel(Wndid.PowerWarningUI, pass);
            return;
        }

        AfterWeaponTrialOffer(() =>
        {
            // The cost worked out above is taken here, and a failed reduction stops the start. A
            // typed pass is not counted as an entry.
            if (Inventory.ReduceItem(cost))
                PassEntry.Start(pass.id, countEntry: typed is null);
        });
    }

    private void BindStartButtons()
    {
        Btnstart.OnClick(StartGame);
        BtnstartHard.OnClick(StartGame);
        Btnstartbranch.OnClick(StartGame);
    }
}
