/*
 * Overlaps the holds that stop a fight, shield the hero, lock his steps or mask touches, and
 * checks which of them is still in force when another one ends. The holds are mostly set by direct
 * calls on the fight, the hero or the input, with game time run in between because several expire
 * on a clock. Two tests loop instead, tapping a scene or a dialogue onwards until it is over, with
 * a cap on the rounds.
 */
namespace Grimlet.Game.Tests;

/// <summary>What holds the fight, the input or the hero, when something else comes in between.</summary>
public sealed class HoldTests
{
    [Fact]
    public void The_boys_scene_can_be_paused_at_any_moment_and_goes_on_afterwards()
    {
        using var game = TestGame.InFight(400001);
        bool InScene() => !game.Fight.Ended && game.Fight.GetTaskMgr().GetCurTaskMode() is BoyPlotMode;
        // The bot plays only until the boy's scene begins; the same condition then keeps the loop
        // below going.
        new FightBot(game) { CannotDie = true }.Play(200f, InScene);

        int pauses = 0;
        for (int i = 0; InScene() && i < 200; i++)
        {
            game.Run(0.1f);
            game.Leave(TimeSpan.FromSeconds(2));
            game.Step(2);
            if (game.IsOpen(Wndid.FightPausePanel))
            {
                game.Tap("Btn2");
                pauses++;
            }

            // The scene is tapped onwards only in rounds 9, 19, 29 and so on, which leaves time
            // for many pauses in between.
            if (i % 10 == 9)
                game.TryTap("BgBtn");
        }

        Assert.True(game.Fight.Ended);
        // Guards against an empty success, where the scene ends before it was paused often enough
        // to prove anything.
        Assert.True(pauses > 20, $"paused {pauses} times");
    }

    [Fact]
    public void Of_two_protections_the_longer_holds_and_shows()
    {
        using var game = TestGame.InArena();
        var data = game.Hero.GetPlayerData();
        int Bubbles() => game.Hero.Node.Children.Count(child => child.Name.StartsWith("invincible", StringComparison.Ordinal));

        // The 1 and 0.1 seconds that follow must not cut the 8 short, so the hero is still
        // shielded at 7.5 seconds, with a single bubble.
        data.SetProtectTimeWithEffect(8f);
        data.SetProtectTime(1f);
        data.ResetProtectTime(0.1f);
        game.Run(7.5f);
        Assert.False(data.CanBeHitted());
        Assert.Equal(1, Bubbles());

        data.ResetProtectTime(0.1f);
        game.Run(1f);
        // At 8.5 seconds, past the first 8, shield and bubble still hold together; by 11 seconds
        // both must be gone.
        Assert.False(data.CanBeHitted());
        Assert.Equal(1, Bubbles());

        game.Run(2.5f);
        Assert.True(data.CanBeHitted());
        Assert.Equal(0, Bubbles());
    }

    [Fact]
    public void Whoever_leans_on_the_hero_in_a_pause_hurts_him_only_afterwards()
    {
        using var game = TestGame.InArena();
        var data = game.Hero.GetPlayerData();
        game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        var monster = game.Spawn(GameDriver.Shambler, 0f, 9f);
        game.Run(0.5f);
        game.Fight.Pause();
        // Moved right beside the hero while the fight stands, so contact exists throughout the
        // pause but may cost health only after Resume.
        monster.Node.Position = new Vector3(0f, 0.6f, 0f);
        game.Run(2f);
        Assert.Equal(data.GetMaxHp(), data.GetHp());

        game.Fight.Resume();
        game.RunUntil(() => data.GetHp() < data.GetMaxHp(), 3f);
    }

    [Fact]
    public void A_hero_who_has_won_stays_safe_whatever_else_protects_him()
    {
        using var game = TestGame.InArena();
        game.Fight.GameWin();
        game.Hero.GetPlayerData().SetProtectTime(1f);
        // The extra second of protection has run out after 1.5, so what still turns the blow away
        // must be the win.
        game.Run(1.5f);
        Assert.False(game.Hero.OnHitted(1));
    }

    [Fact]
    public void After_a_revive_the_next_return_to_the_window_pauses()
    {
        using var game = TestGame.InArena();
        game.Grant(SpecialItemIdConstVal.VEX, 100);
        game.Hero.OnHitted(100);
        game.WaitFor(Wndid.FightRespawnPanel);
        game.Run(1f);
        game.Tap("Btn1");
        game.Run(1f);

        // Dying and reviving must not leave the pause on return switched off, so a short absence
        // and two frames have to open the panel.
        game.Leave(TimeSpan.FromSeconds(2));
        game.Step(2);

        Assert.True(game.IsOpen(Wndid.FightPausePanel));
    }

    [Fact]
    public void Neither_a_web_nor_a_blow_frees_the_hero_from_a_scripted_scene()
    {
        using var game = TestGame.InArena();
        game.Hero.SetLockState(true);
        // Both the short lock and the knockback get a full second to end. Neither ending may
        // release the lock set by SetLockState, which only its own counterpart lifts.
        game.Hero.LockMove(0.2f);
        game.Hero.StartBackActOnPos(new Node { Position = new Vector3(1f, 0f, 0f) });
        game.Run(1f);
        Assert.True(game.Hero.IsMoveLocked);

        game.Hero.SetLockState(false);
        Assert.False(game.Hero.IsMoveLocked);
    }

    [Fact]
    public void A_mask_goes_with_its_holder_and_lets_taps_through_while_the_clock_it_waits_for_stands()
    {
        using var game = TestGame.InArena();
        var input = game.App.gGameCtrl;
        input.AddGlobalTouchMask(game.Hero, onSceneClock: true);
        Assert.True(input.GetHasGlobalTouchMask());

        // A mask on the scene clock could not run out while the fight is paused, so it stops
        // counting for that time and is back after Resume.
        game.Fight.Pause();
        Assert.False(input.GetHasGlobalTouchMask());
        game.Fight.Resume();
        Assert.True(input.GetHasGlobalTouchMask());

        game.Hero.Node.Active = false;
        Assert.False(input.GetHasGlobalTouchMask());
    }

    [Fact]
    public void A_second_dialogue_waits_for_the_first_and_both_go_on()
    {
        using var game = TestGame.InArena();
        int id = game.Tables.DialogueConfig.items[0].id;
        List<int> done = [];
        DialogueUI.Play(id, () => done.Add(1));
        DialogueUI.Play(id, () => done.Add(2));

        // The cap of 60 rounds at half a second each gives both dialogues 30 seconds. The list
        // then shows that each callback ran once and in the order of the calls.
        for (int i = 0; i < 60 && done.Count < 2; i++)
        {
            game.Run(0.5f);
            game.TryTap("BgBtn");
        }

        Assert.Equal([1, 2], done);
    }
}
