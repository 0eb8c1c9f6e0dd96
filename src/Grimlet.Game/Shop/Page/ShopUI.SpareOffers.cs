/*
 * This part of the shop page fills and sells two single offers. UIFresh calls InitPurchaseGun,
 * which looks up both store products and keeps the gun's in m_GunProduct, where OnPurchaseGun
 * finds it. The skin card has no purchase of its own and only opens another panel.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The gun offer and the skin offer. The template keeps their section, SpareOffers, switched off.
public sealed partial class ShopUI
{
    [Bind] private Button m_PurchaseGun = null!, m_PurchaseSkin = null!;
    [Bind] private Text m_GunPrice = null!, m_SkinPrice = null!;
    [Bind] private ItemShowNode m_GunGoods = null!;

    private RowPool<ItemShowNode>? m_GunCells;
    private OrbisPurchaseUtilsPlugin.Product? m_GunProduct;

    private static void OnPurchaseSkin() => Panels.OpenPanel(Wndid.LimitRole);

    private void OnPurchaseGun()
    {
        Report(ClickEnum.SHOP_HOT_SELLING);
        // Built only to be shown as an arrival once the purchase is done.
        var gun = new ItemDTO(ProductKey.Parse(GeneralSetting.Text(SHOP_FIRST_SALE_PRODUCT)).ItemId, 1, 0);
        AdPurchaseMediator.Buy(m_GunProduct, m_PurchaseGun.Node.Position, after: () => Arrivals.ShowInTurn([gun]));
    }

    /// <summary>Each card is there while the store has its product and the player lacks what it sells.</summary>
    private void InitPurchaseGun()
    {
        string gun = GeneralSetting.Text(SHOP_FIRST_SALE_PRODUCT), skin = GeneralSetting.Text(LIMIT_SKIN);
        m_GunProduct = StorePrice.Show(m_GunPrice, gun);
        m_PurchaseGun.Node.Active = m_GunProduct is not null && Misc.CanPurchaseProduct(gun);
        m_PurchaseSkin.Node.Active = StorePrice.Show(m_SkinPrice, skin) is not null && Misc.CanPurchaseProduct(skin);
        // The card is hidden without a product, so its goods need no filling.
        if (m_GunProduct is null)
            return;

        var weapon = new ItemDTO(ProductKey.Parse(gun).ItemId, 1, BehaviorTypeConstVal.OPT_PURCHASE_4_WEAPON);
        // This method runs on each refresh of the page, so the pool is created once and then
        // refilled.
        m_GunCells ??= new RowPool<ItemShowNode>(m_GunGoods);
        // The weapon comes first and the extra gifts follow, looked up with the weapon's behavior
        // type.
        m_GunCells.Fill(OfferGifts.ItemsOf(SHOP_FIRST_SALE, weapon.type).Prepend(weapon), (cell, item) => cell.SetUiInfo(item));
    }
}
