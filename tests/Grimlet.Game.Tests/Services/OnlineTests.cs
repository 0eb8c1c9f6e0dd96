/*
 * Runs started games against one embedded server, to check what crosses between them: saves,
 * accounts, mail, time and leaderboards. The constructor starts the server on a database in a
 * temporary folder, and ServiceGames.Online gives each game its server address and logs it in.
 * After that the tests drive single messages or uploads, whose helpers wait for the replies, so
 * the assertions need no waiting of their own. Two games in one test share nothing but the server,
 * and the device id decides whether they meet in the same account.
 */
using Grimlet.Server;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>The game against the real server, over loopback.</summary>
public sealed class OnlineTests : IDisposable
{
    /// <summary>
    /// The server runs on a manual clock set to this instant, so a test can compare the time it
    /// reports as an exact string.
    /// </summary>
    private const long ServerMills = 1_900_000_000_000;

    private readonly string _folder = Directory.CreateTempSubdirectory("grimlet-online").FullName;
    private readonly EmbeddedServer _server;

    /// <summary>
    /// xUnit creates the class anew for each test case, so every case, theory rows included, gets
    /// an empty database and a server of its own.
    /// </summary>
    public OnlineTests() => _server = EmbeddedServer.Start(new ServerOptions(Path.Combine(_folder, "grimlet.db"))
    {
        AnnouncedVersion = 990001,
        Time = new ManualClock(DateTime.UnixEpoch.AddMilliseconds(ServerMills), TimeZoneInfo.Utc),
    });

    /// <summary>
    /// The server goes first because its database lies in the folder, and a file still open can
    /// make the deletion fail.
    /// </summary>
    public void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// The rows differ in how often the first game uploads, so that both a first save and one that
    /// replaces an earlier save are adopted.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void An_emptied_data_folder_adopts_the_save_of_the_same_device(int uploads)
    {
        const string name = "Zoë \\u0041 \"怪\" 🙂";
        using (var first = ServiceGames.Online(_server.Url))
        {
            first.Data.GetBaseAttrMgr().Name = name;
            first.Data.GetMiscMgr().Language = "de";
            first.SetAmount(GOLD, 4321);
            first.ReachPass(9);
            for (int upload = 0; upload < uploads; upload++)
                first.Upload();
        }

        // Another device id must lead to another account: this game still stands at pass 1 after
        // its upload, although the server already holds a save at pass 9.
        using (var stranger = ServiceGames.Online(_server.Url, "another phone"))
        {
            stranger.Upload();
            Assert.Equal(1, stranger.Data.GetPassMgr().GetPassSerial());
        }

        using var game = ServiceGames.Online(_server.Url);
        game.Clock.Advance(TimeSpan.FromMinutes(1));
        game.Upload();
        // The decimal comma shows that the German setting arrived with the adopted save and is in
        // force before the restart.
        Assert.Equal("1,5", Tip.Format("{0}", 1.5));
        // Without a server address the restarted game can only read its own disk, so the values
        // below prove that the adopted save was also stored locally.
        game.Platform.Options.ServerUrl = null;
        game.Restart();

        Assert.Equal((name, 4321, 9), (game.Data.GetBaseAttrMgr().Name, game.Amount(GOLD), game.Data.GetPassMgr().GetPassSerial()));
    }

    /// <summary>
    /// With no device id the server cannot recognise a phone, so two data folders must yield two
    /// accounts.
    /// </summary>
    [Fact]
    public void Each_data_folder_has_an_account_of_its_own_which_outlasts_lost_settings()
    {
        long another;
        using (var first = ServiceGames.Online(_server.Url, device: null))
            another = first.Data.GetRemoteSaveMgr().GetData().accountId;
        using var game = ServiceGames.Online(_server.Url, device: null);
        long account = game.Data.GetRemoteSaveMgr().GetData().accountId;
        Assert.NotEqual(another, account);

        // The account must be found again from what is left in the folder. The upload and the
        // explicit login make sure the id is compared after the server has been asked.
        File.Delete(Path.Combine(game.DataFolder, "settings.json"));
        game.Restart();
        game.Upload();
        game.Send(MessageTypeConstVal.AccountLogin);

        Assert.Equal(account, game.Data.GetRemoteSaveMgr().GetData().accountId);
    }

    /// <summary>
    /// The server first holds index 8 with 800 gold. An upload of 700 at index 7 loses, so the game
    /// takes back 800 and the hub restarts; at index 8 it is a tie, and the game keeps its 700
    /// undisturbed.
    /// </summary>
    [Theory]
    [InlineData(7, 800, true)]
    [InlineData(8, 700, false)]
    public void The_higher_index_wins_and_on_a_tie_each_side_keeps_its_copy(long index, double gold, bool hubRestarts)
    {
        using var game = ServiceGames.Online(_server.Url);
        UploadAs(game, 8, 800);
        // Kept to compare by reference, since a restarted hub is a MainScene too and its type
        // alone would not tell.
        var scene = game.App.CurScene;

        UploadAs(game, index, 700);

        Assert.Equal((gold, 8), (game.Amount(GOLD), game.Data.GetRemoteSaveMgr().Index));
        Assert.Equal(hubRestarts, game.App.CurScene != scene);
        Assert.IsType<MainScene>(game.App.CurScene);
        // Index 1 loses in both rows and so brings down the server's copy. It is 800 even after
        // the tie, which shows that the server did not take the 700.
        UploadAs(game, 1, 100);
        Assert.Equal(800, game.Amount(GOLD));
    }

    [Fact]
    public void The_welcome_mail_pays_once_even_after_a_stale_login_and_no_token_is_logged()
    {
        var log = new List<string>();
        void Note(LogLevel level, string line) => log.Add(line);
        using var game = ServiceGames.Online(_server.Url);
        var mails = game.Data.GetMailMgr();
        var account = game.Data.GetRemoteSaveMgr().GetData();
        game.Send(MessageTypeConstVal.CheckMail);
        Assert.True(mails.IsMailRed());
        var welcome = mails.GetMailDTOs()![0];
        // Title and content carry tip ids as text, so each must parse as a number and exist in the
        // game's own table.
        Assert.All([welcome.title!, welcome.content!], tipId => Assert.NotNull(game.Tables.TipsData.Get(int.Parse(tipId))));
        double before = game.Amount(GOLD);

        // This is the object the game itself uses, so the next request goes out with a token the
        // server does not know.
        account.token = "stale";
        Log.Written += Note;
        // Both rounds expect the same total: the first pays 300 despite the stale token, the
        // second asks for the same mail and adds nothing.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            mails.m_CurMessageMailIds = $"{mails.GetMailDTOs()![0].mailId}";
            game.Send(MessageTypeConstVal.GetMailReward);
            Assert.Null(mails.m_CurMessageMailIds);
            Assert.Equal(before + 300, game.Amount(GOLD));
        }
        // The event is static, so a handler left on it would go on collecting lines from other
        // tests.
        Log.Written -= Note;

        Assert.False(mails.IsMailRed());
        Assert.Contains(log, line => line.Contains("\"token\":\"***\""));
        Assert.DoesNotContain(log, line => line.Contains(account.token));
    }

    [Fact]
    public void The_server_tells_its_time_and_version_and_ranks_the_player_among_known_gear()
    {
        using var game = ServiceGames.Online(_server.Url);
        // Reaching pass 15 means 14 passes won, which is the score expected below.
        game.ReachPass(15);

        game.Send(MessageTypeConstVal.GetServerTime);
        var board = FetchBoard(game, "Kit");

        Assert.Equal(($"{ServerMills}", 990001), (DateTimeUtil.m_WebDateTime, DateTimeUtil.m_ChannelEngineUrl!.engine));
        Assert.Equal(CheckNetTypeConstVal.CHANGE_TIME, DateTimeUtil.CheckWebTime(DateTimeUtil.m_WebDateTime));
        // Ranks count from 1, list positions from 0.
        var mine = board.leaderboard![board.myRank - 1];
        Assert.Equal(("Kit", 14, 21), (mine.name, mine.score, board.leaderboardId));
        // A rival's weapon and robot must exist in this game's item table with the right type, or
        // its row could not be shown.
        Assert.All(board.leaderboard.Where(row => row != mine), rival =>
        {
            Assert.Equal(ItemTypeConstVal.BASE_MAIN_WEAPON, game.Tables.ItemData[rival.weapon].showtype);
            Assert.Equal(ItemTypeConstVal.PET, game.Tables.ItemData[rival.robot].showtype);
        });
    }

    [Fact]
    public void The_best_rival_is_just_short_of_the_campaigns_end()
    {
        using var game = ServiceGames.Online(_server.Url);
        // Thirty days takes the player out of the seven days in which newcomers have boards of
        // their own.
        game.Data.GetMiscMgr().GetData().createDate -= 30 * DateTimeUtil.m_Day_Mills;

        var board = FetchBoard(game, "Kit");

        // The remainder drops the line from the pass id and leaves the number of the last pass.
        // The top rival may be one to five short of it.
        int passes = game.Tables.m_MaxNormalId % PassMgr.LineSize;
        Assert.Equal(LeaderboardMessageHandler.CommonBoard, board.leaderboardId);
        Assert.InRange(board.leaderboard![0].score, passes - 5, passes - 1);
    }

    /// <summary>
    /// The listener is added before the request, and Send returns only after the replies, so board
    /// is filled by then. With no reply it stays null and the type check fails the test.
    /// </summary>
    private static LeaderboardDTO FetchBoard(TestGame game, string playerName)
    {
        LeaderboardDTO? board = null;
        game.App.gMsgDispatcher.AddListener(MsgIds.GetLeaderboard, reply => board = reply);
        game.Data.GetBaseAttrMgr().Name = playerName;
        game.Send(MessageTypeConstVal.GetLeaderboard);
        return Assert.IsType<LeaderboardDTO>(board);
    }

    /// <summary>
    /// The upload itself raises the index by one, so it is set one lower here for the save to leave
    /// with the index asked for.
    /// </summary>
    private static void UploadAs(TestGame game, long index, double gold)
    {
        game.SetAmount(GOLD, gold);
        game.Data.GetRemoteSaveMgr().Index = index - 1;
        game.Upload();
    }
}
