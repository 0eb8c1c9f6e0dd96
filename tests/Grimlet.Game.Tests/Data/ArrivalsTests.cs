/*
 * Checks that CommonGetItemUI, the list of received items, agrees with what the inventory took in:
 * the drawn gem in place of a random one, and the replacement in place of something already owned.
 * Each test starts its own TestGame, brings items in by a purchase, a claim, a mail or a direct
 * Show, and compares the panel's Items with amounts held or with table values. Two further
 * concerns are how a long list scrolls and what an owner sees on panels before he buys.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>Whatever reaches the player is shown to him as what it is.</summary>
public sealed class ArrivalsTests
{
    private const int MysteryGem = 910005;
    private const int Skin = 90056;

    /// <summary>
    /// Each entry brings the player at least one gem by a different route and must end with
    /// CommonGetItemUI opening, because the test waits for that panel. The key is the theory's
    /// argument, so a new entry becomes a new case by itself.
    /// </summary>
    private static readonly Dictionary<string, Action<TestGame>> s_ways = new()
    {
        ["a pack"] = game => game.Buy("giftbag.4999.90076.1"),
        ["a daily gift"] = game => game.Buy("misc.499.910006.1"),
        ["the calendar"] = game =>
        {
            game.Open(Wndid.SevenDayPanel);
            var quests = game.Data.GetQuestMgr();
            quests.GetQuestItemDTO(3020)!.state = QuestStateConstVal.CAN_RECEIVE;
            quests.ReceiveQuest(3020, 1, BehaviorTypeConstVal.OPT_SEVEN_DAY_LOGIN, Vector3.One);
        },
        ["the first week"] = game =>
        {
            var week = game.Data.GetSevenDaysRewardMgr();
            week.GetData().m_CurDay = 7;
            // With the other quests marked as received, 701 is the only one left for BtnCollect to
            // claim.
            foreach (var quest in game.Tables.HD_SevenDaysRewardConfig.items)
                week.GetQuestData(quest.quest_id)!.state = quest.quest_id == 701 ? QuestStateConstVal.CAN_RECEIVE : QuestStateConstVal.RECEIVED;
            game.Open(Wndid.HD_SevenDaysReward);
            game.Tap("BtnCollect");
        },
        ["the season pass"] = game =>
        {
            var misc = game.Data.GetMiscMgr();
            misc.InitSurvivalBadge();
            misc.BuySurvivalBadge();
            game.Grant(SURVIVAL_BADGE_ID, 70);
            game.Open(Wndid.RewardThat);
            game.Tap("task5/GetBtn");
        },
        ["a grade's chest"] = game =>
        {
            // The index is set before the panel opens, so that the panel is built with it already
            // in place.
            game.Data.GetEvilOriginMgr().GetData().m_ChallengeDiffIndex = 2;
            game.Open(Wndid.EvilRewardShow, game.Tables.EvilOriginChallenge.items[0]);
            game.Tap("BtnTry");
        },
        ["a mail"] = game =>
        {
            // A mail carries its items as JSON text, here two units of the random gem.
            game.Open(Wndid.MailDetailUI, new MailDTO { client = true, items = GameJson.ToJson<ItemDTO[]>([new(MysteryGem, 2, 0)]) });
            game.Tap("BtnReceive");
        },
    };

    public static TheoryData<string> Ways => [.. s_ways.Keys];

    [Theory]
    [MemberData(nameof(Ways))]
    public void Every_mystery_gem_is_named_in_a_single_list(string way)
    {
        using var game = TestGame.AtHub(20);
        var gems = game.Tables.ItemData.items.Where(item => ItemTypeConstVal.GemType.Contains(item.showtype)).Select(item => item.id).ToList();

        s_ways[way](game);
        game.WaitFor(Wndid.CommonGetItemUI);

        var shown = game.Panel<CommonGetItemUI>().Items;
        // What was won is read as the whole stock of gems, which works because the game starts
        // without any; a gem held beforehand would count as won and break the comparison.
        var won = gems.Where(gem => game.Amount(gem) > 0).ToDictionary(gem => gem, game.Amount);
        Assert.NotEmpty(won);
        // The panel may list the same gem in several entries, so their numbers are summed before
        // they are compared with the stock.
        Assert.Equal(won, shown.Where(item => gems.Contains(item.itemId)).GroupBy(gem => gem.itemId).ToDictionary(kind => kind.Key, kind => kind.Sum(gem => gem.num)));
        Assert.DoesNotContain(shown, item => game.Tables.ItemData[item.itemId].showtype == ItemTypeConstVal.RANDOM_GEM);

        game.Panel<CommonGetItemUI>().TouchClose();
        // A second list waiting behind the first would have opened within this second and failed
        // the check below.
        game.Run(1f);
        Assert.False(game.IsOpen(Wndid.CommonGetItemUI));
    }

    /// <summary>
    /// The star is the first item listed. It need not be the id inside the product name: the last
    /// product names 90063 and its list begins with 2012.
    /// </summary>
    [Theory]
    [InlineData("discount.9999.10014.1", 10014)]
    [InlineData("weapon.2999.10007.1", 10007)]
    [InlineData("discount.1499.90056.1", Skin)]
    [InlineData("activity.999.90063.1", 2012)]
    public void The_star_of_an_offer_is_presented_when_it_has_been_paid_for(string product, int star)
    {
        using var game = TestGame.AtPass(Shopping.EveryEntryIntroduced);
        var counter = StoreCounter.Of(product);
        counter.Prepare(game);
        game.ComeBack();
        Assert.True(counter.Walk(game));
        game.Run(1f);
        game.Tap(counter.Button);
        game.WaitFor(Wndid.CommonGetItemUI);
        Assert.Equal(star, game.Panel<CommonGetItemUI>().Items[0].itemId);
    }

    /// <summary>
    /// The second case shows that owning a different item can also turn the offer into its
    /// replacement.
    /// </summary>
    [Theory]
    [InlineData(Skin, Skin)]
    [InlineData(FOUR_TIMES, FIVE_TIMES)]
    public void An_owner_is_offered_and_shown_what_he_gets_in_place_of_what_he_has_already(int offered, int owned)
    {
        using var game = TestGame.AtHub(20);
        var inventory = GameItemFactory.GetInstance();
        // A new ItemDTO is built for each use because AddItem can write to the one it gets: for a
        // converted copy it sets num to 0.
        ItemDTO Offer() => new(offered, 1, BehaviorTypeConstVal.OPT_SUM_MONEY);
        Assert.Equal(offered, inventory.WouldReceive(Offer()).itemId);
        game.Grant(owned, 1);

        // The promise is taken before the item is added, so the test compares a forecast with the
        // 200 VEX then gained.
        var promised = inventory.WouldReceive(Offer());
        double gained = game.Gain(VEX, () => inventory.AddItem(Offer()));
        // Show receives the plain offer and has to convert it itself, while the gold passes
        // through unchanged.
        CommonGetItemUI.Show([Offer(), new ItemDTO(GOLD, 5, 0)]);

        Assert.Equal((VEX, 200d), (promised.itemId, promised.num));
        Assert.Equal(promised.num, gained);
        Assert.Equal([(VEX, 200d), (GOLD, 5d)], game.Panel<CommonGetItemUI>().Items.Select(item => (item.itemId, item.num)));
    }

    [Fact]
    public void A_long_list_runs_past_the_player_and_ends_at_its_top()
    {
        using var game = TestGame.AtHub(20);
        CommonGetItemUI.Show([.. Enumerable.Range(0, 12).Select(_ => new ItemDTO(GOLD, 5, 0))]);
        var list = game.Panel<CommonGetItemUI>().Node.GetInChildren<ScrollView>()!;
        // The second condition matters: until the list has been laid out, both offsets can be 0
        // and the first condition would hold at once.
        game.RunUntil(() => list.Offset == list.MaxOffset && list.MaxOffset > 0, 5f);
        game.Run(4f);
        Assert.Equal(0, list.Offset);
    }

    [Fact]
    public void What_nobody_collected_in_time_arrives_and_is_listed_once()
    {
        using var game = TestGame.AtHub(20);
        var misc = game.Data.GetMiscMgr();
        misc.InitSurvivalBadge();
        // Collects badges until null says there are no more to add, so that some milestones are
        // reached but left unclaimed.
        while (misc.AddSurvivalBadgeTimes() is not null)
            continue;
        var earned = SeasonMilestone.OfThisSeason().Where(step => step.Threshold <= SeasonMilestone.Badges)
            .Select(step => (step.Free.itemId, step.Free.num)).ToList();
        game.Deliver("vex.99.7005.25");
        // The mail runs out a millisecond from now, so after the restart its seven chips have to
        // arrive without being collected.
        misc.AddClientMail(new MailDTO { loseTime = DateTimeUtil.NowMills + 1, items = GameJson.ToJson<ItemDTO[]>([new(WEAPON_CHIP, 7, 0)]) });

        game.RestartAfterDays(31);
        var listed = new List<(int, double)>();
        // Popups are closed one after another, with a step between them for the next to open,
        // until none is on top. Those that are not item lists are closed unread.
        for (game.EnterHub(); game.App.gUiMgr.TopPopup is { } popup; game.Step())
        {
            if (popup is CommonGetItemUI list)
            {
                listed.AddRange(list.Items.Select(item => (item.itemId, item.num)));
                Assert.StartsWith("The season is over.", game.TextOf("Reason"));
            }

            popup.TouchClose();
        }

        // The season and the top-up ladder both pay diamonds.
        var due = earned.Append((DIAMOND, game.Tables.QuestData[6001].award[1])).Append((WEAPON_CHIP, 7))
            .GroupBy(item => item.Item1, item => item.Item2);
        // Only the expected side is grouped by item. An item listed twice, or split over two
        // entries, therefore fails, while the order of the lists does not matter.
        Assert.Equal(due.Select(item => (item.Key, item.Sum())).Order(), listed.Order());
    }

    [Fact]
    public void The_season_pass_and_the_top_up_show_an_owner_what_he_will_get()
    {
        using var game = TestGame.AtHub(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        Array.ForEach([Skin, 90057, 2006], owned => game.Grant(owned, 1));

        foreach (string panel in (string[])[Wndid.RewardThat, Wndid.RewardThat2, Wndid.SumTheMoney])
        {
            game.Open(panel);
            var cells = game.Widget(panel).GetAllInChildren<ItemShowNode>().Where(cell => cell.Node.ActiveInTree).ToList();
            // Without this, a panel with no visible cells would pass the next check without
            // showing anything.
            Assert.NotEmpty(cells);
            Assert.DoesNotContain(cells, cell => cell.ItemId is Skin or 90057 or 2006);
            game.App.gUiMgr.ClosePanel(panel);
        }
    }
}
