/*
 * Lets a seeded monkey play the game and then plays its recorded script in a second game. One test
 * expects both runs to end alike. The other plants a fault through a frame hook and expects the
 * monkey and the replay to stop with a report of it. The words that key a fault both select it and
 * are searched for in the report.
 */
namespace Grimlet.Game.Tests;

public class MonkeyTests
{
    /// <summary>
    /// Faults that strike at the hub, once the monkey has played a while, by the words with which they have to be reported.
    /// </summary>
    private static readonly Dictionary<string, Action<GameDriver>> s_faults = new()
    {
        ["a planted error"] = _ => Log.Error("a planted error"),
        ["holds -5 of the item 7005"] = game => game.Data.GetBaseAttrMgr().SetVEX(-5),
        ["cannot be read"] = game => _ = game.App.gKeepNode.Get<SaveSpoiler>() ?? game.App.gKeepNode.Add<SaveSpoiler>(),
        ["the hub could not be reached"] = game => game.App.gGameCtrl.AddGlobalTouchMask(),
    };

    public static TheoryData<string> Faults => [.. s_faults.Keys];

    [Theory]
    [InlineData(MonkeyStart.Fresh)]
    [InlineData(MonkeyStart.Mid)]
    [InlineData(MonkeyStart.Late)]
    public void A_few_minutes_of_abuse_break_nothing_and_replay_exactly(MonkeyStart start)
    {
        IReadOnlyList<string> script;
        object ending;
        using (var game = new TestGame())
        {
            var monkey = new Monkey(game, seed: 1);
            monkey.Play(start, minutes: 4);
            (script, ending) = (monkey.Script, EndingOf(game));
            // Two runs that had served no request would agree too easily, so the first has to show
            // some traffic.
            Assert.True(game.Server.Line.Served > 0);
        }

        using var replay = new TestGame();
        new DriveScript(replay).Play("replay", script);
        Assert.Equal(ending, EndingOf(replay));
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_planted_fault_is_caught_and_the_script_runs_into_it_again(string words)
    {
        IReadOnlyList<string> script;
        using (var game = WithFault(words))
        {
            var monkey = new Monkey(game, seed: 2);
            Assert.Contains(words, Assert.Throws<DriveException>(() => monkey.Play(MonkeyStart.Mid, minutes: 10)).Message);
            script = monkey.Script;
        }

        using var replay = WithFault(words);
        string report = Assert.Throws<DriveException>(() => new DriveScript(replay).Play("replay", script)).Message;
        // The report has to carry the number of the script's last step: with 40 steps it starts
        // with "replay:40:". A fault that struck earlier in the replay would fail here.
        Assert.StartsWith($"replay:{script.Count}:", report);
        Assert.Contains(words, report);
    }

    /// <summary>
    /// The tuple is boxed but still compares by value, so Assert.Equal checks the time, the
    /// requests served and both save strings.
    /// </summary>
    private static object EndingOf(GameDriver game) =>
        (game.Seconds, game.Server.Line.Served, game.Data.GetBaseAttrMgr().GetDataStr(), game.Data.GetWeaponMgr().GetDataStr());

    private static GameDriver WithFault(string words)
    {
        var game = new GameDriver();
        game.AfterFrame += () =>
        {
            // The condition can hold for many frames, so a fault may be applied repeatedly; that
            // is why the spoiler is added only where none exists yet.
            if (game.Seconds > 30 && game.IsOpen(Wndid.CommonPanel))
                s_faults[words](game);
        };
        return game;
    }

    /// <summary>Cuts a save file short when the game quits.</summary>
    private sealed class SaveSpoiler : Component
    {
        protected override void OnQuit() => new SaveFile(IoUtils.GetDocumentPath(), "skill").Write("{\"times\":");
    }
}
