namespace Grimlet.Game.Tests;

/// <summary>What holds the fight, the input or the hero, when something else comes in between.</summary>
public sealed class HoldTests
{
    [Fact]
    public void The_boys_scene_can_be_paused_at_any_moment_and_goes_on_afterwards()
    {
        using var game = TestGame.InFight(400001);
        bool InScene() => !game.Fight.Ended && game.Fight.GetTaskMgr().GetCurTaskMode() is BoyPlotMode;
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

            if (i % 10 == 9)
                game.TryTap("BgBtn");
        }

        Assert.True(game.Fight.Ended);
        Assert.True(pauses > 20, $"paused {pauses} times");
    }
}
