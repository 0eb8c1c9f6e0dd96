namespace Grimlet.Game;

/// <summary>One line of the camp's stock.</summary>
public sealed class CampsiteUI_ResourceItemUI : Widget
{
    [Bind] private Image m_Materials = null!;
    [Bind] private Text m_Amount = null!;

    public void Show(int itemId)
    {
        m_Materials.SetSprite(Tables.ItemData[itemId].image_grow);
        m_Amount.Value = UiTools.FormateMoney(Inventory.GetItem(itemId));
    }
}
