namespace Grimlet.Game;

/// <summary>The goods of the camp's shop, under the hearts that the player has to spend.</summary>
public sealed class MatExchangeNode : Widget
{
    [Bind] private WeaponRaiseUI_ExchangeMatItemUI m_ExchangeMatItemUI = null!;
    [Bind] private Text m_Hearts = null!;

    private RowPool<WeaponRaiseUI_ExchangeMatItemUI> m_Pool = null!;

    public void Init(Subscriptions listeners)
    {
        m_Pool = new RowPool<WeaponRaiseUI_ExchangeMatItemUI>(m_ExchangeMatItemUI);
        listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    public void ShowItems()
    {
        Node.Active = true;
        m_Pool.Fill(Offers(), (row, offer) => row.Init(offer));
        UIFresh();
    }

    public void DisableItems()
    {
        Node.Active = false;
        m_Pool.Clear();
    }

    public void UIFresh()
    {
        Survivors.FreshCampShopTimes();
        Survivors.SaveData();
        m_Hearts.Value = UiTools.FormateMoney(Inventory.GetItem(SpecialItemIdConstVal.RED_HEART));
        foreach (var row in m_Pool.Rows)
            row.UIFresh();
    }

    /// <summary>A good that is sold for several prices stands there once while they are locked, as a locked offer names none.</summary>
    private static IEnumerable<CampShopItem> Offers()
    {
        int level = Survivors.CalCampLevel();
        var offers = Tables.CampShopConfig.items.OrderBy(offer => offer.showOrder).ToList();
        return offers.Where(offer => offer.campLevel <= level || offers.Find(other => other.propId == offer.propId) == offer);
    }
}
