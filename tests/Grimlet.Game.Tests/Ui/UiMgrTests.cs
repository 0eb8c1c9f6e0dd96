/*
 * Checks that the window manager leaves the screen as it found it: panels, touch masks, message
 * listeners and a button borrowed by the guide. The tests note a starting state, open panels or
 * broadcast a guide message, and compare once things are closed again.
 */
namespace Grimlet.Game.Tests;

public class UiMgrTests
{
    [Fact]
    public void A_cached_panel_is_reused_until_close_all_and_leaves_no_canvas_or_listener_behind()
    {
        using var game = TestGame.Started();
        var ui = game.App.gUiMgr;
        // Taken before the panel is cached, so that its own canvas and listeners count as
        // additions. Only active nodes count; one that remains but is switched off does no harm.
        int nodes = ui.GetRootNodeTsf().Children.Count(node => node.Active), listeners = game.App.gMsgDispatcher.ListenerCount;
        ui.CachePanel(Wndid.EmptyPage);
        var panel = ui.GetPanelCompent(Wndid.EmptyPage)!;
        game.Open(Wndid.EmptyPage);
        game.Open(Wndid.EmptyPage);
        Assert.Same(panel, ui.GetTopUi());
        // Opening the panel twice must not stack a second mask on the reused one.
        Assert.Single(panel.Node.GetAllInChildren<TouchMask>());

        panel.AddTouchMask();
        ui.ClossAllPanel(false);
        game.Step();
        Assert.False(panel.IsAlive());
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
        Assert.Equal((nodes, listeners), (ui.GetRootNodeTsf().Children.Count(node => node.Active), game.App.gMsgDispatcher.ListenerCount));
    }

    [Fact]
    public void The_back_key_closes_the_popup_in_front_unless_the_global_mask_is_up()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.EmptyPage);
        game.Open(Wndid.EvaluateUI);
        game.App.gGameCtrl.AddGlobalTouchMask();
        game.PressBack();
        Assert.True(game.IsOpen(Wndid.EmptyPage));

        game.App.gGameCtrl.RemoveGlobalTouchMask();
        game.PressBack();
        // EvaluateUI was opened last, yet EmptyPage is the one that closes, so the order of
        // opening alone does not decide which popup is in front.
        Assert.Equal((false, true), (game.IsOpen(Wndid.EmptyPage), game.IsOpen(Wndid.EvaluateUI)));
    }

    [Fact]
    public void The_guide_lifts_a_button_above_its_dimming_and_a_popup_puts_it_back_as_it_was()
    {
        using var game = TestGame.Started();
        var row = game.World.Instantiate("Kit/Row", game.App.gUiMgr.GetUiCanvasTsf());
        var buttons = new[] { "Left", "Right" }.Select(name =>
            game.World.FindTemplate("Kit/Button")!.Instantiate(row, node => node.Name = name)).ToList();
        game.Step();
        // Noted only after a step, when the row has had a frame to lay out its buttons.
        var places = buttons.ConvertAll(button => button.Position);
        void AssertInPlace() =>
            Assert.All(buttons.Zip(places), pair => Assert.Equal(0f, Vector3.Distance(pair.First.Position, pair.Second), 3));

        game.App.gMsgDispatcher.Broadcast(MsgIds.AddGameGuideUi, buttons[0]);
        game.Step();
        Assert.Equal((true, false), (game.CanTap("Left"), game.CanTap("Right")));
        AssertInPlace();

        game.Open(Wndid.EmptyPage);
        Assert.False(game.App.gGameCtrl.GameGuideMgr.IsHaveGuide());
        // Compares the order too: a button merely appended on its return would give Right, Left.
        Assert.Equal(buttons, row.Children);
        AssertInPlace();
    }
}
