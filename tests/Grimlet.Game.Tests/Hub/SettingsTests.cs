/*
 * Checks that settings outlive a restart, that deleting the data needs a confirmation, and that
 * the start halts at its prompts for an update, a missing network or a wrong clock. The start
 * reads what the server announced from static fields of DateTimeUtil, so tests write these while
 * the logo panel is up and then wait for the prompt. Announcing does this for the two update
 * prompts, and Browser records the address that would be opened.
 */
namespace Grimlet.Game.Tests;

/// <summary>The settings, and the prompts that hold up the start.</summary>
public sealed class SettingsTests
{
    [Fact]
    public void Sound_switches_and_the_language_survive_a_restart()
    {
        using var game = TestGame.AtHub();
        // A button is named after the present state, so a tap on BtnmusicOn leaves BtnmusicOff
        // showing. Music and vibration end switched off, while the volume goes off and on again
        // and must come back as on.
        foreach (string button in (string[])["Config", "BtnmusicOn", "BtnVibeOn", "BtnvolOn", "BtnvolOff", "BtnLanguage", "BtnLanguage6"])
            game.Tap(button);
        Assert.Equal("Deutsch", game.TextOf("languageTxt"));

        game.Restart();
        game.Open(Wndid.GameConfigPanel);
        Assert.True(game.IsShown("BtnmusicOff") && game.IsShown("BtnVibeOff") && game.IsShown("BtnvolOn"));
        Assert.Equal("Deutsch", game.TextOf("languageTxt"));
    }

    /// <summary>
    /// The switch is made in the pause panel and read in the settings panel after a restart, so
    /// both must use the same stored value.
    /// </summary>
    [Fact]
    public void Sound_that_is_switched_off_in_a_pause_stays_off()
    {
        using var game = TestGame.InFight(100003);
        game.Run(1f);
        game.Open(Wndid.FightPausePanel);
        game.Tap("BtnvolOn");
        game.Restart();
        game.Open(Wndid.GameConfigPanel);
        Assert.True(game.IsShown("BtnvolOff"));
    }

    /// <summary>
    /// Both answers follow the same path up to the last tap. Cancelling keeps the chapter that was
    /// reached, confirming falls back to the first row's counterpart, Ashford Streets.
    /// </summary>
    [Theory]
    [InlineData("CancelBtn", "Blackwater Refinery")]
    [InlineData("ConfirmBtn", "Ashford Streets")]
    public void Deleting_the_data_needs_a_yes_and_then_resets_the_hub(string answer, string chapter)
    {
        using var game = TestGame.AtHub(serial: 25);
        foreach (string button in (string[])["Config", "about", "BtnDM", "BtnDMD", answer])
            game.Tap(button);

        Assert.Equal(chapter, game.TextOf("ChapterName"));
        Assert.True(game.IsShown("i_Level3"));
    }

    [Theory]
    [InlineData("https://grimlet.example/get", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("calc.exe", false)]
    public void A_forced_update_cannot_be_left_and_opens_only_web_addresses(string url, bool opens)
    {
        using var game = Announcing(990000, url, Wndid.ForceUpAppUi);
        var browser = new Browser();
        // Must be in place before Confirm is tapped, or the tap would not reach the recorder. Back
        // is pressed first, and Confirm has to be there still.
        game.World.Provide<IUrlOpener>(browser);
        game.PressBack();
        game.Tap("Confirm");

        Assert.Equal(opens ? url : null, browser.Opened);
    }

    [Fact]
    public void Declining_an_optional_update_enters_the_game_and_is_remembered()
    {
        using var game = Announcing(10001, "https://grimlet.example/get", Wndid.OptionalUpAppUi);
        game.Tap("GiveUpBtn");

        Assert.Equal((false, 1), (game.IsOpen(Wndid.LogoPanel), game.Data.GetMiscMgr().UpdateTip));
        Assert.True(game.Data.GetMiscMgr().ShowUpdateRed());

        // The mark depends on the announced version and not on the refusal: it stays after
        // declining and goes once the announced version equals the game's own.
        DateTimeUtil.m_ChannelEngineUrl!.engine = game.App.gResMgr.GetGameVersion()!.EngineVersion;
        Assert.False(game.Data.GetMiscMgr().ShowUpdateRed());
    }

    [Fact]
    public void A_first_start_without_a_network_waits_for_an_account_and_then_reaches_the_hub_offline()
    {
        using var game = new TestGame();
        game.Platform.Options.Offline = true;
        game.WaitFor(Wndid.NetWeakUI);
        game.PressBack();
        game.Tap("Confirm");
        game.Run(1f);
        Assert.True(game.IsOpen(Wndid.NetWeakUI));

        // With this progress the start leads to the hub; a new player is taken into a fight
        // instead.
        game.ReachPass(2);
        game.Platform.Options.Offline = false;
        game.Server.Switch(ServerMode.Up);
        game.Tap("Confirm");
        game.WaitFor(Wndid.MainPanel);

        // The account now exists, so the same lack of a network no longer stops the start.
        game.Platform.Options.Offline = true;
        game.Server.Switch(ServerMode.Down);
        game.Relaunch();
        game.WaitFor(Wndid.MainPanel);
    }

    [Fact]
    public void A_wrong_clock_holds_the_start_until_it_is_put_right()
    {
        using var game = new TestGame();
        game.WaitFor(Wndid.LogoPanel);
        game.ReachPass(2);
        // Replies still under way are let in first, since a late one could overwrite the time set
        // below.
        game.AwaitReplies();
        DateTimeUtil.m_WebDateTime = $"{(long)(DateTimeUtil.NowMills + DateTimeUtil.m_Day_Mills)}";

        game.WaitFor(Wndid.CheckNetUI);
        game.PressBack();
        game.Run(3f);
        Assert.Equal(Tip.Text(4201), game.TextOf("CheckNetUI/Tips"));

        // Closes the gap of one day, after which the start goes on without a tap.
        game.Clock.Advance(TimeSpan.FromDays(1));
        game.WaitFor(Wndid.MainPanel);
    }

    /// <summary>
    /// Samoa has crossed the date line since 1970, from UTC-11 to UTC+13. A conversion with the old
    /// offset would be 24 hours out, as much as the wrong clock in the test above.
    /// </summary>
    [Fact]
    public void A_right_clock_passes_in_a_zone_that_has_moved_since_1970()
    {
        using var game = new TestGame(new DriveOptions { Zone = TimeZoneInfo.FindSystemTimeZoneById("Pacific/Apia") });
        game.Server.Switch(ServerMode.Up);

        game.WaitFor(Wndid.FightPanel);
        // Shows that the server's answer did arrive, so the clock was not passed merely for want
        // of a time to compare.
        Assert.NotNull(DateTimeUtil.m_ChannelEngineUrl);
    }

    private static TestGame Announcing(int version, string url, string prompt)
    {
        var game = new TestGame();
        game.WaitFor(Wndid.LogoPanel);
        game.ReachPass(2);
        // Set only once the logo panel is up and before the start runs on to its version check,
        // which then raises the prompt.
        DateTimeUtil.m_ChannelEngineUrl = new ChannelDTO { engine = version, url = url };
        game.WaitFor(prompt);
        return game;
    }

    private sealed class Browser : IUrlOpener
    {
        /// <summary>
        /// Stays null until something is opened, which is how a refused address is told from an
        /// opened one.
        /// </summary>
        public string? Opened { get; private set; }

        public void Open(string? url) => Opened = url;
    }
}
