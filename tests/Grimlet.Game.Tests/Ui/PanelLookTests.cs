namespace Grimlet.Game.Tests;

public sealed class PanelLookTests : IDisposable
{
    public static TheoryData<string> PanelShots => [.. PanelShot.All(ContentLibrary.Shipped).Select(shot => shot.Name)];

    public void Dispose() => Screen.FitTo(Screen.Width, Screen.LeastHeight);

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void Every_panel_opens_with_its_texts_fitting_and_its_buttons_in_reach(string name)
    {
        using var game = new TestGame();
        var shot = PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name);
        Assert.Empty(shot.Stage(game));

        Screen.FitTo(Screen.Width, Screen.MostHeight);
        game.Step();
        Assert.Empty(shot.Inspect(game));
    }
}
