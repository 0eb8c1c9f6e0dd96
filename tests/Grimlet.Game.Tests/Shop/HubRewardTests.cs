/*
 * Plays the rewards for milestones, first-week quests, the winter drive, the login calendar and
 * daily videos, and checks that each pays what it shows and no more than it should. Progress is
 * made by reporting it to the managers or by moving the clock; the reward is then taken through
 * the panel's widgets. ComeBack and the restarts stand between claims, so that a reward counts as
 * taken only if the save remembers it. Expected amounts come from the rows or from the quest
 * tables.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

/// <summary>Milestones, quests and calendars that pay for playing, each reached from the main screen.</summary>
public sealed class HubRewardTests
{
    /// <summary>
    /// After the claim the row has moved to sixth place as taken, and no claim button in the panel
    /// reacts.
    /// </summary>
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
        using var game = TestGame.AtPass(2);
        game.ReachLastPass();
        // Marks the last pass as finished too, so that the milestones are all reached.
        game.Data.GetPassMgr().GetData().passMaxPass = true;
        game.EnterQuietHub();
        game.Enter("PassReward", Wndid.PassReward);
        // Claimed rows make way, so the first row is the next to claim each time; one round per
        // milestone must leave no claim button.
        foreach (var _ in game.Data.GetMiscMgr().PassRewardItemList)
            Assert.Equal(game.Shown("QuestUI1"), game.Take("QuestUI1/BtnReward"));
        Assert.False(game.IsShown("BtnReward"));
    }

    /// <summary>
    /// Fulfils each day's quests through the manager and claims them row by row. Here the rows keep
    /// their places, so row 1 belongs to index 0 of the day's list.
    /// </summary>
    [Fact]
    public void Every_quest_of_the_first_week_pays_what_its_row_shows()
    {
        using var game = TestGame.AtHub(5);
        for (int day = 1; day <= SevenDaysRewardMgr.DayCount; day++)
        {
            var quests = game.Tables.SevenDaysRewardQuestDic[day - 1];
            // Quests that count login days are left out, as coming back a day later advances them.
            foreach (var quest in quests.Where(quest => quest.condition[0] != SevenDaysRewardQuestType.SUM_LOGIN_DAY))
                game.Data.GetSevenDaysRewardMgr().ChangeQuest((int)quest.condition[0], (int)quest.condition[1]);
            game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
            for (int row = 1; row <= quests.Count; row++)
            {
                // Such a quest names the level that opens its mode, but it still has to pay like
                // the others.
                bool isStillClosed = quests[row - 1].condition[0] == SevenDaysRewardQuestType.FINISH_EO;
                Assert.Equal(isStillClosed, game.TextOf($"QuestUI{row}/QuestInfoTxt").EndsWith(" · Level 26"));
                Assert.Equal(game.Shown($"QuestUI{row}"), game.Take($"QuestUI{row}/BtnCollect"));
            }

            Assert.Empty(game.Data.GetSevenDaysRewardMgr().CheckCanReceive());
            game.ComeBack(days: 1);
        }
    }

    [Fact]
    public void The_winter_drive_walks_a_chain_and_its_finished_quests_open_a_box_once()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("ChristmasGiftBag", Wndid.ChristmasGiftBag);
        // Each link needs its own progress, since the next one only starts when the one before is
        // claimed. The links bring 1, 2, 3 and 4 packages.
        for (int link = 1; link <= 4; link++)
        {
            game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, 0, 1_000_000);
            game.Open(Wndid.ChristmasGiftBag);
            Assert.Equal(link, game.Take("QuestUI1/BtnReward", RANDOM_PACKAGE));
        }

        Assert.Equal("4", game.TextOf("QuestOKNumTxt"));
        game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_FINISH_QUEST_BY_TPYE, 8, 1);
        game.Tap("Box1/btnBox");
        Assert.Equal("4/4", game.TextOf("QuestNum/Label"));
        // Awards alternate item and amount, so index 3 is the amount of the second item.
        Assert.Equal(game.Tables.QuestData[7001].award[3], game.Take("BtnOpen", VEX));
        Assert.Equal("Claimed", game.TextOf("Taken/Label"));

        game.ComeBack();
        game.Enter("ChristmasGiftBag", Wndid.ChristmasGiftBag);
        Assert.True(game.IsShown("Box1/Opened"));
        // Four finished quests are enough for the first box only, so the second can be looked at
        // but not opened.
        game.Tap("Box2/btnBox");
        game.WaitFor(Wndid.ChristmasGiftBagShow);
        Assert.False(game.Widget("BtnOpen").Require<Button>().Interactable);
    }

    /// <summary>
    /// Puts the saved progress at the target without marking the quest as finished. Coming back
    /// must notice this by itself and let the box open.
    /// </summary>
    [Fact]
    public void A_winter_gift_opens_for_who_had_reached_it_before_an_update_brought_it_nearer()
    {
        const int lastGift = 7004;
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Data.GetQuestMgr().GetQuestItemDTO(lastGift)!.cur = game.Tables.QuestData[lastGift].condition[^1];
        game.Data.GetQuestMgr().SaveData();

        game.ComeBack();
        game.Enter("ChristmasGiftBag", Wndid.ChristmasGiftBag);
        game.Tap("Box4/btnBox");
        Assert.Equal(game.Tables.QuestData[lastGift].award[^1], game.Take("BtnOpen", VEX));
    }

    /// <summary>
    /// Covers the three times of the event: its first day with the second still closed, the next
    /// day opening on day 2, and the time after its end.
    /// </summary>
    [Fact]
    public void The_first_week_pays_a_quest_once_and_opens_on_the_next_day_with_a_reward()
    {
        using var game = TestGame.AtHub(5);
        game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
        Assert.Equal(game.Tables.HD_SevenDaysRewardConfig[101].award[1], game.Take("QuestUI1/BtnCollect", ENERGY));
        game.Tap("DayInfo2");
        Assert.True(game.IsShown("UnopenedNode"));

        game.ComeBack(days: 1);
        game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
        Assert.True(game.IsShown("DayInfo2/SelectedBG") && game.IsShown("QuestUI1/BtnCollect"));
        game.Tap("DayInfo1");
        Assert.Equal(0, game.Take("QuestUI1/BtnCollected", ENERGY));

        // After the event only the rewards wait, and what was not reached is lost.
        game.ComeBack(days: 20);
        game.Enter("SevenDaysReward", Wndid.HD_SevenDaysReward);
        Assert.Equal(("Only rewards remain", "Missed"), (game.TextOf("OverTxt"), game.TextOf("QuestUI2/BtnUndone/Label")));
        game.Tap("DayInfo4");
        Assert.Equal("Missed", game.TextOf("UnopenedTitle"));
    }

    /// <summary>
    /// Walks the whole calendar and three days beyond it. On each day a second attempt after a
    /// restart must bring nothing.
    /// </summary>
    [Fact]
    public void The_calendar_pays_each_of_its_days_once_and_nothing_after_its_last()
    {
        using var game = TestGame.AtPass(10);
        var calendar = game.Tables.QuestTypeMapData[QuestConst.TYPE_LOGIN];
        foreach (var (day, quest) in calendar.Index())
        {
            game.Open(Wndid.SevenDayPanel);
            var reward = game.Tables.ItemData[(int)quest.award[0]];
            // A weapon is handed over when the panel opens, so there is no tap to measure and the
            // held amount is checked.
            if (ItemTypeConstVal.isWeapon(reward.showtype))
            {
                Assert.Equal(1, game.Amount(reward.id));
            }
            else
            {
                // The panel has seven places for a longer calendar: index 6 is day7, and index 7
                // starts again at day1.
                string shown = game.TextOf($"day{day % 7 + 1}/Num");
                var (id, amount) = Assert.Single(game.Take("NormalBtn"));
                Assert.Equal((reward.id, shown), (id, UiTools.FormateMoney(amount)));
            }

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
        // A new game under the same save for each try, so the count of videos has to come from the
        // save.
        using var game = TestGame.AtPass(30);
        bool Pays(VideoMode video)
        {
            game.Restart(TimeSpan.FromMinutes(15));
            game.Platform.Options.Video = video;
            game.Open(panel);
            return game.Take(button, goods) > 0;
        }

        Assert.False(Pays(VideoMode.Skip));
        // Tries one more than the limit, and just the limit may pay. The skipped video before it
        // must not have used up a try.
        Assert.Equal(limit, Enumerable.Range(0, limit + 1).Count(_ => Pays(VideoMode.Reward)));
        game.RestartAfterDays(1);
        Assert.True(Pays(VideoMode.Reward));
    }

    [Theory]
    [InlineData(Wndid.SevenDayPanel, "NormalBtn", 4)] // and a weapon without a tap
    [InlineData(Wndid.MonthCardUI, "VEXGetBtn|VEXHasGetBtn", 5)]
    [InlineData(Wndid.HD_DiamondOffer, "ItemNode1/FreeBuyButton", 13)] // two a day, and three in the whole sale
    public void A_popup_that_is_open_at_midnight_gives_each_day_its_due_and_no_more(string panel, string claim, int total)
    {
        // The clock starts ten minutes before midnight, and each night ends at 23:50 again. Four
        // nights touch five days: 5 card payments, 4 calendar taps and a weapon, or 5 times 2 and
        // 3 make 13 free goods.
        using var game = TestGame.AtHub(30, new() { Start = new DateTime(2027, 3, 1, 23, 50, 0) });
        game.Deliver(OrbisPurchaseUtilsPlugin.m_VexId);
        int claims = 0;
        for (int night = 0; night < 4; night++)
        {
            game.Open(panel);
            // Claims before midnight, after it with the panel still open, and again once it is
            // reopened, so a day paid twice would raise the total.
            TakeAll();
            game.Clock.Advance(TimeSpan.FromMinutes(20));
            TakeAll();
            game.App.gUiMgr.ClosePanel(panel);
            // The new day's login step must be done before the panel is opened again.
            game.RunUntil(() => !game.Data.GetMiscMgr().IsLoginStepDue());
            game.EnterQuietHub();
            game.Open(panel);
            TakeAll();
            game.App.gUiMgr.ClosePanel(panel);
            game.Clock.Advance(TimeSpan.FromMinutes(24 * 60 - 20));
        }

        Assert.Equal(total, claims);

        // Taps whichever of the buttons is shown until none brings anything. A button that is
        // shown but pays nothing ends the loop.
        void TakeAll()
        {
            while (claim.Split('|').Any(button => game.IsShown(button) && game.Take(button).Count > 0))
                claims++;
        }
    }
}
