using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>
/// What a button takes for a tap. It sits on the label of the price, or on the button itself when the bill is above it; without a price in
/// the game's currencies it stands for money or a video. While the player holds too little, the label is red and the button's plate dull.
/// </summary>
public sealed class PriceTag : Widget, IPrice
{
    private const string DullPlate = "Plate/button_secondary";

    private ItemDTO? m_Price;
    private string? m_Color;

    /// <summary>What money can buy is dear; gold and the like go into upgrades, which are tapped on and on.</summary>
    public bool IsDear { get; private set; } = true;

    public bool IsUrgent { get; set; }

    public bool IsShort { get; private set; }

    private Text Label => Node.Require<Text>();

    /// <summary>Shows on a button whether the bill above it can be paid.</summary>
    public static void ShowBill(Button button, bool isShort, bool isDear = true) => button.Node.GetOrAdd<PriceTag>().Set(isShort, isDear);

    /// <summary>Shows a price, and from now on whether the player can pay it.</summary>
    /// <param name="amount">How to write it, if not as a plain number.</param>
    public void Show(ItemDTO price, string? amount = null, string? color = null)
    {
        Show(price.itemId, amount ?? UiTools.FormateMoney(Math.Floor(price.num)), !Inventory.CanReduce(price), color);
        m_Price = price;
    }

    /// <summary>Shows a price of which somebody else knows whether it can be paid.</summary>
    public void Show(int itemId, string amount, bool isShort, string? color = null)
    {
        (m_Price, m_Color) = (null, color);
        Label.Value = amount;
        Label.Color = ColorUtil.GetTextColor(isShort, color);
        Set(isShort, isDear: itemId is VEX or GEM_CHIP or LOTTERYTICKET);
    }

    /// <summary>Shows a price in real money.</summary>
    public void ShowMoney(string price)
    {
        (m_Price, Label.Value) = (null, price);
        Set(isShort: false, isDear: true);
    }

    protected override void OnEnable() => ShowPlate();

    protected override void OnDisable() => ShowPlate();

    protected override void OnUpdate()
    {
        if (m_Price is { } price && Inventory.CanReduce(price) == IsShort)
            Show(price, Label.Value, m_Color);
    }

    private void Set(bool isShort, bool isDear)
    {
        (IsShort, IsDear) = (isShort, isDear);
        ShowPlate();
    }

    /// <summary>A button can have several prices, and is dull while one of them is too high.</summary>
    private void ShowPlate()
    {
        if (Node.GetInParents<Button>()?.Image is not { Sprite.Pressed: not null } plate)
            return;

        bool isDull = plate.Node.GetAllInChildren<PriceTag>().Exists(tag => tag is { IsRunning: true, IsShort: true });
        plate.StandIn = isDull ? Sprite.Load(DullPlate) : null;
    }
}
