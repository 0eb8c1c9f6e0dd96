/*
 * Drives the debug panels through a running game: taps their buttons by node name, then checks
 * what has changed in the save, in the fight or on the screen. The tests of the hub panel start
 * from WithCheats, which has already opened it, while the launch test and the fight test set up a
 * game of their own. Every test disposes of its game when it ends.
 */
namespace Grimlet.Game.Tests;

public sealed class CheatTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_cheats_exist_only_in_a_debug_launch(bool debug)
    {
        using var game = TestGame.AtHub(options: new DriveOptions { Mode = debug ? StartMode.Debug : StartMode.Play });
        Assert.Equal(debug, game.IsShown("Right/DownBtn"));

        // The hub button is only one way in, so the key is tried in a fight as well. A play launch
        // must refuse both.
        game.EnterFight(100002);
        game.HoldKey(Key.F1, 0f);
        Assert.Equal(debug, game.IsOpen(Wndid.DebugUIFight));
    }

    [Fact]
    public void Pretended_wins_carry_a_tester_through_passes_and_their_branches()
    {
        using var game = WithCheats();
        for (int win = 0; win < 12; win++)
            game.Tap("JS3");

        Assert.Equal(14, game.Data.GetPassMgr().GetPassSerial());
        Assert.True(game.Data.GetCampNpcBehaviorMgr().GetCampSystemOpen());
    }

    [Fact]
    public void Every_button_that_stays_on_the_panel_works_on_a_young_save()
    {
        // Clicking one of these would leave the panel while the loop still has buttons to press.
        string[] leaving = ["Btn1", "PassCarBtn", "PassBreakOutBtn", "DialogueBtn", "PlotBtn", "DeleteData", "AdTestBtn"];
        using var game = WithCheats();
        foreach (var button in game.Panel<DebugUI>().Node.GetAllInChildren<Button>()
            .Where(button => button.Label is not null && !leaving.Contains(button.Node.Name)))
        {
            button.Click();
        }

        // Samples three results of the loop. The other buttons are held only to not throwing when
        // clicked.
        Assert.True(game.Amount(SpecialItemIdConstVal.GOLD) > 1e27);
        Assert.True(game.Data.GetWeaponMgr().IsOwned("weapon_patriot"));
        Assert.Contains("event1", game.Platform.Reports.Events);
        game.Open(Wndid.EvilLevelUI);
    }

    [Fact]
    public void The_ad_test_screen_shows_a_video_lists_its_events_and_comes_back_by_its_button()
    {
        using var game = WithCheats();
        game.TapThrough("AdTestBtn", "ShowRewardedVideoAd");
        Assert.Contains("RewardVideo had Rewarded\nonRewardedVideoClose", game.TextOf("Events"));

        game.PressBack();
        Assert.False(game.IsShown("Events"));
        game.Tap("OpenAdTest");
        Assert.True(game.IsShown("Events"));
    }

    [Fact]
    public void An_account_converts_both_ways_and_a_non_number_is_refused()
    {
        using var game = WithCheats();
        InputField id = game.Widget("AccId").Require<InputField>(), code = game.Widget("AccIdStr").Require<InputField>();
        id.Value = "1.5";
        game.Tap("AccChangeBtn");
        game.ExpectTip(129200);

        id.Value = "4711";
        game.Tap("AccChangeBtn");
        // Overwrites the id before the second tap, so that the 4711 found at the end can only have
        // been converted back from the code.
        id.Value = "";
        game.Tap("AccChangeBtn");
        Assert.Equal(("4711", WJMath.ConvertIdToStr(4711)), (id.Value, code.Value));
    }

    [Fact]
    public void The_fight_cheats_kill_every_monster_and_change_the_speed()
    {
        using var game = TestGame.InArena();
        Monster[] monsters = [game.Spawn(1001, 20, 0), game.Spawn(1002, -20, 0)];
        game.Open(Wndid.DebugUIFight);
        game.Tap("KillAllMonster");
        game.Tap("Ten");

        Assert.All(monsters, monster => Assert.True(monster.InDeath));
        Assert.Equal(10f, BaseScene.TimeScale);
    }

    /// <summary>
    /// Goes through the two taps that open the panel from the hub. The caller owns the game and
    /// must dispose of it.
    /// </summary>
    private static TestGame WithCheats()
    {
        var game = TestGame.AtHub(options: new DriveOptions { Mode = StartMode.Debug });
        game.Tap("Right/DownBtn");
        game.Tap("DebugBtn");
        return game;
    }
}
