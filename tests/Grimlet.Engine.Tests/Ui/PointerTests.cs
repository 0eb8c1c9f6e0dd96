/*
 * Feeds pointer and key input to small YAML screens and checks which widgets respond, in what
 * order and with what values. UiScene's Tap, Click and Drag cover whole gestures, while tests that
 * need a half-finished one use Input.Feed and then Finish to have it handled. The nested Listener
 * writes each pointer event into a list, so that order can be compared, and Fee marks a button as
 * dear. Time matters in the tests on repeated clicks, which is why they wait between them.
 */
namespace Grimlet.Engine.Tests;

public class PointerTests
{
    /// <summary>
    /// A and B fill the same place and B comes later, so B wins unless sorting or its own settings
    /// say otherwise. In the last two cases B cannot be clicked but still stops the pointer, so A
    /// hears nothing either.
    /// </summary>
    [Theory]
    [InlineData("", "", "B")]
    [InlineData("Canvas: { SortingOrder: 5 }", "", "A")]
    [InlineData("", "Canvas: { SortingOrder: -1 }", "A")]
    [InlineData("", "Canvas: { SortingOrder: -1, OverrideSorting: false }", "B")]
    [InlineData("", "UiGroup: { Touchable: false }", "A")]
    [InlineData("", "Button: remove", "A")]
    [InlineData("", "active: false", "A")]
    [InlineData("", "interactable: false", "")]
    [InlineData("", "Button: remove, touch: true", "")]
    public void A_tap_goes_to_the_topmost_thing_that_stops_the_pointer(string first, string second, string tapped)
    {
        using var scene = new UiScene($$"""
            size: fill
            children:
              - { name: A, use: Kit/Button, {{first}} }
              - { name: B, use: Kit/Button, {{second}} }
            """);
        string heard = "";
        scene.Root.GetAllInChildren<Button>(includeInactive: true).ForEach(button => button.OnClick(() => heard += button.Node.Name));
        scene.Tap(Screen.Size / 2);
        Assert.Equal(tapped, heard);
    }

    [Fact]
    public void Models_are_drawn_in_their_turn_among_the_widgets()
    {
        using var scene = new UiScene("""
            size: fill
            children:
              - { size: 100, tint: FF0000, Canvas: { SortingOrder: 1 } }
              - { size: 100, tint: 00FF00 }
              - { model: hero, scale: 100 }
              - { size: 100, tint: 0000FF }
            """);
        var ui = scene.Draw().Ui;
        // The first child sorts last, so the order is green, model, blue, red. The model splits
        // the widgets, and blue and red share the batch after it.
        Assert.Equal([false, true, false], ui.Batches.ToArray().Select(batch => batch.IsMeshes));
        Assert.Equal(
            [new(0, 255, 0), new(0, 0, 255), new Color32(255, 0, 0)], ui.Vertices.ToArray().Select(vertex => vertex.Color).Distinct());
    }

    [Fact]
    public void A_press_that_ends_elsewhere_is_no_tap_and_a_failing_listener_costs_only_that_tap()
    {
        using var scene = new UiScene("size: fill\nchildren: [{ name: A, use: Kit/Button }]");
        int taps = 0, sounds = 0;
        scene.Ui.ControlUsed += _ => sounds++;
        // The count goes up while the message is being built, before the throw, so it shows that
        // the listener ran.
        scene.Get<Button>("A").OnClick(() => throw new InvalidOperationException($"tap {++taps}"));
        scene.Drag(scene.Centre("A"), new Vector2(0, 300));
        Assert.Equal(0, taps);

        scene.Tap("A");
        scene.Tap("A");
        // Both taps reach the listener, both still raise ControlUsed, and each failure is logged
        // once.
        Assert.Equal((2, 2, 2), (taps, sounds, scene.Errors.RemoveAll(error => error.Contains("tap"))));
    }

    /// <summary>
    /// A plain button ignores a click 0.15 s after being uncovered but takes the next, though the
    /// clicks follow at the same pace. For a dear one each click prolongs the wait: at 0.6 s apart
    /// even the fourth, some 2.4 s later, is ignored, while 0.8 s is long enough. A click 170 away
    /// counts at once, one 150 away does not; in the dear case the three that follow on the same
    /// spot are ignored again.
    /// </summary>
    [Theory]
    [InlineData(0.15f, 0f, false, "Popup Below Below Below")]
    [InlineData(0.15f, 170f, false, "Popup Below Below Below Below")]
    [InlineData(0.3f, 0f, false, "Popup Below Below Below Below")]
    [InlineData(0.15f, 0f, true, "Popup")]
    [InlineData(0.6f, 0f, true, "Popup")]
    [InlineData(0.6f, 150f, true, "Popup")]
    [InlineData(0.6f, 170f, true, "Popup Below")]
    [InlineData(0.8f, 0f, true, "Popup Below Below Below Below")]
    public void Whoever_clicks_on_and_on_does_not_mean_what_his_clicks_uncover(float pace, float away, bool isDear, string heard)
    {
        using var scene = new UiScene("size: fill\nchildren: [{ name: Below, size: 400 }, { name: Popup, size: 400 }]");
        var taps = new List<string>();
        scene["Below"].Add<Button>().OnClick(() => taps.Add("Below"));
        scene["Popup"].Add<Button>().OnClick(() =>
        {
            taps.Add("Popup");
            // Hiding the popup from its own click is what uncovers Below under the pointer.
            scene["Popup"].Active = false;
        });
        if (isDear)
            scene["Below"].Add<Fee>();

        scene.Wait(1f);
        scene.Click(scene.Centre("Popup"));
        for (int click = 0; click < 4; click++)
        {
            scene.Wait(pace);
            scene.Click(scene.Centre("Below") + new Vector2(away, 0));
        }

        Assert.Equal(heard, string.Join(' ', taps));
    }

    [Fact]
    public void An_upgrade_takes_ten_quick_clicks_and_a_stick_is_there_as_soon_as_it_shows()
    {
        using var scene = new UiScene(
            "size: fill\nchildren: [{ name: Upgrade, use: Kit/Button }, { name: Stick, use: Kit/Stick, active: false }]");
        int taps = 0;
        scene.Get<Button>("Upgrade").OnClick(() => taps++);
        // Lets the button be on show for a while, so that the clicks are not taken for ones aimed
        // at something before it.
        scene.Wait(1f);
        for (int click = 0; click < 10; click++)
        {
            scene.Click(scene.Centre("Upgrade"));
            scene.Wait(0.05f);
        }

        scene["Stick"].Active = true;
        // No wait comes first: the stick has only just appeared over the button and must take this
        // press. The count staying at 10 shows that the button did not get it.
        scene.Drag(scene.Centre("Upgrade"), new Vector2(0, 300), release: false);
        Assert.Equal((10, Vector2.UnitY), (taps, scene.Get<Stick>("Stick").Value));
    }

    [Fact]
    public void A_drag_reports_its_steps_and_drops_on_what_is_under_it()
    {
        using var scene = new UiScene("size: fill\nchildren: [{ name: To, size: 100, at: [300, 0] }, { name: From, size: 100 }]");
        var heard = new List<string>();
        // Both listeners write to one list, which puts the events of the two widgets in a single
        // order.
        scene["From"].Add<Listener>().Heard = scene["To"].Add<Listener>().Heard = heard;
        scene.Drag(scene.Centre("From"), new Vector2(300, 0));
        // A drag may be reported many times over, so repeats are dropped before the order is
        // compared. The drop comes after the release and before the end of the drag.
        Assert.Equal(
            ["From enter", "From down", "From drag", "From exit", "To enter", "From up", "To gets From", "From end"], heard.Distinct());

        // From is 100 wide, so a way of 30 from its centre ends on it; even so, a press that
        // became a drag must not count as a tap.
        scene.Drag(scene.Centre("From"), new Vector2(30, 0));
        Assert.DoesNotContain("From tap", heard);
    }

    [Fact]
    public void A_sweep_crosses_all_that_lies_on_its_way_however_quick_it_is()
    {
        using var scene = new UiScene("size: fill\nchildren: [{ name: Near, size: 60, at: [150, 0] }, { name: Far, size: 60, at: [350, 0] }]");
        var heard = new List<string>();
        foreach (var box in scene.Root.Children)
            box.Add<Listener>().Heard = heard;
        Input.Feed.MovePointer(Screen.Size / 2);
        scene.Finish();
        // One jump of 500 passes Near, at 120 to 180, and Far, at 320 to 380, and ends beyond
        // both. The pointer never rests on either, so the events must come from the path between
        // the two points.
        Input.Feed.MovePointer(Screen.Size / 2 + new Vector2(500, 0));
        scene.Finish();
        Assert.Equal(["Near enter", "Near exit", "Far enter", "Far exit"], heard);
    }

    [Fact]
    public void A_finger_held_still_leaves_what_a_popup_covers()
    {
        using var scene = new UiScene(
            "size: fill\nchildren: [{ name: Held, size: 100 }, { name: Popup, size: fill, touch: true, active: false }]");
        var heard = scene["Held"].Add<Listener>().Heard;
        scene.Drag(scene.Centre("Held"), Vector2.Zero, release: false);

        scene["Popup"].Active = true;
        // No pointer input is fed after the popup opens, so what lies under the finger has to be
        // worked out again without any movement.
        scene.Finish();
        scene.Finish();

        Assert.Equal(["Held enter", "Held down", "Held exit"], heard);
    }

    [Fact]
    public void Tabs_keep_exactly_one_on()
    {
        using var scene = new UiScene("use: Kit/Tabs\nchildren: [{ repeat: 3, use: Kit/Tab, name: Tab$i }]");
        var tabs = scene.Root.Require<ToggleGroup>();
        var chosen = new List<int>();
        tabs.Changed += chosen.Add;
        Assert.Equal(0, tabs.Index);

        scene.Tap("Tab3");
        // Tapping the chosen tab again neither turns it off nor raises Changed.
        scene.Tap("Tab3");
        Assert.Equal(2, tabs.Index);
        tabs.Show(1);
        // Show changes the tab without raising Changed, so only the tap on Tab3 is in the list.
        Assert.Equal([2], chosen);
        Assert.Equal([false, true, false], tabs.Toggles.Select(tab => tab.Node.Child("On").Active));
    }

    [Fact]
    public void A_slider_a_field_and_a_drop_down_take_real_input()
    {
        using var scene = new UiScene("""
            use: Kit/Column
            children:
              - { use: Kit/Slider, Slider: { Max: 10, WholeNumbers: true } }
              - { use: Kit/Dropdown, Dropdown: { Options: [a, b, c] } }
              - { use: Kit/Input, InputField: { MaxLength: 4 } }
            """);
        // The pointer also moves 200 upwards, off the line of the slider, which must not end the
        // drag or affect the value.
        scene.Drag(scene.Centre("Slider"), new Vector2(310, 200));
        Assert.Equal(8, scene.Get<Slider>("Slider").Value);

        var submitted = new List<string>();
        scene.Get<InputField>("Input").Submitted += submitted.Add;
        scene.Tap("Input");
        // MaxLength counts the emoji as one character although it takes two chars in a .NET
        // string, so four fit and the closing bracket is cut off.
        Input.Feed.Type("a😀<b>");
        scene.Finish();
        // Two steps left put the caret between the emoji and the bracket; Backspace removes the
        // one, Delete the other, and Enter submits "ab".
        foreach (var key in new[] { Key.Left, Key.Left, Key.Backspace, Key.Delete, Key.Enter })
        {
            Input.Feed.PressKey(key);
            Input.Feed.ReleaseKey(key);
            scene.Finish();
        }

        scene.Tap("Input");
        Input.Feed.Type("xy");
        scene.Finish();
        Assert.Equal("xy", scene.Get<InputField>("Input").Value);

        scene.Tap("Dropdown");
        // Tapping elsewhere takes the focus away but submits nothing, so "xy" is not in the list.
        Assert.Equal(["ab"], submitted);
        Assert.False(scene.Get<InputField>("Input").HasFocus);

        scene.Tap("Option2");
        // Options are numbered from 0, which makes Option2 the third.
        Assert.Equal("c", scene.Get<Dropdown>("Dropdown").Value);
        Assert.False(scene["Popup"].Active);

        scene.Get<InputField>("Input").Numeric = true;
        scene.Tap("Input");
        Input.Feed.Type("z");
        scene.Finish();
        // A numeric field refuses the letter and leaves its earlier text alone.
        Assert.Equal("xy", scene.Get<InputField>("Input").Value);
    }

    [Fact]
    public void The_stick_trails_the_pointer_so_that_a_short_way_back_turns_it_and_lets_go_when_hidden()
    {
        using var scene = new UiScene("use: Kit/Stick");
        var stick = scene.Root.Require<Stick>();
        scene.Drag(new Vector2(700, 700), new Vector2(0, -400), release: false);
        Assert.Equal(-Vector2.UnitY, stick.Value);
        Assert.Equal(new Vector2(700, 300), scene.Centre("Knob"));

        // The stick's centre has been pulled along to one reach above the knob, at 300 + Reach.
        // Going back one and a half reaches puts the pointer half a reach above that centre, so
        // the value turns upwards long before the pointer is back at 700.
        Input.Feed.MovePointer(new Vector2(700, 300 + stick.Reach * 1.5f));
        scene.Finish();
        Assert.True(stick.Value.Y > 0);

        scene.Root.Active = false;
        // Hiding clears the value without a release, as otherwise whatever reads the stick would
        // go on steering.
        Assert.Equal(Vector2.Zero, stick.Value);
    }

    private sealed class Fee : Component, IPrice
    {
        public bool IsDear => true;
    }

    private sealed class Listener : Component, IPressHandler, ITapHandler, IHoverHandler, IDraggable, IDropTarget
    {
        /// <summary>
        /// Each listener has a list of its own until a test gives several the same one.
        /// </summary>
        public List<string> Heard { get; set; } = [];

        public void OnPointerDown(in PointerEvent pointer) => Hear("down");

        public void OnPointerUp(in PointerEvent pointer) => Hear("up");

        public void OnTap(in PointerEvent pointer) => Hear("tap");

        public void OnPointerEnter(in PointerEvent pointer) => Hear("enter");

        public void OnPointerExit(in PointerEvent pointer) => Hear("exit");

        public void OnDrag(in PointerEvent pointer) => Hear("drag");

        public void OnDragEnd(in PointerEvent pointer) => Hear("end");

        public void OnDrop(in PointerEvent pointer) => Hear($"gets {pointer.Dragged?.Name}");

        private void Hear(string what) => Heard.Add($"{Node.Name} {what}");
    }
}
