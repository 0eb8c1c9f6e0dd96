using static Grimlet.Game.BehaviorTypeConstVal;
using static Grimlet.Game.GeneralConfigConstVal;
using static Grimlet.Game.OrbisPurchaseUtilsPlugin;

namespace Grimlet.Game;

/// <summary>Delivers one paid order: the goods by the product's kind, the gifts that come with them, and the bookkeeping.</summary>
internal sealed partial class PurchaseDelivery(string orderId, string productId, ProductKey key)
{
    private const int Delivered = 1;
    private const int PetsAfterFirstPurchase = 2;

    /// <summary>Granted together, after the kind's own step.</summary>
    private readonly List<ItemDTO> m_goods = [];

    /// <summary>What the screens are told, once the goods are safe.</summary>
    private Action? m_Announce;

    /// <summary>None for an order that was delivered before, or that cannot be; such an order stays open for a later version.</summary>
    public static PurchaseDelivery? Accept(PayResult result)
    {
        if (result.orderId != null && Misc.OrderDic.GetValueOrDefault(result.orderId) == Delivered)
            return null;
        if (string.IsNullOrEmpty(result.orderId) || !ProductKey.TryParse(result.productId, out var key) || !CanDeliver(key))
        {
            Log.Warning($"The product {result.productId} of order {result.orderId} is not supported.");
            return null;
        }
        return new PurchaseDelivery(result.orderId, result.productId, key);
    }

    /// <summary>Delivers those of the orders, each with its product, that the player's record does not know.</summary>
    public static void DeliverUnknown(Dictionary<string, string> products)
    {
        foreach (var (order, product) in products)
            Accept(new PayResult { orderId = order, productId = product })?.Deliver();
    }

    public void Deliver()
    {
        ORBISAnalyticsManager.trackEvent("af_vj_iap_done");
        s_kinds[key.Kind](this);
        if (IsNormalPruchase(productId))
            RewardCurrencyPurchase();
        AddLimitedOfferGifts();
        GrantGoods();
        Book();
        Log.Guard(m_Announce);
    }

    private static bool CanDeliver(ProductKey key) =>
        s_kinds.ContainsKey(key.Kind)
        && key is { Cents: >= 0, Count: > 0 }
        && (key.Kind == LotteryKind || (Tables.ItemData.Get(key.ItemId) is { } item && Inventory.Serves(item.showtype)));

    private void RewardCurrencyPurchase()
    {
        // In a game that has stayed open, the last top-up run may have ended since the start.
        Misc.InitActities(save: true);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_SUM_MONEY, key.Count);
        if (Misc.FirstPurchase == 0 && key.Cents >= GeneralSetting.Int(FIRST_PURCHASE_LIMIT))
        {
            Weapons.SetMaxEquipPetCount(PetsAfterFirstPurchase);
            var rewards = OfferGifts.ItemsOf(FIRST_PURCHASE_REWARD_NEW, OPT_FIRST_PURCHASE);
            Inventory.AddItem(rewards);
            m_Announce += () => ShowReceived(m_goods.Concat(rewards).GroupBy(item => item.itemId)
                .Select(kind => new ItemDTO(kind.Key, kind.Sum(item => item.num), OPT_FIRST_PURCHASE)));
            Misc.FirstPurchase = 1;
            Log.Info("The first purchase was rewarded.");
        }
        Misc.PurchaseVex();
    }

    private void AddLimitedOfferGifts()
    {
        m_goods.AddRange(OfferGifts.OfLimitedWeapon(productId));
        if (IsNamedBy(productId, LIMIT_SKIN))
            m_goods.AddRange(OfferGifts.ItemsOf(LIMIT_SKIN_GIFT, OPT_LIMIT_SKIN));
    }

    private void GrantGoods()
    {
        foreach (var item in m_goods)
        {
            item.paramStr1 = productId;
            item.paramStr2 = orderId;
            item.paramStr3 = GetProduct(productId)?.price ?? "";
        }
        Fly(m_goods);
        m_StartPos = Vector3.Zero;
        Inventory.AddItem(m_goods);
        Log.Info($"Delivered {productId}: {GameJson.ToJson(m_goods)}");
    }

    private static void Fly(List<ItemDTO> items)
    {
        if (m_StartPos != Vector3.Zero)
            items.ForEach(item => Log.Guard(() => Events.Broadcast(MsgIds.ShowRewardGetEffect, item.itemId, item.num, m_StartPos)));
    }

    private void Book()
    {
        string purchaseKey = key.ToString();
        int timesBought = Misc.PurchaseTimesDic.GetValueOrDefault(purchaseKey) + 1;
        Misc.OrderDic[orderId] = Delivered;
        Misc.GetData().orderProducts[orderId] = productId;
        Misc.PurchaseTimesDic[purchaseKey] = timesBought;
        Misc.PurchaseDaily(purchaseKey);
        Misc.SaveData();

        // The extra cent makes prices that end in 99 add up to whole dollars.
        double oldTotal = Misc.SumPurchase;
        Misc.SumPurchase = oldTotal + key.Cents + 1;
        Misc.SumPurchaseTimes++;

        PurchaseAnalytics.AfPurchaseAmount(productId, key.Cents);
        PurchaseAnalytics.AfLogSumPurchase(oldTotal, Misc.SumPurchase);
        PurchaseAnalytics.AfLogSumPurchaseTimes(Misc.SumPurchaseTimes);
        ORBISAnalyticsManager.trackEvent($"af_vj_{key.Kind}_{key.Cents}_{key.ItemId}_{key.Count}");
        ReportLogUtil.instance.SendUserDataLog(UserDataAction.PURCHASE, purchaseKey, timesBought);
        Managers.GetRemoteSaveMgr().SaveAndSendRemote();
    }
}
