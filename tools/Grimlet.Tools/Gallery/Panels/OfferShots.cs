/*
 * Stages the offers and timed activities. Many open with just an argument, others first write the
 * state that makes the offer available, and some are filled through the panel's own methods once
 * it is open. OpenAndTap serves those that need a button pressed to reach their state.
 */
namespace Grimlet.Tools;

/// <summary>The offers and timed activities.</summary>
public sealed class OfferShots : IPanelShots
{
    private const int DayTwoGun = 1005;
    private const int FirstGiftBox = 7001, QuestForAWeapon = 6007;
    private const int GreenUpgradeBag = 90058;

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.LimitWeapon, game => game.Open(Wndid.LimitWeapon, "discount.9999.10014.1")),
        new(Wndid.LimitWeapon2, game => game.Open(Wndid.LimitWeapon2, "discount.9999.10013.1")),
        new(Wndid.LoopLimitActivityUI, game =>
        {
            // The current offer has to be set before the panel opens to show it.
            game.Data.GetMiscMgr().SetCurLoopLimit();
            game.Open(Wndid.LoopLimitActivityUI);
        }),
        new(Wndid.LimitRole, game => game.Open(Wndid.LimitRole)),
        new(Wndid.LimitRole + "-three-gifts", game =>
        {
            game.Open(Wndid.LimitRole);
            var offer = game.Panel<LimitRole>().Node;
            // Hides the standard contents so that only the variant added below is seen. ToList
            // takes a copy, so the loop does not depend on the live child list.
            offer.Children.ToList().ForEach(child => child.Active = false);
            // Placed under the open panel's node, so the inspection of LimitRole takes in the
            // variant as well.
            game.App.gResMgr.Instantiate<LimitRole03>("Prefabs/UI/LimitRole03", offer);
            game.Run(1f);
        }),
        new(Wndid.DailyGiftUI, game => game.Open(Wndid.DailyGiftUI, "1")),
        new(Wndid.NextDayWeaponUi, game => game.Open(Wndid.NextDayWeaponUi, game.Tables.ItemData[DayTwoGun])),
        new(Wndid.WeaponGiftBagUI, game =>
            game.Open(Wndid.WeaponGiftBagUI, new WeaponGiftOffer("weapon_mg", GreenUpgradeBag, WeaponGiftOffer.TipLevelCap))),
        new(Wndid.MoneyBagUI, game =>
        {
            game.Data.GetADMgr().ActivateDeposit(default);
            game.Open(Wndid.MoneyBagUI);
        }),
        new(Wndid.PassReward, game =>
        {
            game.Data.GetMiscMgr().CheckPassRewardRed();
            OpenAndTap(game, Wndid.PassReward, "QuestUI1/BtnReward");
        }),
        new(Wndid.HD_WinterSale, game => game.Open(Wndid.HD_WinterSale)),
        new(Wndid.HD_WinterSale + "-shop", game => OpenAndTap(game, Wndid.HD_WinterSale, "BuyBtn")) { Sheet = "ShopNode" },
        new(Wndid.HD_SevenDaysReward, game => game.Open(Wndid.HD_SevenDaysReward)),
        new(Wndid.HD_SevenDaysReward + "-locked", game => OpenAndTap(game, Wndid.HD_SevenDaysReward, "DayInfo3")),
        new(Wndid.ChristmasGiftBagShow, game => OpenAndTap(game, Wndid.ChristmasGiftBag, "Box3/btnBox")),
        new(Wndid.ChristmasGiftBagShow + "-weapon", game =>
        {
            game.Open(Wndid.ChristmasGiftBagShow);
            // An empty record stands for a quest without progress, and the quest data decides
            // which gift is shown.
            game.Panel<HD_ChristmasGiftBagShow>().SetParam(null, new QuestItemDTO(), game.Tables.QuestData[QuestForAWeapon]);
        }),
        new(Wndid.ChristmasGiftBagShow + "-claimed", game =>
        {
            game.Open(Wndid.ChristmasGiftBagShow);
            // Progress and state are both given by hand, so the claimed look needs no claim to be
            // made in the game.
            var record = new QuestItemDTO { cur = 12, state = QuestStateConstVal.RECEIVED };
            game.Panel<HD_ChristmasGiftBagShow>().SetParam(null, record, game.Tables.QuestData[FirstGiftBox]);
        }),
        new(Wndid.GemBuyConfirmUI, game => game.Open(Wndid.GemBuyConfirmUI, game.Data.GetMiscMgr().GemBuyDTOs[0])),
    ];

    /// <summary>
    /// The tap may raise a panel other than the one opened: ChristmasGiftBagShow appears through a
    /// box in ChristmasGiftBag. The shot is named after the panel to inspect, and the run gives it
    /// a second to settle.
    /// </summary>
    private static void OpenAndTap(GameDriver game, string panel, string button)
    {
        game.Open(panel);
        game.Tap(button);
        game.Run(1f);
    }
}
