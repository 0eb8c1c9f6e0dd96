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

    /// <summary>The line with the camp's next goal.</summary>
    [Bind] private Button CampQuest = null!;

    /// <summary>Marks that line while a tap on it brings back a mission that was put off.</summary>
    [Bind] private Node PutOffSignal = null!;

    public static bool BranchIsDue => PassSerials.OnNormalLine && Passes.GetBranchPassId() >= 1;

    /// <summary>Shows the start button of the pass that is due: a story branch, the normal line or the hard one.</summary>
    public void FreshEnterBtn()
    {
        bool branch = BranchIsDue;
        Btnstart.Node.Active = PassSerials.OnNormalLine && !branch;
        BtnstartHard.Node.Active = !PassSerials.OnNormalLine;
        Btnstartbranch.Node.Active = BranchLevel.Active = branch;
        levelContent.Active = !branch;
        PutOffSignal.Active = Passes.BranchIsPutOff;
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
        if (Passes.GetBranchPassItem() is { isMust: < 1 })
            Panels.OpenPanel(Wndid.ConfirmBranchPassUI);
        else if (PassEntry.CanPay(GeneralConfigConstVal.GAME_CONSUME_ITEMS))
            AfterWeaponTrialOffer(Tables.PassData.Get(Passes.GetBranchPassId()), PayAndStartBranch);
    }

    /// <summary>News is heard in the camp. Its goals are met in story branches: one that was put off comes back, and the map shows the way to any other.</summary>
    private void PursueCampGoal()
    {
        if (Managers.GetCampGuidMgr().GetCurGuidStep() >= 0)
        {
            CommonUI.Current?.ChangeToCampUi();
            return;
        }

        Passes.RecallBranch();
        FreshEnterBtn();
        if (BranchIsDue)
            StartBranch();
        else
            OnLevelDetail();
    }

    private static void PayAndStartBranch()
    {
        if (PassEntry.TryPay(GeneralConfigConstVal.GAME_CONSUME_ITEMS))
            PassEntry.Start(Passes.GetBranchPassId(), countEntry: false);
    }

    private static void StartQueuedPass()
    {
        if (Passes.EnterBranchPass() is >= 1 and var passId)
            PassEntry.Start(passId, countEntry: false);
    }

    private static void AfterWeaponTrialOffer(PassItem? pass, Action start)
    {
        if (IsForTheOwnGun(pass) || !Managers.GetLotteryMgr().IsWeaponTrial(start))
            start();
    }

    /// <summary>A lent gun would take a boss away from the player, or the first fight with a gun that he has just won.</summary>
    private static bool IsForTheOwnGun(PassItem? pass) => pass is { bossLevel: > 0 }
        || Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON]
            .Exists(gun => gun.opencondition is [FilterTypeConstVal.PASS_ID, var won] && won == Passes.GetPassSerial() - 1);

    private void StartLinePass()
    {
        var cost = Inventory.DealItems(GeneralSetting.Texts(PassEntry.CurrentCostSetting), BehaviorTypeConstVal.OPT_GAME_CONSUME);
        if (cost is null || !Inventory.CanReduce(cost))
        {
            ReportLogUtilMediator.SendClickLog(ClickEnum.GAME_NO_ENERGY);
            Panels.OpenPanel(Wndid.EnergyShowPanel);
            return;
        }

        var typed = int.TryParse(InputFieldCmp.Value, out int typedId) ? Passes.GetPassItemById(typedId) : null;
        if ((typed ?? Passes.GetCurPassItem()) is not { } pass)
        {
            FloatingTip.Show(TipStayTuned);
            return;
        }

        if (pass.passType == PassTypeConstVal.Normal && Passes.PowerWarning(pass))
        {
            Panels.OpenPanel(Wndid.PowerWarningUI, pass);
            return;
        }

        AfterWeaponTrialOffer(pass, () =>
        {
            if (Inventory.ReduceItem(cost))
                PassEntry.Start(pass.id, countEntry: typed is null);
        });
    }

    private void BindStartButtons()
    {
        CampQuest.OnClick(PursueCampGoal);
        Btnstart.OnClick(StartGame);
        BtnstartHard.OnClick(StartGame);
        Btnstartbranch.OnClick(StartGame);
    }
}
