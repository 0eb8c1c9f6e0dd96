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
        string level = $"Levels/Hurried: {{ use: Level/Base, objectives: [{{ use: Goal/{goal}, position: [0, 9], limit: 3 }}] }}";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/hurried.yaml", level)) });
        game.EnterArena("Levels/Hurried");
        BaseScene.TimeScale = fightSpeed;

        game.RunUntil(() => game.Fight.Ended, 5f);

        Assert.Equal(3.1f, game.Fight.GetCurTime(), 0.1f);
        game.WaitFor(Wndid.FightLosePanel);
    }
}
