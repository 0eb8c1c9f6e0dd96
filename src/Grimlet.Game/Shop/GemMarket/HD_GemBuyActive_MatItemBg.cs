/*
 * Draws one offer's gem, price and remaining stock, and swaps the content for the lock when the
 * stock is below one.
 */
namespace Grimlet.Game;

/// <summary>One offer of the gem market.</summary>
public sealed class HD_GemBuyActive_MatItemBg : Widget
{
    [Bind] private ItemShowNode m_MatIcon = null!;
    [Bind] private Text m_LeftNumTxt = null!;
    [Bind] private PriceTag m_Btn1txt = null!;
    [Bind] private Node m_ItemContent = null!, m_Locking = null!;

    public ItemShowNode Gem => m_MatIcon;

    public void Show(GemBuyDTO offer)
    {
        // Show is called again at each redraw of the market, so the icon is set up anew just when
        // the gem differs.
        if (m_MatIcon.ItemId != offer.id)
            m_MatIcon.SetUiInfo(offer.id);
        m_Btn1txt.Show(
            new ItemDTO(SpecialItemIdConstVal.GEM_CHIP, offer.price, BehaviorTypeConstVal.OPT_GEM_CHIP_BUY_GEM), $"×{offer.price}");
        m_LeftNumTxt.Value = $"{offer.num}";
        m_ItemContent.Active = offer.num > 0;
        m_Locking.Active = offer.num < 1;
    }
}
