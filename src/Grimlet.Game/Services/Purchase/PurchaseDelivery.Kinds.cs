/*
 * Maps each product kind to the step that delivers it. Deliver looks the step up in s_kinds and
 * runs it first; the step either queues items in m_goods, which GrantGoods later hands out
 * together, or changes the inventory and the managers at once. What the screens should show goes
 * into m_Announce, which runs only after the order is booked. Steps may assign m_Announce outright
 * because they run before RewardCurrencyPurchase, which appends to it.
 */
using static Grimlet.Game.BehaviorTypeConstVal;
using static Grimlet.Game.GeneralConfigConstVal;
using static Grimlet.Game.OrbisPurchaseUtilsPlugin;

namespace Grimlet.Game;

internal sealed partial class PurchaseDelivery
{
    private const string LotteryKind = "lottery";
    private const string SnowmanKey = "activity.999.90063.1";

    /// <summary>
    /// CanDeliver refuses a kind that is not a key here, so the lookup in Deliver finds its entry.
    /// The whole kind is compared, which keeps "lottery" and "lotteryticket" apart.
    /// </summary>
    private static readonly Dictionary<string, Action<PurchaseDelivery>> s_kinds = new()
    {
        [P_VEX] = order => order.DeliverCurrency(),
        [P_WEAPON] = order => order.DeliverWeapon(),
        [P_GROWTH] = order => order.DeliverGrowthFund(),
        [P_MISC] = order => order.DeliverMisc(),
        ["discount"] = order => order.AddProductItem(OPT_PURCHASE_4_MISC),
        ["skin"] = order => order.AddProductItem(OPT_PURCHASE_4_MISC),
        ["upgrade"] = order => order.DeliverWeaponGiftBag(),
        ["activity"] = order => order.DeliverActivity(),
        ["month"] = order => order.DeliverMonthCard(),
        ["evil"] = order => order.DeliverChapterOffer(),
        ["giftbag"] = order => order.DeliverOfferPack(),
        [LotteryKind] = order => order.DeliverDraw(),
        ["lotteryticket"] = order => order.DeliverTickets(),
    };

    private static void ShowReceived(IEnumerable<ItemDTO>? items) => Panels.OpenPanel(Wndid.CommonGetItemUI, (items ?? []).ToList());

    /// <summary>
    /// A plain text search for the digits of the item id, so it does not matter where in the
    /// table's text the id stands.
    /// </summary>
    private bool NamesProductItem(string text) => text.Contains(key.ItemId.ToString(), StringComparison.Ordinal);

    private void AddProductItem(int reason) => m_goods.Add(new ItemDTO(key.ItemId, key.Count, reason));

    /// <summary>
    /// Goes past m_goods, so the item has no flight effect and carries the product id but neither
    /// order id nor price. Use it where a later line of the same step needs the item to be in the
    /// inventory already.
    /// </summary>
    private void GrantProductItemNow(int reason) => Inventory.AddItem(new ItemDTO(key.ItemId, key.Count, reason) { paramStr1 = productId });

    private void DeliverCurrency()
    {
        // The time gift comes on top of the bought currency, not in its place.
        if (IsNamedBy(productId, TIME_GIFT2_PRODUCT))
            m_goods.AddRange(OfferGifts.ItemsOf(TIME_GIFT2_PRODUCT, OPT_TIME_GIFT2));
        AddProductItem(OPT_PURCHASE_4_VEX);
    }

    private void DeliverWeapon()
    {
        // A weapon brings the gifts of the first sale or those of the rotating offer, never both
        // from this step.
        if (IsNamedBy(productId, SHOP_FIRST_SALE_PRODUCT))
            m_goods.AddRange(OfferGifts.ItemsOf(SHOP_FIRST_SALE, OPT_PURCHASE_4_WEAPON));
        else
            m_goods.AddRange(OfferGifts.OfRotatingOffer(productId));
        AddProductItem(OPT_PURCHASE_4_WEAPON);
        Managers.GetWinterSaleMgr().BuyWeapon(key.ItemId);
        m_Announce = () => Events.Broadcast(MsgIds.BuyWeapon, key.ItemId);
    }

    private void DeliverGrowthFund()
    {
        // DealPackage handles the fund itself and may return an item for the first day; only that
        // item is queued, and nothing is when it returns null.
        if (Misc.DealPackage(key.ItemId, key.Count, OPT_PURCHASE_4_GROWTH) is { } firstDay)
            m_goods.Add(firstDay);
    }

    private void DeliverMisc()
    {
        AddProductItem(OPT_PURCHASE_4_MISC);
        // The product's item is queued in either case; the product of the paid track also unlocks
        // the badge.
        if (Matches(productId, RewardThat2.PaidTrackProduct))
            Misc.BuySurvivalBadge();
    }

    private void DeliverWeaponGiftBag()
    {
        string contents = Inventory.GetConfig(key.ItemId).gamename;
        // A missing setting is logged but does not stop the delivery.
        if (Tables.GeneralConfigData.Get(contents) == null)
            Log.Error(contents + " not in GeneralConfig");
        // Only shows the items flying; they are not put in m_goods, so GrantGoods does not grant
        // them. It has to happen here, since GrantGoods later sets m_StartPos back to zero.
        Fly(OfferGifts.ItemsOf(contents, OPT_BUY_WPNBAG));
        Managers.GetWpnGiftBagMgr().BuyGiftBageId(key.ItemId);
    }

    private void DeliverActivity()
    {
        GrantProductItemNow(OPT_ACTIVITY);
        // The open state is read after the grant above, so it reflects what the new item has
        // changed.
        if (Matches(productId, SnowmanKey) && Weapons.GetWeaponOpenState(GameConstVal.WWeaponSnowman) != WeaponStateConstVal.NONE)
            Weapons.SetWeaponStep(GameConstVal.WWeaponSnowman, 1);
    }

    private void DeliverMonthCard()
    {
        GrantProductItemNow(OPT_VEX_MONTH_CARD);
        if (Matches(productId, m_AdId))
            Misc.BuyADMonthCard();
        else if (Matches(productId, m_VexId))
            Misc.BuyVEXMonthCard();
        m_Announce = AdIconStateUtil.FreshAll;
    }

    private void DeliverChapterOffer()
    {
        AddProductItem(OPT_PURCHASE_4_MISC);
        // The item above is already queued, so a product that no chapter names is still delivered,
        // only without the chapter's bookkeeping and panel.
        if (Tables.EvilOriginChallenge.items.FirstOrDefault(row => NamesProductItem(row.chapterDiscountReward)) is not { } chapter)
            return;
        // The reward is removed at once, while the panels wait for m_Announce, so a failing screen
        // cannot leave the offer standing.
        Evil.RemoveChapterReward(chapter.id);
        m_Announce = () =>
        {
            ShowReceived(Inventory.DealItems(chapter.chapterDiscountShow, OPT_EVILLEVEL_PASSREWARD));
            Panels.ClosePanel(Wndid.EvilPackage);
        };
    }

    private void DeliverOfferPack()
    {
        AddProductItem(OPT_DIAMONDOFFER_BUY);
        // As with the chapter offers, a pack without a row still delivers its item but counts no
        // purchase and opens no panel.
        if (Tables.DiamondOffer_data.items.FirstOrDefault(row => NamesProductItem(row.diamondOfferPack)) is not { } offer)
            return;
        Managers.GetSaleActivityMgr().AddBuyCountById(offer.id);
        m_Announce = () =>
        {
            ShowReceived(Inventory.DealItems(offer.diamondOfferContent, OPT_DIAMONDOFFER_BUY)?.AsEnumerable().Reverse());
            Events.Broadcast(MsgIds.DiamondOfferPayBuy, offer.id);
        };
    }

    /// <summary>The lottery's screen makes the draw, now or when it is next opened.</summary>
    private void DeliverDraw()
    {
        // The draw is recorded before the broadcast, so it is still owed when no lottery screen is
        // there to hear the event.
        Managers.GetLotteryMgr().AddOwedDraw();
        m_Announce = () => Events.Broadcast(MsgIds.LotteryBuyBoxSucceed);
    }

    private void DeliverTickets()
    {
        // The count in the key is the pack's size, which the manager turns into the number of
        // tickets to grant; the event below carries the pack's size, not that number.
        m_goods.Add(new ItemDTO(key.ItemId, Managers.GetRobotLotteryMgr().TicketsInPack(key.Count), ROBOTLOTTERYBUYKEY));
        m_Announce = () => Events.Broadcast(MsgIds.RobotLotteryBuyKey, key.Count);
    }
}
