namespace Grimlet.Game;

/// <summary>The last popup of a fight: take the gold as it is, or raised for a video or a coupon. It settles exactly once.</summary>
public abstract class SettlementPanel : BaseUi
{
    protected const int RaisedCoins = 35;
    private const int PlainCoins = 18;
    private const float WaitHintSeconds = 2f;
    private const float WaitEscapeSeconds = 5f;

    /// <summary>Raise by video, claim, and raise by coupon.</summary>
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_Btn3 = null!;

    [Bind] private Node m_NormalIcon = null!, m_AdIcon = null!, m_waitAdTxt = null!;

    private Routine[] m_WaitTimers = [];

    protected static FightResultManager Results => FightResultManager.instance;

    /// <summary>Whether a coupon raises the gold in place of a video.</summary>
    protected static bool TakesCoupon =>
        Inventory.GetItem(SpecialItemIdConstVal.TRIPLE_COUPON) >= 1 && !Misc.HasAdMonthCard();

    /// <summary>Without gold there is nothing to raise.</summary>
    protected static bool HasGold => Results.AwardGold > 0;

    /// <summary>What the video or the coupon multiplies the gold by.</summary>
    protected abstract int Multiplier { get; }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(OnclickMultAward);
        m_Btn2.OnClick(OnClickConfirm);
        m_Btn3.OnClick(OnMultAward);
        m_Btn2.Node.Require<Forfeit>().IsDear = HasGold;
        m_Btn2.Node.Active = m_waitAdTxt.Active = false;
        After(GeneralSetting.Float(GeneralConfigConstVal.FIGHT_RESULT_BTN_DELAY_SEC), ShowPlainClaim);
        m_Btn3.Node.Active = HasGold && TakesCoupon;
        m_Btn1.Node.Active = HasGold && !TakesCoupon;
    }

    protected virtual void OnclickMultAward()
    {
        // The card may have run out since the popup opened.
        ShowPlainClaim();
        EnableButtons(false);
        m_WaitTimers =
        [
            After(WaitHintSeconds, () => m_waitAdTxt.Active = true),
            After(WaitEscapeSeconds, () => m_Btn2.Interactable = true),
        ];
        AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.BALANCE);
    }

    protected void OnMultAward()
    {
        if (!Inventory.ReduceItem(new ItemDTO(SpecialItemIdConstVal.TRIPLE_COUPON, 1, BehaviorTypeConstVal.OPT_TRIPLE_COUPON)))
            return;

        OnCouponUsed();
        CompleteRaised();
    }

    protected virtual void OnClickConfirm()
    {
        AdManagerMediator.DeleteVedioCall();
        CompleteSelect(1, PlainCoins, m_NormalIcon);
    }

    protected virtual void OnVideoWatched() => CompleteRaised();

    protected virtual void OnVideoMissed()
    {
        Array.ForEach(m_WaitTimers, timer => timer.Stop());
        m_waitAdTxt.Active = false;
        EnableButtons(true);
    }

    /// <summary>A coupon has been spent, and the raised settlement is about to follow.</summary>
    protected abstract void OnCouponUsed();

    protected virtual void EnableButtons(bool enabled) => m_Btn1.Interactable = m_Btn2.Interactable = m_Btn3.Interactable = enabled;

    protected void CompleteRaised() => CompleteSelect(Multiplier, RaisedCoins, m_AdIcon);

    /// <summary>Grants the rewards, returns to the hub, and lets coins fly there from a widget of this popup.</summary>
    protected void CompleteSelect(int mult, int coins, Node from)
    {
        if (!IsOpen)
            return;

        var start = from.Position;
        bool hadGold = HasGold;
        Results.SelectAwardAndChangeToMainScene(mult);
        TouchClose();
        if (!hadGold)
            return;

        RewardFlight.Launch(SpecialItemIdConstVal.GOLD, coins, start);
    }

    /// <summary>With the ad month card, raised gold costs no more than plain gold.</summary>
    private void ShowPlainClaim() => m_Btn2.Node.Active = !HasGold || !Misc.HasAdMonthCard();

    private void CompleteAd(bool rewarded)
    {
        if (!IsOpen)
            return;

        if (rewarded)
        {
            OnVideoWatched();
            return;
        }

        OnVideoMissed();
    }
}
