/*
 * Shows how full the money bag is, counts down to its end and pays it out once or twice over. Both
 * buttons pass through WhenFull and end in DepositAward, the doubled claim by way of a video. The
 * state of the bag lives in ADMgr, and the panel keeps only whether the end has been shown.
 */
namespace Grimlet.Game;

/// <summary>The money bag, which fills with every video watched while it is open and can then be claimed, plainly or doubled.</summary>
public sealed class MoneyBagUI : BaseUi
{
    private const int TipEndsIn = 4186;
    private const int TipEnded = 10134;
    private const int TipTarget = 10947;
    private const int TipNotFull = 10964;

    [Bind] private Button Close = null!, Btn1 = null!, Btn2 = null!;
    [Bind] private Text Tips = null!, Countdown = null!;
    [Bind] private ProgressBar Progress = null!;
    [Bind] private ItemShowNode ItemNode = null!;

    private bool m_IsActivityEnd;

    private static ADMgr Bag => Managers.GetADMgr();

    protected override void InitOnceInfo()
    {
        Close.OnClick(TouchClose);
        Btn1.OnClick(ReceiveAward);
        Btn2.OnClick(ReceiveAwardDouble);
        Tips.Value = Tip.Text(TipTarget, Bag.MaxDepositCount());
        // The buttons only look closed and still take taps, so that WhenFull can tell the player
        // the bag is not full.
        if (!Bag.IsDepositReward())
            Array.ForEach([Btn1, Btn2], button => button.Image!.SetSprite(CommonResourceConstVal.CLOSED_BUTTON));
        Progress.Show(Bag.GetData().m_CurDepositCount, Bag.MaxDepositCount());
        new RowPool<ItemShowNode>(ItemNode).Fill(Bag.RewardsOfBag(times: 1), (cell, reward) => cell.SetUiInfo(reward));
        EverySecond(UpdateTimeUi);
    }

    /// <summary>
    /// A bag that is neither full nor open ignores the tap without a tip.
    /// </summary>
    private static void WhenFull(Action claim)
    {
        if (Bag.IsDepositReward())
            claim();
        else if (Bag.IsOpenDeposit())
            FloatingTip.Show(TipNotFull);
    }

    private void UpdateTimeUi()
    {
        if (m_IsActivityEnd)
            return;

        // The time left is read before CheckResetData runs, so this tick still judges the end time
        // as it stood. Once it reaches 0 the flag keeps the ended text in place and later ticks do
        // nothing.
        double left = Bag.GetData().m_DepositEndTime - NowMills;
        Bag.CheckResetData();
        m_IsActivityEnd = left <= 0;
        Countdown.Value = m_IsActivityEnd ? Tip.Text(TipEnded) : Tip.Text(TipEndsIn, Tables.GetTimeLongInCurLanguageOut(left));
    }

    private void DepositAward(int times)
    {
        // During the video for the second helping, the bag can run out and pay the first.
        var rewards = Bag.RewardsOfBag(Bag.IsClaimed ? times - 1 : times);
        // The amount is settled before this call, because it depends on IsClaimed: a doubled claim
        // pays 2 helpings, or 1 if the bag was claimed meanwhile.
        Bag.SetDepositReward();
        Inventory.AddItem(rewards);
        // Comes after the grant and turns round only the order in which the popup gets the
        // rewards.
        rewards.Reverse();
        CommonGetItemUI.Show(rewards);
        Events.Broadcast(MsgIds.UIFresh);
        Events.Broadcast(MsgIds.MoneyBagSucceed);
        TouchClose();
    }

    private void ReceiveAward() => WhenFull(() => DepositAward(1));

    private void ReceiveAwardDouble() => WhenFull(() =>
    {
        // WhenFull has checked the bag before the video starts, and DepositAward runs only from
        // the video's reward callback.
        Bag.AwaitVideo();
        AdManagerMediator.ShowForReward(AdShowSceneType.DepositAwardDouble, () => DepositAward(2));
    });
}
