/*
 * Adds a purchasable pack and a weapon trial to the rewards that FirstPurchasePanel shows. The
 * pack is looked up once in m_ProductList and kept in m_Product for OnGoTo. The free button and
 * the video button both end in LendWeapon, which closes the popup; the purchase route leaves
 * closing to the base class's UIFresh.
 */
using static Grimlet.Game.OrbisPurchaseUtilsPlugin;

namespace Grimlet.Game;

/// <summary>Sells the smallest premium pack as a first purchase, and lends a second weapon: once for free, then for a video.</summary>
public sealed class FirstPurchaseUI : FirstPurchasePanel
{
    private const int TipWeaponLent = 5432;
    private const string TrialWeapon = GameConstVal.WWeapon_Mushroom;

    [Bind] private Button m_Confirm = null!, m_AdvertisingTry = null!;
    [Bind] private Image m_CmIcon = null!;
    [Bind] private Text m_CmNum = null!, m_moneyNum = null!;

    private Product? m_Product;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        // Comes before the product lookup, whose early return would otherwise leave the trial
        // buttons without state or handlers.
        ShowTrial();
        m_Product = m_ProductList?.Find(product => product.p_type == P_VEX);
        if (m_Product is null)
            return;

        var pack = ProductKey.Parse(m_Product.productId);
        m_CmIcon.SetSprite(string.Format(CommonResourceConstVal.RESOURCE_PATH, pack.ItemId));
        m_CmNum.Value = UiTools.FormateMoney(pack.Count);
        m_moneyNum.Value = m_Product.price;
    }

    protected override void OnGoTo()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_FIRST_PURCHASE_BUY);
        AdPurchaseMediator.Buy(m_Product, m_CmIcon.Node.Position);
    }

    private void ShowTrial()
    {
        bool canLend = Weapons.CanBorrow(TrialWeapon);
        // At most one trial button shows: a try count of 0 can give the free one, 1 or more gives
        // the video.
        bool isFree = Misc.FirstPurchaseUITryTimes < 1 && Weapons.ShowTrySecondWonBtn();
        m_Confirm.Node.Active = canLend && isFree;
        m_AdvertisingTry.Node.Active = canLend && !isFree;
        m_Confirm.OnClick(OnTrySecondWpn);
        m_AdvertisingTry.OnClick(() => AdManagerMediator.ShowForReward(AdShowSceneType.SUB_WEAPON_TRY, LendWeapon));
    }

    private void OnTrySecondWpn()
    {
        // Only the free route counts a try; the video route calls LendWeapon directly.
        Misc.FirstPurchaseUITryTimes++;
        LendWeapon();
    }

    private void LendWeapon()
    {
        Weapons.SetConfirmUseFreeWpn(TrialWeapon);
        FloatingTip.Show(TipWeaponLent);
        TouchClose();
    }
}
