/*
 * Runs a small shop of two weapons inside the popup, next to a trial button. Ownership and the
 * trial's cooldown come from WinterSaleMgr, and the nodes are switched to match. A purchase
 * reports back through BuyWeapon, on which RefreshNode redraws the shop, reconsiders the trial and
 * presents the new weapon. The first shop place belongs to the snowleopard, the second to the
 * winterwyvern, and each place's product, stock check and presentation node must stay matched.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The winter sale: a gun and a second weapon to buy, and a free trial of both.</summary>
public sealed class HD_WinterSale : BaseUi
{
    private const int TipWeaponsLent = 5432;
    private const int TipSoldOut = 10002;

    [Bind] private Button m_BtnC = null!, m_TrialBtn = null!, m_BuyBtn = null!, m_CloseShop = null!;
    [Bind] private Button m_Buy1Btn = null!, m_Buy2Btn = null!, m_SoldOutBtn1 = null!, m_SoldOutBtn2 = null!;
    [Bind] private Button m_BtnWeapon = null!, m_BtnSubWeapon = null!;
    [Bind] private Text m_ShopPrice1 = null!, m_ShopPrice2 = null!;
    [Bind] private Node m_ShopNode = null!, m_GetWeaponNode = null!, m_GetSubNode = null!, m_TrialNode = null!;

    private static WinterSaleMgr Sale => Managers.GetWinterSaleMgr();

    protected override void InitOnceInfo()
    {
        // Show writes the price label and also returns the product, which the buy handlers below
        // capture.
        var snowleopard = StorePrice.Show(m_ShopPrice1, GeneralSetting.Text(SNOWLEOPARDPURCHASE));
        var winterwyvern = StorePrice.Show(m_ShopPrice2, GeneralSetting.Text(WINTERWYVERNPURCHASE));
        // A trial needs both an expired cooldown and at least one weapon still missing.
        OfferTrial(!Sale.WhetherTheCD() && !Sale.WhetherHaveAllWeapon());
        m_BtnC.OnClick(TouchClose);
        m_TrialBtn.OnClick(OnClickTrialWeapon);
        m_BuyBtn.OnClick(OnClickOpenShopNode);
        m_CloseShop.OnClick(OnClickCloseShopNode);
        m_Buy1Btn.OnClick(() => AdPurchaseMediator.Buy(snowleopard));
        m_Buy2Btn.OnClick(() => AdPurchaseMediator.Buy(winterwyvern));
        m_SoldOutBtn1.OnClick(() => FloatingTip.Show(TipSoldOut));
        m_SoldOutBtn2.OnClick(() => FloatingTip.Show(TipSoldOut));
        m_BtnWeapon.OnClick(() => m_GetWeaponNode.Active = false);
        m_BtnSubWeapon.OnClick(() => m_GetSubNode.Active = false);
        Listeners.Add(MsgIds.BuyWeapon, RefreshNode);
    }

    /// <summary>
    /// Exactly one of the two buttons is visible, depending on ownership.
    /// </summary>
    private static void ShowStock(Button buy, Button soldOut, string weapon)
    {
        soldOut.Node.Active = Sale.WhetherHaveWeapon(weapon);
        buy.Node.Active = !soldOut.Node.Active;
    }

    private void OfferTrial(bool offered) => m_TrialBtn.Node.Active = m_TrialNode.Active = offered;

    private void OnClickTrialWeapon()
    {
        FloatingTip.Show(TipWeaponsLent);
        // The cooldown is set before the broadcast, so that listeners to SkinChange find it
        // already running.
        Sale.SetCD();
        Events.Broadcast(MsgIds.SkinChange);
        OfferTrial(false);
    }

    private void OnClickOpenShopNode()
    {
        // Ownership is read on every opening, which is why RefreshNode can reuse this method after
        // a purchase.
        m_ShopNode.Active = true;
        ShowStock(m_Buy1Btn, m_SoldOutBtn1, WinterSaleMgr.TrialSceondWeaponName);
        ShowStock(m_Buy2Btn, m_SoldOutBtn2, WinterSaleMgr.TrialWeaponName);
    }

    private void RefreshNode(int itemID)
    {
        // BuyWeapon carries the id of the weapon bought; ids outside this sale are ignored.
        if (itemID is not (WinterSaleMgr.weapon_winterwyvern or WinterSaleMgr.weapon_snowleopard))
            return;

        OnClickOpenShopNode();
        // Reading the current state keeps a used trial hidden. A visible one stays after the first
        // weapon and goes once both are owned.
        OfferTrial(m_TrialBtn.Node.Active && !Sale.WhetherHaveAllWeapon());
        (itemID == WinterSaleMgr.weapon_winterwyvern ? m_GetWeaponNode : m_GetSubNode).Active = true;
    }

    private void OnClickCloseShopNode() => m_ShopNode.Active = false;
}
