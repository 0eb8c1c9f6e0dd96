namespace Grimlet.Tools;

/// <summary>
/// Answers whatever pops up as a thrifty player does: it takes what is free, confirms what it asked for and leaves the rest.
/// </summary>
public sealed class PopupAnswers(GameDriver game)
{
    /// <summary>Panels that ask nothing.</summary>
    private static readonly HashSet<string> s_backdrops =
    [
        Wndid.LogoPanel, Wndid.CommonPanel, Wndid.RewardEffectUi, Wndid.EmptyPage, Wndid.FightPanel, Wndid.FightPlotUI,
        Wndid.FightNpcPlotUi,
        Wndid.MainPanel, Wndid.WeaponPanel, Wndid.SkillUI, Wndid.ShopPanel, Wndid.CampsiteUI,
    ];

    /// <summary>
    /// The buttons to try on a panel, best first. Without any, it is waited out; a panel that is not listed gets the back key.
    /// </summary>
    private static readonly Dictionary<string, string[]> s_buttons = new()
    {
        [Wndid.DialogueUI] = ["BgBtn"],
        [Wndid.FightBuffUI] = ["GiveUp"],
        [Wndid.AdModeUi] = ["Btn1"],
        [Wndid.FightRespawnPanel] = [],
        [Wndid.FightWinPanel] = ["TapArea"],
        [Wndid.FightLosePanel] = ["TapArea"],
        [Wndid.FightWin_camp] = ["TapArea"],
        [Wndid.FightLose_camp] = ["TapArea"],
        [Wndid.FightResultPanel] = ["BoxPageBtn2", "Btn3", "Btnnormal", "Btn2"],
        [Wndid.FightResult_camp] = ["Btn2"],
        [Wndid.OpenBoxUI] = ["Btn1"],
        [Wndid.CampCoinBox] = ["Btn1"],
        [Wndid.OfflinePanel] = ["AdBtn"],
        [Wndid.GetRewardUI] = ["Btn1"],
        [Wndid.GetRewardUI2] = ["Btn"],
        [Wndid.Naming] = ["OkBtn"],
        [Wndid.PowerWarningUI] = ["Btn1"],
        [Wndid.ConfirmBranchPassUI] = ["Confirm"],
        [Wndid.ConfirmCampFightUI] = ["GiveUpBtn"],
        [Wndid.ConfirmBreakthroughUI] = ["Confirm"],
        [Wndid.ConfirmStepUpUI] = ["Confirm"],
        [Wndid.ConfirmCommonUI] = ["Confirm"],
        [Wndid.WeaponGunMsgUI] = ["EquipBtn", "CancleEquipBtn"],
        [Wndid.NewGunTrial] = ["GiveUpBtn"],
    };

    /// <summary>Deals with one thing that stands in the player's way; false if there is none.</summary>
    public bool Answer()
    {
        if (game.App.gGameCtrl.GetHasGlobalTouchMask())
            return game.App.CurScene is not FightScene;

        if (game.App.gGameCtrl.GameGuideMgr.Target is { } shown)
        {
            game.TryTap(shown);
            return true;
        }

        var popups = game.App.gUiMgr.OpenPanels.Reverse().Where(panel => !s_backdrops.Contains(panel.GetName())).ToList();
        return popups.Exists(TryAnswer) || popups.Count > 0;
    }

    private bool TryAnswer(BaseUi popup)
    {
        if (s_buttons.TryGetValue(popup.GetName(), out string[]? names))
            return names.SelectMany(name => Buttons(popup, name)).ToList().Exists(game.TryTap);

        if (popup == game.App.gUiMgr.GetTopRespondEscapeUi(UIInfo.PopupLevel))
        {
            game.PressBack();
            return true;
        }

        return popup.Node.GetAllInChildren<Button>().Find(IsWayOut) is { } wayOut && game.TryTap(wayOut.Node);
    }

    private static bool IsWayOut(Button button) => button.Node.Name.Contains("Close", StringComparison.OrdinalIgnoreCase);

    private static IEnumerable<Node> Buttons(BaseUi popup, string name) =>
        popup.Node.GetAllInChildren<Button>()
            .Where(button => button.Interactable && button.Node.Name == name).Select(button => button.Node);
}
