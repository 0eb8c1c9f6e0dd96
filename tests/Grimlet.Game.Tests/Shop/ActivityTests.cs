/*
 * Checks events that run for a limited time: pass milestones, top-up quests, the badge season and
 * the seven days of quests. Each test earns something, moves the clock past a boundary, mostly by
 * restarting days later, and measures with Gain what the step paid. The common rule is that earned
 * rewards are paid once when a run ends and that the next run starts from nothing.
 */
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class ActivityTests
{
    private static SevenDaysRewardMgr SevenDays => Managers.GetSevenDaysRewardMgr();

    [Fact]
    public void The_last_milestone_waits_for_the_last_win_and_pays_once()
    {
        using var game = TestGame.AtPass(2);
        game.ReachLastPass();

        // A run that begins here ends with the last pass, however long the line is.
        Misc.PassRewardItemList = [];
        // The call also fills the list that was just emptied, so it has to come before the list is
        // read.
        Assert.True(Misc.CheckPassRewardRed());
        int last = Misc.PassRewardItemList.Count - 1;
        // All milestones but the last can be claimed: reaching the last pass is not yet winning
        // it.
        Assert.Equal([.. Enumerable.Repeat(1, last), 0], Misc.PassRewardItemList.Select(milestone => milestone.state));

        // Stands for the win of the last pass, which no further pass number could show.
        Passes.GetData().passMaxPass = true;
        const int Snowman = 2012;
        double ClaimLast() => game.Gain(Snowman, () =>
        {
            // Brings the states up to date, since claiming works on the list as last computed.
            Misc.CheckPassRewardRed();
            Misc.ReceivePassReward(last, 1, BehaviorTypeConstVal.OPT_PASS_REWARD, Vector3.Zero);
        });
        Assert.Equal(1, ClaimLast());
        // The repeated claim is measured by another item, so it must not pay out in that form
        // either.
        Assert.Equal(0, game.Gain(WEAPON_CHIP, () => ClaimLast()));
    }

    [Fact]
    public void A_top_up_run_delivers_what_was_earned_and_starts_over_from_nothing()
    {
        using var game = TestGame.Started();
        game.Deliver("vex.99.7005.25");
        Assert.True(Misc.HaveActivityQuestToReceive("m_SumMoney"));

        // The run ends during the 31 days, and the unclaimed reward is paid at the restart.
        Assert.Equal(game.Tables.QuestData[6001].award[1], game.Gain(DIAMOND, () => game.RestartAfterDays(31)));
        Assert.False(Misc.HaveActivityQuestToReceive("m_SumMoney"));
        game.Deliver("vex.99.7005.25");
        Assert.True(Misc.HaveActivityQuestToReceive("m_SumMoney"));
        // A restart within the run must pay nothing, although a reward is waiting again.
        Assert.Equal(0, game.Gain(DIAMOND, () => game.Restart()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_season_ends_by_paying_what_was_earned_and_taking_the_badges(bool paidTrack)
    {
        using var game = TestGame.Started(new() { Start = new DateTime(2026, 12, 20, 12, 0, 0) });
        Misc.InitSurvivalBadge();
        // Five attempts give badges only three times, which is why three milestones are counted as
        // earned below.
        Assert.Equal(3, Enumerable.Range(0, 5).Count(_ => Misc.AddSurvivalBadgeTimes() is not null));
        // Rewards are grouped by item because several steps may give the same one. An item that no
        // step gives yields an empty group, whose sum is 0.
        var earned = SeasonMilestone.OfThisSeason().Take(3).SelectMany(step => paidTrack ? [step.Free, .. step.Paid] : new[] { step.Free })
            .ToLookup(reward => reward.itemId, reward => reward.num);
        if (paidTrack)
            game.Deliver("misc.1999.90055.1");

        // One day before the end the rewards are still waiting to be claimed; the next day's
        // restart pays them.
        game.RestartAfterDays(27);
        Assert.True(Misc.CanReceiveSurvivalBadge());
        Assert.Equal(earned[VEX].Sum(), game.Gain(VEX, () => game.RestartAfterDays(1)));

        Assert.Equal((earned[DIAMOND].Sum(), 0), (game.Amount(DIAMOND), game.Amount(SURVIVAL_BADGE_ID)));
        Assert.Equal("2027-01-01", Misc.SurvivalBadgePeriods);
        Assert.True(Misc.CanBuySurvivalBadge());
        Assert.False(Misc.CanReceiveSurvivalBadge());
    }

    /// <summary>
    /// With the page open the end is noticed while the game runs; otherwise the old badges stay
    /// until something asks for them. What is bought afterwards must belong to the new run in both
    /// cases.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_bought_after_an_end_that_the_open_game_has_passed_counts_for_the_next_run(bool inSight)
    {
        using var game = TestGame.AtHub(35);
        Misc.InitSurvivalBadge();
        Misc.AddSurvivalBadgeTimes();
        if (inSight)
            game.Open(Wndid.RewardThat);
        game.Clock.Advance(TimeSpan.FromDays(31));
        game.Run(inSight ? 1.1f : 0f);
        // One round of badges is worth 10. They are gone only where the open page has noticed the
        // end.
        Assert.Equal(inSight ? 0 : 10, game.Amount(SURVIVAL_BADGE_ID));

        game.Deliver(RewardThat2.PaidTrackProduct);
        game.Deliver("vex.99.7005.25");
        game.Restart();
        // The paid track is still owned after the restart, so it was not closed together with the
        // old season.
        Assert.False(Misc.CanBuySurvivalBadge());
        Assert.Equal(0, game.Amount(SURVIVAL_BADGE_ID));
        Assert.True(Misc.HaveActivityQuestToReceive("SumMoney"));
    }

    /// <summary>
    /// The last row is a pass of a kind that does not count, even when won.
    /// </summary>
    [Theory]
    [InlineData(100003, 1)]
    [InlineData(400001, 1)]
    [InlineData(500001, 1)]
    [InlineData(900001, 0)]
    public void A_win_of_either_line_or_a_branch_counts_for_the_seven_days(int pass, int counted)
    {
        using var game = TestGame.AtPass(3);
        double before = SevenDays.GetQuestData(103)!.cur;
        game.EnterFight(pass);
        game.Fight.GameWin();
        Assert.Equal(counted, SevenDays.GetQuestData(103)!.cur - before);
    }

    [Fact]
    public void Seven_days_quests_count_from_their_own_day_until_the_event_ends()
    {
        using var game = TestGame.Started();
        // Far more than any quest needs: progress stops at the quest's own goal, 150 for quest
        // 102.
        SevenDays.ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, 9999);
        Assert.Equal([1, 1], SevenDays.CheckCanReceive());
        Assert.Equal(150, SevenDays.GetQuestData(102)!.cur);
        Assert.Equal(game.Tables.HD_SevenDaysRewardConfig[102].award[1], game.Gain(DIAMOND, () => SevenDays.ReceiveQuest(102, 0)));
        // A second claim of the same quest pays nothing.
        Assert.Equal(0, game.Gain(DIAMOND, () => SevenDays.ReceiveQuest(102, 0)));

        game.RestartAfterDays(5);
        Assert.Equal([1, 2], SevenDays.CheckCanReceive());
        game.RestartAfterDays(10);
        SevenDays.ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, 9999);
        // Neither large count reached quest 202: the first came before its day, the second after
        // the event had ended.
        Assert.Equal(0, SevenDays.GetQuestData(202)!.cur);
    }
}
