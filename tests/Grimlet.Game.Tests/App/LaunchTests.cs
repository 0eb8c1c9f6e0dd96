/*
 * Plays through the start of the program and the return after an absence. Most tests start a
 * TestGame, act through taps, the back key or Leave, and then check which panel or scene is open.
 * Leave stands for the time spent away, and the game's own clock decides whether that was long
 * enough for a restart. Two tests go to the launch options and the program's entry point instead,
 * without acting on a running game.
 */
using Grimlet.Desktop;
using Grimlet.Platform;

namespace Grimlet.Game.Tests;

/// <summary>Starting, leaving and coming back, with nothing skipped.</summary>
public sealed class LaunchTests
{
    [Fact]
    public void A_new_player_goes_from_consent_into_the_first_pass_and_once_it_is_won_starts_at_the_hub()
    {
        using var game = new TestGame(new DriveOptions { Platform = new PlatformOptions() });
        game.Tap("Accept");
        game.WaitFor(Wndid.LogoPanel, 1f);
        float logoOpened = Time.Elapsed;
        Assert.All(game.World.FindAll<BeginAni>(), actor => Assert.Equal("idle_ui", actor.Node.Require<Animator>().StateOf()));
        game.RunUntil(() => game.App.CurScene is FightScene);
        // Measured in game time from the opened logo to the fight scene, so a change to the length
        // of the intro has to be matched here.
        Assert.InRange(Time.Elapsed - logoOpened, 4.65f, 4.8f);
        Assert.Equal(100001, game.Fight.GetPassData().id);

        game.WaitFor(Wndid.FightPanel);
        // The bot can't die, so the win doesn't hang on the balance of the first pass, only on the
        // 300 s.
        new FightBot(game) { CannotDie = true }.Play(300f, () => game.IsOpen(Wndid.FightWinPanel));

        game.Relaunch();
        game.WaitFor(Wndid.MainPanel);
        Assert.IsType<MainScene>(game.App.CurScene);
        Assert.False(game.IsOpen(Wndid.LogoPanel));
        Assert.Equal(2, game.Data.GetPassMgr().GetPassSerial());
    }

    [Fact]
    public void Without_a_font_for_the_language_the_game_asks_for_consent_in_English_and_names_the_package()
    {
        // A private-use code point that the fonts have no letter for. As the name of the Chinese
        // entry, it makes that language impossible to show.
        const string InNoFont = "\U0010FFFD";
        var content = ContentLibrary.Shipped.With((
            "tables/GeneralConfig/languages.csv",
            $"id,content,contents\nLanguageList,,English|en|Lato|{InNoFont}|zh|Noto Sans CJK SC\n"));
        using var game = new TestGame(new DriveOptions { Content = content, Platform = new PlatformOptions { Locale = "zh-CN" } });
        game.Step(3);

        // Space to tilde is the whole of printable ASCII, so a single Chinese letter would fail
        // this.
        Assert.Matches("^[ -~]+$", game.TextOf("Accept"));
        game.ExpectError("fonts-noto-cjk");
    }

    /// <summary>
    /// Plain http is accepted only for this computer itself. The host 127.0.0.1.example.org merely
    /// begins like the local address, so comparing prefixes would let it through.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:5205", true)]
    [InlineData("http://localhost:5205", true)]
    [InlineData("https://play.example.org", true)]
    [InlineData("http://play.example.org", false)]
    [InlineData("http://127.0.0.1.example.org", false)]
    [InlineData("ftp://127.0.0.1", false)]
    public void A_save_leaves_the_computer_only_encrypted(string server, bool isAccepted)
    {
        Uri? accepted = null;
        // A refused address leaves accepted at null.
        LaunchOptions.Run(["--server", server], options => (accepted = options.Server) is null ? 1 : 0);
        Assert.Equal(isAccepted ? new Uri(server) : null, accepted);
    }

    [Fact]
    public void A_closed_terminal_does_not_crash_the_program()
    {
        using var game = TestGame.Started();
        // Holding the lock makes the program find its data folder in use, so it has to report an
        // error and end with 1.
        using var running = new DataFolderLock(game.DataFolder);
        var usual = Console.Error;
        // Each write to /dev/full fails for lack of space, and AutoFlush makes it fail at once. An
        // exception that got out of the entry point would come back through Invoke and fail the
        // test.
        Console.SetError(new StreamWriter("/dev/full") { AutoFlush = true });
        try
        {
            Assert.Equal(1, typeof(LaunchOptions).Assembly.EntryPoint!.Invoke(null, [new[] { "--data", game.DataFolder }]));
        }
        finally
        {
            // The error stream belongs to the whole process, so other tests would otherwise write
            // to the full device.
            Console.SetError(usual);
        }
    }

    [Fact]
    public void The_back_key_quits_the_hub_only_when_pressed_again_while_it_says_so_and_closing_a_popup_does_not_count()
    {
        using var game = TestGame.AtHub();
        game.PressBack();
        Assert.Equal(Tip.Text(5228), game.TextOf("ConfirmOutUI"));
        // Long enough for the notice to go, so the next press counts as a first one again.
        game.Run(1.5f);
        game.PressBack();
        Assert.False(game.World.QuitRequested);

        game.Open(Wndid.GameConfigPanel);
        // One of these two presses is spent on closing the panel, so together they must not quit.
        game.PressBack();
        game.PressBack();
        Assert.False(game.World.QuitRequested);

        // After 0.8 s the notice still stands, so one more press quits.
        game.Run(0.8f);
        game.PressBack();
        Assert.True(game.World.QuitRequested);
    }

    /// <summary>
    /// The border lies between 59 and 61 minutes, and a running fight doesn't put the restart off.
    /// </summary>
    [Theory]
    [InlineData(59, false, false, false)]
    [InlineData(61, false, false, true)]
    [InlineData(61, false, true, true)]
    [InlineData(61, true, false, true)]
    public void More_than_an_hour_away_leads_back_through_the_logo_to_the_hub(int minutes, bool asleep, bool fighting, bool restarts)
    {
        using var game = TestGame.AtHub();
        if (fighting)
            game.EnterFight(Fights.QuietPass);

        // A machine that wakes up tells the game only then.
        if (asleep)
            game.Clock.Advance(TimeSpan.FromMinutes(minutes));
        // For the sleeping machine the clock has already moved on, so the game is told of leaving
        // and coming back with no time between them.
        game.Leave(TimeSpan.FromMinutes(asleep ? 0 : minutes));

        Assert.Equal(restarts, game.IsOpen(Wndid.LogoPanel));

        game.WaitFor(Wndid.MainPanel);
        Assert.True(game.IsOpen(Wndid.CommonPanel));
        // Has to hold after a fight was broken off too, since the scale is static and would carry
        // over to the hub.
        Assert.Equal(1f, BaseScene.TimeScale);
    }

    [Fact]
    public void Nothing_can_be_paid_for_between_a_long_absence_and_the_restart()
    {
        using var game = Fights.Begun();
        game.SetAmount(SpecialItemIdConstVal.VEX, 100);
        game.Fall();
        game.RunUntil(() => game.CanTap("Btn1"));
        // Taken while the button can still be tapped, so that the same spot can be hit after the
        // absence.
        var revive = game.World.Get<UiSystem>().TapPoint(game.Widget("Btn1"))!.Value;

        game.Leave(TimeSpan.FromHours(2));
        game.Tap(revive);
        game.WaitFor(Wndid.MainPanel);

        // The tap came before the restart was through, and must not have cost anything.
        Assert.Equal(100, game.Amount(SpecialItemIdConstVal.VEX));
    }

    [Fact]
    public void A_change_to_summer_time_is_no_absence()
    {
        // Clocks in Berlin jump from 2:00 to 3:00 that night. Ten minutes after 1:55 they show
        // 3:05, which looks like 70 minutes and would pass the hour if local times were compared.
        var berlin = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        using var game = TestGame.AtHub(options: new DriveOptions { Start = new DateTime(2027, 3, 28, 1, 55, 0), Zone = berlin });

        game.Leave(TimeSpan.FromMinutes(10));

        // Proves that the jump did happen, or the next check would say nothing.
        Assert.Equal(3, Clock.Now.Hour);
        Assert.False(game.TryRunUntil(() => game.IsOpen(Wndid.LogoPanel), 2f));
    }

    [Fact]
    public void A_long_absence_before_consent_restarts_nothing()
    {
        using var game =
            new TestGame(new DriveOptions { Platform = new PlatformOptions { OsVersion = "unknown", PermissionGranted = false } });
        game.Run(1f);
        game.Leave(TimeSpan.FromHours(2));
        game.Tap("Accept");
        // The two hours would have led an admitted player back to the hub; here accepting still
        // leads into the first fight.
        game.WaitFor(Wndid.FightPanel);
    }
}
