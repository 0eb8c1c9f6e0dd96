namespace Grimlet.Game;

/// <summary>
/// The money bag, which fills with every video watched while it runs, here or elsewhere, and can then be claimed, plainly or doubled.
/// </summary>
public sealed class MoneyBagUI : BaseUi
{
    private const int TipEndsIn = 4186;
    private const int TipEnded = 10134;
    private const int TipTarget = 10947;
    private const int TipNotFull = 10964;
    private const int TipWatch = 125042;
    private const int TipDouble = 136337;
    private const string ClaimPlate = "Plate/button_confirm";
    private const string VideoPlate = "Plate/button_video";

    [Bind] private Button Close = null!, Btn1 = null!, Btn2 = null!;
    [Bind] private Text Tips = null!, Countdown = null!, Btn2txt = null!;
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
        new RowPool<ItemShowNode>(ItemNode).Fill(Bag.RewardsOfBag(times: 1), (cell, reward) => cell.SetUiInfo(reward));
        EverySecond(UpdateTimeUi);
        Listeners.Add(MsgIds.WatchADSucceed, UpdateUi);
        UpdateUi();
    }

    private void UpdateUi()
    {
        bool isFull = Bag.IsDepositReward();
        Progress.Show(Bag.GetData().m_CurDepositCount, Bag.MaxDepositCount());
        Btn1.Image!.SetSprite(isFull ? ClaimPlate : CommonResourceConstVal.CLOSED_BUTTON);
        Btn2.Image!.SetSprite(Bag.IsOpenDeposit() ? VideoPlate : CommonResourceConstVal.CLOSED_BUTTON);
        Btn2txt.Tip = isFull ? TipDouble : TipWatch;
    }

    private void UpdateTimeUi()
    {
        if (m_IsActivityEnd)
            return;

        double left = Bag.GetData().m_DepositEndTime - NowMills;
        Bag.CheckResetData();
        m_IsActivityEnd = left <= 0;
        Countdown.Value = m_IsActivityEnd ? Tip.Text(TipEnded) : Tip.Text(TipEndsIn, Tables.GetTimeLongInCurLanguageOut(left));
        if (m_IsActivityEnd)
            UpdateUi();
    }

    private void DepositAward(int times)
    {
        // During the video for the second helping, the bag can run out and pay the first.
        var rewards = Bag.RewardsOfBag(Bag.IsClaimed ? times - 1 : times);
        Bag.SetDepositReward();
        Inventory.AddItem(rewards);
        rewards.Reverse();
        CommonGetItemUI.Show(rewards);
        Events.Broadcast(MsgIds.UIFresh);
        Events.Broadcast(MsgIds.MoneyBagSucceed);
        TouchClose();
    }

    private void ReceiveAward()
    {
        if (Bag.IsDepositReward())
            DepositAward(1);
        else if (Bag.IsOpenDeposit())
            FloatingTip.Show(TipNotFull);
    }

    /// <summary>Plays a video: the next one into the bag, or one that doubles a full bag.</summary>
    private void ReceiveAwardDouble()
    {
        if (!Bag.IsOpenDeposit())
            return;

        bool isFull = Bag.IsDepositReward();
        Bag.AwaitVideo();
        AdManagerMediator.ShowForReward(AdShowSceneType.DepositAwardDouble, () =>
        {
            if (isFull)
                DepositAward(2);
        });
    }
}
