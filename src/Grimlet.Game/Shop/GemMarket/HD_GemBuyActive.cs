/*
 * Lists the gem offers held by Misc and sells or gives away the chips that pay for them. Tick runs
 * every second, brings the offers up to date and redraws everything through UIFresh, which also
 * answers the UIFresh broadcast. Tapping an offer leads through Choose to the confirmation popup,
 * while chip packs go to AdPurchaseMediator and the free chips are added here. A change of the
 * chip count arrives separately as GemChipChanged, which updates the number and plays its
 * animation.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>The gem market: gems for gem chips, restocked twice a day or by a video, and three ways of getting chips.</summary>
public sealed class HD_GemBuyActive : HubPopup
{
    private const int TipRestocksIn = 10048;
    private const int TipSoldOut = 10054;
    private const int TipHeldOfMost = 10114;
    private const int TipFree = 136356;
    private const int TipNextIn = 136384;
    private const string FreePlate = "Plate/button_video";
    private const string WaitPlate = "Plate/button_secondary";

    [Bind] private HD_GemBuyActive_MatItemBg m_MatItemBg = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;
    [Bind] private Tweener m_GemVEX = null!;
    [Bind] private Image m_Plate1 = null!;
    [Bind] private Button m_RefreshBtn = null!, m_ShopVexItemUI1 = null!, m_ShopVexItemUI2 = null!, m_ShopVexItemUI3 = null!;
    [Bind] private Text m_title = null!, m_GemVEXNumTxt = null!, m_Valuetxt1 = null!, m_Valuetxt2 = null!, m_Valuetxt3 = null!;
    [Bind] private Text m_ConsumeValue1 = null!, m_ConsumeValue2 = null!, m_ConsumeValue3 = null!;

    private RowPool<HD_GemBuyActive_MatItemBg> m_Offers = null!;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        // PurchaseKey must hold two packs at least: the first goes on the second shop item and the
        // second on the third, since the first shop item is the free one.
        string[] packs = Tables.ActivityConfig[GameConstVal.GemBuyActive].PurchaseKey;
        m_Offers = new RowPool<HD_GemBuyActive_MatItemBg>(m_MatItemBg);
        InitPurchase(packs[0], m_ShopVexItemUI2, m_Valuetxt2, m_ConsumeValue2);
        InitPurchase(packs[1], m_ShopVexItemUI3, m_Valuetxt3, m_ConsumeValue3);
        m_ShopVexItemUI1.OnClick(OnShopVexItemUI1);
        m_RefreshBtn.OnClick(OnClickRefreshBtn);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        Listeners.Add(MsgIds.GemChipChanged, GemChipChanged);
        CommonUI.Current?.SetGemChipNodeEnable(true);
        EverySecond(Tick);
    }

    /// <summary>
    /// The amount on the button is read out of the product key itself, so a pack's key and its
    /// label cannot disagree.
    /// </summary>
    private static void InitPurchase(string key, Button button, Text amount, Text price)
    {
        var product = StorePrice.Show(price, key);
        amount.Value = $"{ProductKey.Parse(key).Count}";
        button.OnClick(() => AdPurchaseMediator.Buy(product, button.Node.Position));
    }

    /// <summary>
    /// Sold out is reported before a lack of chips, so an empty offer never asks the player for
    /// more of them.
    /// </summary>
    private static void Choose(GemBuyDTO offer)
    {
        if (offer.num < 1)
            FloatingTip.Show(TipSoldOut);
        else if (Inventory.GetItem(GEM_CHIP) < offer.price)
            FloatingTip.ShowShortOf(GEM_CHIP);
        else
            Panels.OpenPanel(Wndid.GemBuyConfirmUI, offer);
    }

    private static void CompleteAd()
    {
        Misc.RedrawGemOffers();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void Tick()
    {
        Misc.CalDate(out var now, out _, out _, out var end);
        m_title.Value = Tip.Text(TipRestocksIn, Tables.GetTimeLongInCurLanguageHMS((end - now).TotalMilliseconds));
        // The offers are brought up to date before UIFresh draws them, in the same tick.
        Misc.InitGemBuy(save: true);
        UIFresh();
    }

    private void UIFresh()
    {
        m_Offers.Fill(Misc.GemBuyDTOs, (view, offer) =>
        {
            view.Show(offer);
            m_Bubble.Explain(view.Gem, () => Choose(offer));
        });
        m_GemVEXNumTxt.Value = UiTools.FormateMoney(Inventory.GetItem(GEM_CHIP));
        // The wait is shown just when no free chip is held; otherwise the label says that the
        // chips are free.
        double wait = Misc.InitFreeGem();
        bool isFree = Misc.FreeGemChip > 0;
        m_Valuetxt1.Value = Tip.Text(TipHeldOfMost, Misc.FreeGemChip, Misc.FreeGemChipCap);
        m_ConsumeValue1.Value = isFree ? Tip.Text(TipFree) : Tip.Text(TipNextIn, Tables.GetTimeMiniInCurLanguage4Second(wait));
        m_Plate1.SetSprite(isFree ? FreePlate : WaitPlate);
        m_RefreshBtn.Node.Active = Misc.CanRedrawGemOffers;
    }

    /// <summary>
    /// The count is read for the flight and for the grant before it is cleared, so clearing it
    /// sooner would give the player nothing.
    /// </summary>
    private void OnShopVexItemUI1()
    {
        if (Misc.FreeGemChip <= 0)
            return;

        RewardFlight.Launch(GEM_CHIP, Misc.FreeGemChip, m_ShopVexItemUI1.Node.Position);
        Inventory.AddItem(new ItemDTO(GEM_CHIP, Misc.FreeGemChip, BehaviorTypeConstVal.OPT_GEM_CHIP_RECEIVE));
        // Asked before the count is cleared. A full stock restarts its clock from now, while a
        // partly filled one keeps the start time it had.
        if (Misc.FreeGemChipsAreFull)
            Misc.FreeGemChipInitTime = NowMills;
        Misc.FreeGemChip = 0;
        Events.Broadcast(MsgIds.UIFresh);
    }

    private static void OnClickRefreshBtn() => AdManagerMediator.ShowForReward(AdShowSceneType.GemBuyFresh, CompleteAd);

    private void GemChipChanged(double chips)
    {
        m_GemVEXNumTxt.Value = UiTools.FormateMoney(chips);
        m_GemVEX.Play();
    }
}
