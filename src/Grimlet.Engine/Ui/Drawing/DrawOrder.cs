/*
 * Flattens the node trees of the root canvases into one list of placements, sorted by canvas
 * order. Rebuild walks each tree depth first, parent before children, and each node passes its
 * transform, tint, clip and flags down by value. A nested canvas with its own order is put off and
 * becomes a layer, a range of _found, that is sorted among the rest. The lists are reused, so the
 * returned span holds only until the next Rebuild.
 */
using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Every shown node of every canvas, back to front: the one order by which they are drawn and, reversed, touched.</summary>
internal sealed class DrawOrder
{
    private readonly List<(int Order, Placement Top)> _waiting = [];
    private readonly List<Placement> _found = [];
    private readonly List<(int Order, int First, int End)> _layers = [];
    private readonly List<Placement> _sorted = [];

    public ReadOnlySpan<Placement> Rebuild(List<Canvas> canvases)
    {
        _found.Clear();
        _layers.Clear();
        foreach (var canvas in canvases)
        {
            if (canvas.IsRoot && canvas.ToScreen() is { } toScreen)
                AddLayers(canvas, toScreen);
        }

        // Layers of one order keep the sequence in which they were found.
        _layers.Sort(static (a, b) => (a.Order, a.First).CompareTo((b.Order, b.First)));
        _sorted.Clear();
        foreach (var (_, first, end) in _layers)
            _sorted.AddRange(CollectionsMarshal.AsSpan(_found)[first..end]);

        return CollectionsMarshal.AsSpan(_sorted);
    }

    private void AddLayers(Canvas root, in Matrix4x4 toScreen)
    {
        root.Rect.Settle();
        _waiting.Clear();
        _waiting.Add((root.SortingOrder, new Placement(root.Node, toScreen)));
        // Visit can append nested canvases to _waiting during this loop, so it goes by index and
        // reads Count anew; a foreach would throw.
        for (int index = 0; index < _waiting.Count; index++)
        {
            int first = _found.Count;
            Visit(_waiting[index].Top);
            _layers.Add((_waiting[index].Order, first, _found.Count));
        }
    }

    /// <summary>
    /// The placement is a copy, so what a group or widget changes reaches its descendants but not
    /// its siblings.
    /// </summary>
    private void Visit(Placement place)
    {
        var node = place.Node;
        if (node.Get<UiGroup>() is { Enabled: true } group)
        {
            // Alphas multiply down the tree: a group at 0.5 inside another at 0.5 shows at 0.25.
            // Grey, once set, and Touchable, once cleared, stay so for everything below.
            place.Tint *= Color.White.WithAlpha(group.Alpha);
            place.Grey |= group.Grey;
            place.Touchable &= group.Touchable;
        }

        if (node.Rect is { } rect)
            AddRect(ref place, rect);
        else
            _found.Add(place);

        for (int index = 0; index < node.Children.Count; index++)
        {
            if (node.Children[index] is { Active: true } child)
                VisitChild(place, child);
        }
    }

    /// <summary>Adds a widget and leaves in <paramref name="place"/> what it hands down to its children.</summary>
    private void AddRect(ref Placement place, UiRect rect)
    {
        var (look, entrance) = (rect.Look, rect.Entrance);
        place.Tint *= new Color(look.Shade, look.Shade, look.Shade, entrance.Alpha);
        place.Grey |= look.Grey;
        // Multiplied from the left, the scale acts in the widget's own space, about its pivot.
        if (entrance.Scale != 1)
            place.ToScreen = Matrix4x4.CreateScale(entrance.Scale) * place.ToScreen;

        // Added before the clip and the sink, so that both affect the children and not the widget
        // itself.
        _found.Add(place);
        if (rect.Clips)
            place.Clip = place.Clip.Intersect(place.Bounds(rect));

        if (look.Sink != 0)
            place.ToScreen = Matrix4x4.CreateTranslation(0, -look.Sink, 0) * place.ToScreen;
    }

    private void VisitChild(in Placement parent, Node child)
    {
        // Below a plain node no parent rectangle lays this one out, so it is settled here, before
        // its size is read.
        if (parent.Node.Rect is null)
            child.Rect?.Settle();

        var place = parent with { Node = child, ToScreen = child.ToParent * parent.ToScreen };
        switch (child.Get<Canvas>())
        {
            case { Enabled: false }:
                break;
            // Keeps the inherited transform and tint but drops the clip, so it can show outside a
            // clipping ancestor.
            case { OverrideSorting: true } nested:
                _waiting.Add((nested.SortingOrder, place with { Clip = ScreenRect.Whole }));
                break;
            default:
                Visit(place);
                break;
        }
    }
}
