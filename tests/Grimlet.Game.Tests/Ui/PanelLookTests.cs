/*
 * Opens the panels listed by PanelShot and checks their layout and what a second click on their
 * buttons does. Each panel is staged in a fresh game by its shot, which also inspects it. The
 * kit's sample screens are tested apart, in a bare world without a game.
 */
namespace Grimlet.Game.Tests;

public sealed class PanelLookTests : IDisposable
{
    private static readonly float[] s_paces = [0.1f, 0.2f, 0.35f, 0.45f, 0.6f];

    public static TheoryData<string> PanelShots => [.. PanelShot.All(ContentLibrary.Shipped).Select(shot => shot.Name)];

    public void Dispose() => Screen.FitTo(Screen.Width, Screen.LeastHeight);

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void Every_panel_opens_with_its_texts_fitting_and_its_buttons_in_reach(string name)
    {
        using var game = new TestGame();
        var shot = PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name);
        Assert.Empty(shot.Stage(game));

        // Stage has inspected the panel at the height that the test began with; the tallest screen
        // needs a frame for its layout before the second inspection.
        Screen.FitTo(Screen.Width, Screen.MostHeight);
        game.Step();
        Assert.Empty(shot.Inspect(game));
    }

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void A_click_too_many_reaches_no_other_button_and_pays_nothing(string name)
    {
        var shot = PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name);
        int clicked = 0;
        // The count of buttons done outlives each game. When a click closes the panel, the next
        // call stages it afresh and skips those already tried.
        while (ClicksTwice(shot, ref clicked))
        {
        }
    }

    /// <summary>Clicks twice on one button after another, at each pace in turn, until the panel is gone (true) or none is left.</summary>
    private static bool ClicksTwice(PanelShot shot, ref int clicked)
    {
        using var game = new TestGame();
        shot.Stage(game);
        var (panels, ui) = (game.App.gUiMgr, game.World.Get<UiSystem>());
        var used = new List<Control>();
        ui.ControlUsed += used.Add;
        foreach (var button in panels.GetPanelCompent(shot.Panel)!.Node.GetAllInChildren<Button>().Skip(clicked))
        {
            // Counted before anything can leave the loop. Otherwise a button that closes its panel
            // would be tried again forever.
            clicked++;
            if (ui.TapPoint(button.Node) is not { } point)
                continue;

            used.Clear();
            var before = panels.OpenPanels.ToList();
            // The pace follows from the button's number: the first gets 0.2 s, the fifth wraps
            // round to 0.1 s.
            float pace = s_paces[clicked % s_paces.Length];
            bool isDear = button.Node.GetAllInChildren<IPrice>().Exists(price => price.IsDear);
            Assert.True(!game.Pays(() => game.Tap(point)) || isDear, $"{button} has no price, but a tap on it pays.");
            game.Run(pace);
            Assert.False(game.Pays(() => game.Click(point)), $"A second click on {button} after {pace} s pays.");
            // A very quick second click may only reach the same button; at slower paces another
            // one may react, as long as it does not pay.
            if (pace < 0.25f)
                Assert.All(used, control => Assert.Same(button, control));

            if (!game.IsOpen(shot.Panel))
                return true;

            // Windows opened by this button are closed again, or they would cover the next one.
            panels.OpenPanels.Except(before).ToList().ForEach(opened => panels.ClosePanel(opened.GetName()));
            game.Step();
        }

        return false;
    }

    [Fact]
    public void The_kits_sample_screens_stand_without_a_player()
    {
        var errors = new List<string>();
        using var world = new World();
        var canvas = new Node("Canvas").Add<Canvas>().Node;
        Log.Written += Note;
        foreach (string sample in world.Content.Catalog<TemplateCatalog>().Definitions.Names.Where(path => path.StartsWith("Kit/Sample/")))
            world.FindTemplate(sample)!.Instantiate(canvas);
        // Log.Written is static, so the handler has to go before the test ends.
        Log.Written -= Note;
        Assert.NotEmpty(canvas.Children);
        Assert.Empty(errors);

        void Note(LogLevel level, string line)
        {
            if (level == LogLevel.Error)
                errors.Add(line);
        }
    }
}
