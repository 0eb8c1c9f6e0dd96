/*
 * Checks the rules of the Evil Origin rounds mostly at their manager: progress, scores,
 * leaderboards and the mails that pay the ranks. The managers are reached through static
 * shortcuts, so a test must create its game before it uses them. Time is the main input:
 * RestartAt, Fly and the clock move it around one fixed Saturday, and a restart, a broadcast or
 * CheckPlayStage makes the manager notice. Results are then read from the manager's data, from its
 * file or from the mails.
 */
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game.Tests;

public class EvilOriginStateTests
{
    /// <summary>The Saturday on which the dominate stage of the round of a default test game begins.</summary>
    private static readonly DateTime s_saturday = new(2027, 3, 6);

    [Fact]
    public void Ten_wins_finish_a_chapter_and_the_dominate_stage_keeps_the_grade_and_the_best_wave()
    {
        using var game = TestGame.Started();
        Weapons.SetWeaponLevel(GameConstVal.WAK47, 12);
        for (int win = 0; win < 25; win++)
            Evil.EOChallengeGameSucess();
        Evil.UpdateDifficultyRewardsStste(1);
        Evil.UpdateDifficultyRewardsStste(3);

        // Both indexes start at 1 and name the pass to play next: 25 wins are two chapters of ten
        // and five passes of the third, which gives 3 and 6. Of the chests, 1 is collected, 0 is
        // earned but waiting, and -1 is not yet earned, which asking for chest 3 does not change.
        Assert.Equal((3, 6, 12), (Evil.GetData().m_ChallengeDiffIndex, Evil.GetData().m_ChallengePassIndex, Evil.GetData().m_MaxGunLevel));
        Assert.Equal([1, 0, -1], Enumerable.Range(1, 3).Select(Evil.GetDifficultyRewardsStsteById));
        Assert.True(Evil.IsChapterReward(2));
        Evil.CheckChapterRewardTime(NowMills + DateTimeUtil.m_Day_Mills);
        Assert.False(Evil.IsChapterReward(2));

        // A wave from before the stage must not count in it. Were the 40 kept, the first result of
        // 12 would be no record.
        Evil.EvilOriginWave = 40;
        game.RestartAt(s_saturday);
        Assert.Equal(3, Evil.GetData().m_EvilOriginDiffIndex);
        foreach (var (wave, best, record) in new[] { (12, 12, true), (9, 12, false), (15, 15, true) })
        {
            Evil.EODominateGameSucess(wave);
            Assert.Equal((best, record), (Evil.GetEvilOriginScore(), Evil.m_IsNewWaveRecord));
        }
    }

    [Fact]
    public void Rivals_climb_in_a_straight_line_and_the_file_is_written_only_when_one_moves()
    {
        using var game = TestGame.Started();
        game.RestartAt(s_saturday);
        // The weekend lasts 48 hours, so after 23.9 the first rival has come 10 + 40 × 0.498,
        // about 29.9, and is expected at 30 rather than cut down to 29. The 20 players of that row
        // are ahead of the player's wave 20, while the 7 who are level with him are not, hence
        // rank 21.
        Evil.GlobalLeaderboard =
            [new() { init = 10, max = 50, num = 20 }, new() { init = 20, max = 20, num = 7 }, new() { init = 1, max = 3, num = 5 }];
        Evil.EvilOriginWave = 20;

        game.RestartAt(s_saturday.AddHours(23.9));
        Assert.Equal([30, 20, 2], Evil.GlobalLeaderboard.Select(rival => rival.wave));
        Assert.Equal(21, Evil.GetMyRank(isGroup: false));

        string file = IoUtils.GetDocumentPath() + "evilorigin";
        // With the file gone, any write would bring it back. No rival gains a wave in this one
        // step, so none may happen.
        File.Delete(file);
        game.Step();
        Evil.CheckPlayStage(0);
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void No_two_on_a_board_have_the_same_name_and_the_player_keeps_his()
    {
        using var game = TestGame.Started();
        Evil.GroupLeaderboard = [new() { name = "NeonFox", wave = 9 }, new() { name = "Kit", wave = 5 }, new() { name = "Kit", wave = 3 }];
        game.Data.GetBaseAttrMgr().Name = "NeonFox";
        game.Step();

        string[] names = [.. Evil.GetStandings(isGroup: true).Select(row => row.name)];
        // The player has no wave and stands last, still as NeonFox, so it is the rival of that
        // name who gets another. Of the two Kits the higher one keeps the name.
        Assert.Equal((4, "Kit", "NeonFox"), (names.Distinct().Count(), names[1], names[3]));

        // The new names must have been stored, or reading the data again would bring back the old
        // ones or draw others.
        game.Step();
        Evil.ReadData();
        Assert.Equal(names, Evil.GetStandings(isGroup: true).Select(row => row.name));
    }

    [Theory]
    [InlineData(24)]
    [InlineData(48)]
    [InlineData(72)]
    public void A_good_first_fight_leaves_rivals_ahead_and_more_pass_by_during_the_weekend(int gunLevel)
    {
        using var game = TestGame.AtHub(serial: 27);
        game.Train(gunLevel);
        game.ReachEvilStage(EvilOriginMgr.DominateStage);
        Evil.CheckPlayStage(0);
        // The score is the top of the rivals' second wave range for this gun level, and even so
        // the player may not lead. After 46 of the 48 hours the rivals have almost finished their
        // climb, so his rank can only stay or get worse.
        Evil.EODominateGameSucess(Tables.EvilOriginFakePlayerGroupCfg[gunLevel].waveRange2[1]);
        int first = Evil.GetMyRank(isGroup: true);

        game.Clock.Advance(TimeSpan.FromHours(46));
        Evil.CheckPlayStage(0);

        Assert.InRange(first, 2, 10);
        Assert.InRange(Evil.GetMyRank(isGroup: true), first, 10);
    }

    [Fact]
    public void The_rank_mails_are_on_disk_at_once_and_going_back_in_time_earns_no_more()
    {
        using var game = TestGame.AtPass(26);
        game.RestartAt(s_saturday);
        Evil.EODominateGameSucess(99);
        game.Clock.Advance(TimeSpan.FromDays(2));

        Evil.CheckPlayStage(0);
        // Discards what is in memory, so the mails checked below are those that were saved.
        Managers.ResetData();
        Assert.Equal(["10802||1", "10804||1"], Misc.ClientMails.Select(mail => mail.content));
        Assert.Equal(
            Tables.EvilOriginRankReward.items.Where(row => row.startRank == 1).OrderBy(row => row.type).Select(row => Goods.Of(row.reward.Chunk(2).Select(pair => (pair[0], (double)pair[1])))),
            Misc.ClientMails.Select(mail =>
                Goods.Of(GameJson.ToObject<ItemDTO[]>(mail.items!).Select(item => (item.itemId, item.num)))));

        // Goes back into the round already paid and ends it a second time, which must leave the
        // two mails as they are.
        game.RestartAt(s_saturday);
        game.RestartAt(s_saturday.AddHours(1));
        game.RestartAt(s_saturday.AddDays(2));
        Assert.Equal(2, Misc.ClientMails.Count);
    }

    /// <summary>
    /// A best wave of 0 means that the player has not fought and gets nothing; a single wave is
    /// enough for both mails.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 2)]
    public void Only_who_has_fought_is_mailed_his_ranks(int bestWave, int mails)
    {
        using var game = TestGame.AtPass(26);
        game.RestartAt(s_saturday);
        Evil.EODominateGameSucess(bestWave);
        game.RestartAt(s_saturday.AddDays(2));

        Assert.Equal(mails, Misc.ClientMails.Count);
    }

    /// <summary>
    /// Dates are local, so a flight can move the player back or forward across the start or end of
    /// a round. Progress, score and payment must each survive the change of zone.
    /// </summary>
    [Theory]
    [InlineData("UTC", "America/New_York")]
    [InlineData("Pacific/Auckland", "America/Los_Angeles")]
    [InlineData("America/Los_Angeles", "Pacific/Auckland")]
    public void A_round_outlasts_a_flight_and_pays_its_ranks_once(string from, string to)
    {
        using var game = TestGame.AtPass(26, new() { Zone = TimeZoneInfo.FindSystemTimeZoneById(from) });
        Evil.EOChallengeGameSucess();
        game.Fly(to, hours: 2);
        Assert.Equal(2, Evil.GetData().m_ChallengePassIndex);

        game.RestartAt(s_saturday.AddHours(12));
        Evil.EODominateGameSucess(99);
        game.Fly(from, hours: 1);
        Assert.Equal(99, Evil.GetEvilOriginScore());

        // The next round begins at midnight, and goes on where it is still the day before.
        game.RestartAt(s_saturday.AddDays(2).AddHours(1));
        Evil.EOChallengeGameSucess();
        // Flying from UTC, for instance, it is 02:00 on Monday at arrival but 21:00 on Sunday in
        // New York. The old round must not come back there, or the new win would be lost or the
        // ranks paid twice.
        game.Fly(to, hours: 1);
        game.Fly(from, hours: 1);
        Assert.Equal((2, 2), (Evil.GetData().m_ChallengePassIndex, Misc.ClientMails.Count));
    }

    [Fact]
    public void The_events_card_counts_down_while_the_player_looks_on()
    {
        using var game = TestGame.AtHub(26, new() { Start = s_saturday.AddHours(30) });
        string before = game.TextOf("TimelimitDes");
        game.Clock.Advance(TimeSpan.FromHours(5));
        // A little over a second, so that a card that refreshes once a second has done so, without
        // being opened again.
        game.Run(1.1f);
        Assert.NotEqual(before, game.TextOf("TimelimitDes"));
    }

    [Fact]
    public void A_round_that_ends_in_the_hub_is_paid_there()
    {
        using var game = TestGame.AtHub(26, new DriveOptions { Start = s_saturday });
        Evil.EODominateGameSucess(99);
        game.Clock.Advance(TimeSpan.FromDays(2));
        // No restart here: the refresh message alone must make the hub see that the round has
        // ended.
        Events.Broadcast(MsgIds.UIFresh);

        Assert.True(game.IsShown("LimitFightBtn"));
        Assert.Equal(2, Misc.ClientMails.Count);
    }

    [Fact]
    public void After_a_launch_with_the_date_set_ahead_the_event_goes_on_and_pays_its_rounds()
    {
        using var game = TestGame.AtPass(26);
        // Seventy days are ten whole weeks, so this launch falls on a Saturday too and starts a
        // round that lies in the future once the date is put right. The start time kept from it
        // must give way to the present round's, or that round would not be paid.
        game.RestartAt(s_saturday.AddDays(70));
        game.RestartAt(s_saturday);
        Evil.CheckPlayStage(0);
        Evil.EODominateGameSucess(99);
        Assert.Equal(Evil.m_ActivityStartTime, Evil.GetData().m_PlayStartTime);

        game.RestartAt(s_saturday.AddDays(2));
        Assert.Equal(["10802||1", "10804||1"], Misc.ClientMails.Select(mail => mail.content));
    }
}
