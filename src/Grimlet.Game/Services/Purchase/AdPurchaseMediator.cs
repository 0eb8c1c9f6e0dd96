using static Grimlet.Game.OrbisPurchaseUtilsPlugin;

namespace Grimlet.Game;

/// <summary>The store, in the form that panels use.</summary>
public static class AdPurchaseMediator
{
    public static bool HasProduct() => m_ProductList is { Count: > 0 };

    /// <summary>What a purchase button does. The actions run around the delivery, and not at all without one.</summary>
    /// <param name="start">Where the goods fly from; zero for no flight.</param>
    public static bool Buy(Product? product, Vector3 start = default, Action? before = null, Action? after = null)
    {
        if (product == null || OrbisPurchaseUtils.Instance is not { } store)
        {
            Events.Broadcast(MsgIds.ShowGameTipsByStr, "NO PURCHASE SDK");
            return false;
        }
        (m_StartPos, m_BeforeAction, m_AfterAction) = (start, before, after);
        store.buyProduct(ClientData.m_playerid, product.productId);
        return true;
    }

    /// <param name="tipsId">Shown when the product cannot be bought; negative for the usual tip.</param>
    public static bool buyProduct(AdPurchaseData data, Vector3 start, int tipsId = -1)
    {
        if (data.GetProductId() is not { } productId || OrbisPurchaseUtils.Instance is not { } store)
        {
            Events.Broadcast(MsgIds.ShowGameTipsByID, tipsId < 0 ? TipStoreUnavailable : tipsId);
            return false;
        }
        m_StartPos = start;
        store.buyProduct(ClientData.m_playerid, productId);
        return true;
    }
}
