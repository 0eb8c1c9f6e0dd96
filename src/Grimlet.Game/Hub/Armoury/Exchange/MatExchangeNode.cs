/*
 * Keeps one pooled row per configured good and redraws them on each UIFresh message. Init must
 * come first, as it makes the pool that the other methods use.
 */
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
        // Filling only hands each row its good; the UIFresh below draws it.
        m_Pool.Fill(Tables.CampShopConfig.items.OrderBy(good => good.showOrder), (row, good) => row.Init(good));
        UIFresh();
    }

    public void DisableItems()
    {
        Node.Active = false;
        m_Pool.Clear();
    }

    public void UIFresh()
    {
        // Comes before the rows are redrawn, because they work out their stock from the purchase
        // counts.
        Survivors.FreshCampShopTimes();
        Survivors.SaveData();
        m_Hearts.Value = UiTools.FormateMoney(Inventory.GetItem(SpecialItemIdConstVal.RED_HEART));
        foreach (var row in m_Pool.Rows)
            row.UIFresh();
    }
}
