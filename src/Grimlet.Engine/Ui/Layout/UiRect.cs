namespace Grimlet.Engine;

/// <summary>
/// A node's rectangle on a canvas, in canvas units with y up. The node's origin is the rectangle's pivot. Sizes and positions,
/// the node's included, can be read at any time: reading them first settles any layout that is due.
/// </summary>
public sealed partial class UiRect : Component
{
    private Length _width;
    private Length _height;
    private Anchor? _anchor;
    private Anchor _pivot = Engine.Anchor.Center;
    private Insets _margin;
    private Vector2 _offset;
    private Vector2 _minSize;
    private Vector2 _maxSize = new(float.PositiveInfinity);
    private float _share = 1;

    /// <summary>A number, <c>fit</c> (the default) or <c>fill</c>.</summary>
    [NodeKey("width")]
    public Length Width { get => _width; set => Change(ref _width, value); }

    /// <summary>A number, <c>fit</c> (the default) or <c>fill</c>.</summary>
    [NodeKey("height")]
    public Length Height { get => _height; set => Change(ref _height, value); }

    /// <summary>The side or corner of its parent that it sits against. A child with one is left out of its parent's layout.</summary>
    [NodeKey("anchor")]
    public Anchor? Anchor { get => _anchor; set => Change(ref _anchor, value); }

    /// <summary>Where the node's origin is: what it turns and scales about.</summary>
    [NodeKey("pivot")]
    public Anchor Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>Room kept free around it.</summary>
    [NodeKey("margin")]
    public Insets Margin { get => _margin; set => Change(ref _margin, value); }

    /// <summary>Its weight when siblings in a row or column fill the same room.</summary>
    [NodeKey("share")]
    public float Share { get => _share; set => Change(ref _share, value); }

    /// <summary>The narrowest it gets when it fits its content.</summary>
    [NodeKey("minWidth")]
    public float MinWidth { get => _minSize.X; set => Change(ref _minSize.X, value); }

    /// <summary>The lowest it gets when it fits its content.</summary>
    [NodeKey("minHeight")]
    public float MinHeight { get => _minSize.Y; set => Change(ref _minSize.Y, value); }

    /// <summary>The widest it gets when it fits its content.</summary>
    [NodeKey("maxWidth")]
    public float MaxWidth { get => _maxSize.X; set => Change(ref _maxSize.X, value); }

    /// <summary>The highest it gets when it fits its content.</summary>
    [NodeKey("maxHeight")]
    public float MaxHeight { get => _maxSize.Y; set => Change(ref _maxSize.Y, value); }

    /// <summary>Whatever is below it shows, and can be touched, only inside it.</summary>
    [NodeKey("clip")]
    public bool Clips { get; set; }

    /// <summary>Whether it stops the pointer. Unset, it does when a component on its node handles pointer events.</summary>
    [NodeKey("touch")]
    public bool? Touchable { get; set; }

    /// <summary>How far it is from where its anchor, or its parent's layout, puts it. A layout takes it back when it next runs.</summary>
    [NodeKey("at")]
    public Vector2 AnchoredPosition
    {
        get
        {
            Settle();
            return _offset;
        }

        set
        {
            _offset = value;
            Node.PlaceByLayout(_home + _offset);
        }
    }

    /// <summary>Its size as laid out. Setting it fixes both sides.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return _size;
        }

        set => Lengths = new Lengths(value.X, value.Y);
    }

    /// <summary>Its bottom left corner in the node's own space.</summary>
    public Vector2 Min => -Size * _pivot.Point();

    /// <summary>Its top right corner in the node's own space.</summary>
    public Vector2 Max => Min + _size;

    /// <summary>How a control on its node wants to be drawn at present.</summary>
    internal ControlLook Look { get; set; } = ControlLook.Normal;

    /// <summary>
    /// The size and opacity that it is drawn with during an entrance. The node itself stays at rest, so code can measure it.
    /// </summary>
    internal (float Scale, float Alpha) Entrance { get; set; } = (1, 1);

    /// <summary>When it last came into view, in <see cref="Time.UnscaledElapsed"/>.</summary>
    internal double ShownAt { get; private set; }

    internal bool StopsPointer => Touchable ?? Node.Get<IPointerHandler>() is not null;

    /// <summary>Width and height at once.</summary>
    [NodeKey("size")]
    private Lengths Lengths { get => new(Width, Height); set => (Width, Height) = value; }

    public bool Contains(Vector2 localPoint) => new ScreenRect(Min, Max).Contains(localPoint);

    protected override void OnEnable() => ShownAt = Time.UnscaledElapsed;

    private void Change<T>(ref T setting, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(setting, value))
        {
            setting = value;
            MarkDirty();
        }
    }
}
