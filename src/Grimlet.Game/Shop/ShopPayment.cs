namespace Grimlet.Game;

/// <summary>Showing and taking prices in the game's own currencies.</summary>
public static class ShopPayment
{
    public const int TipNotEnoughVex = 1005;

    private const string DullPlate = "Plate/button_secondary";

    public static void ShowPrice(Text label, ItemDTO price)
    {
        label.Value = UiTools.FormateMoneyUP(Math.Floor(price.num));
        ShowShort(label, !Inventory.CanReduce(price));
    }

    /// <summary>Makes a price red, and the plate of its button dull, while the player holds too little.</summary>
    public static void ShowShort(Text price, bool isShort, string? color = null)
    {
        price.Color = ColorUtil.GetTextColor(isShort, color);
        var button = price.Node.Parent;
        while (button is not null && button.Get<Image>()?.Sprite?.Pressed is null)
            button = button.Parent;
        if (button is not null)
            ShowDull(button.Require<Image>(), isShort);
    }

    /// <summary>Gives a button that answers, but cannot do its work yet, a quiet plate.</summary>
    public static void ShowDull(Image plate, bool isDull) => plate.StandIn = isDull ? Sprite.Load(DullPlate) : null;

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
