namespace Grimlet.Tools;

/// <summary>
/// Answers whatever pops up as a thrifty player does: it takes what is free, confirms what it asked for and leaves the rest.
/// </summary>
public sealed class PopupAnswers(GameDriver game)
{
    /// <summary>The buttons that give something for nothing or for a video, where one who takes all taps each of them once.</summary>
    private static readonly Dictionary<string, string[]> s_gifts = new()
    {
        [Wndid.FightResultPanel] = ["BoxPageBtn1", "Btn3", "Btn1", "Btn10"],
        [Wndid.FightResult_camp] = ["Btn3", "Btn1"],
        [Wndid.OpenBoxUI] = ["Btn2"],
        [Wndid.CampCoinBox] = ["Btn2"],
        [Wndid.GetRewardUI] = ["Btn2"],
        [Wndid.GetRewardUI2] = ["Btn2"],
        [Wndid.MailUI] = ["MailItemUI"],
        [Wndid.MailDetailUI] = ["BtnReceive"],
        [Wndid.SevenDayPanel] = ["AdBtn", "NormalBtn"],
        [Wndid.HD_SevenDaysReward] = ["BtnCollect"],
        [Wndid.PassReward] = ["BtnReward"],
        [Wndid.RewardThat] = ["GetBtn"],
        [Wndid.GemBuyActive] = ["ShopVexItemUI1"],
        [Wndid.CampTaskDetails] = ["Btn"],
        [Wndid.ChallengeEntranceUI] = ["enterBtn1"],
        [Wndid.AdModeUi] = ["AdBtn"],
        [Wndid.EvilTurnTableUI] = ["BoxPageBtn1"],
    };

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
        [Wndid.FastFightUI] = ["BtnC"],
        [Wndid.AdModeUi] = ["Btn1"],
        [Wndid.FightRespawnPanel] = [],
        [Wndid.FightWinPanel] = ["TapArea"],
        [Wndid.FightLosePanel] = ["TapArea"],
        [Wndid.FightWin_camp] = ["TapArea"],
        [Wndid.FightWin_Challenge] = ["CloseBtn1", "CloseBtn2"],
        [Wndid.FightLose_Challenge] = ["TapArea"],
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
        [Wndid.RoadTripUI] = ["Confirm"],
        [Wndid.WeaponGunMsgUI] = ["EquipBtn", "CancleEquipBtn", "CloseBtn"],
        [Wndid.NewGunTrial] = ["GiveUpBtn"],
        [Wndid.RewardThat] = ["Btn1"],
        [Wndid.EvilFightWin] = ["TapArea"],
        [Wndid.EvilTurnTableUI] = ["BoxPageBtn2", "LuckBuyBtn", "CloseBtn", "WaiveBtn"],
    };

    private readonly HashSet<Node> _claimed = [];

    /// <summary>Whether he also claims whatever a panel has to give, and tries the videos that pay.</summary>
    public bool TakesGifts { get; set; }

    /// <summary>Whether he goes back on what he asked for. Agreeing can cost something or start a fight.</summary>
    public bool Declines { get; init; }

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
        if (popups.Count == 0)
            _claimed.Clear();
        return popups.Exists(popup => (TakesGifts && TryClaim(popup)) || TryAnswer(popup)) || popups.Count > 0;
    }

    private bool TryClaim(BaseUi popup) => s_gifts.TryGetValue(popup.GetName(), out string[]? names)
        && names.SelectMany(name => Buttons(popup, name)).Where(IsGift).ToList().Exists(button => game.TryTap(button) && _claimed.Add(button));

    private bool IsGift(Node button) => !_claimed.Contains(button) && button.GetInParents<CampTaskRow>() is not { ShowIndex.Group: > 0 };

    private bool TryAnswer(BaseUi popup)
    {
        bool declined = Declines && popup is ActionConfirmation or ConfirmBranchPassUI;
        if (!declined && s_buttons.TryGetValue(popup.GetName(), out string[]? names))
        {
            // Who needs no videos is offered the raised reward alone.
            return names.SelectMany(name => Buttons(popup, name)).ToList().Exists(game.TryTap)
                || (game.Data.GetMiscMgr().HasAdMonthCard() && TryClaim(popup));
        }

        if (popup == game.App.gUiMgr.GetTopRespondEscapeUi(UIInfo.PopupLevel))
        {
            // A win on the slot machine keeps the player there until he has collected it.
            if (!Buttons(popup, "CollectBtn").ToList().Exists(game.TryTap))
                game.PressBack();
            return true;
        }

        return popup.Node.GetAllInChildren<Button>().Find(IsWayOut) is { } wayOut && game.TryTap(wayOut.Node);
    }

    private static bool IsWayOut(Button button) => button.Node.Name.Contains("Close", StringComparison.OrdinalIgnoreCase);

    /// <summary>The rows of a list are named after their sample, with a number.</summary>
    private static bool IsRow(string name, string sample) => sample.EndsWith("UI", StringComparison.Ordinal)
        && name.StartsWith(sample, StringComparison.Ordinal);

    private static IEnumerable<Node> Buttons(BaseUi popup, string name) =>
        popup.Node.GetAllInChildren<Button>()
            .Where(button => button.Interactable && (button.Node.Name == name || IsRow(button.Node.Name, name))).Select(button => button.Node);
}
