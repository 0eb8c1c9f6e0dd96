namespace Grimlet.Engine;

// A change marks the rectangle and all above it. Settling then walks down from the top, into marked or resized rectangles only.
public sealed partial class UiRect
{
    private bool _dirty = true;
    private bool _placing;
    private Vector2 _size;
    private Vector2 _home;
    private int _layoutFrame = -1;
    private (Node? From, Vector2 Size)? _lifted;
    private float? _preferredWidth;
    private (float ForWidth, float Height)? _preferredHeight;

    /// <summary>Counts the times its children were laid out.</summary>
    internal int LayoutCount { get; private set; }

    /// <summary>Whether a layout on its parent gives it a place.</summary>
    internal bool Flows => _anchor is null && Node.Active;

    /// <summary>The size from the last layout, for code that runs during one.</summary>
    internal Vector2 LaidOutSize => _size;

    private UiRect? ParentRect => IsScreen ? null : Node.Parent?.Rect;

    private bool IsScreen => Node.Get<Canvas>() is { Space: CanvasSpace.Screen, IsRoot: true };

    /// <summary>Says that what it holds has changed size.</summary>
    internal void MarkDirty()
    {
        for (var rect = this; rect is not null; rect = rect.Node.Parent?.Rect)
        {
            rect._dirty = true;
            rect._preferredWidth = null;
            rect._preferredHeight = null;
        }
    }

    /// <summary>Runs whatever layout is due in the tree of rectangles that this one is part of.</summary>
    internal void Settle()
    {
        var top = this;
        while (top.ParentRect is { } parent)
            top = parent;

        if (!top._dirty || top._placing)
            return;

        top._placing = true;
        if (top.IsScreen)
            top.Resize(Screen.Size);
        else
            top.PlaceByAnchor(-Screen.Size / 2, Screen.Size);

        top._placing = false;
    }

    /// <summary>The node was moved by hand, so that is where the rectangle now wants to be.</summary>
    internal void OnNodeMoved(Vector2 localPosition)
    {
        Settle();
        _offset = localPosition - _home;

        // A layout that is due in this frame has the last word, even if reading a position has made it run early.
        if (Flows && ParentRect is { } parent && parent._layoutFrame == Time.Frame && parent.Node.Get<Layout>() is not null)
            parent.MarkDirty();
    }

    /// <summary>Moved to another parent without moving on screen, it also keeps its size until it is put back.</summary>
    internal void BeforeMoveTo(Node? parent, bool keepsPlace)
    {
        bool lifted = keepsPlace && parent?.Rect is not null && ParentRect is not null && _lifted?.From != parent;
        _lifted = lifted ? _lifted ?? (Node.Parent, Size) : null;
        ParentRect?.MarkDirty();
    }

    /// <summary>Its width when it is not told to fill.</summary>
    internal float WantedWidth(float room = float.PositiveInfinity)
    {
        if (_width.Mode == Sizing.Fixed)
            return _width.Units;

        _preferredWidth ??= Content()?.PreferredWidth ?? WidestChild();
        return MathF.Max(MathF.Min(_preferredWidth.Value, MathF.Min(_maxSize.X, room)), _minSize.X);
    }

    internal float WantedHeight(float width)
    {
        if (_height.Mode == Sizing.Fixed)
            return _height.Units;

        if (_preferredHeight?.ForWidth != width)
            _preferredHeight = (width, Content()?.PreferredHeight(width) ?? HighestChild(width));

        return MathF.Max(MathF.Min(_preferredHeight.Value.Height, _maxSize.Y), _minSize.Y);
    }

    /// <summary>Its width in a place so wide, which has to hold its margins too.</summary>
    internal float WidthIn(float place)
    {
        float room = MathF.Max(place - _margin.Total.X, 0);
        return _width.IsFill ? room : WantedWidth(room);
    }

    internal float HeightIn(float place, float width) => _height.IsFill ? MathF.Max(place - _margin.Total.Y, 0) : WantedHeight(width);

    /// <summary>Gives it the place that its parent's layout chose; <paramref name="corner"/> is its bottom left.</summary>
    internal void PlaceInLayout(Vector2 corner, Vector2 size)
    {
        _offset = Vector2.Zero;
        Place(corner, size);
    }

    private void PlaceByAnchor(Vector2 areaCorner, Vector2 area)
    {
        // A caption may be wider than the icon it hangs from, so only the screen limits a width that fits.
        float width = _width.IsFill ? WidthIn(area.X) : WantedWidth(Content() is Text ? Screen.Width : float.PositiveInfinity);
        var size = _lifted?.Size ?? new Vector2(width, HeightIn(area.Y, width));
        var spare = area - _margin.Total - size;
        Place(areaCorner + _margin.Min + (spare * (_anchor ?? Engine.Anchor.Center).Point()), size);
    }

    private void Place(Vector2 corner, Vector2 size)
    {
        _home = corner + (size * _pivot.Point());
        Node.PlaceByLayout(_home + _offset);
        Resize(size);
    }

    private void Resize(Vector2 size)
    {
        if (!_dirty && size == _size)
            return;

        _size = size;
        _dirty = false;
        _layoutFrame = Time.Frame;
        LayoutCount++;
        var corner = -size * _pivot.Point();
        var layout = Node.Get<Layout>();
        layout?.Arrange(corner, size);
        for (int index = 0; index < Node.Children.Count; index++)
        {
            if (Node.Children[index].Rect is { IsScreen: false } child && (layout is null || !child.Flows))
                child.PlaceByAnchor(corner, size);
        }
    }

    private IContentSize? Content() => Node.Get<Layout>() ?? Node.Get<Graphic>()?.Content;

    private float WidestChild()
    {
        float widest = 0;
        for (int index = 0; index < Node.Children.Count; index++)
        {
            if (Node.Children[index] is { Active: true, Rect: { } child })
                widest = MathF.Max(widest, child.WantedWidth() + child._margin.Total.X);
        }

        return widest;
    }

    private float HighestChild(float width)
    {
        float highest = 0;
        for (int index = 0; index < Node.Children.Count; index++)
        {
            if (Node.Children[index] is { Active: true, Rect: { } child })
                highest = MathF.Max(highest, child.WantedHeight(child.WidthIn(width)) + child._margin.Total.Y);
        }

        return highest;
    }
}
