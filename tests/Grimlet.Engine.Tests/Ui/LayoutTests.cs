/*
 * Checks how widgets are measured and placed, by building small YAML screens in a UiScene and
 * comparing boxes given as left, bottom, width and height. The expected numbers rest on a screen
 * of 1080 by 1920 with y pointing up. Sizes and positions are read straight after a change in
 * several tests, without a step of the world, so layout has to catch up on reading. Later tests
 * cover reparenting, cameras and the cost of a screen at rest.
 */
namespace Grimlet.Engine.Tests;

public class LayoutTests
{
    private const string ThreeInAColumn = """
        flow: column
        anchor: top
        width: 400
        gap: 10
        padding: 20
        children:
          - { name: A, size: [100, 50] }
          - { name: B, size: [fill, 60] }
          - { name: C, size: [100, 70] }
          - { name: Dot, size: 20, anchor: top-right }
        """;

    /// <summary>
    /// Margins run left, top, right, bottom: in the fill case 1080 - 10 - 30 leaves a width of
    /// 1040, standing 40 above the bottom. The pivot does not shift the box, so the bottom-left
    /// case still starts at 5, 7. In the last case the content is 100 by 100, but the limits make
    /// it 300 by 50.
    /// </summary>
    [Theory]
    [InlineData("size: [200, 100]", 440, 910, 200, 100)]
    [InlineData("size: [200, 100], anchor: top-right, margin: 20", 860, 1800, 200, 100)]
    [InlineData("size: [200, 100], anchor: bottom-left, pivot: top, at: [5, 7]", 5, 7, 200, 100)]
    [InlineData("size: [fill, 100], anchor: bottom, margin: [10, 0, 30, 40]", 10, 40, 1040, 100)]
    [InlineData("sprite: Icon/gold, height: 128", 476, 896, 128, 128)]
    [InlineData("maxHeight: 50, minWidth: 300, children: [{ size: 100 }]", 390, 935, 300, 50)]
    public void A_widget_sits_where_its_anchor_says(string keys, int left, int bottom, int width, int height)
    {
        using var scene = new UiScene($"size: fill\nchildren: [{{ name: A, {keys} }}]");
        Assert.Equal((left, bottom, width, height), scene.Box("A"));
    }

    [Fact]
    public void A_column_follows_sibling_order_skips_the_hidden_and_can_be_read_at_once()
    {
        using var scene = new UiScene(ThreeInAColumn);
        // The height is 20 + 50 + 10 + 60 + 10 + 70 + 20 = 240; Dot has its own anchor and adds
        // nothing.
        Assert.Equal(new Vector2(400, 240), scene.Root.Rect!.Size);
        Assert.Equal((360, 1780, 360, 60), scene.Box("B"));
        // An anchored child ignores the padding and touches the corner, at 740 and 1920.
        Assert.Equal((720, 1900, 20, 20), scene.Box("Dot"));

        scene["B"].Active = false;
        scene["C"].MoveToFirst();
        // With B hidden the column is 170 high, so its top is 85 above the centre; less the
        // padding of 20 and half of C's 70, that leaves 30.
        Assert.Equal(new Vector3(0, 30, 0), scene["C"].LocalPosition);
        Assert.Equal(170, scene.Root.Rect.Size.Y);
        Assert.Equal((490, 1770, 100, 50), scene.Box("A"));

        scene["A"].DestroyNow();
        Assert.Equal(110, scene.Root.Rect.Size.Y);
    }

    [Fact]
    public void A_row_shares_its_spare_room_and_squeezes_what_fits_when_there_is_none()
    {
        using var scene = new UiScene("""
            flow: row
            size: [1000, 100]
            children:
              - { name: Fixed, size: 100 }
              - { name: One, size: fill }
              - { name: Two, size: fill, share: 2 }
              - { name: Fit, children: [{ size: [300, 10] }] }
            """);
        // Fixed and Fit take 100 and 300, and the remaining 600 is split one to two.
        Assert.Equal([100, 200, 400, 300], scene.Root.Children.Select(child => child.Rect!.Size.X));

        scene.Root.Rect!.Width = 250;
        // Nothing is left to share, so both fills drop to 0 and Fit is squeezed from 300 to the
        // 150 beside Fixed.
        Assert.Equal([100, 0, 0, 150], scene.Root.Children.Select(child => child.Rect!.Size.X));
    }

    [Theory]
    [InlineData("top", 380)]
    [InlineData("center", 435)]
    public void A_grid_wraps_and_centres_its_last_row_only_when_it_is_centred_itself(string gather, int left)
    {
        // Three cells and two gaps take 320 of the 350, so the rows start 15 in from 365, at 380.
        // The last row holds two cells, 210 wide; centred by itself it starts 70 in, at 435.
        using var scene = new UiScene($"width: 350\nspacing: 10\ngather: {gather}\nchildren: [{{ repeat: 5, name: Cell$i, size: 100 }}]");
        Assert.Equal(210, scene.Root.Rect!.Size.Y);
        Assert.Equal((left, 855, 100, 100), scene.Box("Cell4"));
    }

    [Fact]
    public void Moving_the_node_moves_the_anchored_position_and_the_other_way_round()
    {
        using var scene = new UiScene("""
            size: 400
            children: [{ name: A, size: 100, anchor: right }, { name: Mark, size: 2, at: [-50, 30] }]
            """);
        var rect = scene["A"].Rect!;
        scene["A"].Position = scene["Mark"].Position;
        Assert.Equal((440, 940, 100, 100), scene.Box("A"));
        // Anchored right, A rests with its centre at 150 from the root's centre; Mark is at -50,
        // which is 200 further left.
        Assert.Equal(-200, rect.AnchoredPosition.X, 2);

        scene.Root.Rect!.Width = 600;
        rect.AnchoredPosition = new Vector2(0, 5);
        // Half of 600 less half of A's width puts the resting place at 250, and the offset of 5
        // lifts it.
        Assert.Equal(new Vector3(250, 5, 0), scene["A"].LocalPosition);
    }

    [Fact]
    public void A_copy_that_is_put_at_its_originals_position_still_gets_its_own_place_in_the_layout()
    {
        using var scene = new UiScene(ThreeInAColumn);
        scene.World.Step();
        var copy = scene["A"].Clone(scene.Root);
        copy.Name = "Copy";
        // Setting a position must not count as an offset here: the copy still comes after C, whose
        // bottom is at 1700, so it spans 1640 to 1690.
        copy.LocalPosition = scene["A"].LocalPosition;
        scene.World.Step();
        Assert.Equal((490, 1640, 100, 50), scene.Box("Copy"));
    }

    [Fact]
    public void A_widget_lifted_to_another_canvas_keeps_its_box_and_fits_back_in()
    {
        using var scene = new UiScene(ThreeInAColumn);
        var widget = scene["B"];
        var before = scene.Ui.ScreenBounds(widget)!.Value;
        widget.SetParent(new Node("Top").Add<Canvas>().Node, keepWorldPose: true);
        scene.World.Step();
        var lifted = scene.Ui.ScreenBounds(widget)!.Value;
        Assert.True(Vector2.Distance(before.Min, lifted.Min) + Vector2.Distance(before.Max, lifted.Max) < 0.1f);

        widget.SetParent(scene.Root, keepWorldPose: true);
        // SetParent alone does not promise the old place among the siblings, and the column goes
        // by that order.
        widget.SiblingIndex = 1;
        Assert.Equal((360, 1780, 360, 60), scene.Box("B"));
    }

    [Fact]
    public void A_canvas_stands_in_front_of_its_camera_so_that_both_agree_on_screen_points()
    {
        using var scene = new UiScene(ThreeInAColumn);
        var camera = new Node("UiCamera").Add<Camera>(camera => camera.Orthographic = true);
        scene.Canvas.Camera = camera;
        // The camera is moved off the origin so that a canvas which failed to follow it would give
        // different screen points.
        camera.Node.Position = new Vector3(30, -20, -5);
        scene.World.Step();
        Assert.True(Vector2.Distance(scene.Centre("C"), camera.WorldToScreen(scene["C"].Position).XY()) < 0.1f);
    }

    [Fact]
    public void A_world_canvas_shows_where_the_camera_sees_its_node()
    {
        using var scene = new UiScene("size: fill");
        var camera = new Node("Camera").Add<Camera>();
        camera.LookAt(Vector3.Zero, 40, 55, 30);
        var bar = new Node("Bar") { LocalPosition = new Vector3(3, 4, -2), LocalScale = new Vector3(0.01f) };
        bar.Add<Canvas>(canvas => canvas.Space = CanvasSpace.World).Rect.Size = new Vector2(200, 20);
        Assert.True(Vector2.Distance(scene.Ui.ScreenBounds(bar)!.Value.Center, camera.WorldToScreen(new Vector3(3, 4, -2)).XY()) < 0.1f);

        // Out of the camera's sight there are no bounds at all, rather than a box beyond the
        // screen's edge.
        bar.Position = new Vector3(1000, 0, 0);
        Assert.Null(scene.Ui.ScreenBounds(bar));
    }

    [Theory]
    [InlineData("List")]
    [InlineData("Controls")]
    [InlineData("Result")]
    public void A_screen_at_rest_is_not_laid_out_again_and_allocates_nothing(string sample)
    {
        using var scene = new UiScene($"use: Kit/Sample/{sample}");
        // Half a second lets the screen settle, and the first Draw makes the list that the
        // measured frames use again.
        scene.World.Run(0.5f);
        var list = scene.Draw();
        int layouts = scene.Root.Rect!.LayoutCount;
        Assert.Equal(0, Allocation.AtRest(() =>
        {
            for (int frame = 0; frame < 20; frame++)
            {
                scene.World.Step();
                scene.Draw(list);
            }
        }));
        Assert.Equal(layouts, scene.Root.Rect.LayoutCount);
        // Guards against an empty screen, which would pass the other two checks without proving
        // anything.
        Assert.True(list.Ui.QuadCount > 100);
    }
}
