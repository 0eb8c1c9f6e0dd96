/*
 * Fills one stock row with an item's picture and amount, and keeps the item's id so that the page
 * can find the row again.
 */
namespace Grimlet.Game;

/// <summary>One line of the camp's stock.</summary>
public sealed class CampsiteUI_ResourceItemUI : Widget
{
    [Bind] private Image m_Materials = null!;
    [Bind] private Text m_Amount = null!;

    public int ItemId { get; private set; }

    /// <summary>Where flying rewards land.</summary>
    public Node Icon => m_Materials.Node;

    public void Show(int itemId)
    {
        ItemId = itemId;
        m_Materials.SetSprite(Tables.ItemData[itemId].image_grow);
        double held = Inventory.GetItem(itemId);
        // Rounded up: 0.4 reads as 1, though its colour is still that for less than one.
        m_Amount.Value = UiTools.FormateMoney(Math.Ceiling(held));
        m_Amount.Color = ColorUtil.GetTextColor(held < 1);
    }
}
