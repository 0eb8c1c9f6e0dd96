/*
 * Plays whole fights through TestGame and checks how they pause, end, get recorded and are left.
 * Each test owns its game, steers it by calls on game.Fight or by taps, and lets simulated time
 * pass with Run or RunUntil before it asserts. Results are read from the data managers as well as
 * from the scene, because an outcome has to reach both. The last-boss tests share FaceLastBoss,
 * which skips the current objective and returns the boss once he can be hurt.
 */
namespace Grimlet.Game.Tests;

public sealed class FightSceneTests
{
    [Fact]
    public void The_fight_moves_again_only_when_every_pause_is_given_back()
    {
        using var game = TestGame.InArena();
        // Two holds are stacked here, one from the back press and one from Pause. The second back
        // press gives back only its own, so the clock must stand still until Resume returns the
        // other.
        game.PressBack();
        game.Fight.Pause();
        float time = game.Fight.GetCurTime();

        game.Run(0.5f);
        game.PressBack();
        game.Run(0.5f);
        Assert.Equal(time, game.Fight.GetCurTime());

        game.Fight.Resume();
        game.Run(0.5f);
        Assert.Equal(time + 0.5f, game.Fight.GetCurTime(), 0.05f);
    }

    /// <summary>
    /// With true, GameWin comes before GameLose, so pass 100002 counts as won and the current pass
    /// becomes 100003. With false, GameLose comes first, the later GameWin changes nothing and the
    /// pass stays 100002.
    /// </summary>
    [Theory]
    [InlineData(true, 100003)]
    [InlineData(false, 100002)]
    public void Only_the_first_outcome_is_recorded(bool winFirst, int passAfterwards)
    {
        using var game = TestGame.InFight(100002);
        if (winFirst)
            game.Fight.GameWin();

        game.Fight.GameLose();
        game.Fight.GameWin();
        game.Run(4f);

        Assert.Equal(passAfterwards, game.Data.GetPassMgr().GetCurPassId());
        Assert.Equal(winFirst, FightResultManager.instance.GetFightState() == (int)FightResultManager.FightState.SUCCESS);
        // Two or three outcome calls were made, yet only one pause may be held; a rejected outcome
        // must not add its own.
        Assert.Equal(1, game.Fight.GetPauseRef());
    }

    [Theory]
    [InlineData(100012, 12)]
    [InlineData(400002, 20)]
    [InlineData(500003, 5003)]
    [InlineData(700001, 70007)]
    public void Turrets_traps_and_vehicles_are_as_strong_as_the_pass_asks(int passId, int row)
    {
        // The 20 and the 7 set up here return in the expected rows 20 and 70007, while passes
        // 100012 and 500003 lead to rows 12 and 5003, which follow their own ids. Both values must
        // be in place before EnterFight.
        using var game = TestGame.AtPass(20);
        game.Data.GetEvilOriginMgr().GetData().m_MaxGunLevel = 7;
        game.EnterFight(passId);
        // Same compares references, so the fight has to hand out the very row of the table; an
        // equal copy would fail.
        Assert.Same(game.Tables.GunPassDataConfig[row], game.Fight.GetGunPassDataItem());
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_lost_defence_wrecks_the_lodge_and_a_won_one_does_not(bool won, int buildState)
    {
        using var game = TestGame.InFight(300001);
        // The lodge has to stand at 1 first, or a 0 at the end would prove nothing.
        game.Data.GetCampNpcBehaviorMgr().GetData().CampBuildState = 1;
        if (won)
            game.Fight.GameWin();
        // GameLose runs in both cases. After a win it must have no effect and the state stays 1;
        // without one it brings the state down to 0.
        game.Fight.GameLose();

        Assert.Equal(buildState, game.Data.GetCampNpcBehaviorMgr().GetCampBuildActiveSelf());
    }

    [Fact]
    public void A_defence_left_just_after_its_win_is_paid_and_leaves_the_lodge_whole()
    {
        using var game = TestGame.InFight(300001);
        game.DeclineBuffs();
        game.Data.GetCampNpcBehaviorMgr().GetData().CampBuildState = 1;
        game.Find(SpecialItemIdConstVal.SPARID_1, 2);
        game.Fight.GameWin();

        // No time runs between GameWin and the back press, so neither the pay nor the lodge may
        // depend on the win having played out. The 2 pieces found must arrive and the state must
        // still be 1.
        game.PressBack();
        game.TapOnceShown("FightPause/Btn1");

        Assert.Equal((2, 1), (game.Amount(SpecialItemIdConstVal.SPARID_1), game.Data.GetCampNpcBehaviorMgr().GetCampBuildActiveSelf()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_defence_that_is_put_off_for_too_long_wrecks_the_lodge_whether_or_not_anybody_looks(bool isAway)
    {
        using var game = TestGame.AtHub(20);
        var camp = game.Data.GetCampNpcBehaviorMgr();
        camp.GetData().CampBuildState = 1;
        game.Open(Wndid.ConfirmCampFightUI);

        game.Tap("GiveUpBtn");
        game.Run(1f);
        // Putting the defence off costs nothing yet: the button stays and the lodge stands until
        // the wait is over.
        Assert.True(game.IsShown("CampBtn"));
        Assert.Equal(1, camp.GetCampBuildActiveSelf());

        var wait = TimeSpan.FromSeconds(GeneralSetting.Double(GeneralConfigConstVal.CAMP_WAITTIME));
        // The same span passes either with the game left or with only its clock moved on, and both
        // ways must end with the button gone and the state at 0.
        if (isAway)
            game.Leave(wait);
        else
            game.Clock.Advance(wait);
        game.Run(1f);
        Assert.False(game.IsShown("CampBtn"));
        Assert.Equal(0, camp.GetCampBuildActiveSelf());
    }

    [Fact]
    public void The_boy_brings_no_hint_once_the_fight_is_won()
    {
        using var game = TestGame.InFight(100003);
        game.Fight.AddTipNpc(1f);
        game.Fight.GameWin();
        // Two seconds outlast the 1f given to AddTipNpc, so a hint still pending after the win
        // would have shown up by now.
        game.Run(2f);
        Assert.Empty(game.App.gRoleNode.GetAllInChildren<FightNpcPlayer>());
    }

    [Fact]
    public void The_hero_walks_again_after_the_boy_has_left()
    {
        using var game = TestGame.InFight(400001);
        new FightBot(game) { CannotDie = true }.Play(200f);
        // Taken after the bot has finished, so the distance measured below comes from what happens
        // during the two key presses.
        var before = game.Hero.Node.Position;

        game.HoldKey(Key.S, 0.3f);
        game.HoldKey(Key.A, 0.3f);

        Assert.True(Vector3.Distance(before, game.Hero.Node.Position) > 0.5f);
    }

    /// <summary>
    /// The three rows separate winning from being seen: 3003 ends the fight and is shown, 3002 does
    /// neither, and 4001 is shown although the fight goes on.
    /// </summary>
    [Theory]
    [InlineData(100015, 3003, true, true)]
    [InlineData(100010, 3002, false, false)]
    [InlineData(100060, 4001, false, true)]
    public void The_camera_glances_at_a_boss_only_if_he_is_the_last_or_his_fall_wins_the_fight(int pass, int kind, bool wins, bool isSeen)
    {
        using var game = TestGame.InFight(pass);
        game.Run(1f);
        game.Fight.GetTaskMgr().GetCurTaskMode()!.EndTask();
        game.RunUntil(() => game.Fight.GetWaveMgr().GetMonsterById(kind) is { IsImmune: false });
        var boss = game.Fight.GetWaveMgr().GetMonsterById(kind)!;
        // The boss is put 7 to the right of the hero and 4 below him, near or past the right edge,
        // so that he comes clearly into view only if the camera moves.
        boss.Node.Position = game.Hero.Node.Position + new Vector3(7f, -4f, 0f);
        // Gives a node's place as a share of the screen width, 0 at the left edge and 1 at the
        // right.
        float Across(Node node) => Camera.Main!.WorldToScreen(node.Position).X / Screen.Width;

        Sparring.Kill(boss);
        game.Run(0.8f);
        Assert.Equal((wins, isSeen), (game.Fight.Ended, Across(boss.Node) < 0.95f));
        // The glance may not lose the hero, who has to stay between 5% and 55% of the width.
        Assert.InRange(Across(game.Hero.Node), 0.05f, 0.55f);
    }

    [Fact]
    public void The_last_boss_falls_before_anyone_speaks_also_when_he_is_fought_again()
    {
        using var game = TestGame.InFight(100060);
        var boss = FaceLastBoss(game, 4001);
        // Earlier talk must be over, or it would be taken for the speech that follows the boss's
        // fall.
        game.RunUntil(() => !IsAnyoneSpeaking());

        Sparring.Kill(boss);

        // Two seconds must pass in silence, and then the dialogue has to open within one more.
        Assert.False(game.TryRunUntil(IsAnyoneSpeaking, 2f));
        game.RunUntil(() => game.IsOpen(Wndid.DialogueUI), 1f);

        bool IsAnyoneSpeaking() =>
            game.IsOpen(Wndid.DialogueUI) || game.Panel<FightPlotUI>().Node.GetInChildren<FightPlotUI_FightPlotUIItem>() is not null;
    }

    [Fact]
    public void Nothing_can_undo_the_win_over_the_last_boss_of_the_hard_line()
    {
        using var game = TestGame.InFight(500030);
        var boss = FaceLastBoss(game, 4101);
        game.Hero.GetPlayerData().SetProtectTime(0f);

        Sparring.Kill(boss);

        // No time runs after the kill, so the end of the fight and the hero's protection must both
        // be in force as soon as Kill returns.
        Assert.True(game.Fight.Ended);
        Assert.False(game.Hero.GetPlayerData().CanBeHitted());
    }

    [Fact]
    public void A_challenge_left_after_a_checkpoint_goes_on_from_there()
    {
        using var game = TestGame.AtPass(2);
        game.Run(2f);
        game.EnterFight(600001);
        new FightBot(game) { CannotDie = true }.Play(200f, () => game.Fight.GetTaskMgr().GetCurTaskMode()!.GetIndex() == 3);
        // Read before the restart, since the resumed fight must build its waves from the same
        // seed.
        int seed = game.Fight.GetWaveRandomSeed();

        game.Restart(TimeSpan.FromSeconds(17));
        game.EnterFight(600001);
        game.Run(3f);

        Assert.Equal(3, game.Fight.GetTaskMgr().GetCurTaskMode()!.GetIndex());
        Assert.Equal(seed, game.Fight.GetWaveRandomSeed());
        // The first wave stays empty because its objective is already behind the player, while
        // wave 60103 of the resumed objective has monsters.
        Assert.Empty(game.Fight.GetWaveMgr().GetWavesById(60101)!.GetMonsters());
        Assert.NotEmpty(game.Fight.GetWaveMgr().GetWavesById(60103)!.GetMonsters());
        Assert.False(game.IsOpen(Wndid.ChallengeStepFinishModeUI));
    }

    [Fact]
    public void Thirty_fights_left_at_any_moment_leave_nothing_behind()
    {
        int[] passes = [100001, 100005, 400005, 900001, 300001, 600001];
        using var game = TestGame.AtHub();
        List<string>? afterFirst = null;
        for (int i = 0; i < 30; i++)
        {
            game.EnterFight(passes[i % passes.Length]);
            // The stay runs from 0.3 to 3.1 seconds in steps of 0.7, so fights are left at
            // different stages; every fourth is left just after a boss warning was requested.
            game.Run(0.3f + i % 5 * 0.7f);
            if (i % 4 == 0)
                BossWarning.ShowIfDue(rule: 3, hasFury: false);
            game.EnterQuietHub();
            game.Run(4f);

            Assert.Equal(0, game.App.CurScene.GetPauseRef());
            Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
            List<string> nodes = [.. game.World.Roots.SelectMany(root => root.SelfAndDescendants()).Select(node => node.Path).Order()];
            nodes.Add($"{Shortcuts.Events.ListenerCount} listeners");
            // The baseline is taken at i = 6, after all six passes have been entered once, so
            // nodes that are made once and kept don't count as leaks. Up to then each list is
            // compared with itself; the real comparisons are those from i = 7 to 29.
            afterFirst = i == passes.Length ? nodes : afterFirst;
            Assert.Equal(afterFirst ?? nodes, nodes);
        }
    }

    /// <summary>
    /// Ends the current objective to bring the boss on, then waits until he is no longer immune,
    /// since he can be present before that. The hero is protected only after this wait.
    /// </summary>
    private static Monster FaceLastBoss(TestGame game, int kind)
    {
        game.Run(1f);
        game.Fight.GetTaskMgr().GetCurTaskMode()!.EndTask();
        game.RunUntil(() => game.Fight.GetWaveMgr().GetMonsterById(kind) is { IsImmune: false });
        game.Hero.GetPlayerData().SetProtectTime(100f);
        return game.Fight.GetWaveMgr().GetMonsterById(kind)!;
    }
}
