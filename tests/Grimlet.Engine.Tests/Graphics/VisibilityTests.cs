/*
 * Checks what counts as in view, who is told about it and what is drawn as a result. The camera of
 * the base class sees 5.625 units across, so its edges lie at x = 2.8125 on either side.
 * Visibility is worked out as the world runs, so tests change something, step, and then read the
 * listener's record or the quad counts of a drawing.
 */
namespace Grimlet.Engine.Tests;

public class VisibilityTests : GraphicsScene
{
    [Theory]
    [InlineData("moves away")]
    [InlineData("is parked")]
    [InlineData("goes behind the camera")]
    [InlineData("is deactivated")]
    [InlineData("changes to an unseen layer")]
    [InlineData("is left by the camera")]
    public void A_listener_hears_once_of_coming_into_view_and_once_of_leaving_it(string how)
    {
        // The parent is moved, not the probe, so changes have to reach the child. At 3.4 the probe
        // is wholly outside the edge, and at 3.2 it reaches into view.
        var parent = new Node("Monster") { Position = new Vector3(3.4f, 0, 0) };
        var node = new Node("Probe", parent);
        node.Add<VisibilityProbe>();
        var listener = node.Add<Listener>();
        World.Run(0.1f);
        Assert.Empty(listener.Heard);

        parent.Position = new Vector3(3.2f, 0, 0);
        World.Run(0.1f);
        Assert.Equal([true], listener.Heard);

        switch (how)
        {
            case "moves away": parent.Position = new Vector3(0, 5.6f, 0); break;
            case "is parked": parent.Position = new Vector3(1000, 0, 0); break;
            // Up is -Z and the camera hangs 20 above the ground, so -30 is behind it although x
            // and y are still central.
            case "goes behind the camera": parent.Position = new Vector3(0, 0, -30); break;
            case "is deactivated": parent.Active = false; break;
            case "changes to an unseen layer": (node.Layer, Camera.Mask) = (14, 1); break;
            default: Camera.Node.Position += new Vector3(-10, 0, 0); break;
        }

        World.Run(0.1f);
        // The whole record is compared, so a repeated call fails as surely as a missing one.
        Assert.Equal([true, false], listener.Heard);
    }

    [Fact]
    public void Only_what_is_in_view_is_drawn_and_only_once_after_being_pooled()
    {
        var shadow = new Node().Add<BlobShadow>();
        new Node { Position = new Vector3(1000, 0, 0) }.Add<BlobShadow>();
        // Switching the node off and on must not enter its renderer twice, which would show as two
        // quads. The other shadow is far out of view and adds none.
        shadow.Node.Active = false;
        shadow.Node.Active = true;
        World.Step();

        Assert.Equal(1, Draw().Ground.QuadCount);
    }

    [Fact]
    public void Each_running_renderer_is_drawn_once_in_whatever_order_they_stop_and_start()
    {
        var shadows = Enumerable.Range(0, 8).Select(_ => new Node().Add<BlobShadow>()).ToList();
        for (int turn = 0; turn < 1000; turn++)
        {
            var shadow = shadows[Rng.Range(0, shadows.Count)];
            shadow.Enabled = !shadow.Enabled;
            // Steps come only now and then, so several switches may fall between two of them, and
            // the drawing must be right without waiting for a step.
            if (Rng.Range(0, 4) == 0)
                World.Step();

            Assert.Equal(shadows.Count(it => it.Enabled), Draw().Ground.QuadCount);
        }
    }

    [Fact]
    public void An_effect_moved_onto_a_canvas_leaves_the_cameras_for_the_ui()
    {
        var effect = Play("test_burst");
        effect.Node.SetParent(new Node("Canvas").Add<Canvas>().Node);
        World.Step();

        // The list is made here because Draw returns only the camera's pass, and the effect's
        // three quads are expected in the list's Ui.
        var list = new DrawList();
        World.Get<RenderSystem>().Draw(list);

        Assert.Equal((0, 3), (list.Passes[0].Air.QuadCount, list.Ui.QuadCount));
    }

    private sealed class Listener : Component, IVisibilityListener
    {
        public List<bool> Heard { get; } = [];

        public void OnBecameVisible() => Heard.Add(true);

        public void OnBecameInvisible() => Heard.Add(false);
    }
}
