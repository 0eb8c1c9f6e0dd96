/*
 * Draws an item's picture and a count that the caller has already formatted; isShort only picks
 * the colour of the text.
 */
namespace Grimlet.Game;

/// <summary>A material with a number under it.</summary>
public sealed class CampGoodsCell : Widget
{
    [Bind] private Image m_Icon = null!;
    [Bind] private Text m_Count = null!;

    public void Show(int itemId, string count, bool isShort = false)
    {
        m_Icon.SetSprite(CampGoods.PictureOf(itemId));
        m_Count.Value = count;
        m_Count.Color = ColorUtil.GetTextColor(isShort);
    }
}
