/*
 * Lists the offers of DiamondOffer_data and keeps their order and remaining takes current. A tap
 * leads to a store purchase or to a video. The video route counts and grants the goods in
 * CompleteAd, while a paid one is announced by DiamondOfferPayBuy. Both meet in OnTaken, whose
 * FreshDiamondOffer broadcast brings control back to UpdateListUi. The counts live in the sale
 * manager, so rows are always computed from it.
 */
namespace Grimlet.Game;

/// <summary>The discount sale: packs for a video or for money, each of which can be taken a few times.</summary>
public sealed class HD_DiamondOffer : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;
    [Bind] private ActivityCountdown m_Countdown = null!;
    [Bind] private HD_DiamondOffer_ItemNode m_ItemNode = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;

    private RowPool<HD_DiamondOffer_ItemNode> m_AllItemList = null!;

    private static SaleActivityMgr Sale => Managers.GetSaleActivityMgr();

    protected override void InitOnceInfo()
    {
        m_AllItemList = new RowPool<HD_DiamondOffer_ItemNode>(m_ItemNode);
        m_CloseBtn.OnClick(TouchClose);
        Listeners.Add(MsgIds.DiamondOfferPayBuy, OnTaken);
        Listeners.Add(MsgIds.FreshDiamondOffer, UpdateListUi);
        UpdateListUi();
        EverySecond(() =>
        {
            Sale.CheckResetData(NowMills);
            m_Countdown.Show(Sale.m_ActivityEndTime);
        });
    }

    /// <summary>
    /// Never negative, since the rows and OnTaken test for exactly 0: 3 allowed and 4 counted gives
    /// 0, not -1.
    /// </summary>
    private static int TakesLeft(DiamondOfferItem offer) => Math.Max(0, offer.diamondOfferTimes - Sale.GetBuyCountById(offer.id));

    private static OrbisPurchaseUtilsPlugin.Product? ProductOf(DiamondOfferItem offer) =>
        offer.freeDiamondOffer == 1 ? null : OrbisPurchaseUtilsPlugin.FindByKey(offer.diamondOfferPack);

    private void UpdateListUi()
    {
        // Paid offers that the store does not know are left out. False sorts before true, so
        // used-up offers go last: sort values 1, 2, 3 with 0, 2, 1 takes left appear as 2, 3, 1.
        var offers = Tables.DiamondOffer_data.items
            .Where(offer => offer.freeDiamondOffer == 1 || ProductOf(offer) is not null)
            .OrderBy(offer => TakesLeft(offer) == 0).ThenBy(offer => offer.diamondOfferSort).ThenBy(offer => offer.id);
        m_AllItemList.Fill(
            offers, (row, offer) => row.UpdateUi(offer, TakesLeft(offer), ProductOf(offer)?.price, m_Bubble, () => OnBuyButton(offer)));
    }

    private void OnBuyButton(DiamondOfferItem offer)
    {
        if (ProductOf(offer) is { } product)
            AdPurchaseMediator.Buy(product);
        else
            AdManagerMediator.ShowForReward(AdShowSceneType.DiamondOfferFree, () => CompleteAd(offer));
    }

    private void CompleteAd(DiamondOfferItem offer)
    {
        var goods = Inventory.DealItems(offer.diamondOfferContent, BehaviorTypeConstVal.OPT_DIAMONDOFFER_BUY) ?? [];
        // Counted before OnTaken, because the refresh it broadcasts reads TakesLeft.
        Sale.AddBuyCountById(offer.id);
        Inventory.AddItem(goods);
        // Reverses the list in place, so it has to follow AddItem to leave the granting order
        // alone.
        goods.Reverse();
        CommonGetItemUI.Show(goods);
        OnTaken(offer.id);
    }

    private void OnTaken(int offerId)
    {
        Events.Broadcast(MsgIds.FreshDiamondOffer);
        if (TakesLeft(Tables.DiamondOffer_data[offerId]) == 0)
            Events.Broadcast(MsgIds.UIFresh);
    }
}
