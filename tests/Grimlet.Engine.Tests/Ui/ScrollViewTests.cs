/*
 * Checks scrolling by drag, wheel, glide and code on a list 600 wide and 500 high. Its content is
 * a sideways Strip and 19 rows, each 100 high, so it is 2000 high and Offset runs from 0 to 1500.
 * xUnit creates the class anew for each test case, so each starts with a fresh scene at offset 0,
 * and Dispose ends it.
 */
namespace Grimlet.Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    private readonly UiScene _scene = new("""
        use: Kit/Scroll
        size: [600, 500]
        gap: 0
        padding: 0
        items:
          - { use: Kit/ScrollRow, name: Strip, padding: 0, items: [{ size: [2000, 100] }] }
          - { repeat: 19, use: Kit/Button, name: Row$i, size: [fill, 100] }
        """);

    private ScrollView List => _scene.Root.Require<ScrollView>();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void Dragging_from_a_button_scrolls_without_tapping_it_then_glides_to_a_stop()
    {
        var row = _scene.Get<Button>("Row3");
        row.OnClick(() => Assert.Fail("tapped"));
        _scene.Drag(_scene.Centre("Row3"), new Vector2(0, 200), release: false);
        Assert.Equal(200, List.Offset);
        Assert.Equal(200, List.Content.Node.LocalPosition.Y);
        // Once the drag scrolls, the list takes the press away from the button, so the release
        // cannot tap it.
        Assert.False(row.IsHeld);

        Input.Feed.ReleasePointer();
        _scene.World.Run(3);
        Assert.InRange(List.Offset, 300, 700);
        Assert.Equal(0, List.Velocity);
    }

    /// <summary>
    /// At a speed of 400 the first click only stops the list; at 100 it stops it and presses the
    /// row as well. The Strip case shows that a list within takes the outer one's glide into
    /// account.
    /// </summary>
    [Theory]
    [InlineData("Row3", 400f, 0)]
    [InlineData("Strip", 400f, 0)]
    [InlineData("Row3", 100f, 1)]
    public void A_touch_stops_a_list_that_glides_and_presses_only_what_can_be_read(string row, float speed, int taps)
    {
        int heard = 0;
        _scene.Ui.ControlUsed += _ => heard++;
        // Strip has nothing to press otherwise, so its second click could not be counted.
        _scene.Get<ScrollView>("Strip").Content.Node.Add<Button>();
        _scene.Wait(0.5f);
        List.Velocity = speed;

        _scene.Click(_scene.Centre(row));
        Assert.Equal((0, taps), (List.Velocity, heard));
        _scene.Click(_scene.Centre(row));
        Assert.Equal(taps + 1, heard);
    }

    [Fact]
    public void A_list_that_glides_can_be_grabbed()
    {
        _scene.Drag(_scene.Centre("Row3"), new Vector2(0, 200));
        Input.Feed.PressPointer();
        _scene.Finish();
        float caught = List.Offset;
        // More than 200 shows that the list had begun to glide before it was caught.
        Assert.InRange(caught, 201, 300);

        Input.Feed.MovePointer(Input.PointerPosition + new Vector2(0, 60));
        _scene.Finish();
        // The list follows from where it was caught, with no jump and none of the 60 lost.
        Assert.Equal(caught + 60, List.Offset, 0.01f);
    }

    [Fact]
    public void It_never_scrolls_past_its_ends_even_when_the_content_shrinks()
    {
        _scene.Drag(Screen.Size / 2, new Vector2(0, -300));
        Assert.Equal(0, List.Offset);

        Input.Feed.MovePointer(Screen.Size / 2);
        Input.Feed.TurnWheel(-50);
        _scene.World.Run(1);
        Assert.Equal(1500, List.Offset);

        _scene["Row19"].Active = false;
        _scene.World.Step();
        // Hiding a row leaves 1900 of content, and 1900 - 500 is the new end.
        Assert.Equal(1400, List.Offset);
    }

    /// <summary>
    /// Leftward drags move Strip and upward ones the list; the other must stay exactly at 0.
    /// </summary>
    [Theory]
    [InlineData(-200, 0, 200, 0)]
    [InlineData(0, 200, 0, 200)]
    public void A_strip_within_a_list_takes_only_the_drags_that_go_its_way(float x, float y, float strip, float list)
    {
        _scene.Drag(_scene.Centre("Strip"), new Vector2(x, y), release: false);
        Assert.Equal((strip, list), (_scene.Get<ScrollView>("Strip").Offset, List.Offset));
    }

    [Fact]
    public void A_row_out_of_view_cannot_be_tapped_until_it_is_revealed()
    {
        Assert.Null(_scene.Ui.HitTest(_scene.Centre("Row7")));
        Assert.Null(_scene.Ui.TapPoint(_scene["Row7"]));

        List.Reveal(_scene["Row7"]);
        // Row7 spans 700 to 800; Reveal scrolls just far enough for its lower edge to show, 800 -
        // 500 = 300.
        Assert.Equal(300, List.Offset, 0.01f);
        Assert.NotNull(_scene.Ui.TapPoint(_scene["Row7"]));

        List.ScrollTo(_scene["Row7"]);
        // ScrollTo brings the row's upper edge to the top of the view instead, even though it was
        // already visible.
        Assert.Equal(700, List.Offset, 0.01f);
    }
}
