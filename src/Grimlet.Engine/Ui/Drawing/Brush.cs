namespace Grimlet.Engine;

/// <summary>Adds the quads of one graphic to the UI stream, from the graphic's own space.</summary>
internal readonly struct Brush
{
    private const float Exact = 0.001f;

    private readonly UiStream _stream;
    private readonly Matrix3x2 _toScreen;
    private readonly Color _tint;

    public Brush(DrawList list, in Placement place)
    {
        _stream = list.Ui;
        _toScreen = place.Flat;
        _tint = place.Tint;
        Grey = place.Grey;
        float scale = MathF.Max(new Vector2(_toScreen.M11, _toScreen.M12).Length(), new Vector2(_toScreen.M21, _toScreen.M22).Length());
        PixelsPerUnit = list.PixelScale * RasterScale(scale);
        OnPixels = MathF.Abs(_toScreen.M11 - 1) < Exact && MathF.Abs(_toScreen.M22 - 1) < Exact && MathF.Abs(_toScreen.M12) < Exact;
    }

    /// <summary>The resolution at which to rasterise.</summary>
    public float PixelsPerUnit { get; }

    /// <summary>Whether the graphic is upright and unscaled, so that its bitmaps can match the screen pixel for pixel.</summary>
    public bool OnPixels { get; }

    public bool Grey { get; }

    /// <summary>The nearest point that is a corner of an output pixel, where that makes for a sharper picture.</summary>
    public Vector2 Snap(Vector2 point) =>
        OnPixels ? (Vector2.Round((point + _toScreen.Translation) * PixelsPerUnit) / PixelsPerUnit) - _toScreen.Translation : point;

    /// <summary>The nearest length of whole pixels; nothing that should show shrinks to none.</summary>
    public Vector2 WholePixels(Vector2 size) =>
        OnPixels ? Vector2.Max(Vector2.Round(size * PixelsPerUnit), Vector2.One) / PixelsPerUnit : size;

    public void Box(in Paint paint, Vector2 min, Vector2 max, UvRect uv, Color color) => Box(paint, min, max, uv, color, color);

    public void Box(in Paint paint, Vector2 min, Vector2 max, UvRect uv, Color top, Color bottom)
    {
        if (max.X > min.X && max.Y > min.Y)
        {
            _stream.AddQuad(
                paint,
                Vertex(min, new Vector2(uv.Left, uv.Bottom), bottom),
                Vertex(new Vector2(max.X, min.Y), new Vector2(uv.Right, uv.Bottom), bottom),
                Vertex(max, new Vector2(uv.Right, uv.Top), top),
                Vertex(new Vector2(min.X, max.Y), new Vector2(uv.Left, uv.Top), top));
        }
    }

    public void Triangle(in Paint paint, in QuadVertex a, in QuadVertex b, in QuadVertex c) => _stream.AddTriangle(paint, a, b, c);

    public QuadVertex Vertex(Vector2 point, Vector2 uv, Color color) =>
        new(Vector2.Transform(point, _toScreen), uv, color * _tint);

    /// <summary>Scales are rounded to a few steps, so that a pulse or a pop-in does not rasterise anew in every frame.</summary>
    private static float RasterScale(float scale) =>
        scale is > 0.7f and < 1.25f ? 1 : MathF.Pow(2, Math.Clamp(MathF.Ceiling(MathF.Log2(scale) * 2) / 2, -2, 2));
}
