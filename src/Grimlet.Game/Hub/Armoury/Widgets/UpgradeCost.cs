namespace Grimlet.Game;

/// <summary>An item's icon with an amount of it, red while the player holds too little.</summary>
public sealed class UpgradeCost : Widget
{
    public const string AffordableColor = "#FDE47EFF";

    [Bind] private Image m_CmIcon = null!;
    [Bind] private PriceTag m_CmNum = null!;

    public bool IsShort => m_CmNum.IsShort;

    public void Show(int itemId, double amount, string? color = AffordableColor) =>
        Show(itemId, UiTools.FormateMoney(amount), Inventory.GetItem(itemId) < amount, color);

    /// <summary>As "held/needed". A shortage that something else makes up for is not red.</summary>
    public void ShowHeld(int itemId, double amount, bool madeUpFor = false, string? color = AffordableColor)
    {
        double held = Math.Floor(Inventory.GetItem(itemId));
        Show(itemId, UiTools.FormateHeld(held, Math.Ceiling(amount)), held < amount && !madeUpFor, color);
    }

    public void Show(int itemId, string amount, bool isShort, string? color = AffordableColor)
    {
        m_CmIcon.SetSprite(string.Format(CommonResourceConstVal.RESOURCE_PATH, itemId));
        m_CmNum.Show(itemId, amount, isShort, color);
    }
}
