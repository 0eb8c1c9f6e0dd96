/*
 * Builds the list of pictures taken of the shop, chests, gift bags, season pass and lotteries.
 * Each entry pairs a name with an action that drives a fresh state into view, and nothing runs
 * until that action is called with a GameDriver. The actions share a pattern: put items or data in
 * place, open the panel, tap, then run the game long enough for the result to show. The private
 * helpers build on each other, since OpenChest starts with TapInShop, and an entry's Sheet names
 * the node it is about where that is not the panel itself.
 */
namespace Grimlet.Tools;

/// <summary>The shop page, its chests, the lotteries and the season pass.</summary>
public sealed class ShopShots : IPanelShots
{
    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.ShopPanel, game => game.Open(Wndid.ShopPanel)),
        new(Wndid.ShopPanel + "-packs", game => game.Open(Wndid.ShopPanel, "m_PurchaseVex")),
        new(Wndid.ShopPanel + "-spare-offers", game =>
        {
            game.Open(Wndid.ShopPanel);
            // Single throws unless exactly one node has this name, so a renamed or doubled node
            // stops the shot instead of giving a wrong picture.
            game.Panel<ShopUI>().Node.SelfAndDescendants().Single(node => node.Name == "SpareOffers").Active = true;
        }),
        new(Wndid.ShopPanel + "-waiting", game =>
        {
            // Both times are set to now before the panel opens, so that it is first drawn with the
            // two waits just begun.
            game.Data.GetMiscMgr().lastAdBoxMills = game.Data.GetMiscMgr().lastAdEnegyMills = DateTimeUtil.NowMills;
            game.Open(Wndid.ShopPanel);
        }),
        new(Wndid.ConfirmPanel, game => TapInShop(game, "ShopItemUI2", 0.4f)),
        new(Wndid.OpenMixBoxUI, game => OpenChest(game, "VEXBoxBtn", 10f)),
        new(Wndid.OpenTenMixBoxUI, game => OpenChest(game, "VexBoxTenBtn", 5f)),
        new(Wndid.BoxDescUI, game => game.Open(Wndid.BoxDescUI, "3")),
        new(Wndid.ChristmasGiftBagOpen, OfferWinterBoxes),
        new(Wndid.ChristmasOpenBox, game =>
        {
            // The gift bag panel has to be open with its boxes granted, because the next tap looks
            // for a button on it.
            OfferWinterBoxes(game);
            game.Tap("BtnOpenAll");
            game.Run(7f);
        }),
        new(Wndid.RewardThat, game => OpenSeasonPass(game, Wndid.RewardThat)),
        new(Wndid.RewardThat + "-paid", game =>
        {
            OpenSeasonPass(game, Wndid.RewardThat);
            // The badge is bought while the panel is open, and the half second after it lets the
            // panel show the change.
            game.Data.GetMiscMgr().BuySurvivalBadge();
            game.Run(0.5f);
        }),
        new(Wndid.RewardThat2, game => OpenSeasonPass(game, Wndid.RewardThat2)),
        new(Wndid.LotteryUI, game => game.Open(Wndid.LotteryUI)),
        new(Wndid.LotteryUI + "-boxes", game =>
        {
            game.Open(Wndid.LotteryUI);
            game.TapThrough("OpenBtn", "BuyKeyConfirm");
            game.Run(4f);
        }) { Sheet = "SelectBoxNode" },
        new(Wndid.GemBuyActive, game => game.Open(Wndid.GemBuyActive)),
        new(Wndid.GemBuyActive + "-taken", game =>
        {
            game.Open(Wndid.GemBuyActive);
            game.Tap("ShopVexItemUI1");
            game.Run(2f);
        }),
        new(Wndid.RobotLotteryUI + "-jackpot", game =>
        {
            var machines = game.Data.GetRobotLotteryMgr();
            // The chips are granted and cashed in before the panel opens; the reward handed back
            // is not needed for the picture.
            game.Grant(machines.GetRules(RobotLotteryIndex.OneRobot).ChipItemId, 75);
            machines.CashLotteryReward(RobotLotteryIndex.OneRobot, out _);
            game.Open(Wndid.RobotLotteryUI);
        }),
        new(Wndid.RobotLotteryUI + "-tickets", game =>
        {
            game.Open(Wndid.RobotLotteryUI);
            game.TapThrough("ShopBtn");
        }) { Sheet = "ShopUI" },
        new(Wndid.RobotLotteryUI, game => game.Open(Wndid.RobotLotteryUI)),
        new(Wndid.RobotLotteryUI + "-win", game =>
        {
            // Spinning costs the machine's price item, so some are granted first.
            game.Grant(game.Data.GetRobotLotteryMgr().GetRules(RobotLotteryIndex.OneRobot).PriceItemId, 5);
            game.Open(Wndid.RobotLotteryUI);
            game.Tap("SpinBtn");
            game.Run(2f);
        }),
    ];

    private static void OpenSeasonPass(GameDriver game, string panel)
    {
        game.Data.GetMiscMgr().InitSurvivalBadge();
        game.Grant(SpecialItemIdConstVal.SURVIVAL_BADGE_ID, 40);
        game.Open(panel);
    }

    private static void TapInShop(GameDriver game, string card, float seconds)
    {
        game.Open(Wndid.ShopPanel);
        game.Tap(card);
        game.Run(seconds);
    }

    private static void OpenChest(GameDriver game, string card, float seconds)
    {
        // The card only brings up the confirmation, which needs its 0.4 seconds before Confirm can
        // be tapped; the time passed in starts after that second tap.
        TapInShop(game, card, 0.4f);
        game.Tap("ConfirmCommonUI/Confirm");
        game.Run(seconds);
    }

    private static void OfferWinterBoxes(GameDriver game)
    {
        game.Grant(SpecialItemIdConstVal.RANDOM_PACKAGE, 6);
        game.Open(Wndid.ChristmasGiftBagOpen);
    }
}
