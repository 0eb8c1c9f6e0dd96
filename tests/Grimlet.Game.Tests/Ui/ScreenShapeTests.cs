/*
 * Checks how the picture adapts to the shape of the window: the fit of the viewport, the place of
 * the hub's buttons, a guide's target and the points where monsters appear. All of them change the
 * static Screen, which Dispose sets back to its least height.
 */
using Grimlet.Desktop;

namespace Grimlet.Game.Tests;

public sealed class ScreenShapeTests : IDisposable
{
    public void Dispose() => Screen.FitTo(Screen.Width, Screen.LeastHeight);

    /// <summary>
    /// The first four numbers after the window's size are the expected picture, the last is its
    /// height in screen units. A 1080 x 2400 window is taller than 2:1, so 2160 rows are used and
    /// 240 / 2 = 120 are left at each end; 1536 x 2048 is too wide, so 2048 * 9 / 16 = 1152 columns
    /// leave 192 at each side.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 0, 0, 540, 960, 1920)]
    [InlineData(540, 1000, 0, 0, 540, 1000, 2000)]
    [InlineData(540, 1080, 0, 0, 540, 1080, 2160)]
    [InlineData(1080, 2400, 0, 120, 1080, 2160, 2160)]
    [InlineData(1536, 2048, 192, 0, 1152, 2048, 1920)]
    public void The_picture_fills_windows_from_16_9_to_2_1_and_has_bars_beyond(
        int windowWidth, int windowHeight, int x, int y, int width, int height, int units)
    {
        var viewport = Viewport.Fit(windowWidth, windowHeight);
        Screen.FitTo(viewport.Width, viewport.Height);

        Assert.Equal(new Viewport(x, y, width, height), viewport);
        Assert.Equal(units, Screen.Height);
        // The far corner of the picture must map to the far corner of the screen, so the bars are
        // taken off before scaling.
        Assert.Equal(new Vector2(Screen.Width, units), viewport.ToScreenUnits(new Vector2(x + width, y + height)));
    }

    [Fact]
    public void A_window_made_taller_is_filled_at_once_and_its_buttons_work()
    {
        using var game = TestGame.AtHub();
        var ui = game.World.Get<UiSystem>();
        var start = ui.ScreenBounds(game.Widget("Btnstart"))!.Value;

        Screen.FitTo(540, 1080);
        game.Step();

        Assert.Equal(ScreenRect.Whole, ui.ScreenBounds(game.Widget("Canvas1/Bg")));
        Assert.Equal(start, ui.ScreenBounds(game.Widget("Btnstart")));
        // The settings button follows the upper edge, within 200 units, while the start button
        // keeps its exact place.
        Assert.Equal(Screen.Height, ui.ScreenBounds(game.Widget("Config"))!.Value.Max.Y, 200f);
        game.Tap("Btnstart");
        game.RunUntil(() => game.App.CurScene is FightScene);
    }

    [Fact]
    public void The_button_that_a_guide_holds_up_stays_in_its_place()
    {
        using var game = TestGame.Started();
        game.ReachPass(2);
        game.EnterQuietHub();
        game.RunUntil(game.App.gGameCtrl.GameGuideMgr.IsHaveGuide);
        game.Run(1f);
        var ui = game.World.Get<UiSystem>();
        // Looks the target up anew on each call, so the second reading shows where it lies after
        // the resize.
        ScreenRect Held() => ui.ScreenBounds(game.App.gGameCtrl.GameGuideMgr.Target!)!.Value;
        var before = Held();

        Screen.FitTo(540, 1080);
        game.Run(0.5f);

        Assert.Equal("TabWeapon", game.App.gGameCtrl.GameGuideMgr.Target!.Name);
        Assert.Equal(before.Center.Y, Held().Center.Y, 1f);
    }

    [Fact]
    public void Monsters_come_from_beyond_the_edge_of_a_screen_of_any_height()
    {
        using var game = TestGame.InArena();
        foreach (int height in (int[])[Screen.LeastHeight, Screen.MostHeight])
        {
            Screen.FitTo(Screen.Width, height);
            game.Step(2);

            var ring = game.Fight.GetOutCameraBornNodes().Select(point => point.Node.Position);
            // Tests the feet and a point 1.5 above them, because a monster whose feet are outside
            // could still show its upper body.
            var shown = ring.SelectMany(feet => (Vector3[])[feet, feet + 1.5f * Maths.Up]).Select(part => Camera.Main!.WorldToScreen(part).XY());
            Assert.DoesNotContain(shown, ScreenRect.Whole.Contains);
        }
    }
}
