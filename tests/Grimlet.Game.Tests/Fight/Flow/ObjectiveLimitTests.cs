/*
 * Checks the clocks of objectives: a limit that runs out loses the fight, and a clock that can
 * lose it gives warning. Each test writes a small level template into the content, enters it as an
 * arena and lets time pass without playing.
 */
namespace Grimlet.Game.Tests;

public sealed class ObjectiveLimitTests
{
    [Theory]
    [InlineData("Clear")]
    [InlineData("Hunt")]
    [InlineData("Loot")]
    [InlineData("Collect")]
    [InlineData("Relays")]
    [InlineData("Rescue")]
    [InlineData("Search")]
    [InlineData("Search", 2f)]
    public void An_objective_that_outlasts_its_limit_loses_the_fight(string goal, float fightSpeed = 1f)
    {
        // Doubled braces are literal in an interpolated string, so only the goal's name is filled
        // in.
        string level = $"Levels/Hurried: {{ use: Level/Base, objectives: [{{ use: Goal/{goal}, position: [0, 9], limit: 3 }}] }}";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/hurried.yaml", level)) });
        game.EnterArena("Levels/Hurried");
        BaseScene.TimeScale = fightSpeed;

        game.RunUntil(() => game.Fight.Ended, 5f);

        // The fight's own clock must read 3.0 to 3.2 at normal and at double speed.
        Assert.Equal(3.1f, game.Fight.GetCurTime(), 0.1f);
        game.WaitFor(Wndid.FightLosePanel);
    }

    [Theory]
    [InlineData("Goal/Clear, limit: 17", true)]
    [InlineData("Goal/Clear }, { use: Goal/TimeLimit, seconds: 17", true)]
    [InlineData("Goal/Survive, seconds: 17", false)]
    public void A_clock_that_can_lose_the_fight_is_seen_and_heard_for_its_last_15_seconds(string goal, bool isLimit)
    {
        const string warning = "Hurry! Time's almost up.";
        string level = $"Levels/Hurried: {{ use: Level/Base, objectives: [{{ use: {goal} }}] }}";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/hurried.yaml", level)) });
        game.EnterArena("Levels/Hurried");
        int ticks = 0;
        game.App.gAudioSource.gAudioSource.Played += (sound, _) => ticks += sound.Name == "countdown" ? 1 : 0;

        game.Run(1.5f);
        Assert.False(IsWarned());
        // With 17 seconds, the last 15 begin after 2. A survival clock only ticks, so either sign
        // ends the wait.
        game.RunUntil(() => IsWarned() || ticks > 0, 8f);

        Assert.Equal(isLimit, IsWarned());
        game.Run(4f);
        Assert.InRange(ticks, isLimit ? 3 : 1, isLimit ? 4 : 5);

        // Both the spoken line and a filled countdown text are required.
        bool IsWarned() => game.Panel<FightPlotUI>().Node.GetAllInChildren<FightPlotUI_FightPlotUIItem>().Exists(line => line.Plottxt.Value == warning)
            && game.TextOf("countdowntime").Length > 0;
    }
}
