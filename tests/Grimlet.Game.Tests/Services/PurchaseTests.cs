/*
 * Checks that a paid order is delivered exactly once and that nothing else delivers. Orders come
 * in two ways: Buy goes through the simulated store, whose mode decides the outcome, while Report
 * hands a store message straight to the callback with an order id of the test's choice. Most
 * comparisons use Possessions, a text of everything a product can change, taken before and after.
 * A product key consists of a kind, a price, an item id and an amount, joined by dots.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class PurchaseTests
{
    [Fact]
    public void Every_product_delivers_with_no_panel_open_and_an_order_reported_again_changes_nothing()
    {
        foreach (string key in ProductCatalogue.Keys)
        {
            // A fresh game for each product keeps deliveries apart and lets every product use the
            // same order id.
            using var game = TestGame.Started();
            string before = Possessions(game);

            Report(game, "order", key);
            string delivered = Possessions(game);
            // Cleared so that the check below sees only the events of the repeated report, of
            // which there must be none.
            game.Platform.Reports.Clear();
            Report(game, "order", key);

            // The message names the product, since one test runs through the whole catalogue.
            Assert.True(before != delivered, $"{key} delivered nothing");
            Assert.Equal(delivered, Possessions(game));
            Assert.Equal(1, game.Data.GetMiscMgr().PurchaseTimesDic[key]);
            Assert.Empty(game.Platform.Reports.Events);
        }
    }

    /// <summary>
    /// Each row pairs a product with a panel, to catch a panel that reacts to the order and
    /// delivers a second time or swallows it.
    /// </summary>
    [Theory]
    [InlineData("vex.499.7005.140", Wndid.ShopPanel)]
    [InlineData("weapon.9999.1018.1", Wndid.HD_WinterSale)]
    [InlineData("growth.499.90052.1", Wndid.MoneyGrowthUI)]
    [InlineData("misc.4999.90069.150", Wndid.GemBuyActive)]
    [InlineData("discount.1499.90056.1", Wndid.LimitRole)]
    [InlineData("skin.2999.90056.1", Wndid.ShopPanel)]
    [InlineData("upgrade.99.90058.1", Wndid.WeaponGiftBagUI)]
    [InlineData("activity.999.90063.1", Wndid.SnowMan)]
    [InlineData("month.499.90065.1", Wndid.MonthCardUI)]
    [InlineData("evil.99.90070.1", Wndid.EvilPackage)]
    [InlineData("giftbag.499.90074.1", Wndid.HD_DiamondOffer)]
    [InlineData("lotteryticket.1999.7016.10", Wndid.RobotLotteryUI)]
    public void An_open_panel_neither_adds_to_an_order_nor_takes_from_it(string key, string panel)
    {
        Assert.Equal(After(_ => { }), After(game => OpenOffer(game, panel)));

        string After(Action<TestGame> prepare)
        {
            using var game = TestGame.Started();
            // Reporting each order twice gives an open panel a second chance to add something.
            game.Platform.Options.Store = StoreMode.ReportTwice;
            prepare(game);
            game.Buy(key);
            game.Run(1);
            return Possessions(game);
        }
    }

    /// <summary>
    /// The store modes cover a payment, a payment reported twice, a cancelled order and a store
    /// that cannot be reached.
    /// </summary>
    [Theory]
    [InlineData(StoreMode.Pay, 280)]
    [InlineData(StoreMode.ReportTwice, 280)]
    [InlineData(StoreMode.Cancel, 0)]
    [InlineData(StoreMode.Unavailable, 0)]
    public void Only_a_paid_order_delivers_and_runs_the_buttons_actions(StoreMode store, double gained)
    {
        using var game = TestGame.Started();
        game.Platform.Options.Store = store;
        double start = game.Amount(VEX);
        var seen = new List<double>();
        void Look() => seen.Add(game.Amount(VEX) - start);

        AdPurchaseMediator.Buy(OrbisPurchaseUtilsPlugin.FindByKey("vex.499.7005.280"), before: Look, after: Look);
        game.Step(3);

        // A paid order gives two entries: the first action still sees a gain of 0, the second the
        // full 280, so delivery lies between them. Even a double report runs each action once, and
        // an unpaid order runs neither.
        Assert.Equal(gained > 0 ? [0, gained] : [], seen);
        Assert.Equal(start + gained, game.Amount(VEX));
        // The field is static, so an action left in it could run with a later order.
        Assert.Null(OrbisPurchaseUtilsPlugin.m_AfterAction);
        Assert.Equal(0, game.Data.GetMiscMgr().FirstPurchase);
        // Only an unavailable store needs a message; a player who cancels knows why nothing came.
        Assert.Equal(store == StoreMode.Unavailable ? 1 : 0, game.FloatingTips.Count);
    }

    [Fact]
    public void The_store_asks_first_and_the_first_purchase_is_rewarded_and_counted()
    {
        using var game = TestGame.Started();
        game.Platform.Options.Store = StoreMode.Ask;
        var misc = game.Data.GetMiscMgr();

        game.Buy("vex.4999.7005.1750");
        // Going back closes the store's question without paying. The second order is then still
        // open, so the count stays 0 until Accept.
        game.PressBack();
        game.Buy("vex.4999.7005.1750");
        Assert.Equal(0, misc.SumPurchaseTimes);
        game.Tap("Accept");
        game.Step(2);

        // The price of 4999 is added to the sum as 5000.
        Assert.Equal((5000, 1, 1), (misc.SumPurchase, misc.SumPurchaseTimes, misc.FirstPurchase));
        // The panel shows 1800 for a product of 1750, so the first purchase's extra 50 is merged
        // into the same entry, and the cat and the diamonds follow as entries of their own.
        Assert.Equal([(VEX, 1800d), (LUCK_CAT, 1d), (DIAMOND, 200d)], game.Panel<CommonGetItemUI>().Items.Select(item => (item.itemId, item.num)));
        Assert.Equal("First Vex Bonus included", game.TextOf("CommonGetItemUI/FirstPurchase1"));
        // One large order passes several spending steps at once, and each has to be reported, not
        // just the highest.
        Assert.Equal(["5", "10", "20", "50", "1t"], game.Platform.Reports.Events
            .Where(id => id.StartsWith("af_vj_1day_iap_done_")).Select(id => id.Split('_')[^1]));
        Assert.Contains("action=2&param_str=vex.4999.7005.1750&param_int=1&", game.Platform.Reports.Rows("grimlet_userdata").Last());
    }

    [Fact]
    public void An_order_that_cannot_be_delivered_is_not_used_up()
    {
        using var game = TestGame.Started();
        string before = Possessions(game);

        // In turn: parts missing, a price that is no number, an unknown item, a negative amount
        // and an unknown kind. All use one order id.
        foreach (string key in new[] { "vex", "vex.x.7005.1", "vex.99.424242.1", "vex.99.7005.-5", "unknown.99.7005.1" })
            Report(game, "order", key);
        OrbisPurchaseUtilsPlugin.Instance.onPayCallBack("{ broken");
        Assert.Equal(before, Possessions(game));

        // The same order id with a valid product must still go through. Had a failed attempt
        // marked the id as used, the count would stay 0.
        Report(game, "order", "vex.99.7005.25");
        Assert.Equal(1, game.Data.GetMiscMgr().SumPurchaseTimes);
    }

    [Fact]
    public void Tickets_and_a_paid_draw_survive_a_restart_until_they_are_used()
    {
        using var game = TestGame.Started();
        double tickets = game.Amount(7016);

        game.Buy("lotteryticket.1999.7016.10");
        game.Buy("lottery.299.1017.1");
        // Sixty days pass as well, so neither the tickets nor the owed draw may expire.
        game.Restart(TimeSpan.FromDays(60));

        // The purchase gives its 10 tickets and the lottery's extra reward on top.
        Assert.Equal(tickets + 10 + game.Data.GetRobotLotteryMgr().m_RobotLotteryExtraReward, game.Amount(7016));
        var lottery = game.Data.GetLotteryMgr();
        Assert.True(lottery.HasOwedDraw);
        // Recording a drawn id is what settles the paid draw.
        lottery.AddRecordId(1);
        Assert.False(lottery.HasOwedDraw);
    }

    [Fact]
    public void An_empty_limited_skin_setting_gives_no_gift()
    {
        var content = ContentLibrary.Shipped;
        string file = content.Catalog<TableCatalog>().Get<GeneralConfig>()[GeneralConfigConstVal.LIMIT_SKIN].Source.File;
        // Only the value up to the next comma is removed, so the row and its other columns stay in
        // place.
        string emptied = System.Text.RegularExpressions.Regex.Replace(content.ReadText(file), "\nLimitSkin,[^,]+", "\nLimitSkin,");
        using var game = TestGame.Started(new DriveOptions { Content = content.With((file, emptied)) });
        double before = game.Amount(VEX);

        game.Buy("vex.499.7005.280");

        // Confirms that the replacement took effect; otherwise the test would pass on the shipped
        // setting.
        Assert.Equal("", GeneralSetting.Text(GeneralConfigConstVal.LIMIT_SKIN));
        Assert.Equal(before + 280, game.Amount(VEX));
    }

    private static void OpenOffer(TestGame game, string panel)
    {
        // These two panels are opened with data describing their offer, the others by name alone.
        if (panel == Wndid.WeaponGiftBagUI)
            game.Open(panel, new WeaponGiftOffer("weapon_ak47", 90058, WeaponGiftOffer.TipLevelCap));
        else if (panel == Wndid.EvilPackage)
            game.Open(panel, new EvilOriginRewardDTO(2, DateTimeUtil.NowMills + DateTimeUtil.m_Day_Mills));
        else
            game.Open(panel);
        // Without this check a panel that failed to open would make both sides of the comparison
        // equal for nothing.
        Assert.True(game.IsOpen(panel));
    }

    /// <summary>
    /// The doubled dollar sign makes only doubled braces insert a value, so the single ones remain
    /// part of the JSON.
    /// </summary>
    private static void Report(TestGame game, string orderId, string key) => OrbisPurchaseUtilsPlugin.Instance.onPayCallBack(
        $$"""{"status":101,"orderId":"{{orderId}}","productId":"com.tarnquill.gp.{{key}}"}""");

    /// <summary>All that a product can give, without the counters that every purchase moves.</summary>
    private static string Possessions(TestGame game)
    {
        // Month cards and owed draws are not item amounts and so are added by hand. A new kind of
        // product that gives something else has to be added here, or the tests would say it
        // delivered nothing.
        var misc = game.Data.GetMiscMgr();
        var held = game.Tables.ItemData.items
            .Where(item => item.showtype != ItemTypeConstVal.PACKAGE && GameItemFactory.GetInstance().Serves(item.showtype))
            .Select(item => game.Amount(item.id));
        int owedDraws = game.Data.GetLotteryMgr().GetData().m_OwedDraws;
        return $"{string.Join(',', held)} {misc.HasAdMonthCard()} {misc.HasVEXMonthCard()} {owedDraws}";
    }
}
