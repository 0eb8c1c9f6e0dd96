namespace Grimlet.Game.Tests;

public class MonkeyTests
{
    [Theory]
    [InlineData(MonkeyStart.Fresh)]
    [InlineData(MonkeyStart.Mid)]
    [InlineData(MonkeyStart.Late)]
    public void A_few_minutes_of_abuse_break_nothing(MonkeyStart start)
    {
        using var game = new TestGame();
        var monkey = new Monkey(game, seed: 1);
        monkey.Play(start, minutes: 5);
        Assert.Contains(Wndid.MainPanel, monkey.PanelsSeen);
    }
}
