/*
 * Checks the season track, where survival badges reach steps that pay a free reward and, after a
 * purchase, paid ones. The steps come from SeasonMilestone.OfThisSeason, and most tests call
 * InitSurvivalBadge before reading them or granting badges. Badges are either granted directly or
 * earned through FinishCampTasks, which needs a settled camp. Some tests tap through the panels
 * and compare possessions, while others change the stored progress and restart to see what the
 * next start makes of it.
 */
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

public class SeasonPassTests
{
    [Fact]
    public void A_season_step_pays_its_free_reward_once_and_its_paid_ones_after_the_purchase()
    {
        using var game = TestGame.AtPass(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        var step = SeasonMilestone.OfThisSeason().First();
        game.Grant(SURVIVAL_BADGE_ID, step.Threshold);
        // Free reward first, then the paid ones. Gains are compared reward by reward through the
        // item id, so the rewards of this step must be different items.
        var rewards = step.Paid.Prepend(step.Free).ToList();
        var before = rewards.ConvertAll(reward => game.Amount(reward.itemId));

        game.Open(Wndid.RewardThat);
        // The first tap claims the free reward, and the other two lead through the offer to the
        // purchase. The paid rewards are claimed only by the later tap on GetBtn.
        Array.ForEach(["task1/GetBtn", "task1/GetMoreBtn", "BuyBtn"], game.Tap);
        game.RunUntil(() => !game.IsOpen(Wndid.RewardThat2));
        game.App.gUiMgr.ClosePanel(Wndid.CommonGetItemUI);
        game.Tap("task1/GetBtn");
        // Tapping the button of a finished step must add nothing; any second payment would show in
        // the amounts compared below.
        game.Tap("task1/GotBtn");
        Assert.Equal(rewards.Select(reward => reward.num), rewards.Zip(before, (reward, held) => game.Amount(reward.itemId) - held));
    }

    [Fact]
    public void A_season_of_daily_camp_tasks_pays_every_step_once_and_the_next_season_starts_over()
    {
        const int SeasonDays = 28, UnlockDay = 10, BadgesPerDay = 30;
        using var game = TestGame.AtPass(EveryEntryIntroduced);
        game.SettleCamp(survivors: 12);
        game.EnterQuietHub();
        var steps = SeasonMilestone.OfThisSeason().ToList();
        var claims = new List<(int Step, int Day)>();

        // Three days more than a season, so that the start of the next one is covered too. The
        // expected badges climb from 30 on day 0 to 840 on day 27 and are back at 30 on day 28.
        for (int day = 0; day < SeasonDays + 3; day++)
        {
            FinishCampTasks(game, 4);
            Assert.Equal(BadgesPerDay * (day % SeasonDays + 1), game.Amount(SURVIVAL_BADGE_ID));
            game.Enter("SurvivalBadge", Wndid.RewardThat);
            // The purchase comes before the steps are claimed, so the paid cells of the steps
            // reached earlier can be collected on this same day.
            if (day == UnlockDay)
                game.TapThrough("UnlockBtn", "BuyBtn");

            for (int step = 1; step <= steps.Count; step++)
            {
                if (!game.IsShown($"task{step}/GetBtn"))
                    continue;
                var unclaimed = Enumerable.Range(1, 3)
                    .Where(cell => !game.IsShown($"task{step}/Received{cell}") && !game.IsShown($"task{step}/lock{cell}"));
                // Arguments are evaluated from left to right: the cells, and the query that picks
                // them, are read before the tap changes them. Received and locked cells are left
                // out, so the tap must pay exactly the rest.
                Assert.Equal(game.Shown([.. unclaimed.Select(cell => $"task{step}/Reward{cell}")]), game.Take($"task{step}/GetBtn"));
                claims.Add((step, day));
            }

            Assert.Equal(day is < UnlockDay or >= SeasonDays, game.IsShown("UnlockBtn"));
            game.ComeBack(days: 1);
        }

        // A step is claimed on the day it is reached; the paid half of an early one follows on the day of the purchase.
        var reached = steps.Select((step, index) => (Step: index + 1, Day: (step.Threshold - 1) / BadgesPerDay)).ToList();
        // Thresholds of 1 to 30 fall on day 0 and 31 to 60 on day 1. Steps from before day 10 are
        // due a second time on day 10, while one reached on day 10 pays both halves together.
        // Steps of the first three days return 28 days later. The list fits only thresholds up to
        // 840, the most a season yields.
        var due = reached
            .Concat(reached.Where(step => step.Day < UnlockDay).Select(step => (step.Step, UnlockDay)))
            .Concat(reached.Where(step => step.Day < 3).Select(step => (step.Step, step.Day + SeasonDays)));
        // Sorting removes the differences in order but keeps duplicates, so a step claimed twice
        // fails as surely as one missed.
        Assert.Equal(due.Order(), claims.Order());
    }

    [Fact]
    public void A_paid_season_that_ends_in_an_absence_makes_way_for_the_next_at_once()
    {
        using var game = TestGame.AtPass(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        game.Deliver(RewardThat2.PaidTrackProduct);
        // 30 days outlast the season of 28. An end time in the future shows that a new season is
        // running, and being able to buy shows that the old purchase does not carry over.
        game.RestartAfterDays(30);
        Assert.True(game.Data.GetMiscMgr().SurvivalBadgeEndTime > DateTimeUtil.NowMills);
        Assert.True(game.Data.GetMiscMgr().CanBuySurvivalBadge());
    }

    [Fact]
    public void A_step_that_an_update_lowered_below_the_badges_held_pays_after_the_next_start()
    {
        using var game = TestGame.AtPass(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        var step = SeasonMilestone.OfThisSeason().Last();
        game.Grant(SURVIVAL_BADGE_ID, step.Threshold);
        // Marks the step as unfinished although enough badges are held, which is the state a
        // lowered threshold leaves behind. Only the restart can correct it, as no further badges
        // come in.
        step.Progress!.state = step.Progress.proState = QuestStateConstVal.UNFINISH;
        game.Restart();
        Assert.Equal(QuestStateConstVal.CAN_RECEIVE, step.Progress.state);
    }

    [Fact]
    public void A_step_that_an_update_added_is_promised_from_the_next_season_on()
    {
        using var game = TestGame.AtPass(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        var added = SeasonMilestone.OfThisSeason().Last();
        // Without its entry in the map, the step is unknown to the running season, and even
        // holding enough badges for it must not bring it in.
        game.Data.GetMiscMgr().SurvivalBadgeQuestMap.Remove($"{added.Quest.quest_id}");
        game.Grant(SURVIVAL_BADGE_ID, added.Threshold);
        Assert.DoesNotContain(added, SeasonMilestone.OfThisSeason());

        game.RestartAfterDays(28);
        // Relies on steps from separate calls comparing as equal, since this one was read before
        // the entry was removed.
        Assert.Contains(added, SeasonMilestone.OfThisSeason());
    }

    /// <summary>
    /// The reach is 30 badges for each day left, today included: 28 * 30 = 840, then 3 * 30 = 90 on
    /// day 25 and 30 on day 27. Three tasks already done on day 27 change nothing, because their
    /// badges move from still to be earned to held.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 840)]
    [InlineData(25, 0, 90)]
    [InlineData(27, 0, 30)]
    [InlineData(27, 3, 30)]
    public void The_paid_track_promises_only_what_can_still_be_earned(int day, int tasksDone, int badgesInReach)
    {
        using var game = TestGame.AtPass(20);
        game.SettleCamp(survivors: 12);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        if (day > 0)
            game.Restart(TimeSpan.FromDays(day) - TimeSpan.FromHours(6));
        game.Grant(SURVIVAL_BADGE_ID, 20);
        FinishCampTasks(game, tasksDone);
        game.Open(Wndid.RewardThat2);

        // The 20 granted badges are added to the reach, so on day 27 steps up to 50 count.
        // Goods.Of sums rewards of the same item, as the panel's total has to.
        var promised = SeasonMilestone.OfThisSeason().Where(step => step.Threshold <= 20 + badgesInReach).SelectMany(step => step.Paid);
        Assert.Equal(Goods.Of(promised.Select(reward => (reward.itemId, reward.num))), game.Shown("ContentTotal"));
    }

    /// <summary>
    /// Replaces the last camp quest with a finished daily task of the same survivor and collects
    /// its reward, once per count. The list must therefore hold at least one quest, which is why
    /// callers settle the camp first. Four tasks earn the 30 badges of a day; a count of 0 does
    /// nothing.
    /// </summary>
    private static void FinishCampTasks(TestGame game, int count)
    {
        const int DailyTask = 2101;
        var people = game.Data.GetNpcMgr();
        for (int task = 0; task < count; task++)
        {
            people.NpcQuestList[^1] = new NpcQuestItemDTO(people.NpcQuestList[^1].npcId, DailyTask) { state = NpcState.UnReceived };
            people.ReceiveQuestReward(people.NpcQuestList.Count - 1, Vector3.Zero);
        }
    }
}
