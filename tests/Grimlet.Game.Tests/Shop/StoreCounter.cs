using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>Where one store product is sold: the way there from the main screen, its button, and what the screen promises.</summary>
/// <param name="Walk">Returns false when the way is closed.</param>
/// <param name="Limit">How often it can be bought in a day; none for as often as one likes.</param>
public sealed record StoreCounter(Func<TestGame, bool> Walk, string Button, Func<TestGame, Goods> Promise, int? Limit = 1)
{
    private const string Gun = GameConstVal.WAK47;

    /// <summary>Brings about the state in which the product is on offer.</summary>
    public Action<TestGame> Prepare { get; init; } = _ => { };

    /// <summary>For a game of chance: waits for the outcome, which then counts as the promise.</summary>
    public Func<TestGame, Goods>? Surprise { get; init; }

    /// <summary>Products that the store lists although no setting or table row puts them on offer.</summary>
    public static string[] Unsold => ["weapon.9999.10009.1", "skin.2999.90056.1", "vex.499.7005.420"];

    public static StoreCounter Of(string product)
    {
        var key = ProductKey.Parse(product);
        return key switch
        {
            _ when OrbisPurchaseUtilsPlugin.IsNormalPruchase(product) => PremiumPack(product),
            _ when Lists(GeneralConfigConstVal.LOOP_LIMIT_ACTIVITY_PRODUCT, product) =>
                InTurn("TimeGift1", product, misc => misc.CurLoopLimitActivityProduct),
            _ when Lists(GeneralConfigConstVal.LIMIT_WEAPON, product) => InTurn("LimitWeapon", product, misc => misc.CurLimitWeapon),
            { Kind: "vex", Count: 280 } => TimeGift(),
            { Kind: "weapon", ItemId: 2006 } => new(SpareCard("PurchaseGun"), "PurchaseGun", game => game.Shown("PurchaseGun")),
            { Kind: "discount", ItemId: 90056 } => new(SpareCard("PurchaseSkin", "PurchaseSkin"), "LimitRole/BuyBtn", StarAndGifts),
            { Kind: "weapon", ItemId: WinterSaleMgr.weapon_snowleopard } => WinterWeapon(slot: 1),
            { Kind: "weapon", ItemId: WinterSaleMgr.weapon_winterwyvern } => WinterWeapon(slot: 2),
            { Kind: "growth" } => Fund(key.ItemId == GROWTH1 ? "Grow1" : "Grow2"),
            { Kind: "month" } => new(Via("MonthCard"), product == OrbisPurchaseUtilsPlugin.m_AdId ? "ADBuyBtn" : "VEXBuyBtn", Receipt(key)),
            { Kind: "misc", ItemId: 90055 } =>
                new(Via("SurvivalBadge", "UnlockBtn"), "BuyBtn", Receipt(key)) { Prepare = game => game.SettleCamp(3) },
            { Kind: "misc", ItemId: GEM_CHIP } => ChipPack(key.Count == 150 ? 2 : 3),
            { Kind: "misc" } => DailyDeal(product),
            { Kind: "activity" } => new(Via("SnowMan"), "BuyBtn", game => game.Shown("Gifts")),
            { Kind: "upgrade" } => UpgradeBag(key),
            { Kind: "giftbag" } => SalePack(product),
            { Kind: "evil" } => ChapterPack(product),
            { Kind: "lottery" } => Draw(product),
            { Kind: "lotteryticket" } => Tickets(key.Count == 1 ? 1 : 2),
            _ => throw new ArgumentException($"Nothing is known to sell {product}."),
        };
    }

    private static bool Lists(string setting, string product) => GeneralSetting.Texts(setting).Contains(product);

    /// <summary>An entry or a tab of the main screen, and the buttons that follow it.</summary>
    private static Func<TestGame, bool> Via(string entry, params string[] buttons) =>
        game => game.HasEntry(entry) && TapAll(game, [entry, .. buttons]);

    private static bool TapAll(TestGame game, string[] buttons) => buttons.All(button =>
    {
        bool tapped = game.TryTap(button);
        game.Run(0.6f);
        return tapped;
    });

    /// <summary>The shop keeps these cards hidden; a designer can switch them on.</summary>
    private static Func<TestGame, bool> SpareCard(string card, params string[] buttons) => game =>
    {
        game.TapThrough("TabShop");
        Assert.False(game.IsShown(card));
        game.Panel<ShopUI>().Node.SelfAndDescendants().Single(node => node.Name == "SpareOffers").Active = true;
        game.Step();
        return TapAll(game, buttons);
    };

    /// <summary>A card or a pass brings nothing at once but itself.</summary>
    private static Func<TestGame, Goods> Receipt(ProductKey key) => _ => Goods.Of((key.ItemId, key.Count));

    private static Goods StarAndGifts(TestGame game) => game.Shown("Gifts").With(game.ItemNamed("Showcase/ItemName"), 1);

    private static Func<TestGame, Goods> Amount(int itemId, string label) =>
        game => Goods.Of((itemId, double.Parse(game.TextOf(label).TrimStart('×'))));

    private static StoreCounter PremiumPack(string product)
    {
        string row = $"ShopVexItemUI{OrbisPurchaseUtilsPlugin.m_NormalProdcuts.ToList().IndexOf(product) + 1}";
        return new(Via("TabShop"), $"{row}/BuyBtn", Amount(VEX, $"{row}/Valuetxt"), Limit: null)
        {
            Prepare = game => game.Data.GetMiscMgr().FirstPurchase = 1,
        };
    }

    private static StoreCounter InTurn(
        string entry, string product, Func<MiscMgr, string?> current) => new(Via(entry), "BuyBtn", StarAndGifts)
        {
            Prepare = game =>
            {
                for (int day = 0; day < 20 && current(game.Data.GetMiscMgr()) != product; day++)
                    game.RestartAfterDays(1);
            },
        };

    /// <summary>It has no door; like the other offers it closes at the first redraw once it has been bought.</summary>
    private static StoreCounter TimeGift() => new(
        game =>
        {
            game.Open(Wndid.TimeGiftUI2);
            Shortcuts.Events.Broadcast(MsgIds.UIFresh);
            return game.IsOpen(Wndid.TimeGiftUI2);
        },
        "BuyBtn",
        game => game.Shown("Gifts").With(VEX, double.Parse(game.TextOf("Showcase/ItemName").Split('×')[1])));

    private static StoreCounter WinterWeapon(int slot) =>
        new(Via("WinterSale", "BuyBtn"), $"Buy{slot}Btn", game => Goods.Of((game.ItemNamed($"Shelf{slot}/ItemName"), 1)));

    private static StoreCounter Fund(string card) => new(Via("Growth"), $"{card}/BuyBtn", game => game.Shown($"{card}/EachDay"));

    private static StoreCounter ChipPack(int slot) =>
        new(Via("GemBuyActive"), $"ShopVexItemUI{slot}", Amount(GEM_CHIP, $"Valuetxt{slot}"), Limit: null);

    private static StoreCounter Tickets(int pack) =>
        new(Via("RobotLottery", "ShopBtn"), $"ShopBuy{pack}Btn", Amount(7016, pack == 1 ? "ShopOne" : "ShopTen"), Limit: null);

    private static StoreCounter DailyDeal(string product)
    {
        var deals = Shortcuts.Tables.ActivityConfig[GameConstVal.DailyGift];
        int deal = Math.Max(Array.IndexOf(deals.PurchaseKey, product), Array.IndexOf(deals.ParamStr, product));
        bool AsAfterAFight(TestGame game)
        {
            game.Open(Wndid.DailyGiftUI, "1");
            return true;
        }

        string slot = $"Gift{deal + 1}";
        return new(
            deals.ParamStr.Contains(product) ? AsAfterAFight : Via("DailyGift"),
            $"{slot}/BuyBtn",
            game => game.Shown(slot),
            deals.ParamInt[deal]);
    }

    private static StoreCounter UpgradeBag(ProductKey key) =>
        new(Via("TabWeapon", $"{Gun}/Gift"), "WeaponGiftBagUI/BuyBtn", game => game.Shown(Wndid.WeaponGiftBagUI))
        {
            Prepare = game =>
            {
                game.ReachPass(2);
                var weapons = game.Data.GetWeaponMgr();
                int step = Array.IndexOf(GeneralSetting.Ints(GeneralConfigConstVal.WEAPON_GIFT_BAG), key.ItemId);
                weapons.SetWeaponStep(Gun, step);
                weapons.SetWeaponLevel(Gun, weapons.GetCurQualityMaxLv(step));
            },
        };

    /// <summary>A pack that has sold out moves to the end of the list, and the next one takes its row.</summary>
    private static StoreCounter SalePack(string product)
    {
        var offer = Shortcuts.Tables.DiamondOffer_data.items.Single(row => row.diamondOfferPack == product);
        string row = $"ItemNode{offer.diamondOfferSort}";
        return new(Via("SaleActivity"), $"{row}/PayBuyButton", game => game.Shown(row), offer.diamondOfferTimes);
    }

    private static StoreCounter ChapterPack(string product)
    {
        int chapter = Shortcuts.Tables.EvilOriginChallenge.items.Single(row => row.chapterDiscountReward == product).id;
        bool OpenPack(TestGame game)
        {
            game.Open(Wndid.EvilLevelUI);
            game.Run(1f);
            return game.Panel<EvilLevelUI>().Node.GetInChildren<EvilLevelUI_box>() is { } box && game.TryTap(box.Node);
        }

        return new(OpenPack, "EvilPackage/BtnBuy", game => game.Shown(Wndid.EvilPackage))
        {
            Prepare = game =>
            {
                var evil = game.Data.GetEvilOriginMgr();
                evil.GetData().m_PassRewards.Add(new EvilOriginRewardDTO(chapter, DateTimeUtil.NowMills + DateTimeUtil.m_Day_Mills));
                evil.SaveData();
            },
        };
    }

    /// <summary>The screen promises one of the prizes that are left; which one is known only afterwards.</summary>
    private static StoreCounter Draw(string product) => new(Via("NewGunLottery", "OpenBtn"), "BuyKeyConfirm", _ => [])
    {
        Prepare = game =>
        {
            int round = game.Tables.Lottery_data.items.Single(row => row.lotteryPurchase == product).lotteryRounds;
            for (int prize = 1; prize < round; prize++)
                game.Data.GetLotteryMgr().AddRecordId(prize);
        },
        Surprise = game =>
        {
            game.RunUntil(() => game.IsShown("Pick1"));
            int won = game.Data.GetLotteryMgr().GetData().m_AcquireRecord[^1];
            return game.Shown($"item{game.Tables.Lottery_content[won].rewardPos}");
        },
    };
}
