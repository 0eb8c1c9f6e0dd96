namespace Grimlet.Game;

// What the player has bought in the store, and which products may still be offered.
public sealed partial class MiscMgr
{
    /// <summary>Delivered store orders, each mapped to 1.</summary>
    public Dictionary<string, int> OrderDic { get => m_Data.orderDic; set => Store(ref m_Data.orderDic, value); }

    /// <summary>Deliveries by product key.</summary>
    public Dictionary<string, int> PurchaseTimesDic { get => m_Data.purchaseTimesDic; set => Store(ref m_Data.purchaseTimesDic, value); }

    /// <summary>The purchase total in cents.</summary>
    public double SumPurchase { get => m_Data.sumPurchase; set => Store(ref m_Data.sumPurchase, value); }
    public int SumPurchaseTimes { get => m_Data.sumPurchaseTimes; set => Store(ref m_Data.sumPurchaseTimes, value); }

    // The first-purchase reward: whether it was granted, and whether its screen was opened today.
    public int FirstPurchase { get => m_Data.FirstPurchaseNew; set => Store(ref m_Data.FirstPurchaseNew, value); }
    public int EveryDayFP { get => m_Data.EveryDayFP; set => Store(ref m_Data.EveryDayFP, value); }

    // The discounted daily gift that a premium-currency purchase arms.
    public int LastPurchaseVexDay { get => m_Data.lastPurchaseVexDay; set => Store(ref m_Data.lastPurchaseVexDay, value); }
    public int LastPurchaseVexDiscount { get => m_Data.LastPurchaseVexDiscount; set => Store(ref m_Data.LastPurchaseVexDiscount, value); }
    public int DiscountDailyGiftTimes { get => m_Data.discountDailyGiftTimes; set => Store(ref m_Data.discountDailyGiftTimes, value); }
    public int DailyGiftRed { get => m_Data.dailyGiftRed; set => Store(ref m_Data.dailyGiftRed, value); }

    public void PurchaseVex()
    {
        m_Data.lastPurchaseVexDay = m_Data.sumLoginDay;
        LastPurchaseVexDiscount = QuestStateConstVal.UNFINISH;
    }

    /// <summary>A weapon or skin is on sale until it is owned, anything else until it was bought once.</summary>
    public bool CanPurchaseProduct(string? product)
    {
        if (string.IsNullOrEmpty(product))
            return false;

        var item = Inventory.GetConfig(ProductKey.Parse(product).ItemId);
        return IsOwnedOnce(item) ? !Owns(item) : !WasBought(product);
    }

    public bool CanPurchaseLimitWeapon(string pk) => CanPurchaseProduct(pk);

    /// <summary>A bundle is on sale once, and not to a player who owns a weapon or skin that is in it.</summary>
    public bool CanPurchase(string? purchaseKey) =>
        string.IsNullOrEmpty(purchaseKey)
        || (!ContentsOf(purchaseKey).Any(item => IsOwnedOnce(item) && Owns(item)) && !WasBought(purchaseKey));

    /// <summary>A daily gift is on sale unless it holds a weapon or skin of which the player can hold no more.</summary>
    public bool CanPurchaseDaily(string? pk) =>
        !string.IsNullOrEmpty(pk) && !ContentsOf(pk).Any(item => IsOwnedOnce(item) && IsAtCap(item));

    /// <summary>Whether any gift of the activity is still of use to the player and below its daily limit.</summary>
    public bool CanPurchaseDaily(ActivityItem activityItemCfg)
    {
        if (!m_Data.activityMap.TryGetValue(activityItemCfg.id, out var activity))
            return false;

        return activityItemCfg.PurchaseKey.Index().Any(gift =>
            gift.Item.Length > 0
            && activity.pList[gift.Index] < activityItemCfg.ParamInt[gift.Index]
            && ContentsOf(gift.Item).Any(item => !IsAtCap(item)));
    }

    /// <summary>Counts a purchase of a daily gift, at its regular or its discounted price. The caller saves.</summary>
    public void PurchaseDaily(string pk)
    {
        if (!Tables.ActivityPurchaseKeyMap.TryGetValue(pk, out string? id) || !m_Data.activityMap.TryGetValue(id, out var activity))
            return;

        var row = ActivityRow(id);
        int gift = row.PurchaseKey.Contains(pk) ? Array.IndexOf(row.PurchaseKey, pk) : Array.IndexOf(row.ParamStr, pk);
        if (gift >= 0 && gift < activity.pList.Count)
            activity.pList[gift]++;
    }

    /// <summary>Gives the daily gift one purchase counter for each of its gifts; with <paramref name="force"/> they restart at 0.</summary>
    public void InitDailyGift(bool save, bool force)
    {
        if (m_Data.activityMap.TryGetValue(GameConstVal.DailyGift, out var activity)
            && Tables.ActivityConfig.Get(GameConstVal.DailyGift) is { } row)
        {
            if (force)
                activity.pList.Clear();

            while (activity.pList.Count < row.ParamInt.Length)
                activity.pList.Add(0);
        }

        SaveIf(save);
    }

    private static IEnumerable<ItemItem> ContentsOf(string product)
    {
        var key = ProductKey.Parse(product);
        var contents = Inventory.DealItem(key.ItemId, key.Count, BehaviorTypeConstVal.OPT_PURCHASE_4_MISC);
        return contents.Select(content => Inventory.GetConfig(content.itemId));
    }

    private static bool IsOwnedOnce(ItemItem item) => ItemTypeConstVal.isWeapon(item.showtype) || ItemTypeConstVal.isSkin(item.showtype);

    private static bool Owns(ItemItem item) => Inventory.GetItem(item.id) > 0;

    private static bool IsAtCap(ItemItem item) => item.maxnum > 0 && Inventory.GetItem(item.id) >= item.maxnum;

    private bool WasBought(string product) => m_Data.purchaseTimesDic.GetValueOrDefault(product) > 0;

    private void SaveIf(bool save)
    {
        if (save)
            SaveData();
    }
}
