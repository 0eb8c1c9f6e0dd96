/*
 * Takes one draw at a time through the stages Idle, Drawing, Picking and Opening. OpenSelectBox
 * starts it, after a purchase message, from the confirm button when the next draw is paid for, or
 * at once when a draw is owed. LotteryDraw.Grant settles and records the prize when the light
 * stops, before a box is picked, so the choice of box has no bearing on the prize. m_Won carries
 * the prize until ShowPrize or Release presents it.
 */
namespace Grimlet.Game;

/// <summary>The new-gun lottery: eight prizes, each draw takes one away, and the player picks the box that it comes out of.</summary>
public sealed class LotteryUI : BaseUi
{
    private const int TipFree = 10075;
    private const int TipEnded = 10134;
    private const int TipTimeLeft = 4186;
    private const int TipLaterPrices = 136223;
    private const float DrawSeconds = 3.25f;

    // The light that runs round the prizes: seconds for a step, and what each step gains on the one before.
    private const float SlowestStep = 0.24f;
    private const float FastestStep = 0.08f;
    private const float StepGain = 0.015f;
    private const int StepsPerRattle = 5;
    private const string StepSound = "Ui/Tick";

    [Bind] private Button m_CloseBtn = null!, m_rule = null!, m_EvilDescUIClose = null!, m_OpenBtn = null!;
    [Bind] private Button m_BuyKeyConfirm = null!, m_BuyKeyCancel = null!;
    [Bind] private Text m_time = null!, m_Price = null!, m_BuyKeyPrice = null!, m_tips = null!;
    [Bind] private Node m_RuleUI = null!, m_BuyKey = null!, m_SelectBoxNode = null!, m_GrayBtn = null!;
    [Bind] private Node m_box1 = null!, m_box2 = null!;
    [Bind("item")] private ItemShowNode[] m_ItemObjs = [];
    [Bind("Pick")] private LotteryUI_box[] m_Box = [];
    [Bind] private ItemDetailBubble m_Bubble = null!;

    /// <summary>What the player has won but not seen yet.</summary>
    private List<ItemDTO> m_Won = [];
    /// <summary>
    /// Guards the flow: a draw starts from Idle, and a box can be opened in Picking alone.
    /// </summary>
    private Stage m_Stage;
    private Routine? m_Chase;

    private enum Stage { Idle, Drawing, Picking, Opening }

    private static LotteryMgr Lottery => Managers.GetLotteryMgr();

    private static Lottery_dataItem? NextRound => Lottery.NextRound;

    /// <summary>
    /// Closing in the middle of a draw makes that draw here, so that the player still gets it. A
    /// prize granted but not yet shown is presented now, and one already shown has been cleared
    /// from m_Won.
    /// </summary>
    public override void Release()
    {
        if (m_Stage == Stage.Drawing)
            m_Won = LotteryDraw.Grant();
        Arrivals.ShowInTurn(m_Won);
        Lottery.CheckResetData(0);
        Events.Broadcast(MsgIds.UIFresh);
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        Listeners.Add(MsgIds.LotteryBuyBoxSucceed, OpenSelectBox);
        m_CloseBtn.OnClick(TouchClose);
        m_rule.OnClick(Onrule);
        m_EvilDescUIClose.OnClick(OnEvilDescUIClose);
        m_OpenBtn.OnClick(OnOpenBtn);
        m_BuyKeyCancel.OnClick(OnBuyKeyCancelBtn);
        m_BuyKeyConfirm.OnClick(OnBuyKeyConfirmBtn);
        // Boxes are numbered from 1, as in the lottery's record of opened boxes.
        foreach (var (index, box) in m_Box.Index())
            box.Init(index + 1, () => SelectBoxUi(box));

        UpdateDynamic();
        EverySecond(UpdateTimeUi);
        // A draw that was paid for but not made starts as soon as the screen opens.
        if (Lottery.HasOwedDraw)
            OpenSelectBox();
    }

    private static string PriceOf(Lottery_dataItem? round) => OrbisPurchaseUtilsPlugin.FindByKey(round?.lotteryPurchase)?.price ?? "";

    /// <summary>
    /// Redraws the prizes and the price. The "gray" marks set here also tell ChaseLight which
    /// prizes are left, so this must run before a draw starts.
    /// </summary>
    private void UpdateDynamic()
    {
        foreach (var content in Tables.Lottery_content.items.Where(content => content.rewardPos <= m_ItemObjs.Length))
        {
            // rewardPos counts from 1 and m_ItemObjs from 0, so position 8 is slot 7; positions
            // beyond the slots were filtered out above.
            var slot = m_ItemObjs[content.rewardPos - 1];
            bool isWon = Lottery.IsAcquireId(content.lotteryID);
            // A prize already won is shown as the table has it, while one still to win is shown as
            // what the player would receive for it.
            slot.SetUiInfo(isWon ? LotteryDraw.PrizeOf(content) : Inventory.WouldReceive(LotteryDraw.PrizeOf(content)));
            slot.Node.Child("gray").Active = isWon;
            m_Bubble.Explain(slot);
        }

        m_box1.Active = m_OpenBtn.Node.Active = NextRound is not null;
        m_box2.Active = m_GrayBtn.Active = NextRound is null;
        m_OpenBtn.Label!.Node.Active = m_BuyKeyConfirm.Label!.Node.Active = !Lottery.NextIsPaidFor;
        m_Price.Value = m_BuyKeyPrice.Value = Lottery.NextIsPaidFor ? Tip.Text(TipFree) : PriceOf(NextRound);
        // The next draw is round m_LotteryCount + 1, so + 2 is the one after it. With three draws
        // made, round 4 is on offer and the hint quotes rounds 5 and last.
        var followingRound = Tables.Lottery_data.Get(Lottery.GetData().m_LotteryCount + 2);
        var lastRound = Tables.Lottery_data.items[^1];
        // The hint is left out when the round after next is missing or is itself the last, as it
        // would then name one price twice.
        m_tips.Node.Active = followingRound is not null && followingRound != lastRound;
        m_tips.Value = Tip.Text(TipLaterPrices, PriceOf(followingRound), PriceOf(lastRound));
    }

    private void UpdateTimeUi()
    {
        double remaining = Lottery.m_ActivityEndTime - NowMills;
        m_time.Node.Active = ActivityCountdown.IsWorthShowing(Lottery.m_ActivityEndTime);
        m_time.Value = remaining <= 0 ? Tip.Text(TipEnded) : Tip.Text(TipTimeLeft, Tables.GetTimeLongInCurLanguageOut(remaining));
    }

    private void OnBuyKeyConfirmBtn()
    {
        m_BuyKey.Active = false;
        // A draw that is already paid for starts without a purchase; otherwise the draw starts
        // later, when LotteryBuyBoxSucceed arrives.
        if (Lottery.NextIsPaidFor)
            OpenSelectBox();
        else if (m_Stage == Stage.Idle && NextRound is { } round)
            AdPurchaseMediator.Buy(OrbisPurchaseUtilsPlugin.FindByKey(round.lotteryPurchase));
    }

    /// <summary>Starts the draw. One that is paid for while another runs stays owed.</summary>
    private void OpenSelectBox()
    {
        if (m_Stage != Stage.Idle || NextRound is null)
            return;

        m_Stage = Stage.Drawing;
        m_OpenBtn.Interactable = false;
        m_Chase = StartRoutine(ChaseLight());
        // The light has no end of its own, so this timer both ends it and makes the draw.
        After(DrawSeconds, OpenSelectBoxSucceed);
    }

    /// <summary>A light runs round the prizes that are left, faster and faster, while the chest rattles.</summary>
    private IEnumerable<Wait> ChaseLight()
    {
        // Taken once at the start, which holds because no prize is won while the light runs. With
        // none left the loop does not begin.
        var left = Array.FindAll(m_ItemObjs, slot => !slot.Node.Child("gray").Active);
        for (int step = 0; left.Length > 0; step++)
        {
            LightUp(left[step % left.Length]);
            Global.gApp.gAudioSource.PlayOneShot(StepSound);
            if (step % StepsPerRattle == 0)
                UiTools.Rattle(m_box1, StepsPerRattle * FastestStep);
            // Steps shorten from 0.24 s by 0.015 s each: step 10 lasts 0.09 s, and from step 11,
            // where the sum gives 0.075 s, the floor of 0.08 s holds.
            yield return Wait.Seconds(Math.Max(FastestStep, SlowestStep - step * StepGain));
        }
    }

    private void LightUp(ItemShowNode? lit) => Array.ForEach(m_ItemObjs, slot => slot.Node.Child("Lit").Active = slot == lit);

    private void OpenSelectBoxSucceed()
    {
        // Back to Idle before the grant, so that a draw without a prize leaves the screen usable
        // and not stuck in Drawing.
        m_Stage = Stage.Idle;
        m_Chase?.Stop();
        LightUp(null);
        m_OpenBtn.Interactable = true;
        m_Won = LotteryDraw.Grant();
        // Redrawn after the grant, so that the prize just won is already marked when the boxes
        // appear.
        UpdateDynamic();
        if (m_Won.Count == 0)
            return;

        m_Stage = Stage.Picking;
        m_SelectBoxNode.Active = true;
        Array.ForEach(m_Box, box => box.UpdateUi());
    }

    private void SelectBoxUi(LotteryUI_box box)
    {
        // A box that is open already refuses and leaves the stage at Picking, so the player can
        // choose another. Moving to Opening shuts out further taps while the box bursts.
        if (m_Stage == Stage.Picking && box.TryOpen(ShowPrize))
            m_Stage = Stage.Opening;
    }

    private void ShowPrize()
    {
        CommonGetItemUI.Show(m_Won, CloseBoxUi);
        // Cleared once handed over, since Release would otherwise show the same prize again.
        m_Won = [];
    }

    /// <summary>
    /// Runs when the prize window is done with; returning to Idle is what allows the next draw.
    /// </summary>
    private void CloseBoxUi()
    {
        m_Stage = Stage.Idle;
        m_SelectBoxNode.Active = false;
        Lottery.ShowHideReward();
    }

    private void Onrule() => m_RuleUI.Active = true;

    private void OnEvilDescUIClose() => m_RuleUI.Active = false;

    private void OnOpenBtn() => m_BuyKey.Active = m_Stage == Stage.Idle;

    private void OnBuyKeyCancelBtn() => m_BuyKey.Active = false;
}
