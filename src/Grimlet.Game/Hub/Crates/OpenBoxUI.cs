/*
 * Presents a reward in a closed box, claims it if it belongs to a quest, then plays the opening.
 * Init decides the way there: quest rewards of GOLD or VEX wait for a choice between the plain
 * amount and a multiple for a video, others open after a short delay. Both ways meet in Claim,
 * which updates m_ItemDTO to what was received before OnOpen draws it. ShowQuest is the entry for
 * level crates and adds the level text and a callback.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>
/// Hands over one reward in a box that shakes and opens. Its argument is the reward; with a quest's id in <c>param3</c> the box claims
/// that quest, and otherwise it only shows what has been granted already.
/// </summary>
public sealed class OpenBoxUI : BaseUi
{
    private const int m_ADTimes = 3;
    private const int m_ADVEXTimes = 2;
    private const int TipTriple = 4140;
    private const int TipDouble = 4148;
    private const int TipLevelReward = 10097;
    private const float AutoOpenDelay = 0.8f;
    private const float ReadingSeconds = 3f;

    [Bind] private Image m_Bg = null!, m_ConsumeIcon = null!, m_CmIcon = null!, m_CmIconAd = null!;
    [Bind] private Text m_ConsumeValue = null!, m_CmNum = null!, m_CmNumAd = null!, m_ConsumeName = null!, m_Btn2txt = null!, m_levelTipsText = null!;
    [Bind] private Node m_UI_openbox = null!, m_UI_openbox_white = null!, m_UI_openbox_purple = null!;
    [Bind(".")] private RewardBox m_Box = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_Continue = null!;

    private ItemDTO m_ItemDTO = new();
    private Action? m_ReceiveAct;
    private bool m_OffersChoice;

    /// <summary>
    /// Zero means that no quest is attached and Claim has nothing to ask the quest manager for.
    /// </summary>
    private int QuestId => (int)m_ItemDTO.param3;

    private int VideoTimes => m_ItemDTO.itemId == VEX ? m_ADVEXTimes : m_ADTimes;

    /// <summary>Opens the crate of a level quest; <paramref name="received"/> runs when its reward has been claimed.</summary>
    public static void ShowQuest(int questId, Action? received = null)
    {
        var quest = Tables.QuestData[questId];
        var reward = new ItemDTO((int)quest.award[0], quest.award[1], BehaviorTypeConstVal.OPT_LEVEL_DETAIL) { param3 = questId };
        RewardFlight.HoldCounter(reward.itemId);
        Panels.OpenPanel(Wndid.OpenBoxUI, reward);

        // Tip and callback can be set after opening, because Init never claims directly: the
        // earliest claim comes from a button or the delay.
        var box = Panels.GetOpenPanelCompent<OpenBoxUI>(Wndid.OpenBoxUI);
        box?.ShowLevelTip((int)quest.condition[1]);
        box?.SetCloseAct(received);
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is not ItemDTO reward)
        {
            TouchClose();
            return;
        }

        m_ItemDTO = reward;
        ShowBox(Tables.ItemData.Get(reward.itemId));
        // The "or" belongs to the pattern, so this reads as a quest id and either of the two
        // items; VEX without a quest offers no choice.
        m_OffersChoice = QuestId > 0 && reward.itemId is GOLD or VEX;
        m_Btn1.Node.Active = m_Btn2.Node.Active = m_OffersChoice;
        if (m_OffersChoice)
            ShowChoice(Tables.ItemData[reward.itemId]);
        else
            After(AutoOpenDelay, () => Claim(1));
    }

    public void ShowLevelTip(int level)
    {
        m_levelTipsText.Value = Tip.Text(TipLevelReward, level);
        m_levelTipsText.Node.Active = true;
    }

    /// <summary>
    /// Despite the parameter's name, the action runs when a quest is claimed, before the box opens.
    /// Closing without a claim does not run it.
    /// </summary>
    public void SetCloseAct(Action? closeAct) => m_ReceiveAct = closeAct;

    public void SetBgFull() => m_Bg.Rect.AnchoredPosition = Vector2.Zero;

    public override void TouchClose()
    {
        Events.Broadcast(MsgIds.UIFresh);
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(OnClick1);
        m_Btn2.OnClick(OnClick3);
        m_Continue.OnClick(TouchClose);
    }

    private void ShowBox(ItemItem? item)
    {
        ShowContents();
        m_Box.DressFor(item);
        m_UI_openbox_white.Active = m_ItemDTO.itemId == ENERGY;
        m_UI_openbox_purple.Active = m_ItemDTO.itemId == VEX;
        m_UI_openbox.Active = m_ItemDTO.itemId is not (ENERGY or VEX);
    }

    private void ShowChoice(ItemItem item)
    {
        m_Btn2txt.Tip = item.id == VEX ? TipDouble : TipTriple;
        m_CmNum.Value = UiTools.FormateMoney(m_ItemDTO.num);
        // Shows the amount that a finished video would pay: 100 GOLD reads as 300, 100 VEX as 200.
        m_CmNumAd.Value = UiTools.FormateMoney(m_ItemDTO.num * VideoTimes);
        m_CmIcon.SetSprite(item.image_icon);
        m_CmIconAd.SetSprite(item.image_icon);
    }

    /// <summary>
    /// Runs twice, before the opening and again after the claim, since amount and item may have
    /// changed in between. An item missing from the table still gets a picture, by a path built
    /// from its id.
    /// </summary>
    private void ShowContents()
    {
        var item = Tables.ItemData.Get(m_ItemDTO.itemId);
        m_ConsumeValue.Value = "×" + UiTools.FormateMoney(m_ItemDTO.num);
        m_ConsumeIcon.SetSprite(item?.image_grow ?? Tip.Format(CommonResourceConstVal.RESOURCE_PATH, m_ItemDTO.itemId));
        m_ConsumeName.Tip = item?.sourceLanguage ?? 0;
        if (item is null || !ItemTypeConstVal.GemTypeMap.Contains(item.showtype))
            return;

        // Gems are drawn by a node of their own under the icon, so the icon's sprite is emptied to
        // keep the two from overlapping.
        m_ConsumeIcon.Sprite = null;
        GemNode.ShowUnder(m_ConsumeIcon.Node, item.id);
    }

    private void OnClick1()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.LEVEL_DETAIL_AWARD_NORMAL);
        Claim(1);
    }

    private void OnClick3()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.LEVEL_DETAIL_AWARD_AD);
        AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.LEVEL_DETAIL_THREE);
    }

    /// <summary>
    /// Without a positive result nothing is claimed and both buttons stay, so the player can still
    /// take the plain amount.
    /// </summary>
    private void CompleteAd(bool result)
    {
        if (result)
            Claim(VideoTimes);
    }

    /// <summary>
    /// A refused quest closes the panel with neither the callback nor the opening. Without a quest
    /// nothing is claimed and the method only goes on to the opening.
    /// </summary>
    private void Claim(int times)
    {
        if (QuestId > 0)
        {
            // The quest manager has told the player why it refuses.
            if (!Managers.GetQuestMgr().ReceiveQuest(QuestId, times, BehaviorTypeConstVal.OPT_LEVEL_DETAIL))
            {
                TouchClose();
                return;
            }

            m_ReceiveAct?.Invoke();
            // Cleared after its run, so the callback fires once at most.
            m_ReceiveAct = null;
        }

        // Multiplied only after the manager has accepted the claim, so that the opened box shows
        // what was paid: 100 taken three times becomes 300.
        m_ItemDTO.num *= times;

        // A mystery gem is no longer one.
        if (Arrivals.AsReceived([m_ItemDTO]) is [var received])
            m_ItemDTO = received;
        // The quest is paid by now; if the panel is no longer open, only the animation is left
        // out.
        if (IsOpen)
            OnOpen();
    }

    private void OnOpen()
    {
        m_Btn1.Node.Active = m_Btn2.Node.Active = false;
        ShowContents();
        // Whoever chose has already read the amounts, so the panel closes after the opening;
        // otherwise LetRead leaves time to look.
        m_Box.Open(m_ItemDTO, m_ItemDTO.itemId == GOLD ? AudioConfig.Coin_Box : AudioConfig.Box, m_OffersChoice ? TouchClose : LetRead);
    }

    /// <summary>Who has not chosen the reward sees it here for the first time.</summary>
    private void LetRead()
    {
        // Button and timer both end in TouchClose, so the player can cut the wait short.
        m_Continue.Node.Active = true;
        After(ReadingSeconds, TouchClose);
    }
}
