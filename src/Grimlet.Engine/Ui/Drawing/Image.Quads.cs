/*
 * Turns an image into quads or triangles for the brush, in units around the widget's pivot with y
 * upwards. Draw picks the sprite for the current state, then takes one of two paths. A sliced
 * sprite that does not fill radially goes to DrawSliced, which lays out nine boxes in the filled
 * part. Everything else is fitted and snapped, then goes to DrawWhole, which crops it to the fill
 * or hands a partial dial to DrawSector.
 */
namespace Grimlet.Engine;

public sealed partial class Image
{
    /// <summary>
    /// In units, compared with the shorter side; up to this a box or soft sprite is rounded as a
    /// line, not as an area.
    /// </summary>
    private const float ThickestLine = 8;

    private bool IsRadial => FillFrom is FillFrom.Clockwise or FillFrom.CounterClockwise;

    internal override void Draw(in Brush brush)
    {
        var size = Rect.LaidOutSize;
        if (_fill <= 0 || size.X <= 0 || size.Y <= 0 || (_sprite is null && OwnColor is null))
            return;

        var plate = StandIn ?? _sprite;
        var sprite = State switch
        {
            ControlState.Pressed => plate?.Pressed ?? plate,
            ControlState.Disabled => plate?.Disabled ?? plate,
            _ => plate,
        };
        var paint = new Paint(null, Blend, Grey || brush.Grey);
        // The pivot is the origin: a 100 by 40 image with a centred pivot starts at (-50, -20).
        var min = -size * Rect.Pivot.Point();
        if (sprite is { IsSliced: true } && !IsRadial)
        {
            var (from, to) = FilledPart();
            // The fill shortens the rectangle instead of cropping the picture, so a bar 200 wide
            // at 0.25 is 50 wide and still has both end borders.
            DrawSliced(brush, paint, sprite, min + (size * from), size * (to - from));
            return;
        }

        if (sprite is { Soft: false, IsSliced: false } && !Stretch)
        {
            // The smaller ratio keeps the whole sprite inside: 100 by 50 in a square of 80 scales
            // by 0.8 to 80 by 40, and is moved up 20 to stay centred.
            var fitted = sprite.Size * MathF.Min(size.X / sprite.Size.X, size.Y / sprite.Size.Y);
            (min, size) = (min + ((size - fitted) / 2), fitted);
        }

        // Two areas that meet stay joined if both round that edge. A drawing or a thin line rather keeps its size wherever it goes.
        var corner = brush.Snap(min);
        bool isArea = sprite is null or { Soft: true } && MathF.Min(size.X, size.Y) > ThickestLine;
        // At one pixel per unit and no translation, an area from 0.4 to 10.6 snaps to edges 0 and
        // 11 and is 11 wide, while a drawing of that size, 10.2, stays 10 wide.
        size = isArea ? brush.Snap(min + size) - corner : brush.WholePixels(size);
        DrawWhole(brush, paint with { Bitmap = sprite?.GetBitmap(size * brush.PixelsPerUnit) }, corner, size);
    }

    private void DrawWhole(in Brush brush, in Paint paint, Vector2 min, Vector2 size)
    {
        if (IsRadial && _fill < 1)
        {
            DrawSector(brush, paint, min, size);
            return;
        }

        var (from, to) = FilledPart();
        // Texture coordinates run down from the top while y runs up, hence the 1 minus: a quarter
        // filled from the bottom uses 0.75 to 1.
        brush.Box(paint, min + (size * from), min + (size * to), new UvRect(from.X, 1 - to.Y, to.X, 1 - from.Y), Color);
    }

    /// <summary>The corners of what shows, as fractions of the whole.</summary>
    private (Vector2 From, Vector2 To) FilledPart() => FillFrom switch
    {
        FillFrom.Left => (Vector2.Zero, new Vector2(_fill, 1)),
        FillFrom.Right => (new Vector2(1 - _fill, 0), Vector2.One),
        FillFrom.Bottom => (Vector2.Zero, new Vector2(1, _fill)),
        FillFrom.Top => (new Vector2(0, 1 - _fill), Vector2.One),
        _ => (Vector2.Zero, Vector2.One),
    };

    private void DrawSliced(in Brush brush, Paint paint, Sprite sprite, Vector2 min, Vector2 size)
    {
        size = brush.WholePixels(size);
        min = brush.Snap(min);

        // In a rectangle too small for the borders the whole sprite is drawn smaller, so that corners keep their shape.
        var room = size / Vector2.Max(sprite.Border.Total, Vector2.One);
        // With borders totalling 40 in a width of 20, room is 0.5 and the resolution halves. The
        // cap of 1 keeps a large rectangle from enlarging the corners.
        float pixelsPerUnit = brush.PixelsPerUnit * MathF.Min(1, MathF.Min(room.X, room.Y));
        var bitmap = sprite.GetBitmap(sprite.Size * pixelsPerUnit);
        var texels = new Vector2(bitmap.Width, bitmap.Height);
        // Low is held to half the size and high to what low leaves, so the grid lines below never
        // cross, even after rounding up to a whole pixel.
        var low = Vector2.Min(brush.WholePixels(sprite.Border.Min * pixelsPerUnit / brush.PixelsPerUnit), size / 2);
        var high = Vector2.Min(brush.WholePixels(sprite.Border.Max * pixelsPerUnit / brush.PixelsPerUnit), size - low);
        var wanted = sprite.Size * pixelsPerUnit;
        // Turns units into fractions of the bitmap. A bitmap within a texel of the wanted size is
        // measured by its real size, so that borders fall on texels; one of another size is
        // measured by the wanted size, which keeps the borders' proportions.
        var toUv = new Vector2(brush.PixelsPerUnit) / (Vector2.Distance(wanted, texels) < 1 ? texels : wanted);

        // Four grid lines for each axis, packed as vectors; a cell takes x by column and y by row,
        // from the bottom left. Cells without area are dropped by Box.
        ReadOnlySpan<Vector2> points = [min, min + low, min + size - high, min + size];
        ReadOnlySpan<Vector2> uvs = [Vector2.Zero, low * toUv, Vector2.One - (high * toUv), Vector2.One];
        paint = paint with { Bitmap = bitmap };
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var uv = new UvRect(uvs[column].X, 1 - uvs[row + 1].Y, uvs[column + 1].X, 1 - uvs[row].Y);
                var to = new Vector2(points[column + 1].X, points[row + 1].Y);
                brush.Box(paint, new Vector2(points[column].X, points[row].Y), to, uv, Color);
            }
        }
    }

    private void DrawSector(in Brush brush, in Paint paint, Vector2 min, Vector2 size)
    {
        const float Eighth = 0.125f;
        // A fan around the centre. The square's corners lie at odd eighths of a turn, so with
        // steps of an eighth no triangle cuts one off. A fill of 0.3 gives three triangles, the
        // last from 0.25 to 0.3.
        for (float turn = 0; turn < _fill; turn += Eighth)
        {
            brush.Triangle(
                paint,
                Corner(brush, min, size, new Vector2(0.5f)),
                Corner(brush, min, size, EdgePoint(turn)),
                Corner(brush, min, size, EdgePoint(MathF.Min(turn + Eighth, _fill))));
        }
    }

    private QuadVertex Corner(in Brush brush, Vector2 min, Vector2 size, Vector2 fraction) =>
        brush.Vertex(min + (size * fraction), new Vector2(fraction.X, 1 - fraction.Y), Color);

    /// <summary>Where the clock's hand meets the edge of the unit square after that share of a turn.</summary>
    private Vector2 EdgePoint(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau * (FillFrom == FillFrom.Clockwise ? 1 : -1));
        // Dividing by the larger component pushes the point from the circle out to the square:
        // clockwise, 0 gives (0.5, 1) and an eighth gives (1, 1).
        return new Vector2(0.5f) + (new Vector2(sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos))));
    }
}
