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

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void The_second_half_of_a_double_click_reaches_no_other_button(string name)
    {
        var shot = PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name);
        int clicked = 0;
        while (DoubleClicks(shot, ref clicked))
        {
        }
    }

    /// <summary>Double-clicks one button after another, until the panel is gone (true) or none is left.</summary>
    private static bool DoubleClicks(PanelShot shot, ref int clicked)
    {
        using var game = new TestGame();
        shot.Stage(game);
        var (panels, ui) = (game.App.gUiMgr, game.World.Get<UiSystem>());
        var used = new List<Control>();
        ui.ControlUsed += used.Add;
        foreach (var button in panels.GetPanelCompent(shot.Panel)!.Node.GetAllInChildren<Button>().Skip(clicked))
        {
            clicked++;
            if (ui.TapPoint(button.Node) is not { } point)
                continue;

            used.Clear();
            var before = panels.OpenPanels.ToList();
            game.DoubleTap(point);
            Assert.All(used, control => Assert.Same(button, control));
            if (!game.IsOpen(shot.Panel))
                return true;

            panels.OpenPanels.Except(before).ToList().ForEach(opened => panels.ClosePanel(opened.GetName()));
            game.Step();
        }

        return false;
    }
}
