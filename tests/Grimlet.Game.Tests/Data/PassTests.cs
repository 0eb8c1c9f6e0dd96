/*
 * Checks how the campaign moves on through wins, losses and side branches, and how daily
 * challenges and timed side passes refill. Many tests call GameSucess and GameLose directly and so
 * skip the fight, while those on replays and garbage enter real ones. The recurring loop takes the
 * branch on offer if there is one and otherwise the current main pass. GetBranchPassId gives -1
 * when nothing is offered, so the loops test for a positive id.
 */
using static Grimlet.Game.GeneralConfigConstVal;
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game.Tests;

public sealed class PassTests
{
    /// <summary>
    /// Plays the whole campaign without putting anything off, so the branches must appear in
    /// exactly the order of their table.
    /// </summary>
    [Fact]
    public void Winning_through_the_campaign_meets_every_branch_and_opens_every_earned_weapon()
    {
        using var game = TestGame.Started();
        List<int> branches = [];
        while (!Passes.GetHasPassedMaxPass())
        {
            int branch = Passes.GetBranchPassId();
            if (branch > 0)
                branches.Add(branch);
            Passes.GameSucess(branch > 0 ? branch : Passes.GetCurPassId(), 0, 60);
        }

        Assert.Equal(Tables.PassBranchConfig.items.Select(row => row.passId), branches);
        Assert.Equal((Tables.m_MaxNormalId, 5, true), (Passes.GetCurPassId(), Passes.GetUserStep(), Passes.FirstPassMainPass));
        Assert.Null(Passes.GetNextGun(FilterTypeConstVal.PASS_ID));

        // The flag for the first completion holds only until the last pass is won again. The cook
        // must be there exactly once after the restart.
        Passes.GameSucess(Tables.m_MaxNormalId, 0, 60);
        Assert.False(Passes.FirstPassMainPass);
        game.Restart();
        Assert.Equal(1, game.Amount(SpecialItemIdConstVal.NPC_COOK));
    }

    /// <summary>
    /// At pass 25 neither an old win nor a lost current pass moves the main line. The hard win
    /// moves its own line from 500001 to 500002 and leaves the main one alone.
    /// </summary>
    [Fact]
    public void A_replay_or_a_loss_moves_no_line_and_a_hard_win_only_its_own()
    {
        using var game = TestGame.AtPass(25);
        Passes.GameSucess(100003, 0, 60);
        Passes.GameLose(100025, 0, 60);
        Passes.GameSucess(500001, 0, 60);
        Assert.Equal((100025, 500002), (Passes.GetCurPassId(), Passes.GetCurHardPassId()));
    }

    [Theory]
    [InlineData(100024, 100025)]
    [InlineData(500001, 500002)]
    public void A_line_pays_in_full_only_in_its_current_pass(int won, int current)
    {
        using var game = TestGame.AtPass(25);
        // Moves the hard line past 500001, so that both rows compare a pass already won with the
        // current one of the same line.
        Passes.SetCurHardPassId(500002);
        game.EnterFight(won);
        Assert.True(game.Fight.GetPropMgr().IsReFight());
        game.EnterFight(current);
        Assert.False(game.Fight.GetPropMgr().IsReFight());
    }

    [Fact]
    public void Garbage_falls_once_in_its_pass_and_in_none_that_is_fought_again()
    {
        using var game = TestGame.AtPass(23);
        game.Train(30);
        bool Falls(int passId)
        {
            game.EnterFight(passId);
            game.DeclineBuffs();
            // The protection lasts longer than the 20 of the wait, so the hero does not fall
            // before the garbage can.
            game.Hero.GetPlayerData().SetProtectTime(100f);
            return game.TryRunUntil(() => game.World.FindAll<GarbageProp>().Count > 0, 20f);
        }

        // Select runs the fights one by one while the lists are compared. The order matters:
        // 100018 lies behind the player, 100023 drops its garbage the first time, and the second
        // visit must find none.
        Assert.Equal([false, true, false], new[] { 100018, 100023, 100023 }.Select(Falls));
    }

    [Fact]
    public void A_postponed_branch_comes_back_and_a_missed_one_is_offered_at_the_next_start()
    {
        using var game = TestGame.Started();
        var first = Tables.PassBranchConfig.items[0];
        game.ReachPass(first.mainPassId);
        Passes.DelayBranchPass();
        Assert.Equal(-1, Passes.GetBranchPassId());
        // The branch returns exactly as many passes later as the setting says.
        game.ReachPass(first.mainPassId + GeneralSetting.Int(GeneralConfigConstVal.NUMBER_OFDELAY_PASS));
        Assert.Equal(first.passId, Passes.GetBranchPassId());

        // Moves on to pass 15 without playing the branch. Only the restart has to offer the missed
        // one again.
        game.ReachPass(15);
        game.Restart();
        Assert.Equal(first.passId, Passes.GetBranchPassId());
    }

    /// <summary>
    /// Puts one branch off twice, then wins everything up to serial 18 and notes where branches
    /// came. They keep a distance of two passes instead of piling up at one.
    /// </summary>
    [Fact]
    public void A_branch_that_is_put_off_moves_those_after_it_as_far()
    {
        using var game = TestGame.AtPass(7);
        game.ReachBranch(400005);
        Passes.DelayBranchPass();
        Passes.DelayBranchPass();
        List<int> metAt = [];
        while (Passes.GetPassSerial() < 18)
        {
            int branch = Passes.GetBranchPassId();
            if (branch > 0)
                metAt.Add(Passes.GetPassSerial());
            Passes.GameSucess(branch > 0 ? branch : Passes.GetCurPassId(), 0, 60);
        }

        Assert.Equal([12, 14, 16], metAt);
    }

    [Fact]
    public void Every_branch_can_be_played_however_often_it_was_put_off()
    {
        using var game = TestGame.Started();
        List<int> branches = [];
        // Goes on after the last main pass as long as a branch is on offer, since those put off
        // may still be waiting.
        while (Passes.GetBranchPassId() > 0 || !Passes.GetHasPassedMaxPass())
        {
            int branch = Passes.GetBranchPassId();
            // Puts off every optional branch when it appears, but no longer once the main line is
            // done, or the loop might never end. The id is read again because the delay normally
            // takes the offer away.
            if (branch > 0 && Passes.GetBranchPassItem() is { isMust: 0 } && !Passes.GetHasPassedMaxPass())
            {
                Passes.DelayBranchPass();
                branch = Passes.GetBranchPassId();
            }
            if (branch > 0)
                branches.Add(branch);
            Passes.GameSucess(branch > 0 ? branch : Passes.GetCurPassId(), 0, 60);
        }

        Assert.Equal(Tables.PassBranchConfig.items.Select(row => row.passId), branches);
        Assert.True(Passes.GetData().fBPPassed);
    }

    /// <summary>
    /// Both dates are Saturdays before a night in which Berlin changes its clocks, once forward and
    /// once back.
    /// </summary>
    [Theory]
    [InlineData(2027, 3, 27)]
    [InlineData(2027, 10, 30)]
    public void Challenge_tries_come_back_once_at_six_also_when_the_clocks_change(int year, int month, int day)
    {
        var noon = new DateTime(year, month, day, 12, 0, 0);
        var berlin = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        using var game = TestGame.AtPass(30, new DriveOptions { Start = noon, Zone = berlin });
        int tries = Passes.GetLeftChallengeTimes();
        Passes.GameSucess(Passes.GetChallengePassId(), 0, 60);
        Passes.GameLose(Passes.GetChallengePassId(), 0, 60);
        Assert.Equal(1, Passes.GetTodayChallengeResult());

        // Noon plus 17.9 hours is 5:54 on the next day's wall clock, and plus 18 is six sharp.
        // AddHours on these values ignores the changed hour, so six stays six.
        Assert.Equal(tries - 2, TriesAfterRestartAt(noon.AddHours(17.9)));
        Assert.Equal(tries, TriesAfterRestartAt(noon.AddHours(18)));
        Passes.GameLose(Passes.GetChallengePassId(), 0, 60);
        Assert.Equal(tries - 1, TriesAfterRestartAt(noon.AddHours(35.9)));
        // The clock goes back to the first noon, and the spent try must not return.
        Assert.Equal(tries - 1, TriesAfterRestartAt(noon));
        Assert.Equal(3, Passes.GetGemDropInfo().Distinct().Count());

        int TriesAfterRestartAt(DateTime time)
        {
            game.Clock.Set(time);
            game.Restart();
            return Passes.GetLeftChallengeTimes();
        }
    }

    [Fact]
    public void The_daily_challenge_grows_with_the_talents()
    {
        using var game = TestGame.AtPass(30);
        string[] pools = [DAYFIGHT_PASS1, DAYFIGHT_PASS2, DAYFIGHT_PASS3];
        // The first two counts sit on the upper limits of the first two pools, and the third is
        // one above the second limit, where the last pool begins. They have to rise, since talents
        // are only ever added here.
        int[] upgrades = [GeneralSetting.Int(DAYFIGHT_PASS1), GeneralSetting.Int(DAYFIGHT_PASS2), GeneralSetting.Int(DAYFIGHT_PASS2) + 1];
        foreach (var (pool, count) in pools.Zip(upgrades))
        {
            while (Managers.GetSkillMgr().GetTimes() < count)
                Managers.GetSkillMgr().SetTimes();
            Passes.GenerateChalengeIdInfo();
            Assert.Contains(Passes.GetChallengePassId(), GeneralSetting.Ints(pool));
        }
    }

    /// <summary>
    /// With an interval of 600 seconds, 700 seconds bring one pass, and the following day would
    /// bring 144 more but for the limit of 2. An interval of 0 fills up to the limit at once. A
    /// weight of 0 never offers a pass, so entering one gives -1.
    /// </summary>
    [Theory]
    [InlineData("10001", 600, 0, 1, 2)]
    [InlineData("10001", 0, 2, 2, 2)]
    [InlineData("0", 0, 0, 0, 0)]
    public void Side_passes_refill_on_their_timer_up_to_the_limit(string weight, int interval, int atOnce, int later, int atLast)
    {
        string chapters = $"ID,missionWaveID,missionWaveRate,missionInterval,missionLimit\n1,900001,{weight},{interval},2";
        // Swaps the shipped chapter table for a single row, so that interval, weight and limit are
        // known.
        var content = ContentLibrary.Shipped.With(("tables/Scene/chapters.csv", chapters));
        using var game = TestGame.Started(new DriveOptions { Content = content });
        Assert.Equal(atOnce, Passes.FreshAndGetBranchPassCountByMainUi());
        game.Clock.Advance(TimeSpan.FromSeconds(700));
        Assert.Equal(later, Passes.FreshAndGetBranchPassCountByMainUi());
        game.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(atLast, Passes.FreshAndGetBranchPassCountByMainUi());
        Assert.Equal(atLast > 0 ? 900001 : -1, Passes.EnterBranchPass());
    }
}
