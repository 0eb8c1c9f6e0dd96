namespace Grimlet.Game.Tests;

/// <summary>A game for one test. Disposing it fails the test if an error was logged that the test did not take.</summary>
public sealed class TestGame(DriveOptions? options = null) : GameDriver(options)
{
    /// <summary>The assertion that failed last. A failure in <see cref="Dispose"/> replaces it, so that one has to repeat it.</summary>
    private static Exception? s_lastFailure;

    private readonly Exception? _earlierFailure = s_lastFailure;

    static TestGame() => AppDomain.CurrentDomain.FirstChanceException += (_, thrown) =>
        s_lastFailure = thrown.Exception as Xunit.Sdk.XunitException ?? s_lastFailure;

    /// <summary>A new player, logged in, with no panel open.</summary>
    public static TestGame Started(DriveOptions? options = null)
    {
        var game = new TestGame(options);
        game.SkipLogo();
        return game;
    }

    /// <summary>Logged in with the tutorial behind him and a pass of the normal line before him; no panel is open.</summary>
    public static TestGame AtPass(int serial, DriveOptions? options = null)
    {
        var game = Started(options);
        game.SkipTutorial();
        game.ReachPass(serial);
        return game;
    }

    /// <summary>On the main screen, with no popup over it.</summary>
    public static TestGame AtHub(int serial = 2, DriveOptions? options = null)
    {
        var game = AtPass(serial, options);
        game.EnterQuietHub();
        return game;
    }

    /// <summary>At the start of a pass.</summary>
    public static TestGame InFight(int passId, DriveOptions? options = null)
    {
        var game = AtPass(2, options);
        game.EnterFight(passId);
        return game;
    }

    /// <summary>Alone on bare ground, at the origin. Monsters come from <see cref="GameDriver.Spawn"/>, with their base health.</summary>
    public static TestGame InArena(DriveOptions? options = null)
    {
        var game = AtPass(2, options);
        game.EnterArena();
        return game;
    }

    /// <summary>In an arena in which only pets, turrets and traps do damage.</summary>
    public static TestGame WatchingHelpers()
    {
        var game = InArena();
        game.WatchHelpers();
        return game;
    }

    /// <summary>Asserts that an error with these words was logged, and accepts all errors so far.</summary>
    public void ExpectError(string words) => Assert.Contains(TakeErrors(), error => error.Contains(words));

    /// <summary>Asserts that a tip without placeholders has floated up.</summary>
    public void ExpectTip(int tipId) => Assert.Contains(Tip.Text(tipId), FloatingTips);

    public override void Dispose()
    {
        base.Dispose();
        string failure = s_lastFailure == _earlierFailure ? "" : $"{s_lastFailure?.Message}\n";
        Assert.True(Errors.Count == 0, failure + "Errors were logged:\n" + string.Join('\n', Errors.Distinct().Take(5)));
    }
}
