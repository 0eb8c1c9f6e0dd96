using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Showing and taking prices in the game's own currencies.</summary>
public static class ShopPayment
{
    public const int TipNotEnoughVex = 1005;

    /// <summary>Writes a price on its button: in red, and the button dull, when the player cannot pay it.</summary>
    /// <param name="color">The button's colour when he can.</param>
    public static void ShowPrice(Text label, ItemDTO price, string color = "confirm")
    {
        bool affordable = Inventory.CanReduce(price);
        label.Value = UiTools.FormateMoneyUP(Math.Floor(price.num));
        label.Color = ColorUtil.GetTextColor(!affordable);
        ShowReady(label.Node.GetInParents<Button>()!, affordable, color);
    }

    /// <summary>The plate of a button that answers even when it can do nothing yet: bright only while it can.</summary>
    public static void ShowReady(Button button, bool ready, string color, string until = "secondary") =>
        button.Image?.SetSprite("Plate/button_" + (ready ? color : until));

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
