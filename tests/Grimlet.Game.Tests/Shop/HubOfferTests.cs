/*
 * Takes the offers of the main screen through their whole life: when an entry appears, what its
 * panel promises, what a purchase brings, and when the entry or popup is gone. Most tests start at
 * the main screen with TestGame.AtHub, enter a panel, buy or take, and then use ComeBack to see
 * what was kept. Tests of popups that open by themselves start with AtPass or restart the game,
 * and read Greetings. Where play would take too long, state is set on the managers directly, and
 * this has to happen before the step that reads it.
 */
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

/// <summary>Each offer is reached from the main screen, taken, and still known to be taken after a restart.</summary>
public sealed class HubOfferTests
{
    /// <summary>
    /// After the purchase the entry may either be gone or offer another weapon; both count as sold
    /// once, but the same name must not show again.
    /// </summary>
    [Theory]
    [InlineData("TimeGift1", Wndid.LoopLimitActivityUI)]
    [InlineData("LimitWeapon", Wndid.LimitWeapon2)]
    [InlineData("SnowMan", Wndid.SnowMan)]
    public void A_weapon_on_offer_is_sold_once(string entry, string panel)
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter(entry, panel);
        string sold = game.TextOf("Showcase/ItemName");
        // The panel gives only a name, so the item is found by its translated text. Single throws
        // if no weapon or more than one bears that name.
        var weapon =
            game.Tables.ItemData.items.Single(item => ItemTypeConstVal.isWeapon(item.showtype) && Tip.Text(item.sourceLanguage) == sold);
        Assert.Equal(1, game.Buy("BuyBtn", weapon.id));

        game.ComeBack();
        Assert.Equal(1, game.Amount(weapon.id));
        if (game.HasEntry(entry))
        {
            game.Enter(entry, panel);
            Assert.NotEqual(sold, game.TextOf("Showcase/ItemName"));
        }
    }

    /// <summary>
    /// Compares the change in the player's goods with the list in the reward popup, so goods that
    /// are given but not listed fail as well as goods that are listed but not given.
    /// </summary>
    [Theory]
    [InlineData(Wndid.LoopLimitActivityUI)]
    [InlineData(Wndid.LimitWeapon2)]
    [InlineData(Wndid.SnowMan)]
    [InlineData(Wndid.TimeGiftUI2)]
    [InlineData(Wndid.WeaponGiftBagUI)]
    public void All_that_an_offer_brings_is_listed(string panel)
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Data.GetMiscMgr().FirstPurchase = 1;
        // This panel takes the gun, the bag and the reason for the offer as its argument; the
        // others open without one.
        if (panel == Wndid.WeaponGiftBagUI)
            game.Open(panel, new WeaponGiftOffer("weapon_ak47", 90058, WeaponGiftOffer.TipLevelCap));
        else
            game.Open(panel);

        var listed = new Goods();
        var brought = game.Gains(() =>
        {
            game.Tap("BuyBtn");
            game.WaitFor(Wndid.CommonGetItemUI);
            // Read inside the measured action, while the reward popup is known to be open.
            listed = Goods.Of(game.Panel<CommonGetItemUI>().Items.Select(item => (item.itemId, item.num)));
        });
        // Without this, a purchase that brought nothing and listed nothing would pass.
        Assert.NotEmpty(brought);
        Assert.Equal(brought, listed);
    }

    /// <summary>
    /// The weapon is noted before the time runs out, as the purchase must still bring the one that
    /// the player was looking at.
    /// </summary>
    [Fact]
    public void An_offer_that_is_left_open_is_still_sold_when_its_time_is_up()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("TimeGift1", Wndid.LoopLimitActivityUI);
        int weapon = game.ItemNamed("Showcase/ItemName");
        // Moves the clock by just what is left, so the offer ends while its panel is open, and the
        // frames after it give the panel the chance to react.
        game.Clock.Advance(TimeSpan.FromMilliseconds(game.Data.GetMiscMgr().LoopLimitEndTime - DateTimeUtil.NowMills));
        game.Run(1.5f);

        Assert.Equal(1, game.Buy("BuyBtn", weapon));
    }

    [Fact]
    public void A_new_day_lights_a_red_dot_only_where_something_can_be_taken()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        var milestones = game.Data.GetMiscMgr().PassRewardItemList;
        // With all milestones received the entry would vanish and the check would prove nothing.
        // The last one is left unfinished at level 1000, so the entry stays but has nothing to
        // give.
        milestones.ForEach(milestone => milestone.state = QuestStateConstVal.RECEIVED);
        milestones[^1].state = QuestStateConstVal.UNFINISH;
        milestones[^1].level = 1000;

        // Comes back one day later and returns the entries that call with a reward, in the order
        // of the array. HasEntry is asked first, so that Widget is only used for an entry that
        // exists.
        string[] LitNextDay()
        {
            game.ComeBack(days: 1);
            string[] entries = ["PassReward", "NewGunLottery", "RobotLottery", "SaleActivity"];
            return Array.FindAll(entries, entry => game.HasEntry(entry) && game.Widget(entry).Require<HubEntry>().Call == EntryCall.Reward);
        }

        Assert.Equal(["NewGunLottery", "SaleActivity"], LitNextDay());
        // Each change takes effect in the next day's answer: the record puts out NewGunLottery,
        // and the ticket lights RobotLottery.
        game.Data.GetLotteryMgr().AddRecordId(1);
        Assert.Equal(["SaleActivity"], LitNextDay());
        game.Grant(LOTTERYTICKET, 1);
        Assert.Equal(["RobotLottery", "SaleActivity"], LitNextDay());

        var sale = game.Data.GetSaleActivityMgr();
        // Sets each free offer to its full buy count, after which the sale has no reason left for
        // a red dot.
        foreach (var offer in game.Tables.DiamondOffer_data.items.Where(offer => offer.freeDiamondOffer == 1))
            sale.SetBuyCountById(offer.id, offer.diamondOfferTimes);
        Assert.False(sale.CheckIsRed());
    }

    /// <summary>
    /// Follows two funds over 14 days. After 8 days the first is finished while the second still
    /// pays 90; once that is taken only the dot goes, and the entry itself leaves 6 days later.
    /// </summary>
    [Fact]
    public void The_funds_are_offered_in_the_first_week_and_a_bought_one_keeps_its_entry_while_it_pays()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("Growth", Wndid.MoneyGrowthUI);
        Assert.Equal(40, game.Buy("Grow1/BuyBtn", VEX));
        Assert.Equal(90, game.Buy("Grow2/BuyBtn", VEX));

        game.ComeBack(days: 8);
        Assert.True(game.HasEntry("Growth") && game.IsShown("Growth/red"));
        game.Enter("Growth", Wndid.MoneyGrowthUI);
        Assert.False(game.IsShown("Grow2/BuyBtn"));
        Assert.Equal("Finished", game.TextOf("Grow1/HasGetBtn/Label"));
        Assert.Equal(90, game.Take("Grow2/GetBtn", VEX));

        game.ComeBack();
        Assert.True(game.HasEntry("Growth") && !game.IsShown("Growth/red"));
        game.ComeBack(days: 6);
        Assert.False(game.HasEntry("Growth"));
    }

    /// <summary>
    /// Sums up the promise before buying, then compares it with the change in each item. The second
    /// purchase of the same product brings only its own 25.
    /// </summary>
    [Fact]
    public void The_first_purchase_brings_what_its_popup_showed_and_the_second_does_not()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("FirstCharge", Wndid.FirstPurchaseUINew);
        // Taken from the cells around Gift1 while the popup is open. ToDictionary throws if two
        // cells show the same item.
        var shown = game.Widget("Gift1").Parent!.GetAllInChildren<ItemShowNode>()
            .ToDictionary(cell => cell.ItemId, cell => cell.AmountShown());
        // The purchased product brings 25 of its own on top of the gifts, so they are added to
        // what is expected.
        shown[VEX] += 25;
        // The player may already hold some of these items, so only the difference counts.
        var before = shown.Keys.ToDictionary(item => item, game.Amount);
        game.Tap("GetBtn");
        game.WaitFor(Wndid.ShopPanel);
        game.Buy("ShopVexItemUI1", VEX);
        Assert.All(shown, gift => Assert.Equal(gift.Value, game.Amount(gift.Key) - before[gift.Key]));

        game.ComeBack();
        Assert.False(game.HasEntry("FirstCharge"));
        game.Tap("TabShop");
        Assert.Equal(25, game.Take("ShopVexItemUI1", VEX));
    }

    [Fact]
    public void The_top_up_ladder_pays_each_rung_once_with_the_outfit_and_the_weapon_that_it_presents()
    {
        const int Ronin = 90056, Worldbreaker = 2006;
        // Who pays early finds it early, too, and as long as it goes on.
        using var game = TestGame.AtHub(serial: 12);
        // This player has no entry until a payment is delivered. It then stays after the first
        // rung is taken, since more rungs are left.
        Assert.False(game.HasEntry("SumMoney"));
        game.Deliver("vex.499.7005.140");
        game.ComeBack();
        game.Enter("SumMoney", Wndid.SumTheMoney);
        game.Take("QuestUI1/BtnReward", DIAMOND);
        game.ComeBack();
        Assert.True(game.HasEntry("SumMoney"));

        // Two larger payments reach the remaining rungs, so that the loop below can claim them one
        // after another.
        game.Deliver("vex.9999.7005.3700");
        game.Deliver("vex.999.7005.325");
        game.ComeBack();
        game.Enter("SumMoney", Wndid.SumTheMoney);
        // The prizes are looked at before they are claimed, while their rows are still in these
        // places.
        foreach (var (prize, popup) in new[] { ("QuestUI4/Item", Wndid.NewRoleInfo), ("QuestUI6/Item", Wndid.WindGodInfo) })
        {
            game.Tap(prize);
            game.WaitFor(popup);
            game.PressBack();
        }

        // The row to claim is expected in first place each time, so QuestUI1 is read afresh in
        // each round; its item and amount must be read before the tap.
        for (int rung = 0; rung < 6; rung++)
        {
            int reward = game.Widget("QuestUI1/Item").Require<ItemShowNode>().ItemId;
            double shown = game.Widget("QuestUI1/Item").Require<ItemShowNode>().AmountShown();
            // A random gem is opened at once and arrives as another item, so the amount of the
            // reward's own id grows by 0.
            bool opensIntoAGem = game.Tables.ItemData[reward].showtype == ItemTypeConstVal.RANDOM_GEM;
            Assert.Equal(opensIntoAGem ? 0 : shown, game.Take("QuestUI1/BtnReward", reward));
        }

        game.ComeBack();
        Assert.False(game.HasEntry("SumMoney"));
        // Exactly one of each: a prize that was paid twice would show here as 2.
        Assert.Equal((1, 1), (game.Amount(Ronin), game.Amount(Worldbreaker)));
    }

    /// <summary>
    /// Finishes what stands behind each of the eight entries by setting the data directly, then
    /// returns to the main screen.
    /// </summary>
    [Fact]
    public void An_entry_is_gone_once_nothing_is_left_behind_it()
    {
        string[] entries =
            ["SevenDay", "SevenDaysReward", "PassReward", "NewGunLottery", "WinterSale", "ChristmasGiftBag", "OpenChristmasBox", "SumMoney"];
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        var misc = game.Data.GetMiscMgr();
        // All must be there first, or their absence at the end would say nothing. The entry's name
        // is passed as the message of a failure.
        Assert.All(entries, entry => Assert.True(game.HasEntry(entry), entry));

        // Checks the edge of the calendar: one day before its count there is still a reward left,
        // and the increment after it reaches the end.
        misc.GetData().sumLoginDay = game.Tables.QuestTypeMapData[QuestConst.TYPE_LOGIN].Count - 1;
        Assert.True(game.Data.GetQuestMgr().HasLoginRewardsLeft());
        misc.GetData().sumLoginDay++;
        game.Tables.HD_SevenDaysRewardConfig.items.ToList()
            .ForEach(quest => game.Data.GetSevenDaysRewardMgr().GetQuestData(quest.quest_id)!.state = QuestStateConstVal.RECEIVED);
        misc.PassRewardItemList.ForEach(milestone => milestone.state = QuestStateConstVal.RECEIVED);
        game.Data.GetLotteryMgr().GetData().m_LotteryCount = game.Data.GetLotteryMgr().m_MaxLotteryCount;
        game.Data.GetLotteryMgr().UpdateHideReward();
        game.Grant(WinterSaleMgr.weapon_winterwyvern, 1);
        game.Grant(WinterSaleMgr.weapon_snowleopard, 1);
        // Both state fields are set for each quest in the log, so that no quest is left to be
        // finished or claimed.
        game.Data.GetQuestMgr().GetData().Values.SelectMany(quests => quests.questItemDTOMap.Values).ToList()
            .ForEach(quest => quest.state = quest.proState = QuestStateConstVal.RECEIVED);
        // The states above were changed on the data itself, so they are saved before the game
        // comes back from its save.
        foreach (var manager in game.Data.ProgressManagers)
            manager.SaveData();

        game.ComeBack();
        Assert.All(entries, entry => Assert.False(game.HasEntry(entry), entry));
    }

    /// <summary>
    /// The trial is used and one weapon is bought on the same day. After the return no trial is
    /// offered, the bought weapon has lost its button, and the other can still be bought.
    /// </summary>
    [Fact]
    public void The_winter_sale_lends_both_weapons_once_a_day_and_sells_each_once()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("WinterSale", Wndid.HD_WinterSale);
        game.TapThrough("TrialBtn", "BuyBtn");
        Assert.True(game.Data.GetWinterSaleMgr().IsWeaponTrial());
        Assert.Equal(1, game.Buy("Buy1Btn", WinterSaleMgr.weapon_snowleopard));
        game.Tap("BtnSubWeapon");

        game.ComeBack();
        game.Enter("WinterSale", Wndid.HD_WinterSale);
        Assert.False(game.IsShown("TrialBtn") || game.IsShown("TrialNode"));
        game.Tap("BuyBtn");
        Assert.False(game.IsShown("Buy1Btn"));
        Assert.Equal(1, game.Buy("Buy2Btn", WinterSaleMgr.weapon_winterwyvern));
    }

    /// <summary>
    /// Restarts on one game, where 0 means another start on the same day and 1 the next day. The
    /// starts give true, false, true, false, true, true: only the first of each day opens the sale.
    /// </summary>
    [Fact]
    public void The_winter_sale_opens_by_itself_at_the_first_visit_of_each_day()
    {
        using var game = TestGame.AtPass(EveryEntryIntroduced);
        bool OpensAfter(int days)
        {
            game.RestartAfterDays(days);
            return game.Greetings().Contains(Wndid.HD_WinterSale);
        }

        Assert.Equal([true, false, true, false, true, true], new[] { 0, 0, 1, 0, 1, 1 }.Select(OpensAfter));
    }

    /// <summary>
    /// Counts how many of the four offer panels are among the day's greetings. The serials decide
    /// what the player has been introduced to, and even at 60 the count stays at 1.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    [InlineData(20, 0)]
    [InlineData(55, 0)]
    [InlineData(56, 1)]
    [InlineData(60, 1)]
    public void A_day_begins_with_one_offer_at_most(int serial, int offers)
    {
        string[] opening = [Wndid.LoopLimitActivityUI, Wndid.LimitWeapon2, Wndid.HD_WinterSale, Wndid.WeaponGiftBagUI];
        using var game = TestGame.AtPass(serial);
        game.RestartAfterDays(1);
        Assert.Equal(offers, game.Greetings().Count(opening.Contains));
    }

    /// <summary>
    /// Four days after its start the weapon still opens by itself, and after five it does not.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void A_limited_weapon_opens_by_itself_only_while_it_is_on_sale(int daysOnSale, bool opens)
    {
        using var game = TestGame.AtPass(EveryEntryIntroduced, LimitedWeaponIntroduced);
        var misc = game.Data.GetMiscMgr();
        misc.LoopLimitNewbie = game.Data.GetWinterSaleMgr().FirstLanding = 1;
        // The start is moved back from the present, so the clock itself need not be moved.
        misc.LimitWeaponStartTime = DateTimeUtil.NowMills - daysOnSale * DateTimeUtil.m_Day_Mills;
        Assert.Equal(opens, game.Greetings().Contains(Wndid.LimitWeapon2));
    }

    [Fact]
    public void A_daily_deal_gives_a_gem_of_the_level_it_shows_and_sells_out_until_tomorrow()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        // Adds up what is held of each gem of one level, whatever its type, since the deal names a
        // level and not a particular gem.
        double GemsOfLevel(int level) => game.Tables.ItemData.items
            .Where(item => ItemTypeConstVal.GemTypeMap.Contains(item.showtype) && GemMgr.LevelOf(item.id) == level)
            .Sum(gem => game.Amount(gem.id));

        game.Enter("DailyGift", Wndid.DailyGiftUI);
        var close = game.Widget("DailyGiftUI/Btn1").Require<Button>();
        // The close button is locked when the panel opens and must be free after three seconds.
        Assert.False(close.Interactable);
        game.Run(3f);
        Assert.True(close.Interactable);
        Assert.EndsWith("8", game.TextOf("Gift2/GemLv"));
        game.Buy("Gift2/BuyBtn", VEX);
        Assert.Equal(1, GemsOfLevel(8));

        // With 0 days the bought second deal is still sold out while the first is on sale; a day
        // later both are.
        foreach (int days in (int[])[0, 1])
        {
            game.ComeBack(days);
            game.Enter("DailyGift", Wndid.DailyGiftUI);
            Assert.Equal((true, days > 0), (game.IsShown("Gift1/BuyBtn"), game.IsShown("Gift2/BuyBtn")));
        }
    }

    /// <summary>
    /// Changing tabs and waiting must not open the bag, although the gun is at its cap; a restart
    /// on the same day must list it among the greetings.
    /// </summary>
    [Fact]
    public void Offers_open_by_themselves_when_the_player_comes_home_and_not_at_each_look_at_the_main_screen()
    {
        const string Gun = "weapon_ak47";
        using var game = TestGame.AtHub(20);
        var (weapons, bags) = (game.Data.GetWeaponMgr(), game.Data.GetWpnGiftBagMgr());
        weapons.SetWeaponLevel(Gun, weapons.GetCurQualityMaxLv(0));
        bags.CheckOpenGiftUi(Gun);
        bags.BuyGiftBageId(bags.GetGiftBageId(Gun));
        game.TapThrough("TabWeapon", "TabCombat");
        game.Run(3f);
        Assert.False(game.IsOpen(Wndid.WeaponGiftBagUI));

        game.RestartAfterDays(0);
        Assert.Contains(Wndid.WeaponGiftBagUI, game.Greetings());
    }

    /// <summary>
    /// The button beside the gun leads to the bag. The purchase must bring the shown amount and
    /// close the panel, and the button must still be gone after a return.
    /// </summary>
    [Fact]
    public void A_gun_at_its_level_cap_is_offered_its_upgrade_bag_until_it_is_bought()
    {
        const string Gun = "weapon_ak47";
        using var game = TestGame.AtHub(5);
        // The cap of quality 0 is asked for and not written as a number, so the test holds when
        // the table changes.
        game.Data.GetWeaponMgr().SetWeaponLevel(Gun, game.Data.GetWeaponMgr().GetCurQualityMaxLv(0));
        game.ComeBack();
        game.TapThrough("TabWeapon", $"{Gun}/Gift");
        game.WaitFor(Wndid.WeaponGiftBagUI);
        double shown = game.Widget("GiftBagItem1").Require<ItemShowNode>().AmountShown();
        Assert.Equal(shown, game.Buy("BuyBtn", GREENCHIP));
        Assert.False(game.IsOpen(Wndid.WeaponGiftBagUI));

        game.ComeBack();
        game.Tap("TabWeapon");
        game.WaitFor(Wndid.WeaponPanel);
        Assert.False(game.IsShown($"{Gun}/Gift"));
    }

    /// <summary>
    /// The offer rests on the gun being at its cap, which either confirmation ends. Both the button
    /// and the count of current bags are checked, so that a hidden but still counted bag would
    /// fail.
    /// </summary>
    [Theory]
    [InlineData(Wndid.ConfirmStepUpUI)]
    [InlineData(Wndid.WeaponGunRecycleConfirmUI)]
    public void An_upgrade_bag_is_no_longer_offered_once_its_gun_has_stepped_up_or_been_reset(string popup)
    {
        const string Gun = "weapon_ak47";
        using var game = TestGame.AtHub(5);
        game.Data.GetWeaponMgr().SetWeaponLevel(Gun, game.Data.GetWeaponMgr().GetCurQualityMaxLv(0));
        game.ComeBack();
        game.Grant(VEX, 1e4);
        game.TapThrough("TabWeapon");
        Assert.True(game.IsShown($"{Gun}/Gift"));

        // Stepping up is reached with the gun's own button; the reset popup is opened directly and
        // has to be told which gun it is for.
        if (popup == Wndid.ConfirmStepUpUI)
            game.TapThrough($"{Gun}/UpBtn");
        else
            game.Open(popup, Gun);
        game.TapThrough($"{popup}/Confirm");
        Assert.False(game.IsShown($"{Gun}/Gift"));
        Assert.Equal(0, game.Data.GetWpnGiftBagMgr().GetCurGiftCount());
    }

    [Theory]
    [InlineData(Wndid.RewardThat2, "Btn1")]
    [InlineData(Wndid.LoopLimitActivityUI, "BtnC")]
    [InlineData(Wndid.LimitWeapon2, "BtnC")]
    [InlineData(Wndid.WeaponGiftBagUI, "CloseBtn1")]
    public void An_offer_without_its_product_says_so_and_can_be_closed(string panel, string close)
    {
        using var game = TestGame.Started();
        var misc = game.Data.GetMiscMgr();
        misc.InitSurvivalBadge();
        // Takes away both current offers, and the next line removes the paid track's product, so
        // that the panels have nothing to sell.
        misc.CurLimitWeapon = misc.CurLoopLimitActivityProduct = null;
        OrbisPurchaseUtilsPlugin.m_ProductList!.RemoveAll(product => product.productId.EndsWith(RewardThat2.PaidTrackProduct));
        game.Open(panel);
        game.Tap("BuyBtn");
        // Exactly one message must float: none would leave the player without an answer, and two
        // would mean that the tap was answered twice.
        Assert.Single(game.FloatingTips);
        game.Tap(close);
        Assert.False(game.IsOpen(panel));
    }
}
