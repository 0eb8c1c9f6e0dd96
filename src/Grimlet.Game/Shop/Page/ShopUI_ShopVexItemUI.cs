/*
 * The row shows one store product and hands it to AdPurchaseMediator on a tap. Its amount is
 * parsed from the product id, not read from a table. The place given to Init picks the picture,
 * the effect and the click id.
 */
namespace Grimlet.Game;

/// <summary>A pack of premium currency from the store.</summary>
public sealed class ShopUI_ShopVexItemUI : ShopRow
{
    private const string Light = "UI/Icon/Shop/goldlight";

    private OrbisPurchaseUtilsPlugin.Product m_Product = null!;

    /// <summary>Its place among the packs, from 1 for the cheapest.</summary>
    private int m_Index;

    public int GetItemNum() => ProductKey.Parse(m_Product.productId).Count;

    public void Init(OrbisPurchaseUtilsPlugin.Product product, int location)
    {
        m_Product = product;
        m_Index = location;
        m_Valuetxt.Value = UiTools.FormateMoney(GetItemNum());
        m_ConsumeIcon.Node.Active = false;
        m_ConsumeValue.ShowMoney(product.price);
        string picture = Tip.Format(CommonResourceConstVal.PURCHASE_ICON_RESOURCE_PATH, location);
        ShowGoods(SpecialItemIdConstVal.VEX, picture, Light, EffectConstVal.SHOP_VEX, location);
    }

    public override void OnBuy()
    {
        // Places start at 1 and the enum offset at 0: place 1 reports SHOP_VEX_PURCHASE1 itself,
        // place 3 the id two above it.
        ReportLogUtil.instance.SendClickLog(ClickEnum.SHOP_VEX_PURCHASE1 + (m_Index - 1));
        AdPurchaseMediator.Buy(m_Product, m_ItemIcon.Node.Position);
    }
}
