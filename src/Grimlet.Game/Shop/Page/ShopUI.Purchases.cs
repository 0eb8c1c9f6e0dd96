/*
 * These are the handlers behind the shop page's chest, energy, premium currency and weapon trial
 * buttons. A paid offer checks the price, asks the player, and charges only in the confirmed
 * callback. A video offer checks its cooldown and the videos left, and grants its reward in the
 * callback of the video. Once something is granted, the cards are drawn again so that counts,
 * prices and cooldowns match the new state.
 */
namespace Grimlet.Game;

public sealed partial class ShopUI
{
    private const int TipWeaponLent = 5432;
    private const int TipOpenTen = 136060;
    private const int TipOpenOne = 136061;
    private const int TipBuyEnergy = 136062;
    private const int IconsPerEnergy = 5;
    private const string TrialWeapon = GameConstVal.WWeaponIcegrenade;

    private static void Report(ClickEnum click) => ReportLogUtil.instance.SendClickLog(click);

    /// <summary>Grants a chest that has been drawn and paid for, and shows it opening.</summary>
    private static void OnRandomBox(List<ItemDTO> items, int picture)
    {
        // The items go in before the broadcast, so that listeners redraw with them already
        // counted.
        Inventory.AddItem(items);
        Events.Broadcast(MsgIds.UIFresh);
        Panels.OpenPanel(Wndid.OpenMixBoxUI, items);
        // The picture can be set only once the panel is open, because the lookup searches the open
        // panels.
        Panels.GetOpenPanelCompent<OpenMixBoxUI>(Wndid.OpenMixBoxUI)?.ChangeBoxImage(picture);
    }

    private static void OnBuyBox()
    {
        Report(ClickEnum.SHOP_VEX_BOX);
        if (ShopPayment.CanPay(BoxPrice))
            ConfirmCommonUI.Ask(TipOpenOne, BuyBox, BoxPrice.num);
    }

    private static void BuyBox()
    {
        // The chest is drawn before the payment: if the draw gives nothing, the second condition
        // is not evaluated and nothing is charged.
        if (ChestDraw.For(GameDatas.m_VEXBox)?.Single() is { } items && ShopPayment.TryPay(BoxPrice))
            OnRandomBox(items, ChestView.PremiumPicture);
    }

    private static void OnBuyTenBox()
    {
        // Nothing is charged here; confirming only opens the panel for ten chests.
        if (ShopPayment.CanPay(OpenTenMixBoxUI.Price))
            ConfirmCommonUI.Ask(TipOpenTen, () => Panels.OpenPanel(Wndid.OpenTenMixBoxUI), OpenTenMixBoxUI.Price.num);
    }

    private void OnAdBox()
    {
        Report(ClickEnum.SHOP_AD_BOX);
        // The draw comes before the video, so no video is shown for a chest that could not be
        // drawn. The same items are granted afterwards.
        if (!BoxCooldown.Allows(BoxVideosLeft) || ChestDraw.For(GameDatas.m_ADBox)?.Single() is not { } items)
            return;

        AdManagerMediator.ShowForReward(AdShowSceneType.SHOP_GET_BOX, () => CompleteAdOnAdBox(items));
    }

    private void CompleteAdOnAdBox(List<ItemDTO> items)
    {
        OnRandomBox(items, ChestView.VideoPicture);
        // OnRandomBox has already broadcast a refresh, but with the old count and time. InitBoxUI
        // therefore has to run again after both are updated.
        Misc.adBoxTimes++;
        Misc.lastAdBoxMills = NowMills;
        InitBoxUI();
    }

    private void OnBuyEnergy()
    {
        Report(ClickEnum.SHOP_VEX_ENERGY);
        if (ShopPayment.CanPay(EnergyExchange.Price))
            ConfirmCommonUI.Ask(TipBuyEnergy, BuyEnergy, EnergyExchange.Price.num, EnergyExchange.Bought.num);
    }

    private void BuyEnergy()
    {
        // The check before the dialog only decided whether to ask; this call takes the price, and
        // if it fails nothing is granted.
        if (!ShopPayment.TryPay(EnergyExchange.Price))
            return;
        EnergyExchange.GrantBought(m_VEXEnergyBtn.IconPosition, IconsPerEnergy);
        UIFresh();
    }

    private void OnAdEnergy()
    {
        Report(ClickEnum.SHOP_AD_ENERGY);
        if (!EnergyExchange.Cooldown.Allows(EnergyExchange.VideosLeft))
            return;

        AdManagerMediator.ShowForReward(AdShowSceneType.SHOP_GET_ENERGY, CompleteAdOnAdEnergy);
    }

    private void CompleteAdOnAdEnergy()
    {
        EnergyExchange.GrantForVideo(m_AdEnergyBtn.IconPosition, IconsPerEnergy);
        InitEnergyUI();
    }

    private void OnADGetVEXBtn()
    {
        Report(ClickEnum.SHOP_AD_VEX);
        if (!VexVideoLadder.Cooldown.Allows(VexVideoLadder.Left))
            return;

        AdManagerMediator.ShowForReward(AdShowSceneType.SHOP_GET_VEX, () =>
        {
            // Climb can return no reward. Then no panel opens, but the card is still redrawn.
            if (VexVideoLadder.Climb(reward => RewardFlight.HoldCounter(reward.itemId)) is { } reward)
                Panels.OpenPanel(Wndid.OpenBoxUI, reward);
            FlushVEXUI();
        });
    }

    private void OnTrySecondWpn()
    {
        // Only the free trial is counted here. ShowTrial offers the free button while this count
        // is below 1, and the video button after that.
        Misc.ShopWpnTryTimes++;
        LendWeapon();
    }

    private void OnAdTrySecondWpn() => AdManagerMediator.ShowForReward(AdShowSceneType.SUB_WEAPON_TRY, LendWeapon);

    private void LendWeapon()
    {
        Weapons.SetConfirmUseFreeWpn(TrialWeapon);
        m_Trial.Active = false;
        FloatingTip.Show(TipWeaponLent);
    }
}
