/*
 * Fills one row of DailyGiftUI, which calls Show again on UIFresh and closes once no row reports
 * CanBuy. Show picks the product key, and the goods, the price and the purchase all follow from
 * it.
 */
namespace Grimlet.Game;

/// <summary>One pack of the daily gift.</summary>
public sealed class DailyGiftSlot : Widget
{
    [Bind] private ItemShowNode m_Goods = null!;
    [Bind] private Button m_BuyBtn = null!;
    [Bind] private Node m_HasBuyBtn = null!, m_SaleoffPrice = null!, m_SaleoffIcon = null!;
    [Bind] private Text m_Price = null!, m_NormalPrice = null!, m_BuyTime = null!;

    public bool CanBuy { get; private set; }

    public void Show(ActivityItem row, int gift, int boughtToday, bool discounted)
    {
        string key = discounted ? row.ParamStr[gift] : row.PurchaseKey[gift];
        var pack = ProductKey.Parse(key);
        // Both checks must pass: with a limit of 3, a count of 2 can still sell, while 3 swaps the
        // button for m_HasBuyBtn.
        CanBuy = Misc.CanPurchaseDaily(key) && boughtToday < row.ParamInt[gift];
        m_Goods.SetUiInfoXNum(pack.ItemId, pack.Count);
        m_BuyBtn.Node.Active = CanBuy;
        m_HasBuyBtn.Active = !CanBuy;
        m_BuyTime.Value = $"{boughtToday}/{row.ParamInt[gift]}";
        m_SaleoffPrice.Active = m_SaleoffIcon.Active = discounted;

        // The normal price comes from PurchaseKey even at a discount, when m_Price shows the
        // ParamStr product.
        StorePrice.Show(m_NormalPrice, row.PurchaseKey[gift]);
        var product = StorePrice.Show(m_Price, key);
        m_BuyBtn.OnClick(() => OnBuy(product, pack, m_BuyBtn.Node.Position));
    }

    private static void OnBuy(OrbisPurchaseUtilsPlugin.Product? product, ProductKey pack, Vector3 position) =>
        AdPurchaseMediator.Buy(product, before: () => RewardFlight.Launch(pack.ItemId, pack.Count, position));
}
