namespace Grimlet.Game.Tests;

public class PanelLookTests
{
    public static TheoryData<string> PanelShots => [.. PanelShot.All(ContentLibrary.Shipped).Select(shot => shot.Name)];

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void Every_panel_opens_with_its_texts_fitting_and_its_buttons_in_reach(string name)
    {
        using var game = new TestGame();
        Assert.Empty(PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name).Stage(game));
    }
}
