namespace Grimlet.Game;

/// <summary>Taking prices in the game's own currencies.</summary>
public static class ShopPayment
{
    public const int TipNotEnoughVex = 1005;

    /// <summary>Whether a price can be paid; if not, the player is told.</summary>
    public static bool CanPay(ItemDTO price, int refusalTip = CommonTips.TipCannotPay)
    {
        bool affordable = price.num >= 0 && Inventory.CanReduce(price);
        if (!affordable)
            FloatingTip.Show(refusalTip);
        return affordable;
    }

    public static bool TryPay(ItemDTO price, int refusalTip = CommonTips.TipCannotPay) =>
        CanPay(price, refusalTip) && Inventory.ReduceItem(price);
}
