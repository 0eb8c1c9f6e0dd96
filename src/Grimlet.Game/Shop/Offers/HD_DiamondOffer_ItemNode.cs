/*
 * Draws one offer for HD_DiamondOffer, which passes in the takes left, the price and the action
 * for a tap. A null price marks the pack as free and selects its pictures, its button and the
 * number of item cells. UpdateUi runs again on each refresh of the list, so it sets both the on
 * and the off state of what it toggles.
 */
namespace Grimlet.Game;

/// <summary>One pack of the discount sale.</summary>
public sealed class HD_DiamondOffer_ItemNode : Widget
{
    private const int TipLeftToday = 10908;
    private const int TipLeftInSale = 10909;
    private const int TipDiscount = 10910;
    private const string FreePicture = "Treasure/present_green";
    private const string FreePlate = "UI/DiamondOffer/content_green";
    private const int FreeSlots = 2;
    private const int PaidSlots = 4;

    [Bind] private Image m_ContentBg = null!, m_GiftImg = null!;
    [Bind] private Text m_Name = null!, m_TagTex = null!, m_DiscountTex = null!, m_PriceText = null!;
    [Bind] private Button m_FreeBuyButton = null!, m_PayBuyButton = null!;
    [Bind] private Node m_Selling = null!, m_Discount = null!, m_SoldOut = null!;
    [Bind] private ItemShowNode m_Goods = null!;

    private RowPool<ItemShowNode>? m_AllShowItem;

    /// <param name="price">None for a pack that costs a video.</param>
    public void UpdateUi(DiamondOfferItem offer, int takesLeft, string? price, ItemDetailBubble bubble, Action buy)
    {
        bool paid = price is not null;
        Node.Require<Image>().SetSprite(offer.diamondOfferBackground);
        m_Name.Tip = offer.diamondOfferTips;
        m_Name.OutlineColor = ColorUtil.GetColor(offer.diamondOfferOutline);
        m_Selling.Active = offer.diamondOfferSelling == 1;
        m_TagTex.Value = Tip.Text(offer.diamondOfferReset == 1 ? TipLeftToday : TipLeftInSale, takesLeft);
        m_Discount.Active = paid;
        // The setting is a fraction: 0.33333 becomes 33.33 in the text.
        m_DiscountTex.Value = Tip.Text(TipDiscount, MathF.Round(offer.diamondOfferDiscount * 100, 2));
        m_GiftImg.SetSprite(paid ? offer.diamondOfferShow : FreePicture);
        m_ContentBg.SetSprite(paid ? offer.diamondOfferContentBG : FreePlate);

        m_PriceText.Value = price ?? "";
        // With no takes left both buttons are hidden and m_SoldOut stands in for them; otherwise
        // the price decides which one shows.
        m_PayBuyButton.Node.Active = takesLeft > 0 && paid;
        m_FreeBuyButton.Node.Active = takesLeft > 0 && !paid;
        m_SoldOut.Active = takesLeft == 0;
        m_PayBuyButton.OnClick(buy);
        m_FreeBuyButton.OnClick(buy);

        // Created on the first update and reused afterwards, as the same row is filled repeatedly.
        m_AllShowItem ??= new RowPool<ItemShowNode>(m_Goods);
        // The contents are flat id and count pairs, shown from the last one back. For 5, 10, 6,
        // 20, 7, 1 a free pack shows 7 x1 and 6 x20, and a paid one shows all three.
        m_AllShowItem.Fill(offer.diamondOfferContent.Chunk(2).Reverse().Take(paid ? PaidSlots : FreeSlots), (cell, pair) =>
        {
            var content = new ItemDTO(pair[0], pair[1], BehaviorTypeConstVal.OPT_DIAMONDOFFER_BUY);
            // Only a pack that can still be taken is shown as what the player would receive; a
            // used-up one keeps its listed contents.
            if (takesLeft > 0)
                content = Inventory.WouldReceive(content);
            cell.SetUiInfoXNum(content.itemId, content.num);
            cell.NumText?.Color = ColorUtil.GetColor(offer.diamondOfferNumColor);
            bubble.Explain(cell);
        });
    }
}
