using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

/// <summary>Each offer is reached from the main screen, taken, and still known to be taken after a restart.</summary>
public class HubOfferTests
{
    [Theory]
    [InlineData("TimeGift1", Wndid.LoopLimitActivityUI)]
    [InlineData("LimitWeapon", Wndid.LimitWeapon2)]
    [InlineData("SnowMan", Wndid.SnowMan)]
    public void A_weapon_on_offer_is_sold_once(string entry, string panel)
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter(entry, panel);
        string sold = game.TextOf("Showcase/ItemName");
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

    [Fact]
    public void The_funds_are_offered_in_the_first_week_and_a_bought_one_keeps_its_entry_while_it_pays()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("Growth", Wndid.MoneyGrowthUI);
        Assert.Equal(90, game.Buy("Grow2/BuyBtn", VEX));

        game.ComeBack(days: 8);
        game.Enter("Growth", Wndid.MoneyGrowthUI);
        Assert.False(game.IsShown("Grow2/BuyBtn"));
        Assert.Equal(90, game.Take("Grow2/GetBtn", VEX));

        game.ComeBack(days: 6);
        Assert.False(game.HasEntry("Growth"));
    }

    [Fact]
    public void The_first_purchase_brings_what_its_popup_showed_and_the_second_does_not()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("FirstCharge", Wndid.FirstPurchaseUINew);
        var shown = game.Widget("Gift1").Parent!.GetAllInChildren<ItemShowNode>()
            .ToDictionary(cell => cell.ItemId, cell => cell.AmountShown());
        shown[VEX] += 25;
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
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Deliver("vex.9999.7005.3700");
        game.Deliver("vex.999.7005.325");
        game.ComeBack();
        game.Enter("SumMoney", Wndid.SumTheMoney);
        foreach (var (prize, popup) in new[] { ("QuestUI5/Item", Wndid.NewRoleInfo), ("QuestUI7/Item", Wndid.WindGodInfo) })
        {
            game.Tap(prize);
            game.WaitFor(popup);
            game.PressBack();
        }

        for (int rung = 0; rung < 7; rung++)
        {
            int reward = game.Widget("QuestUI1/Item").Require<ItemShowNode>().ItemId;
            double shown = game.Widget("QuestUI1/Item").Require<ItemShowNode>().AmountShown();
            bool opensIntoAGem = game.Tables.ItemData[reward].showtype == ItemTypeConstVal.RANDOM_GEM;
            Assert.Equal(opensIntoAGem ? 0 : shown, game.Take("QuestUI1/BtnReward", reward));
        }

        game.ComeBack();
        game.Enter("SumMoney", Wndid.SumTheMoney);
        Assert.False(game.IsShown("BtnReward"));
        Assert.Equal((1, 1), (game.Amount(Ronin), game.Amount(Worldbreaker)));
    }

    [Fact]
    public void A_level_milestone_pays_once_and_the_last_presents_its_weapon()
    {
        using var game = TestGame.AtHub(11);
        game.Enter("PassReward", Wndid.PassReward);
        game.Tap("QuestUI6/Item");
        game.WaitFor(Wndid.SnowManInfo);
        game.PressBack();
        Assert.Equal(60, game.Take("QuestUI1/BtnReward", VEX));

        game.ComeBack();
        game.Enter("PassReward", Wndid.PassReward);
        Assert.True(game.IsShown("QuestUI6/GotBtn"));
        Assert.DoesNotContain(game.Widgets("BtnReward"), claim => claim.Require<Button>().Interactable);
    }

    [Fact]
    public void Each_level_milestone_pays_what_its_row_shows()
    {
        using var game = TestGame.AtPass(60);
        game.Data.GetPassMgr().GetData().passMaxPass = true;
        game.EnterQuietHub();
        game.Enter("PassReward", Wndid.PassReward);
        foreach (var _ in game.Data.GetMiscMgr().PassRewardItemList)
            Assert.Equal(game.Shown("QuestUI1"), game.Take("QuestUI1/BtnReward"));
        Assert.False(game.IsShown("BtnReward"));
    }

    [Fact]
    public void Every_quest_of_the_first_week_pays_what_its_row_shows()
    {
        using var game = TestGame.AtHub(5);
        for (int day = 1; day <= SevenDaysRewardMgr.DayCount; day++)
        {
            var quests = game.Tables.SevenDaysRewardQuestDic[day - 1];
            foreach (var quest in quests.Where(quest => quest.condition[0] != SevenDaysRewardQuestType.SUM_LOGIN_DAY))
                game.Data.GetSevenDaysRewardMgr().ChangeQuest((int)quest.condition[0], (int)quest.condition[1]);
            game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
            for (int row = 1; row <= quests.Count; row++)
                Assert.Equal(game.Shown($"QuestUI{row}"), game.Take($"QuestUI{row}/BtnCollect"));
            Assert.Empty(game.Data.GetSevenDaysRewardMgr().CheckCanReceive());
            game.ComeBack(days: 1);
        }
    }

    [Fact]
    public void The_winter_drive_walks_a_chain_and_its_finished_quests_open_a_box_once()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("ChristmasGiftBag", Wndid.ChristmasGiftBag);
        for (int link = 1; link <= 4; link++)
        {
            game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, 0, 1_000_000);
            game.Open(Wndid.ChristmasGiftBag);
            Assert.Equal(link, game.Take("QuestUI1/BtnReward", RANDOM_PACKAGE));
        }

        Assert.Equal("4", game.TextOf("QuestOKNumTxt"));
        game.Tap("Box1/btnBox");
        Assert.Equal(30, game.Take("BtnOpen", VEX));

        game.ComeBack();
        game.Enter("ChristmasGiftBag", Wndid.ChristmasGiftBag);
        Assert.True(game.IsShown("Box1/Opened"));
        game.Tap("Box2/btnBox");
        game.WaitFor(Wndid.ChristmasGiftBagShow);
        Assert.False(game.Widget("BtnOpen").Require<Button>().Interactable);
    }

    [Fact]
    public void The_first_week_pays_a_quest_once_and_opens_on_the_next_day_with_a_reward()
    {
        using var game = TestGame.AtHub(5);
        game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
        Assert.Equal(20, game.Take("QuestUI1/BtnCollect", ENERGY));
        game.Tap("DayInfo2");
        Assert.True(game.IsShown("UnopenedNode"));

        game.ComeBack(days: 1);
        game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
        Assert.True(game.IsShown("DayInfo2/SelectedBG") && game.IsShown("QuestUI1/BtnCollect"));
        game.Tap("DayInfo1");
        Assert.Equal(0, game.Take("QuestUI1/BtnCollected", ENERGY));
    }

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
        Assert.False(game.IsShown("TrialBtn"));
        game.Tap("BuyBtn");
        Assert.False(game.IsShown("Buy1Btn"));
        Assert.Equal(1, game.Buy("Buy2Btn", WinterSaleMgr.weapon_winterwyvern));
    }

    [Fact]
    public void A_daily_deal_gives_a_gem_of_the_level_it_shows_and_sells_out_until_tomorrow()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        double GemsOfLevel(int level) => game.Tables.ItemData.items
            .Where(item => ItemTypeConstVal.GemTypeMap.Contains(item.showtype) && GemMgr.LevelOf(item.id) == level)
            .Sum(gem => game.Amount(gem.id));

        game.Enter("DailyGift", Wndid.DailyGiftUI);
        Assert.EndsWith("8", game.TextOf("Gift2/GemLv"));
        game.Buy("Gift2/BuyBtn", VEX);
        Assert.Equal(1, GemsOfLevel(8));

        foreach (int days in (int[])[0, 1])
        {
            game.ComeBack(days);
            game.Enter("DailyGift", Wndid.DailyGiftUI);
            Assert.Equal((true, days > 0), (game.IsShown("Gift1/BuyBtn"), game.IsShown("Gift2/BuyBtn")));
        }
    }

    [Fact]
    public void A_gun_at_its_level_cap_is_offered_its_upgrade_bag_until_it_is_bought()
    {
        const string Gun = "weapon_ak47";
        using var game = TestGame.AtHub(5);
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

    [Fact]
    public void The_calendar_pays_each_of_its_days_once_and_nothing_after_its_last()
    {
        using var game = TestGame.AtPass(10);
        var calendar = game.Tables.QuestTypeMapData[QuestConst.TYPE_LOGIN];
        foreach (var (day, quest) in calendar.Index())
        {
            game.Open(Wndid.SevenDayPanel);
            var reward = game.Tables.ItemData[(int)quest.award[0]];
            if (ItemTypeConstVal.isWeapon(reward.showtype))
                Assert.Equal(1, game.Amount(reward.id));
            else
                Assert.Equal(Goods.Of((reward.id, double.Parse(game.TextOf($"day{day % 7 + 1}/Num")))), game.Take("NormalBtn"));

            game.Restart();
            game.Open(Wndid.SevenDayPanel);
            Assert.Empty(game.Take("NormalBtn"));
            game.RestartAfterDays(1);
        }

        for (int day = 0; day < 3; day++)
        {
            game.Open(Wndid.SevenDayPanel);
            Assert.Empty(game.Take("NormalBtn"));
            Assert.Empty(game.Take("AdBtn"));
            game.RestartAfterDays(1);
        }
    }

    [Theory]
    [InlineData(Wndid.ShopPanel, "AdBoxBtn", GOLD, 5)]
    [InlineData(Wndid.ShopPanel, "Ad4Vex", VEX, 5)]
    [InlineData(Wndid.HD_DiamondOffer, "ItemNode1/FreeBuyButton", VEX, 2)]
    public void A_daily_video_reward_needs_its_video_and_counts_over_restarts(string panel, string button, int goods, int limit)
    {
        using var game = TestGame.AtPass(30);
        bool Pays(VideoMode video)
        {
            game.Restart(TimeSpan.FromMinutes(15));
            game.Platform.Options.Video = video;
            game.Open(panel);
            return game.Take(button, goods) > 0;
        }

        Assert.False(Pays(VideoMode.Skip));
        Assert.Equal(limit, Enumerable.Range(0, limit + 1).Count(_ => Pays(VideoMode.Reward)));
        game.RestartAfterDays(1);
        Assert.True(Pays(VideoMode.Reward));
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
        misc.CurLimitWeapon = misc.CurLoopLimitActivityProduct = null;
        OrbisPurchaseUtilsPlugin.m_ProductList!.RemoveAll(product => product.productId.EndsWith(RewardThat2.PaidTrackProduct));
        game.Open(panel);
        game.Tap("BuyBtn");
        Assert.Single(game.FloatingTips);
        game.Tap(close);
        Assert.False(game.IsOpen(panel));
    }
}
