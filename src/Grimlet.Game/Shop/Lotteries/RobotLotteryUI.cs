/*
 * Shows one slot machine at a time, with its tickets, robot chips and jackpot, and handles
 * everything around the spin: tabs, ticket shop, rules, films and the exchange of chips for the
 * robot. m_CurRobotIndex selects the machine, and Rules, Machine and Price are looked up through
 * it at each use, so UpdateRobotUi sets it before drawing anything. Handlers registered through
 * WhenIdle do nothing while a spin or an uncollected win is pending. The exchange runs from
 * OnRobotConvertBtn through two windows to CheckIsAddDiamondCount, which lets the jackpot count up
 * at the end.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The two robot slot machines, one at a time. The rules of a spin are <see cref="RobotLotteryMgr"/>'s.</summary>
public sealed partial class RobotLotteryUI : BaseUi
{
    private const int TipHeldOfNeeded = 10114;
    private const int TipChipsShort = 10995;
    private const int TipChipsLeftOver = 10996;

    [Bind("RobotItemBtn")] private Button[] m_Tabs = [];
    [Bind] private Button BackBtn = null!, RuleBtn = null!, RobotLotteryRuleClose = null!, ShopBtn = null!, RobotLotteryShopClose = null!;
    [Bind] private Button ShopBuy1Btn = null!, ShopBuy2Btn = null!, RobotConvertBtn = null!, RobotGrayBtn = null!, ChipRuleBtn = null!;
    [Bind] private Button RobotVideoOpen = null!, VideoUIBtnClose = null!, RobotShowClose = null!, ConvertTipsBtn = null!;
    [Bind] private Node RobotNode = null!, RuleUI = null!, ShopUI = null!, RobotShow = null!, ConvertTips = null!, VideoUI = null!;
    [Bind] private Image RobotProgressImg = null!, RobotChipIcon = null!, SpinTicket = null!;
    [Bind] private PriceTag SpinNum = null!;
    [Bind] private Image ItemsIcon = null!, ConvertTipsChipIcon = null!;
    [Bind] private Text RobotScheduleTxt = null!, ItemsNum = null!;
    [Bind] private Text ShopPrice1 = null!, ShopPrice2 = null!, ShopTen = null!;
    [Bind] private Text ConvertTipsChipNum = null!, ConvertTipsVexNum = null!;
    [Bind] private RobotFilm RobotVideo = null!, RobotVideoTips = null!;
    [Bind] private ItemShowNode RobotWon = null!;
    [Bind] private JackpotCounter DiamondNode = null!;

    /// <summary>
    /// Change it through UpdateRobotUi alone, as the reels, icons and jackpot on show all belong to
    /// this machine.
    /// </summary>
    private RobotLotteryIndex m_CurRobotIndex;

    private static RobotLotteryMgr Machines => Managers.GetRobotLotteryMgr();

    private RobotMachineRules Rules => Machines.GetRules(m_CurRobotIndex);

    private RobotLotteryItem Machine => Machines.GetRobotLotteryItem(m_CurRobotIndex);

    private bool IsExchanged => Machine.m_IsExchange == 1;

    private bool IsFirstMachine => m_CurRobotIndex == RobotLotteryIndex.OneRobot;

    private ItemDTO Price => new(Rules.PriceItemId, Rules.Price, BehaviorTypeConstVal.ROBOTLOTTERYCONSUME);

    /// <summary>
    /// Rewards of a spin that was not collected are shown on the way out; after a collect the list
    /// is null and nothing is shown.
    /// </summary>
    public override void Release()
    {
        Arrivals.ShowInTurn(m_AllRewardItemDTO ?? []);
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        // A tab's position is cast straight to RobotLotteryIndex, so the tabs have to stand in the
        // order of the enum's values.
        foreach (var (index, tab) in m_Tabs.Index())
            WhenIdle(tab, () => UpdateRobotUi((RobotLotteryIndex)index));
        WhenIdle(BackBtn, TouchClose);
        WhenIdle(RuleBtn, OnRuleBtn);
        WhenIdle(RobotLotteryRuleClose, OnRuleCloseBtn);
        WhenIdle(ShopBtn, OnShopBtn);
        WhenIdle(RobotLotteryShopClose, OnShopCloseBtn);
        WhenIdle(SpinBtn, OnSpinBtn);
        WhenIdle(RobotConvertBtn, OnRobotConvertBtn);
        OfferTickets(ShopBuy1Btn, ShopPrice1, ROBOTLOTTERYPURCHASEITEMNUM1);
        OfferTickets(ShopBuy2Btn, ShopPrice2, ROBOTLOTTERYPURCHASEITEMNUM10);
        ShopTen.Value = Tip.Text(CommonTips.TipTimes, Machines.TicketsInPack(RobotLotteryMgr.BigPack));
        // Not registered through WhenIdle: a visible collect button makes IsIdle false, so its own
        // tap would be ignored and the screen would stay blocked.
        CollectBtn.OnClick(OnCollectBtn);
        RobotGrayBtn.OnClick(OnRobotGrayBtn);
        ChipRuleBtn.OnClick(OnChipRuleBtnBtn);
        RobotVideoOpen.OnClick(OnRobotVideoNode);
        VideoUIBtnClose.OnClick(() => VideoUI.Active = false);
        // Closing the robot's window opens the one about leftover chips, whose own button then
        // starts the jackpot count.
        RobotShowClose.OnClick(() => (RobotShow.Active, ConvertTips.Active) = (false, true));
        ConvertTipsBtn.OnClick(OnConvertTipsBtn);
        Listeners.Add(MsgIds.RobotLotteryBuyKey, OnRobotLotteryBuyKey);
        UpdateRobotUi(RobotLotteryIndex.OneRobot);
    }

    private static string IconOf(int itemId) => Tables.ItemData[itemId].image_icon;

    /// <summary>
    /// IsIdle is tested at the tap and not at registration, so one handler is ignored during a spin
    /// and works again after it.
    /// </summary>
    private void WhenIdle(Button button, Action action) => button.OnClick(() =>
    {
        if (IsIdle)
            action();
    });

    private void OfferTickets(Button buy, Text price, string productSetting)
    {
        var product = OrbisPurchaseUtilsPlugin.FindByKey(GeneralSetting.Text(productSetting));
        // A product that is not found leaves the price blank.
        price.Value = product?.price ?? "";
        WhenIdle(buy, () => AdPurchaseMediator.Buy(product));
    }

    private void UpdateRobotUi(RobotLotteryIndex index)
    {
        m_CurRobotIndex = index;
        // Each tab shows the robot of its own machine, so the rules are fetched by the tab's
        // number and not through Rules.
        foreach (var (number, tab) in m_Tabs.Index())
        {
            tab.Node.Child("Selected").Active = number == (int)index;
            tab.Node.GetInChildren<ItemShowNode>()!.SetUiInfo(Machines.GetRules((RobotLotteryIndex)number).RobotItemId);
        }

        RobotVideo.Play(Rules.RobotItemId);
        // Set at once, without counting up, since the amount shown before may belong to the other
        // machine.
        DiamondNode.Show(Machine.m_DiamondCount);
        SpinTicket.SetSprite(IconOf(Rules.PriceItemId));
        ItemsIcon.SetSprite(IconOf(Rules.PriceItemId));
        BuildReels();
        UpdateHoldings();
    }

    /// <summary>
    /// Called after a switch of machine, a collect and an exchange, the points where chips, tickets
    /// or the exchanged state can differ from what is on show.
    /// </summary>
    private void UpdateHoldings()
    {
        DiamondNode.Node.Active = IsExchanged;
        UpdateRobotVideoNode();
        UpdateSpinTicket();
    }

    private void UpdateRobotVideoNode()
    {
        int chips = (int)Inventory.GetItem(Rules.ChipItemId);
        // The progress towards the robot gives way to the jackpot once the machine is exchanged.
        RobotNode.Active = !IsExchanged;
        RobotChipIcon.SetSprite(IconOf(Rules.ChipItemId));
        // The cast keeps the fraction that integer division would drop: 30 chips of a needed 120
        // fill 0.25 of the bar, not 0.
        RobotProgressImg.Fill = (float)chips / Rules.ChipsForRobot;
        RobotScheduleTxt.Value = Tip.Text(TipHeldOfNeeded, chips, Rules.ChipsForRobot);
        // Exactly one of the two buttons shows: with 119 chips of 120 the gray one, which explains
        // the shortage, and from 120 on the real one.
        RobotConvertBtn.Node.Active = chips >= Rules.ChipsForRobot;
        RobotGrayBtn.Node.Active = chips < Rules.ChipsForRobot;
    }

    private void UpdateSpinTicket()
    {
        double have = Inventory.GetItem(Rules.PriceItemId);
        SpinNum.Show(Price, Tip.Text(CommonTips.TipTimes, Rules.Price));
        // A price in VEX has its holdings shortened by FormateMoney, while other tickets are shown
        // as a plain number.
        ItemsNum.Value = Rules.PriceItemId == SpecialItemIdConstVal.VEX ? UiTools.FormateMoney(have) : $"{have}";
    }

    private void OnRobotConvertBtn()
    {
        // A refused exchange changes nothing on the screen.
        if (!Machines.CashLotteryReward(m_CurRobotIndex, out int residue))
            return;

        ConvertTipsChipNum.Value = Tip.Text(TipChipsLeftOver, residue);
        // Leftover chips are worth JackpotPerChip each: 5 left at a rate of 10 would read as 50.
        ConvertTipsVexNum.Value = Tip.Text(CommonTips.TipTimes, residue * Rules.JackpotPerChip);
        ConvertTipsChipIcon.SetSprite(IconOf(Rules.ChipItemId));
        RobotWon.SetUiInfo(Rules.RobotItemId);
        RobotShow.Active = true;
        // An exchanged machine has one symbol more, so the reels are rebuilt along with the
        // holdings.
        BuildReels();
        UpdateHoldings();
    }

    private void OnConvertTipsBtn()
    {
        ConvertTips.Active = false;
        CheckIsAddDiamondCount();
    }

    private void CheckIsAddDiamondCount()
    {
        // Also runs as the callback of the reward window, by which time this screen may be closed,
        // hence the test of IsOpen. A machine that is not exchanged shows no jackpot to count.
        if (IsOpen && IsExchanged)
            DiamondNode.CountTo(Machine.m_DiamondCount);
    }

    private void OnChipRuleBtnBtn()
    {
        if (Tables.ItemData.Get(Rules.RobotItemId) is not { } robot)
            return;

        Panels.OpenPanel(Wndid.WeaponPetMsgUI, robot.name);
        // ShowCollectState acts on the panel just opened, so OpenPanel has to come first; when no
        // such panel is found the call is skipped.
        Panels.GetOpenPanelCompent<WeaponPetMsgUI>(Wndid.WeaponPetMsgUI)?.ShowCollectState();
    }

    private void OnRobotVideoNode()
    {
        VideoUI.Active = true;
        // The captions are picked by machine, and Play starts them from the beginning at each
        // opening.
        RobotVideoTips.Play(
            Rules.RobotItemId, GeneralSetting.IntPairs(IsFirstMachine ? ROBOTLOTTERYVIDEOCAPTIONS1 : ROBOTLOTTERYVIDEOCAPTIONS2));
    }

    /// <summary>The delivery has granted the tickets already.</summary>
    private void OnRobotLotteryBuyKey(int num)
    {
        // Tickets belong to the first machine, so its rules name the item even when the second
        // machine is on show.
        int ticket = Machines.GetRules(RobotLotteryIndex.OneRobot).PriceItemId;
        CommonGetItemUI.Show([new ItemDTO(ticket, Machines.TicketsInPack(num), BehaviorTypeConstVal.ROBOTLOTTERYBUYKEY)]);
        // Redraws the ticket count of the machine on show, which does not change if that machine
        // is paid for with another item.
        UpdateSpinTicket();
    }

    private void OnRuleBtn() => RuleUI.Active = true;

    private void OnRuleCloseBtn() => RuleUI.Active = false;

    private void OnShopBtn() => ShopUI.Active = true;

    private void OnShopCloseBtn() => ShopUI.Active = false;

    private static void OnRobotGrayBtn() => FloatingTip.Show(TipChipsShort);
}
