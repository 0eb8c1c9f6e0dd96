/*
 * Checks the shop page and the offers around it by tapping their buttons and comparing what is
 * shown with what the player gains and pays. Many tests start from InShop, which opens the panel
 * directly; others go through the tabs of the main screen, where counters, animations and page
 * changes matter. Payment is steered by setting the amount of VEX, and videos by the platform's
 * video mode. The helpers of Shopping measure possessions around a tap, so costs appear as
 * negative amounts. Anything read from a dialog has to be read before the tap that closes it.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class ShopPageTests
{
    /// <summary>
    /// Each row gives a card, the setting that holds its price and the item it must bring; without
    /// a setting the price comes from the gold1 row of ShopConfig.
    /// </summary>
    [Theory]
    [InlineData("VEXEnergyBtn", GeneralConfigConstVal.ENERGY_BUY_ONCE, ENERGY)]
    [InlineData("VEXBoxBtn", GeneralConfigConstVal.BOX_BUY_ONCE, GOLD)]
    [InlineData("VexBoxTenBtn", GeneralConfigConstVal.SHOP_TENBOXTAKE, GOLD)]
    [InlineData("ShopItemUI1", null, GOLD)]
    public void An_offer_is_refused_one_unit_short_and_delivered_at_its_price(string card, string? setting, int goods)
    {
        using var game = InShop();
        int price = setting is null ? (int)game.Tables.ShopConfig["gold1"].price : GeneralSetting.Int(setting);
        double before = game.Amount(goods);
        // One unit below the price must give a single tip and leave both amounts alone; the exact
        // price must then go through and leave 0.
        game.SetAmount(VEX, price - 1);
        game.Tap(card);
        Assert.Single(game.FloatingTips);
        Assert.Equal((price - 1, before), (game.Amount(VEX), game.Amount(goods)));

        game.SetAmount(VEX, price);
        game.Tap(card);
        Confirm(game);
        // The touch mask stays up while the purchase plays out, so the amounts are read only once
        // it is gone.
        game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());
        Assert.Equal(0, game.Amount(VEX));
        Assert.True(game.Amount(goods) > before);
    }

    [Theory]
    [InlineData("VEXBoxBtn")]
    [InlineData("VexBoxTenBtn")]
    [InlineData("AdBoxBtn")]
    public void A_chest_with_a_broken_row_costs_nothing_and_blocks_nothing(string card)
    {
        // Adds drop rows whose rate is empty to the shipped tables, so that opening a chest fails
        // on its content and not on its price.
        var broken =
            ContentLibrary.Shipped.With(("tables/Drop/broken.csv", "id,prop,rate\n200099,7001|1,\n210099,7001|1,\n220099,7001|1,\n"));
        using var game = InShop(new DriveOptions { Content = broken });
        game.SetAmount(VEX, 500);
        game.Tap(card);
        Confirm(game);

        Assert.Equal(["Config error!"], game.FloatingTips);
        // The failure has to come before anything is charged or counted, and must leave neither
        // another panel nor the touch mask behind.
        Assert.Equal((500, 0, Wndid.ShopPanel), (game.Amount(VEX), game.Data.GetMiscMgr().adBoxTimes, game.TopPanel));
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
    }

    [Fact]
    public void Energy_videos_pay_only_when_watched_and_keep_their_cooldown_and_daily_limit()
    {
        using var game = InShop();
        var misc = game.Data.GetMiscMgr();
        // Lets the given time pass, taps, leaves two seconds for the video and returns the number
        // counted so far, whether or not this tap added to it.
        int TapAndCount(int secondsLater)
        {
            game.Clock.Advance(TimeSpan.FromSeconds(secondsLater));
            game.Tap("AdEnergyBtn");
            game.Run(2f);
            return misc.adEnegyTimes;
        }

        double before = game.Amount(ENERGY);
        game.Platform.Options.Video = VideoMode.Skip;
        Assert.Equal(0, TapAndCount(0));
        game.Platform.Options.Video = VideoMode.Reward;
        // The first tap pays without any wait, so the skipped video started no cooldown. 30
        // seconds later the count stays at 1, and after another 30 it becomes 2. It then rises
        // with each minute up to 5, where the last tap is refused by the daily limit and not by
        // the cooldown.
        Assert.Equal([1, 1, 2, 3, 4, 5, 5], new[] { 0, 30, 30, 60, 60, 60, 60 }.Select(TapAndCount));
        Assert.Equal(before + 5 * GeneralSetting.Int(GeneralConfigConstVal.ENERGY_AD_ADD), game.Amount(ENERGY));
        game.ExpectTip(CommonTips.TipDoneForToday);
    }

    [Fact]
    public void The_tab_counts_only_videos_that_need_no_waiting()
    {
        using var game = TestGame.AtHub();
        game.TapThrough("TabShop");
        int Count() => int.Parse(game.TextOf("TabShop/num"));
        int all = Count();
        game.Tap("AdEnergyBtn");
        game.Run(2f);
        // While the cooldown runs, all energy videos of the day drop out of the number, not just
        // the one watched. With 5 a day and 9 on the tab, it shows 4 now and 8 once the cooldown
        // is over.
        Assert.Equal(all - GeneralSetting.Int(GeneralConfigConstVal.ENERGY_AD_ADD_TIMES), Count());

        // The tab is not opened again, so its number has to refresh by itself when the cooldown
        // ends.
        game.Run(GeneralSetting.Int(GeneralConfigConstVal.AD_ADD_ENERGY_CD) + 5);
        Assert.Equal(all - 1, Count());
    }

    [Fact]
    public void A_day_has_only_so_many_chest_videos()
    {
        using var game = InShop();
        int limit = GeneralSetting.Int(GeneralConfigConstVal.BOX_AD_ADD_TIMES);
        // Two tries more than allowed, each after a full cooldown, so only the daily limit can
        // hold the count down.
        for (int video = 0; video < limit + 2; video++)
        {
            game.Clock.Advance(TimeSpan.FromSeconds(GeneralSetting.Int(GeneralConfigConstVal.AD_ADD_BOX_CD)));
            game.Tap("AdBoxBtn");
            game.Run(2f);
            // The chest screen would otherwise still cover the card at the next tap.
            game.App.gUiMgr.ClosePanel(Wndid.OpenMixBoxUI);
        }

        Assert.Equal(limit, game.Data.GetMiscMgr().adBoxTimes);
    }

    [Theory]
    [InlineData("AdBoxBtn", null)]
    [InlineData("VEXBoxBtn", GeneralConfigConstVal.BOX_BUY_ONCE)]
    [InlineData("VexBoxTenBtn", GeneralConfigConstVal.SHOP_TENBOXTAKE)]
    public void A_chests_cards_add_up_to_what_it_gave_and_a_tap_on_them_goes_on(string card, string? setting)
    {
        using var game = InShop();
        int price = setting is null ? 0 : GeneralSetting.Int(setting);
        game.SetAmount(VEX, price);
        // A paid chest asks first, so this tap only opens the dialog. The measured tap is the one
        // on its confirm button, which puts price and contents into the same difference; the video
        // chest has no dialog and is measured directly.
        if (setting is not null)
            game.Tap(card);
        var gained = game.Take(setting is null ? card : "ConfirmCommonUI/Confirm");
        game.RunUntil(() => game.Panel<ChestScreen>().Cards.All(dealt => dealt.IsRevealed));
        game.Run(1f);

        // Gold keeps a fraction that no card shows.
        var shown = game.Shown("ScrollRect").With(VEX, -price);
        // With a price of 0 no VEX entry arises, because Goods drops amounts of zero. The items
        // must match exactly, their amounts only to within 1.
        Assert.Equal(shown.Keys, gained.Keys);
        Assert.All(shown, item => Assert.Equal(item.Value, gained[item.Key], 1.0));

        game.Tap("card1");
        Assert.Equal(Wndid.ShopPanel, game.TopPanel);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_pack_of_gold_grows_with_the_player_and_trades_what_its_dialog_shows(int pack)
    {
        using var game = InShop();
        game.SetAmount(VEX, 500);
        game.Data.GetBaseAttrMgr().ResetLevel(game.Tables.HeroDataConfig[2].expRequire);
        // Opened again after the change of level, so that the cards are built from the new one.
        game.Open(Wndid.ShopPanel);
        // Opens the dialog, declines, and opens it once more: declining must cost nothing, and the
        // second dialog stays open to be read and accepted below.
        Assert.Empty(game.Gains(() => game.TapThrough($"ShopItemUI{pack}", "Btn1", $"ShopItemUI{pack}")));
        // Writes the two labels as a trade, gold gained and VEX spent, so it can be compared
        // directly with what the accepting tap changes.
        var shown = Goods.Of((GOLD, double.Parse(game.TextOf("Itemvaluetxt"))), (VEX, -double.Parse(game.TextOf("Moneycostbtn"))));
        Assert.Equal(game.Tables.ShopDataConfig[3].Column<float>($"stageGet_{pack}"), shown[GOLD]);
        Assert.Equal(shown, game.Take("Btn2"));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1f)]
    public void The_premium_chest_drops_into_its_card_even_if_the_page_is_left_meanwhile(float secondsOnPage)
    {
        using var game = TestGame.AtHub(10);
        // Height of the chest icon above its resting place: above 0 before the drop, exactly 0
        // after it.
        float Lift() => game.Widget("VEXBoxBtn/ItemIcon").Rect!.AnchoredPosition.Y;
        Shortcuts.Events.Broadcast(MsgIds.CommonUIIndexChange4Param, CommonUI.ShopTab, "m_Boxs");
        Assert.True(Lift() > 0);
        game.Run(secondsOnPage);

        // Leaving the page after 0.1 or 1 second must not strand the icon in the air; on return it
        // has landed and its light is on.
        game.TapThrough("TabCombat", "TabShop");
        Assert.Equal((0f, true), (Lift(), game.IsShown("VEXBoxBtn/Cmbglight")));
    }

    [Fact]
    public void The_trial_weapon_is_free_once_and_then_costs_a_video()
    {
        using var game = TestGame.AtHub(10);
        string? Lent() => game.Data.GetWeaponMgr().GetFreeSecondWpnName();
        game.TapThrough("TabShop", "TryWpnBtn");
        // While the weapon is lent, the trial is not offered again.
        Assert.Equal((GameConstVal.WWeaponIcegrenade, false), (Lent(), game.IsShown("Trial")));

        game.ComeBack();
        Assert.Equal(GameConstVal.WWeaponIcegrenade, Lent());
        // The loan survives a restart but is used up by a fight; only then does the button with
        // the video replace the free one.
        game.EnterFight(Fights.QuietPass);
        game.EnterQuietHub();

        game.TapThrough("TabShop");
        Assert.False(game.IsShown("TryWpnBtn"));
        game.Platform.Options.Video = VideoMode.Skip;
        game.TapThrough("AdTryWpnBtn");
        Assert.True(string.IsNullOrEmpty(Lent()));
        game.Platform.Options.Video = VideoMode.Reward;
        game.TapThrough("AdTryWpnBtn");
        Assert.Equal((GameConstVal.WWeaponIcegrenade, false), (Lent(), game.IsShown("Trial")));

        game.EnterFight(Fights.QuietPass);
        game.EnterQuietHub();
        // An owned weapon is offered only while it is weak: at step 0 and level 1, but neither at
        // the last level of the table nor at step 1. The fight before has to end the loan, as a
        // lent weapon hides the trial in any case.
        Assert.True(IsOffered(step: 0, level: 1));
        Assert.False(IsOffered(step: 0, level: game.Tables.GunSubDataConfig.items[^1].level));
        Assert.False(IsOffered(step: 1, level: 1));

        bool IsOffered(int step, int level)
        {
            var weapons = game.Data.GetWeaponMgr();
            weapons.SetWeaponOpenState(GameConstVal.WWeaponIcegrenade, WeaponStateConstVal.EXIST);
            weapons.SetWeaponStep(GameConstVal.WWeaponIcegrenade, step);
            weapons.SetWeaponLevel(GameConstVal.WWeaponIcegrenade, level);
            // Leaving the tab and returning makes the page take up the weapon state just set.
            game.TapThrough("TabCombat", "TabShop");
            return game.IsShown("Trial");
        }
    }

    [Fact]
    public void The_ladder_of_videos_is_shared_with_its_popup_and_each_rung_pays_what_it_shows()
    {
        using var game = TestGame.AtHub(10);
        game.TapThrough("TabShop");
        Assert.Equal(Goods.Of((VEX, double.Parse(game.TextOf("Ad4Vex/Valuetxt")))), game.Watch("Ad4Vex"));
        // The first rung was watched on the shop card, so the popup has to go on with the second.
        // The restart on each turn shows that the position is saved.
        foreach (var rung in VexVideoLadder.Rungs.Skip(1))
        {
            game.Clock.Advance(TimeSpan.FromMinutes(3));
            game.ComeBack();
            game.Enter("GetVEX", Wndid.NoVEXUI);
            Assert.Equal($"{rung.goodsNum}", game.TextOf("vexNum"));
            Assert.Equal(Goods.Of((VEX, rung.goodsNum)), game.Watch("GetVEXBtn"));
            // A second tap straight after the reward must bring nothing. On the last rung this is
            // also the tap that produces the tip expected below.
            Assert.Empty(game.Take("GetVEXBtn"));
        }

        game.ExpectTip(CommonTips.TipDoneForToday);
        Assert.Equal("Tomorrow", game.TextOf("GetVEXBtn/Label"));
        game.ComeBack();
        Assert.False(game.IsShown("GetVEX"));

        // The card tells of tomorrow's first video, and stays as tall as its neighbours.
        game.TapThrough("TabShop");
        Assert.Equal($"{VexVideoLadder.Rungs[0].goodsNum}", game.TextOf("Ad4Vex/Valuetxt"));
        Assert.Equal(game.Widget("VEXEnergyBtn").Rect!.Size.Y, game.Widget("Ad4Vex").Rect!.Size.Y);
    }

    [Fact]
    public void Opening_winter_boxes_trades_each_ticket_for_a_card_and_leads_back_to_those_that_are_left()
    {
        using var game = TestGame.AtPass(10);
        game.Grant(RANDOM_PACKAGE, 4);
        game.Open(Wndid.ChristmasGiftBagOpen);
        game.Take("BtnOpen");
        // Going back from the opened card must lead to the panel with the three remaining boxes,
        // not out of it.
        game.PressBack();
        Assert.Equal(Wndid.ChristmasGiftBagOpen, game.TopPanel);
        var gained = game.Take("BtnOpenAll");

        // Three tickets are spent for three cards, and what the cards show must be all that was
        // gained.
        Assert.Equal(game.Shown("ScrollRect").With(RANDOM_PACKAGE, -3), gained);
        Assert.Equal((0, 3), (game.Amount(RANDOM_PACKAGE), game.Panel<ChristmasOpenBox>().Cards.Count(card => card.IsRevealed)));
        game.PressBack();
        Assert.Equal((true, false), (game.IsShown("BtnOpenGray"), game.IsShown("BtnOpen")));
    }

    [Fact]
    public void Many_winter_boxes_are_found_at_the_top_of_the_drawer_opened_with_a_tap_and_summed_up()
    {
        using var game = TestGame.AtPass(47);
        game.Grant(RANDOM_PACKAGE, 40);
        game.EnterQuietHub();
        game.Tap("Left/DownBtn");
        game.TapOnceShown("OpenChristmasBox");
        game.TapOnceShown("BtnOpenAll");
        game.Run(3f);
        // Two clicks on the bare screen, 0.3 seconds apart, must leave every card revealed without
        // closing the panel, which is still read below.
        game.Click(new Vector2(540, 1500));
        game.Run(0.3f);
        game.Click(new Vector2(540, 1500));
        game.Run(1f);

        var cards = game.Panel<ChristmasOpenBox>().Cards.ToList();
        Assert.Equal(0, game.Amount(RANDOM_PACKAGE));
        Assert.True(game.IsShown("Continue") && cards.TrueForAll(card => card.IsRevealed));
        // 40 boxes can hold the same item many times, yet each item may have only one card, which
        // sums it up.
        Assert.Equal(cards.Count, cards.DistinctBy(card => card.ItemId).Count());
    }

    /// <summary>Says yes where a purchase asks.</summary>
    private static void Confirm(TestGame game)
    {
        // Two different dialogs can ask, depending on the offer. If neither is open nothing is
        // tapped, so callers may use this after cards that do not ask, such as the video chest.
        if (game.IsOpen(Wndid.ConfirmPanel))
            game.Tap("Btn2");
        else if (game.IsOpen(Wndid.ConfirmCommonUI))
            game.Tap("ConfirmCommonUI/Confirm");
    }

    /// <summary>
    /// Starts a game at pass 10, with changed content if options are given, and opens the shop
    /// without the main screen. The caller owns the game and has to dispose of it.
    /// </summary>
    private static TestGame InShop(DriveOptions? options = null)
    {
        var game = TestGame.AtPass(10, options);
        game.Open(Wndid.ShopPanel);
        return game;
    }
}
