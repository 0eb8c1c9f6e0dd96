/*
 * Drives a real server over HTTP, with Player sending what the game would send and TestServer
 * owning the process-side state: port, folder and database. Most checks read the code in the
 * reply, where 0 means done, 1 means malformed and -999 means that id, token and device do not
 * belong together. What the server kept is then asked for in a separate request, or looked up in
 * its files or with SQL. Stop and Restart leave the folder in place, so a test can change the
 * files in between.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Grimlet.Server.Tests;

public sealed class GameServerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the accounts or files
    /// of another.
    /// </summary>
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task A_device_keeps_its_account_and_its_save_over_a_restart()
    {
        // Four logins race for a device that has no account yet. They must agree on one account,
        // while each gets a token that stays valid: the first uploads, and the last reads after
        // the restart.
        var logins = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Player.LogIn(_server, "phone")));
        Assert.Single(logins.DistinctBy(login => login.Id));
        Assert.Equal(4, logins.DistinctBy(login => login.Token).Count());
        await logins[0].Upload(3, "Zoë \\u0041");

        _server.Restart();

        Assert.Equal("Zoë \\u0041", await logins[3].KeptNote());
    }

    [Fact]
    public async Task The_save_with_the_highest_index_is_kept_and_a_tie_changes_nothing()
    {
        var player = await Player.LogIn(_server, "phone");
        // The saves are sent together, so their order of arrival is open, and 8 must win in any of
        // them.
        await Task.WhenAll(new[] { 3, 8, 1, 7, 5 }.Select(index => player.Upload(index, $"save {index}")));
        await player.Upload(8, "a tie");

        Assert.Equal("save 8", await player.KeptNote());
    }

    [Fact]
    public async Task One_account_cannot_reach_the_save_or_the_mail_of_another()
    {
        var owner = await Player.LogIn(_server, "owner");
        var thief = await Player.LogIn(_server, "thief");
        await owner.Upload(1, "mine");
        string mailId = $"{(await owner.OnlyMail())["mailId"]}";

        // These are the wrong token for the account, no token, and a token that would change a
        // query built by joining strings.
        foreach (var impostor in new[] { thief with { Id = owner.Id }, owner with { Token = "" }, owner with { Token = "' OR 1=1 --" } })
        {
            Assert.Equal(-999, (int)(await impostor.Upload(99, "stolen"))["code"]!);
            Assert.Equal(-999, (int)(await impostor.Collect(mailId))["code"]!);
        }
        // Here the thief is properly logged in and merely names what belongs to the owner. The
        // reply then has no data, instead of the code for a failed login.
        Assert.Null((await thief.Upload(99, "stolen", accountId: owner.Id))["data"]);
        Assert.Null((await thief.Collect(mailId))["data"]);

        Assert.Equal("mine", await owner.KeptNote());
        // A mail has state 1 until it is collected and 3 afterwards.
        Assert.Equal(1, (int)(await owner.OnlyMail())["state"]!);
    }

    [Fact]
    public async Task An_account_follows_its_player_to_another_device_id_and_the_one_before_opens_it_no_more()
    {
        var player = await Player.LogIn(_server, "known to others");
        await player.Upload(1, "mine");
        var thief = await Player.LogIn(_server, "known to others");
        // The device id is enough to log in, so the thief gets the same account with a token of
        // his own.
        Assert.Equal(player.Id, thief.Id);

        // The request is refused, yet it ties the account to the new device id, because it carries
        // a valid token. The save it brings is not stored: the last check still finds "mine".
        Assert.Equal(-999, (int)(await (player with { Device = "secret" }).Upload(2, "log in first"))["code"]!);

        // The move ends the older tokens, both the thief's and the player's own, which the second
        // impostor presents from yet another device.
        foreach (var impostor in new[] { thief, player with { Device = "has a copy of the saves" } })
            Assert.Equal(-999, (int)(await impostor.Upload(99, "stolen"))["code"]!);
        // The former device id now opens a different account.
        Assert.NotEqual(player.Id, (await Player.LogIn(_server, "known to others")).Id);
        Assert.Equal("mine", await (await Player.LogIn(_server, "secret")).KeptNote());
    }

    [Fact]
    public async Task The_welcome_mail_pays_once_however_many_ask_at_once()
    {
        var player = await Player.LogIn(_server, "phone");
        string mailId = $"{(await player.OnlyMail())["mailId"]}";

        // Sixteen requests race, and each names the mail twice. So the mail could be paid twice
        // across requests or within one.
        var replies = await Task.WhenAll(Enumerable.Range(0, 16).Select(_ => player.Collect($"{mailId},{mailId}")));

        var paid = Assert.Single(replies, reply => (int)reply["code"]! == 0);
        // The inner Single also shows that naming the mail twice gives one entry in the data.
        Assert.Contains("7001", (string?)Assert.Single(paid["data"]!.AsObject()).Value);
        Assert.Equal(3, (int)(await (await Player.LogIn(_server, "phone")).OnlyMail())["state"]!);
    }

    [Fact]
    public async Task Neither_tokens_nor_device_ids_are_stored_in_the_clear()
    {
        var player = await Player.LogIn(_server, "secret-device");
        await player.Upload(1, "stored in the clear");

        string[] files = Directory.GetFiles(_server.Folder, "*", SearchOption.AllDirectories);
        // Latin-1 turns each byte into one character, so plain text can be searched for in binary
        // database files.
        string stored = string.Concat(files.Select(file => Encoding.Latin1.GetString(File.ReadAllBytes(file))));

        // This proves that the search finds stored text at all; without it the two absences below
        // would mean little.
        Assert.Contains("stored in the clear", stored);
        Assert.DoesNotContain(player.Token, stored);
        Assert.DoesNotContain("secret-device", stored);
    }

    [Fact]
    public async Task Malformed_input_is_refused_and_changes_nothing()
    {
        var player = await Player.LogIn(_server, "phone");
        await player.Upload(1, "good");
        // The envelope, the packing and the account are right here, so such a request gets as far
        // as its "other" part and must be refused for that.
        string Save(string other) => Player.Envelope(2002, Player.Pack($$"""{"accountId":{{player.Id}},"other":{{other}}}"""));
        (string Path, string Body)[] requests =
        [
            (Player.GameApi, ""),
            (Player.GameApi, "null"),
            (Player.GameApi, "{\"key\":"),
            (Player.GameApi, Player.Envelope(9999, "{}")),
            (Player.GameApi, Player.Envelope(2002, "not base64")),
            (Player.GameApi, Player.Envelope(2002, "bm90IGd6aXA=")),
            (Player.GameApi, Player.Envelope(2002, new string('A', 300 << 10))),
            (Player.GameApi, Save("null")),
            (Player.GameApi, Save("""{"index":"9"}""")),
            (Player.GameApi, Save("""{"index":9,"index":9}""")),
            (Player.GameApi, Save("""{"index":9,"note":"\ud800"}""")),
            (Player.GameApi, Save("""{"index":9,"\ud800":1}""")),
            (Player.GameApi, Save("""{"index":9223372036854775807}""")),
            (Player.GameApi, Save($$"""{"index":9,"note":{{Nested(40)}}}""")),
            (Player.GameApi, Save($$"""{"index":9,"note":"{{new string('\x7f', 150 << 10)}}"}""")),
            (Player.GameApi, Nested(100_000)),
            (Player.GameApi, """{"key":2006,"content":"{\"channel\":\"\\ud800\"}"}"""),
            (Player.GameApi, Save($$"""{"index":9,"note":"{{new string('x', 600 << 10)}}"}""")),
            (Player.BoardApi, Player.Envelope(3001, """{"score":5,"name":"Kit","leaderboardId":12345}""")),
            (Player.BoardApi, Player.Envelope(3001, """{"score":-5,"name":"Kit","leaderboardId":11}""")),
            (Player.BoardApi, Player.Envelope(3001, """{"score":5,"leaderboardId":11}""")),
            (Player.BoardApi, Player.Envelope(3001, """{"score":1e99,"name":"Kit","weapon":9999999999,"leaderboardId":11}""")),
            ("mail/userMail/getMailReward", """{"mailIds":"1,1 OR 1=1"}"""),
            ("mail/userMail/getMailReward", """{"mailIds":"99999999999"}"""),
            ("mail/userMail/getMailReward", $$"""{"mailIds":"{{string.Join(',', Enumerable.Range(1, 51))}}"}"""),
        ];

        // Most of the bad saves carry index 9, above the 1 of the good one. Had one been accepted,
        // it would have replaced "good", which the check below would notice.
        foreach (var (path, body) in requests)
            Assert.Equal(1, (int)(await player.Post(path, body))["code"]!);

        // This request has no device header. It is refused with an HTTP status, not with a code in
        // the reply.
        Assert.Equal(HttpStatusCode.BadRequest, (await _server.Get("usercenter/login")).StatusCode);
        Assert.Equal("good", await player.KeptNote());
        Assert.Equal(1, (int)(await player.OnlyMail())["state"]!);
    }

    [Fact]
    public async Task Broken_chunks_are_refused_as_malformed()
    {
        var player = await Player.LogIn(_server, "phone");
        // A raw socket is needed because HttpClient writes its own, well-formed chunks.
        using var client = new TcpClient();
        await client.ConnectAsync(IPAddress.Loopback, _server.Address("").Port);
        await using var stream = client.GetStream();

        // The chunk claims FFFFFFFFFFFF bytes, 2^48 - 1, and none follow. "Connection: close" lets
        // the read below reach an end.
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            $"POST {_server.Address(Player.GameApi).AbsolutePath} HTTP/1.1\r\nHost: x\r\nuserid: {player.Id}\r\ntoken: {player.Token}\r\n"
            + "Transfer-Encoding: chunked\r\nConnection: close\r\n\r\nFFFFFFFFFFFF\r\n"));

        Assert.StartsWith("HTTP/1.1 400", await new StreamReader(stream).ReadToEndAsync());
    }

    [Fact]
    public async Task A_save_takes_no_more_room_than_its_text_and_one_that_cannot_be_answered_is_replaced()
    {
        var player = await Player.LogIn(_server, "phone");
        // System.Text.Json escapes "<" as six characters by default, which would swell these
        // 81,920 to 491,520. The stored text may exceed the note by 100 at most.
        string note = new string('<', 80 << 10);
        await player.Upload(9, note);
        Assert.Equal(note, await player.KeptNote());
        Assert.InRange(_server.Sql("SELECT length(json) FROM saves"), note.Length, note.Length + 100);

        // The first text breaks off. The second is valid, but 62 arrays inside the save, its
        // "data" and the reply make 65 levels, one more than System.Text.Json reads by default.
        // Either way index 8 must replace index 9, against the usual rule.
        foreach (string broken in new[] { """{"index":9,""", $$"""{"index":9,"deep":{{Nested(62)}}}""" })
        {
            _server.Sql($"UPDATE saves SET json = '{broken}', save_index = 9");
            await player.Upload(8, "healthy");
            Assert.Equal("healthy", await player.KeptNote());
        }
    }

    [Fact]
    public async Task A_caller_who_does_not_know_the_games_own_address_reaches_nothing()
    {
        await (await Player.LogIn(_server, "phone")).Upload(1, "mine");
        foreach (string path in new[] { "/usercenter/login", $"/{new string('0', 32)}/usercenter/login", "/vj/api" })
        {
            // A path with a leading slash replaces the whole path of the base address, so the
            // prefix in the server's own URL drops out.
            var guess = new HttpRequestMessage(HttpMethod.Get, new Uri(_server.Address(""), path)) { Headers = { { "device", "phone" } } };
            Assert.Equal(HttpStatusCode.NotFound, (await _server.Send(guess)).StatusCode);
        }
    }

    [Fact]
    public void The_game_ends_soon_while_another_program_holds_the_database()
    {
        // The server has to let go of the database before the exclusive lock can be taken. Restart
        // then disposes it a second time, so disposing must bear repetition.
        _server.Stop();
        using (_server.HoldDatabase())
        {
            _server.Restart();
            var closing = Stopwatch.StartNew();
            _server.Stop();
            Assert.InRange(closing.Elapsed, TimeSpan.Zero, TimeSpan.FromSeconds(10));
        }
    }

    [Fact]
    public async Task Other_users_of_the_computer_cannot_read_the_database()
    {
        string database = Path.Combine(_server.Folder, "server", "grimlet.db");
        await Player.LogIn(_server, "phone");
        AssertPrivate();

        _server.Stop();
        // The rights are widened while the server is down, so the next start has to narrow them on
        // a file that already exists.
        File.SetUnixFileMode(database, File.GetUnixFileMode(database) | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        _server.Restart();
        await Player.LogIn(_server, "phone");
        AssertPrivate();

        // The mode prints as names such as "UserRead, UserWrite". A capital G or O could only come
        // from a Group or Other right.
        void AssertPrivate() =>
            Assert.All(["", "-wal", "-shm"], end => Assert.Matches("^User[^GO]*$", $"{File.GetUnixFileMode(database + end)}"));
    }

    /// <summary>
    /// The first case overwrites the start of the file with its SQLite header; the second leaves
    /// the first 4096 bytes whole and damages what follows.
    /// </summary>
    [Theory]
    [InlineData(0, 5000)]
    [InlineData(4096, 60_000)]
    public async Task A_damaged_database_is_set_aside_by_the_games_own_server_and_named_by_a_lone_one(int from, int bytes)
    {
        await Player.LogIn(_server, "phone");
        _server.Stop();
        string database = Path.Combine(_server.Folder, "server", "grimlet.db");
        using (var file = File.OpenWrite(database))
        {
            file.Position = from;
            // The count is cut to what is left of the file, so the damage never makes it longer.
            file.Write(Enumerable.Repeat((byte)0xA5, (int)Math.Min(bytes, file.Length - from)).ToArray());
        }

        // The lone server goes first, while the damaged file is still in place. The restart after
        // it moves the file to ".bad" and begins afresh.
        string complaint = await FailToStart("--db", database);
        Assert.Contains(database, complaint);
        Assert.Contains("damaged", complaint);

        _server.Restart();

        await Player.LogIn(_server, "phone");
        Assert.True(File.Exists(database + ".bad"));
    }

    [Theory]
    [InlineData("--urls", "localhost")]
    [InlineData("--announce", "soon")]
    public async Task A_lone_server_names_the_option_that_keeps_it_from_starting(string option, string value) =>
        Assert.Contains(value, await FailToStart("--db", Path.Combine(_server.Folder, "lone.db"), option, value));

    /// <summary>What a server that is started by itself says before it gives up.</summary>
    private static async Task<string> FailToStart(params string[] options)
    {
        var output = new StringWriter();
        Console.SetError(output);
        // The entry point runs on another thread, so a server that did start would fail the wait
        // after a minute instead of blocking the test. The brackets pass the options as one
        // argument, a string array.
        var lone = Task.Run(() => typeof(GameServer).Assembly.EntryPoint!.Invoke(null, [options]));
        Assert.Equal(1, await lone.WaitAsync(TimeSpan.FromMinutes(1)));
        return output.ToString();
    }

    /// <summary>
    /// A depth of 2 gives [[]].
    /// </summary>
    private static string Nested(int depth) => new string('[', depth) + new string(']', depth);

    [Theory]
    [InlineData("x'); DROP TABLE scores;--")]
    [InlineData("RustyBadger")] // as the best rival is called for everybody else
    public async Task A_lone_player_climbs_a_board_of_rivals_and_keeps_the_best_score(string name)
    {
        var player = await Player.LogIn(_server, "phone");

        var first = await player.Submit(3001, 3, name);
        var second = await player.Submit(3001, 20, name);
        var board = await player.Submit(3002, 5, name);

        Assert.Equal(3, (int)second["lastScore"]!);
        // The better score must gain at least one rank, but not the first.
        Assert.InRange((int)second["myRank"]!, 2, (int)first["myRank"]! - 1);
        var rows = board["leaderboard"]!.AsArray();
        // Ranks count from 1, list positions from 0.
        var mine = rows[(int)board["myRank"]! - 1]!;
        // The score is still 20, although the last one sent was 5.
        Assert.Equal((name, 20), ((string?)mine["name"], (int)mine["score"]!));
        Assert.Equal(rows.Count, rows.DistinctBy(row => (string?)row!["name"]).Count());
        // OrderByDescending keeps the order of ties, so the comparison holds exactly when the rows
        // were already sorted.
        Assert.Equal(rows.OrderByDescending(row => (int)row!["score"]!), rows);
    }

    [Fact]
    public async Task Bundles_are_served_and_no_path_leaves_their_folder()
    {
        string bundles = Path.Combine(_server.Folder, "server", "bundles");
        string channel = Directory.CreateDirectory(Path.Combine(bundles, "2005/config/prod/foreign")).FullName;
        File.WriteAllText(Path.Combine(channel, "wbndata_ad"), "tables");
        File.WriteAllText(Path.Combine(channel, "..", "..", "secret"), "secret");

        Assert.Equal("tables", await (await _server.Get("2005/config/prod/foreign/wbndata_ad")).Content.ReadAsStringAsync());
        // The secret lies at 2005/config/secret, just where the dotted paths lead, so a server
        // that followed them would find it. Address turns off the tidying of paths, so the dots
        // are sent as written.
        foreach (string path in new[] { "prod/foreign/versiondata_ad", "prod/foreign/..%2F..%2Fsecret", "prod/foreign/../../secret" })
            Assert.Equal(HttpStatusCode.NotFound, (await _server.Get("2005/config/" + path)).StatusCode);
    }
}
