/*
 * Shows two cards, the one that pays VEX and the one for adverts, in the state that Misc reports.
 * A purchase goes out through AdPurchaseMediator and comes back as a BuyVEXCard or BuyADCard
 * message, which OnCardBought answers by redrawing both cards. A claim goes through
 * OnGetVEXReward. InitVEXItem and InitAdItem work the whole display out afresh from Misc, so they
 * can be repeated at will.
 */
namespace Grimlet.Game;

/// <summary>The two month cards: one pays premium currency every day, the other skips every video.</summary>
public sealed class MonthCardUI : BaseUi
{
    private const int TipAlreadyClaimed = 5452;
    private const int TipLasts = 5453;
    private const int TipDaysLeft = 5454;

    [Bind] private Button m_Btn1 = null!, m_VEXBuyBtn = null!, m_VEXGetBtn = null!, m_VEXHasGetBtn = null!;
    [Bind] private Button m_ADBuyBtn = null!, m_ADHasGetBtn = null!;
    [Bind] private Node m_vexunActivate = null!, m_adunActivate = null!, m_VEXIcon = null!;
    [Bind] private Text m_VEXRemainTxt = null!, m_AdRemainTxt = null!, m_VEXPrice = null!, m_ADPrice = null!;

    private Action? m_CloseCallBack;

    public void SetCloseCall(Action closeCall) => m_CloseCallBack = closeCall;

    /// <summary>
    /// The callback runs first, while the panel has yet to close; when none was set, closing goes
    /// straight on.
    /// </summary>
    public override void TouchClose()
    {
        m_CloseCallBack?.Invoke();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        var vexCard = StorePrice.Show(m_VEXPrice, OrbisPurchaseUtilsPlugin.m_VexId);
        var adCard = StorePrice.Show(m_ADPrice, OrbisPurchaseUtilsPlugin.m_AdId);
        m_Btn1.OnClick(TouchClose);
        m_VEXBuyBtn.OnClick(() => AdPurchaseMediator.Buy(vexCard));
        m_ADBuyBtn.OnClick(() => AdPurchaseMediator.Buy(adCard));
        m_VEXGetBtn.OnClick(OnGetVEXReward);
        // The button for a claimed reward shares the claim handler, where a refused claim ends in
        // the "already claimed" tip.
        m_VEXHasGetBtn.OnClick(OnGetVEXReward);
        m_ADHasGetBtn.OnClick(OnAdMonthCardTips);
        Listeners.Add(MsgIds.BuyVEXCard, OnCardBought);
        Listeners.Add(MsgIds.BuyADCard, OnCardBought);
        InitVEXItem();
        InitAdItem();
    }

    /// <summary>
    /// A card that is not running shows the full length it would have, so daysLeft counts for
    /// nothing then.
    /// </summary>
    private static string Duration(bool running, int daysLeft) =>
        running ? Tip.Text(TipDaysLeft, daysLeft) : Tip.Text(TipLasts, MiscMgr.MonthCardDays);

    private void InitVEXItem()
    {
        bool running = Misc.HasVEXMonthCard();
        m_VEXRemainTxt.Value = Duration(running, Misc.VexCardDaysLeft());
        // One of three buttons shows at a time: buy when no card runs, get when today's reward
        // waits, and the claimed one otherwise.
        m_vexunActivate.Active = m_VEXBuyBtn.Node.Active = !running;
        m_VEXGetBtn.Node.Active = running && Misc.HasVEXReward();
        m_VEXHasGetBtn.Node.Active = running && !Misc.HasVEXReward();
    }

    private void InitAdItem()
    {
        bool running = Misc.HasAdMonthCard();
        m_AdRemainTxt.Value = Duration(running, Misc.HasAdCardLeftDay());
        m_adunActivate.Active = m_ADBuyBtn.Node.Active = !running;
        m_ADHasGetBtn.Node.Active = running;
    }

    private void OnGetVEXReward()
    {
        if (Misc.ReceiveVEXReward())
        {
            RewardFlight.Launch(SpecialItemIdConstVal.VEX, MiscMgr.MonthCardDailyVex, m_VEXIcon.Position);
            Events.Broadcast(MsgIds.UIFresh);
        }
        else
        {
            FloatingTip.Show(TipAlreadyClaimed);
        }

        // Redrawn after a refusal too, so that the buttons match what Misc now says.
        InitVEXItem();
    }

    private void OnCardBought()
    {
        InitVEXItem();
        InitAdItem();
        // The other screens are not told to redraw while a fight is the current scene.
        if (Global.gApp.CurScene is not FightScene)
            Events.Broadcast(MsgIds.UIFresh);
    }

    private static void OnAdMonthCardTips() => FloatingTip.Show(TipAlreadyClaimed);
}
