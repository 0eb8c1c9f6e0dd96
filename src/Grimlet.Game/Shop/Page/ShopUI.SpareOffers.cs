using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// Offers for which the shipped page has no button. Adding a button of that name to the template is enough to make one.
public sealed partial class ShopUI
{
    [Bind] private Button? m_PurchaseGun, m_PurchaseSkin;
    [Bind] private Text? m_GunPrice, m_SkinPrice;

    private static OrbisPurchaseUtilsPlugin.Product? ProductOf(string setting) => OrbisPurchaseUtilsPlugin.FindByKey(GeneralSetting.Text(setting));

    private static void OnPurchaseSkin() => Ui.OpenPanel(Wndid.LimitRole);

    private void OnPurchaseGun()
    {
        Report(ClickEnum.SHOP_HOT_SELLING);
        AdPurchaseMediator.Buy(ProductOf(GeneralConfigConstVal.SHOP_FIRST_SALE_PRODUCT), m_PurchaseGun!.Node.Position);
    }

    private void BindSpareOffers()
    {
        m_PurchaseGun?.OnClick(OnPurchaseGun);
        m_PurchaseSkin?.OnClick(OnPurchaseSkin);
        m_GunPrice?.Value = ProductOf(GeneralConfigConstVal.SHOP_FIRST_SALE_PRODUCT)?.price ?? "";
        m_SkinPrice?.Value = ProductOf(GeneralConfigConstVal.LIMIT_SKIN)?.price ?? "";
    }
}
