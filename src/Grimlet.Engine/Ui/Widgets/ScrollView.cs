namespace Grimlet.Engine;

/// <summary>
/// Slides its content within the content's parent, by drag, fling and wheel, never past the ends. Disabled, it stands still.
/// </summary>
public sealed class ScrollView : Widget, IDraggable, IWheelHandler
{
    private const float UnitsPerNotch = 180;

    /// <summary>A fling loses speed at this rate, per second, and so travels its first speed divided by it.</summary>
    private const float FlingFriction = 3.5f;

    private const float WheelFriction = 18;
    private const float RestSpeed = 6;
    private const float ShortestThumb = 60;

    /// <summary>What shows how far it has scrolled, for a column.</summary>
    [Tunable]
    private Image? _thumb;

    private float _friction = FlingFriction;
    private float _lastOffset;

    /// <summary>Raised in each frame in which the content has moved.</summary>
    public event Action? Scrolled;

    /// <summary>What is scrolled. It is anchored to the top of its parent or, in a row, to the left.</summary>
    [Tunable]
    public UiRect Content { get; private set; } = null!;

    /// <summary>Column or row.</summary>
    [Tunable]
    public Flow Flow { get; set; }

    /// <summary>Units a second at which it glides on.</summary>
    public float Velocity { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>The part that shows.</summary>
    public UiRect Viewport => Content.Node.Parent!.Rect!;

    public float MaxOffset => MathF.Max(MathF.Abs(Along(Content.Size)) - MathF.Abs(Along(Viewport.Size)), 0);

    /// <summary>How far it has scrolled from the top, or from the left.</summary>
    public float Offset
    {
        get => Along(Content.AnchoredPosition);
        set => Content.AnchoredPosition = Axis * Math.Clamp(value, 0, MaxOffset);
    }

    /// <summary><see cref="Offset"/> from 0 at the start to 1 at the end.</summary>
    public float Progress { get => Maths.InverseLerp(0, MaxOffset, Offset); set => Offset = value * MaxOffset; }

    /// <summary>The way the content moves as the offset grows.</summary>
    private Vector2 Axis => Flow == Flow.Column ? Vector2.UnitY : -Vector2.UnitX;

    /// <summary>Scrolls a widget of the content to the start of the view (0), its middle (0.5) or its end (1).</summary>
    public void ScrollTo(Node widget, float place = 0)
    {
        var (start, end) = Span(widget);
        Velocity = 0;
        Offset = float.Lerp(start, end - MathF.Abs(Along(Viewport.Size)), place);
    }

    /// <summary>Scrolls no further than it takes to show a widget of the content.</summary>
    public void Reveal(Node widget)
    {
        var (start, end) = Span(widget);
        Velocity = 0;
        Offset = MathF.Min(start, MathF.Max(Offset, end - MathF.Abs(Along(Viewport.Size))));
    }

    bool IDraggable.WantsDrag(in PointerEvent pointer)
    {
        var moved = pointer.Position - pointer.PressPosition;
        return MaxOffset > 0 && MathF.Abs(Along(moved)) >= moved.Length() / 2;
    }

    void IDraggable.OnDragStart(in PointerEvent pointer) => (IsDragged, Velocity, _friction) = (true, 0, FlingFriction);

    void IDraggable.OnDrag(in PointerEvent pointer) => Offset += Along(pointer.Delta);

    void IDraggable.OnDragEnd(in PointerEvent pointer) => IsDragged = false;

    bool IWheelHandler.OnWheel(float notches)
    {
        // A row on a scrolling page leaves the wheel to the page.
        if (MaxOffset <= 0 || (Flow == Flow.Row && Node.Parent?.GetInParents<ScrollView>() is not null))
            return false;

        Velocity = ((Velocity / _friction) - (notches * UnitsPerNotch)) * WheelFriction;
        _friction = WheelFriction;
        return true;
    }

    protected override void OnDisable() => (IsDragged, Velocity) = (false, 0);

    protected override void OnLateUpdate()
    {
        float seconds = Time.UnscaledDelta;
        if (IsDragged)
            Velocity = float.Lerp(Velocity, (Offset - _lastOffset) / seconds, 0.5f);
        else
            Glide(seconds);

        PlaceThumb();
        if (Offset != _lastOffset)
        {
            _lastOffset = Offset;
            Scrolled?.Invoke();
        }
    }

    private void Glide(float seconds)
    {
        float slower = Velocity * MathF.Exp(-_friction * seconds);
        float wanted = Offset + ((Velocity - slower) / _friction);
        Offset = wanted;
        Velocity = Offset == wanted && MathF.Abs(slower) > RestSpeed && !Input.PointerHeld ? slower : 0;
    }

    private void PlaceThumb()
    {
        if (_thumb is null)
            return;

        float track = Viewport.Size.Y;
        float length = MaxOffset > 0 ? MathF.Min(MathF.Max(track * track / Content.Size.Y, ShortestThumb), track) : 0;
        _thumb.Rect.Height = length;
        _thumb.Rect.AnchoredPosition = _thumb.Rect.AnchoredPosition with { Y = -Viewport.Margin.Top - (Progress * (track - length)) };
    }

    private float Along(Vector2 vector) => Vector2.Dot(vector, Axis);

    /// <summary>The distances from the start of the content to a widget's near and far edges.</summary>
    private (float Start, float End) Span(Node widget)
    {
        float origin = MathF.Max(Along(Content.Min), Along(Content.Max));
        float Distance(Vector2 corner) => origin - Along(Content.Node.ToLocalPoint(widget.ToWorldPoint(corner.WithZ())).XY());
        var (a, b) = (Distance(widget.Rect?.Min ?? default), Distance(widget.Rect?.Max ?? default));
        return (MathF.Min(a, b), MathF.Max(a, b));
    }
}
