namespace Grimlet.Game;

/// <summary>Taking prices in the game's own currencies.</summary>
public static class ShopPayment
{
    private const int TipNotEnoughVex = 1005;

    /// <summary>Whether a price can be paid; if not, the player is told.</summary>
    public static bool CanPay(ItemDTO price)
    {
        bool affordable = price.num >= 0 && Inventory.CanReduce(price);
        if (!affordable)
            FloatingTip.Show(price.itemId == SpecialItemIdConstVal.VEX ? TipNotEnoughVex : CommonTips.TipCannotPay);
        return affordable;
    }

    public static bool TryPay(ItemDTO price) => CanPay(price) && Inventory.ReduceItem(price);
}
