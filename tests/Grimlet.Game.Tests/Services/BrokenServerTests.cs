/*
 * Checks that the game keeps its data and gives up in good order when its server hangs, sends
 * rubbish, shows an untrusted certificate or keeps asking for a login. A FakeServer gives scripted
 * replies, the game sends requests to it, and the tests then look at the state left behind or at
 * the paths the server recorded.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class BrokenServerTests
{
    private const string LoginPath = "/usercenter/login";
    private const string LoginNeeded = """{"code":-999}""";

    private static readonly string s_loggedIn = FakeServer.Ok("""{"status":"ok","id":5,"token":"abc"}""");

    /// <summary>
    /// Null leaves the request hanging until the timeout. The third reply promises 500 bytes and
    /// breaks off early, and the one marked GZIP isn't packed.
    /// </summary>
    public static TheoryData<string?> BrokenReplies =>
    [
        (string?)null,
        "",
        "HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{\"code\":0,\"data\":{\"other\":{\"index\":99",
        "HTTP/1.1 500 Oops\r\nContent-Length: 0\r\n\r\n",
        "no HTTP at all\r\n\r\n",
        FakeServer.Ok("<html>"),
        FakeServer.Ok("{}"),
        FakeServer.Ok("""{"code":7}"""),
        FakeServer.Ok("""{"code":0,"data":{"other":{"index":99,"attr":[]}}}"""),
        FakeServer.Ok("not packed", "Content-Encoding: GZIP\r\n"),
        FakeServer.Ok(LoginNeeded),
    ];

    [Theory]
    [MemberData(nameof(BrokenReplies))]
    public void Play_goes_on_with_its_data_when_the_server_hangs_dies_or_talks_nonsense(string? reply)
    {
        // Logins get a good answer, so the broken reply meets the requests that follow.
        using var server = new FakeServer(path => path == LoginPath ? s_loggedIn : reply);
        using var game = ServiceGames.Online(server.Url);
        // A hanging request can only end by timeout, so it gets a short one; with 15 seconds for
        // the others, the reply decides the outcome and not the clock.
        game.Platform.Options.RequestTimeout = TimeSpan.FromSeconds(reply == null ? 0.2 : 15);
        game.SetAmount(GOLD, 4321);
        DateTimeUtil.m_WebDateTime = "";
        game.Data.GetMailMgr().m_CurMessageMailIds = "1";

        game.Upload();
        game.Send(MessageTypeConstVal.GetServerTime);
        game.Send(MessageTypeConstVal.GetMailReward);

        Assert.Equal(CheckNetTypeConstVal.RIGHT, DateTimeUtil.CheckWebTime(DateTimeUtil.m_WebDateTime));
        Assert.Null(game.Data.GetMailMgr().m_CurMessageMailIds);
        // Some replies offer an index of 99, which must not be taken over.
        Assert.Equal(1, game.Data.GetRemoteSaveMgr().Index);
        // Without a server, the gold after the restart can only come from the local save.
        game.Platform.Options.ServerUrl = null;
        game.Restart();
        Assert.Equal(4321, game.Amount(GOLD));
    }

    [Fact]
    public void A_server_whose_certificate_is_not_trusted_is_told_of_once()
    {
        using var server = new FakeServer(_ => s_loggedIn, isSecure: true);
        using var game = TestGame.AtHub();
        game.Platform.Options.ServerUrl = server.Url;

        game.Send(MessageTypeConstVal.AccountLogin);
        game.Step();
        Assert.Contains("certificate", game.TextOf("Message"));
        game.Tap("Accept");
        game.Send(MessageTypeConstVal.AccountLogin);
        game.Step();

        Assert.False(game.Data.GetRemoteSaveMgr().HasAccount);
        // The message was accepted once, so a second failed login must not bring it back.
        Assert.False(game.IsShown("Message"));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 4)]
    public void A_server_that_always_wants_a_new_login_is_given_up_on(bool refusesLoginsToo, int logins)
    {
        bool firstLogin = true;
        using var server = new FakeServer(path =>
            path == LoginPath && (firstLogin || !refusesLoginsToo) ? s_loggedIn : FakeServer.Ok(LoginNeeded));
        using var game = ServiceGames.Online(server.Url);
        // The login inside Online has to succeed before refusals begin, and clearing the paths
        // leaves only the logins caused by the mail request to be counted.
        firstLogin = false;
        server.Paths.Clear();
        game.Data.GetMailMgr().m_CurMessageMailIds = "1";

        game.Send(MessageTypeConstVal.GetMailReward);

        Assert.Equal(logins, server.Paths.Count(path => path == LoginPath));
        Assert.Null(game.Data.GetMailMgr().m_CurMessageMailIds);
    }
}
