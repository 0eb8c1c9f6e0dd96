/*
 * Gathers readable fault lines for the visible widgets within a root. Inspect takes the drawn
 * nodes from the UiSystem and runs three checks on each: its text, the children of its layout, and
 * its control. Each check is an iterator that yields nothing where it does not apply, and Inspect
 * puts the node's path before whatever it yields.
 */
namespace Grimlet.Engine;

/// <summary>Looks over a shown screen for what a player would call broken.</summary>
public static class UiAudit
{
    /// <summary>Units by which a thing may stick out before that counts.</summary>
    private const float Slack = 2;

    /// <summary>The height of an em, in units of the screen, below which a text is a strain to read.</summary>
    private const float LeastLetters = 19;

    /// <summary>One line for each fault among the widgets shown at and below <paramref name="root"/>.</summary>
    public static List<string> Inspect(Node root)
    {
        // The snapshot is a copy, which matters because the control check queries this system
        // while the list is being walked, and those queries rebuild the draw order.
        var ui = root.World.Get<UiSystem>();
        return
        [
            .. ui.Snapshot().Where(place => place.Node.Rect is not null && place.Tint.A > 0 && place.Node.IsWithin(root))
                .SelectMany(place => TextFaults(place).Concat(LayoutFaults(place.Node)).Concat(ControlFaults(ui, place))
                    .Select(fault => $"{place.Node.Path}: {fault}")),
        ];
    }

    private static IEnumerable<string> TextFaults(Placement place)
    {
        if (place.Node.Get<Text>() is not { IsRunning: true, Value.Length: > 0 } text)
            yield break;

        if (text.Overflows)
            yield return $"the text \"{text.Value}\" overflows its box of {text.Rect.Size.X:0} x {text.Rect.Size.Y:0}";

        // The length of the transform's second row is its vertical scale, which rotation leaves
        // alone: a size of 30 under a scale of 0.5 counts as 15 and is reported. Letters of 2
        // units or less are passed over.
        float letters = text.ShownSize * new Vector2(place.Flat.M21, place.Flat.M22).Length();
        if (letters is > Slack and < LeastLetters)
            yield return $"the text \"{text.Value}\" has letters of only {letters:0.0} units";

        var bounds = place.Bounds(text.Rect);
        var inner = new ScreenRect(bounds.Min + new Vector2(Slack), bounds.Max - new Vector2(Slack));
        // Only a text that is partly on the screen counts here; one wholly outside has an empty
        // intersection. A text under a narrower clip is left out.
        if (place.Clip == ScreenRect.Whole && inner.Intersect(ScreenRect.Whole) is { IsEmpty: false } shown && shown != inner)
            yield return $"the text \"{text.Value}\" runs off the screen";

        if (text.MissingCharacters is { Length: > 0 } missing)
            yield return $"no font has the characters \"{missing}\"";
    }

    private static IEnumerable<string> LayoutFaults(Node node)
    {
        // A box that clips may hold more than it shows, so its children are not measured.
        if (node.Get<Layout>() is null || node.Rect is not { Clips: false } box)
            yield break;

        foreach (var child in node.Children.Select(child => child.Rect).OfType<UiRect>().Where(child => child.Flows))
        {
            // Taking off the anchored position gives the place without the child's own offset, so
            // a child that was shifted by it is not reported.
            var home = child.Node.LocalPosition.XY() - child.AnchoredPosition;
            // Takes the worse side on each axis, margins included. With the box ending at 100, a
            // child ending at 98 with a margin of 5 sticks out by 3, which is over the slack.
            var excess = Vector2.Max(box.Min - (home + child.Min - child.Margin.Min), home + child.Max + child.Margin.Max - box.Max);
            if (MathF.Max(excess.X, excess.Y) > Slack)
            {
                yield return $"its child {child.Node.Name} sticks out by {MathF.Max(excess.X, excess.Y):0} units";
                yield break;
            }
        }
    }

    /// <summary>
    /// Compares sizes only, not where the bounds lie.
    /// </summary>
    private static bool FillsScreen(ScreenRect bounds) =>
        bounds.Max.X - bounds.Min.X >= Screen.Width - Slack && bounds.Max.Y - bounds.Min.Y >= Screen.Height - Slack;

    private static IEnumerable<string> ControlFaults(UiSystem ui, Placement place)
    {
        if (place.Node.Get<Control>() is not { IsRunning: true, Interactable: true } control || !place.Touchable)
            yield break;

        var bounds = place.Bounds(control.Rect);
        // Hits come topmost first, so stopping at the node leaves those above it. An image there
        // that fills the screen is taken for a dialog's backdrop, and what it covers is no fault.
        bool isUnderDialog = ui.HitAll(bounds.Center).TakeWhile(hit => hit != place.Node)
            .Any(hit => hit.Get<Image>() is not null && ui.ScreenBounds(hit) is { } sheet && FillsScreen(sheet));
        // A control whose middle is clipped inside a scroll view can be scrolled to, so it is not
        // reported.
        bool isScrolledAway = !place.Clip.Contains(bounds.Center) && place.Node.GetInParents<ScrollView>() is not null;
        if (FillsScreen(bounds) || isUnderDialog || isScrolledAway)
            yield break;

        // A control partly covered passes as long as TapPoint finds one free spot. The cover named
        // is whatever is topmost at the middle, or a clip when nothing is hit there.
        if (!ScreenRect.Whole.Contains(bounds.Center))
        {
            yield return "the button is off screen";
        }
        else if (ui.TapPoint(place.Node) is null)
        {
            string cover = ui.HitTest(bounds.Center)?.Path ?? "a clip";
            yield return bounds.IsEmpty ? "the button has no size" : $"the button is covered by {cover}";
        }
    }
}
