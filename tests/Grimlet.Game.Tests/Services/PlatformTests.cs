/*
 * Checks what surrounds play on the platform side: the consent question, the report rows and log
 * lines that leave the game, the log file's size limit and the choice of a newcomer's leaderboard.
 * The first three tests drive a whole game and read its screen, its recorded reports or the static
 * log event; the last two call one class directly and need no game.
 */
using Grimlet.Platform;

namespace Grimlet.Game.Tests;

public sealed class PlatformTests
{
    [Fact]
    public void The_game_waits_for_consent_quits_without_it_and_asks_no_more_once_it_is_given()
    {
        // Plain options leave the consent question to be answered, unlike the unattended ones used
        // elsewhere.
        using var game = new TestGame(new DriveOptions { Platform = new PlatformOptions() });
        game.Run(1);
        // Going back must not count as an answer: the question is still there and the game has not
        // started.
        game.PressBack();
        Assert.False(game.App.IsRunning);
        Assert.Equal("Agree", game.TextOf("Accept"));
        game.Tap("Decline");
        game.RunUntil(() => game.World.QuitRequested, 1);

        // A refusal is not remembered as consent, so the next launch asks again. After Accept, the
        // launch below must reach the logo with no tap at all.
        game.Relaunch();
        game.Tap("Accept");
        game.WaitFor(Wndid.LogoPanel);

        game.Relaunch();
        game.WaitFor(Wndid.LogoPanel, 1);
    }

    [Fact]
    public void Rows_before_the_sdk_are_dropped_and_a_name_cannot_add_a_field()
    {
        using var game = new TestGame();
        game.WaitFor(Wndid.LogoPanel);
        // The logo is still showing, so this gain comes too early to be reported and must not turn
        // up later either.
        game.Grant(SpecialItemIdConstVal.GOLD, 100);
        Assert.Empty(game.Platform.Reports.Rows("grimlet_prop_gain"));
        // Each of these characters could break a row apart. They must arrive encoded, & as %26, =
        // as %3D, % as %25 and the line break as %0A, so the name stays a single value.
        game.Data.GetBaseAttrMgr().Name = "a&vex=9%\n";

        game.SkipLogo();
        GameItemFactory.GetInstance().ReduceItem(new ItemDTO(SpecialItemIdConstVal.GOLD, 30, 0));

        string login = Assert.Single(game.Platform.Reports.Rows("grimlet_userdata"));
        Assert.Contains("&action=1&param_str=a%26vex%3D9%25%0A&param_int=0&", login);
        Assert.Contains("&prop_type=7001&prop_num=30&", Assert.Single(game.Platform.Reports.Rows("grimlet_prop_use")));
    }

    [Fact]
    public void A_spend_and_an_abandoned_fight_leave_behaviour_records_that_hide_the_device_id()
    {
        var log = new List<string>();
        void Note(LogLevel level, string line) => log.Add(line);
        using var game = TestGame.InFight(100002, new DriveOptions { Platform = PlatformOptions.Unattended(deviceId: "secret-phone") });
        // Set before listening starts, so the log holds only the spend from 100 to 70: after is 70
        // and param1 is 30.
        game.SetAmount(SpecialItemIdConstVal.GOLD, 100);

        Log.Written += Note;
        game.SetAmount(SpecialItemIdConstVal.GOLD, 70);
        // Going to the hub in the middle of a fight abandons it, which writes the second record.
        game.EnterHub();
        Log.Written -= Note;

        Assert.Contains(log, line => line.Contains("\"after\":70,\"itemId\":7001,\"param1\":30") && line.Contains("\"behaviorType\":40"));
        Assert.Contains(log, line => line.Contains("\"optType\":2,") && line.Contains("\"behaviorType\":10"));
        Assert.DoesNotContain(log, line => line.Contains("secret-phone"));
    }

    [Fact]
    public void A_log_file_keeps_its_latest_lines_within_its_limit()
    {
        var folder = Directory.CreateTempSubdirectory("grimlet-logs");
        string path = Path.Combine(folder.FullName, "reports.log");
        using (var file = new BoundedFile(path, maxBytes: 200))
        {
            // The 500 rows come to several thousand bytes, far above the limit, so old ones have
            // to go.
            Enumerable.Range(1, 500).ToList().ForEach(number => file.WriteLine($"row {number}"));
        }

        Assert.Equal("row 500", File.ReadLines(path).Last());
        // The sum covers all files in the folder and may reach twice maxBytes, while the newest
        // row must still be in the main file.
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 200, 400);
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The weekday of creation picks the board, Monday 21 and Sunday 27, whatever the hour.
    /// Calendar days count, not spans of 24 hours: one minute before midnight is a full first day,
    /// so the third row is already past its week. The second row has a clock set back before
    /// creation and keeps its board.
    /// </summary>
    [Theory]
    [InlineData("2027-03-01 04:30", "2027-03-07 23:59", 21)]
    [InlineData("2027-03-07 23:30", "2027-03-01 00:00", 27)]
    [InlineData("2027-03-01 23:59", "2027-03-08 00:00", 11)]
    public void Newcomers_share_a_board_by_weekday_for_seven_calendar_days(DateTime created, DateTime now, int board) =>
        Assert.Equal(board, LeaderboardMessageHandler.BoardOf(created, now));
}
