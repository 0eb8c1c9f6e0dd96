namespace Grimlet.Engine;

public sealed partial class UiSystem
{
    /// <summary>The topmost node that stops the pointer at a screen point; none if the pointer reaches the scene there.</summary>
    public Node? HitTest(Vector2 point) => Topmost(_order.Rebuild(_canvases), point);

    /// <summary>Every node that would stop the pointer at a screen point, topmost first.</summary>
    public List<Node> HitAll(Vector2 point)
    {
        var hits = new List<Node>();
        foreach (ref readonly var place in _order.Rebuild(_canvases))
        {
            if (place.IsHit(point))
                hits.Insert(0, place.Node);
        }

        return hits;
    }

    /// <summary>The node whose handlers a tap at a screen point would go to.</summary>
    public Node? TapTarget(Vector2 point) => PointerRouter.PressTarget(HitTest(point));

    /// <summary>Whether a press at a screen point would count now, and not be taken for one too many.</summary>
    public bool TakesPress(Vector2 point) => !_router.IsStray(point, HitTest(point));

    /// <summary>The box on the screen around a widget, clipped or not; none while it is not shown.</summary>
    public ScreenRect? ScreenBounds(Node widget) => Find(widget) is { } place && widget.Rect is { } rect ? place.Bounds(rect) : null;

    /// <summary>What the player can see: neither clipped away nor behind a button, a plate or a dialog's backdrop.</summary>
    public HashSet<Node> InSight()
    {
        var order = _order.Rebuild(_canvases);
        var seen = new HashSet<Node>();
        for (int index = 0; index < order.Length; index++)
        {
            var place = order[index];
            if (place.Tint.A > 0 && place.Node.Rect is { } rect && place.Bounds(rect).Intersect(place.Clip) is { IsEmpty: false } box
                && !IsCovered(box.Center, order[(index + 1)..]))
            {
                seen.Add(place.Node);
            }
        }

        return seen;
    }

    /// <summary>A screen point at which a tap lands on the widget or within it; none if it is hidden, clipped away or covered.</summary>
    public Vector2? TapPoint(Node widget)
    {
        if (Find(widget) is not { } place || widget.Rect is not { } rect
            || place.Bounds(rect).Intersect(place.Clip) is not { IsEmpty: false } box)
        {
            return null;
        }

        // The middle first; then further out, since a backdrop's middle is under its popup and a card's may be under its button.
        ReadOnlySpan<float> steps = [0.5f, 0.25f, 0.75f, 0.02f, 0.98f];
        var order = _order.Rebuild(_canvases);
        var wanted = PointerRouter.PressTarget(widget);
        foreach (float y in steps)
        {
            foreach (float x in steps)
            {
                var point = box.Min + ((box.Max - box.Min) * new Vector2(x, y));
                if (Topmost(order, point) is { } hit && (wanted is null ? hit.IsWithin(widget) : PointerRouter.PressTarget(hit) == wanted))
                    return point;
            }
        }

        return null;
    }

    /// <summary>A screen point in the space of a node on a canvas.</summary>
    public Vector2 ScreenToLocal(Node node, Vector2 point) =>
        Matrix3x2.Invert(new Placement(node, ToScreen(node)).Flat, out var fromScreen) ? Vector2.Transform(point, fromScreen) : default;

    /// <summary>Where a node on a canvas is on the screen.</summary>
    public Vector2 PositionOnScreen(Node node) => ToScreen(node).Translation.XY();

    /// <summary>The shown nodes back to front, as a copy.</summary>
    internal Placement[] Snapshot() => [.. _order.Rebuild(_canvases)];

    private static Node? Topmost(ReadOnlySpan<Placement> order, Vector2 point)
    {
        for (int index = order.Length - 1; index >= 0; index--)
        {
            if (order[index].IsHit(point))
                return order[index].Node;
        }

        return null;
    }

    private static bool IsCovered(Vector2 point, ReadOnlySpan<Placement> above)
    {
        foreach (ref readonly var place in above)
        {
            if (place.Tint.A > 0 && place.Node.Get<Image>() is { IsRunning: true, Alpha: > 0.5f } image
                && (image.Sprite is null || image.Rect.StopsPointer) && place.Bounds(image.Rect).Intersect(place.Clip).Contains(point))
            {
                return true;
            }
        }

        return false;
    }

    private static Matrix4x4 ToScreen(Node node)
    {
        node.Rect?.Settle();
        if (node.Get<Canvas>() is { IsRoot: true } canvas)
            return canvas.ToScreen() ?? default;

        return node.Parent is null ? node.ToParent : node.ToParent * ToScreen(node.Parent);
    }

    private Placement? Find(Node node)
    {
        foreach (ref readonly var place in _order.Rebuild(_canvases))
        {
            if (place.Node == node)
                return place;
        }

        return null;
    }
}
