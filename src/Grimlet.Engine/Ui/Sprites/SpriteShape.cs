/*
 * Parses one line of text into a path, a paint and a set of placements, and draws them. The
 * constructor does all the parsing, and painting changes none of the fields. `PaintSilhouette`
 * draws the grown form for the outline of the whole sprite, while `Paint` draws the shape itself
 * over its optional edge. Both end in `Draw`, which repeats the path once for each matrix in
 * `_copies`.
 */
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>One line of a sprite's <c>shapes</c>: <c>PAINT OUTLINE; option; option</c>.</summary>
internal sealed class SpriteShape
{
    private readonly ShapePaint _paint;
    private readonly SKPath _path;
    private readonly SKRect _bounds;
    private readonly List<SKMatrix> _copies = [SKMatrix.Identity];
    private float _lineWidth;
    private SKColor _edgeColor;
    private float _edgeWidth;
    private bool _bare;
    private SKBlendMode _blend = SKBlendMode.SrcOver;

    public SpriteShape(string line, Vector2 spriteSize, Func<string, SKColor?> roles)
    {
        string[] clauses = line.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // Only the first space splits the clause: "ui_gold circle 32 32 20" gives the paint
        // "ui_gold" and the outline "circle 32 32 20". A paint therefore cannot contain a space.
        if (clauses.FirstOrDefault()?.Split(' ', 2, StringSplitOptions.TrimEntries) is not [var paint, var outline])
            throw new FormatException("a shape is a colour followed by an outline, such as 'ui_gold circle 32 32 20'");

        _paint = new ShapePaint(paint, roles);
        _path = ShapePaths.Parse(outline);
        // Measured before any copying; the copies move the canvas instead, so a paint laid out by
        // these bounds moves and turns with each copy.
        _bounds = _path.TightBounds;
        foreach (string option in clauses.Skip(1))
            ReadOption(option, spriteSize / 2, roles);
    }

    /// <summary>Whether it paints only inside the shapes before it, or erases them.</summary>
    public bool ActsOnOthers => _blend != SKBlendMode.SrcOver;

    /// <summary>Draws the shape's share of the outline that runs around the whole sprite.</summary>
    public void PaintSilhouette(SKCanvas canvas, SKColor color, float width)
    {
        // The edge already reaches beyond the shape by its own width, so the outline must start
        // from there to stay visible.
        if (!_bare && _blend == SKBlendMode.SrcOver)
            PaintGrown(canvas, color, width + _edgeWidth);
    }

    public void Paint(SKCanvas canvas)
    {
        // The edge goes first, so that the shape then covers its inner part.
        if (_edgeWidth > 0)
            PaintGrown(canvas, _edgeColor, _edgeWidth);

        using var paint = _paint.Create(_bounds);
        paint.BlendMode = _blend;
        Draw(canvas, paint, _lineWidth > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, _lineWidth);
    }

    private void PaintGrown(SKCanvas canvas, SKColor color, float by)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        // A stroke alone would leave the middle of a filled shape hollow.
        if (_lineWidth <= 0)
            Draw(canvas, paint, SKPaintStyle.Fill, 0);

        // A stroke is centred on the path, so growing by some width on both sides takes twice
        // that: a line of 4 grown by 3 is 10 wide.
        Draw(canvas, paint, SKPaintStyle.Stroke, _lineWidth + (by * 2));
    }

    private void Draw(SKCanvas canvas, SKPaint paint, SKPaintStyle style, float width)
    {
        paint.Style = style;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        foreach (var copy in _copies)
        {
            // Without the restore, each matrix would pile up on the one before.
            canvas.Save();
            canvas.Concat(in copy);
            canvas.DrawPath(_path, paint);
            canvas.Restore();
        }
    }

    private void ReadOption(string option, Vector2 centre, Func<string, SKColor?> roles)
    {
        SKMatrix Turn(float degrees) => SKMatrix.CreateRotationDegrees(degrees, centre.X, centre.Y);

        // Each pattern fixes the number of words, so an option with a missing or extra word also
        // ends in the error below.
        switch (option.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["line", var width]:
                _lineWidth = ShapePaths.Number(width);
                break;
            case ["edge", var color, var width]:
                _edgeColor = ShapePaint.ParseColor(color, roles);
                _edgeWidth = ShapePaths.Number(width);
                break;
            case ["turn", var degrees]:
                Copy([Turn(ShapePaths.Number(degrees))]);
                break;
            case ["move", var x, var y]:
                Copy([SKMatrix.CreateTranslation(ShapePaths.Number(x), ShapePaths.Number(y))]);
                break;
            case ["around", var times]:
                int count = (int)ShapePaths.Number(times);
                // "around 6" places copies at 0, 60, 120, 180, 240 and 300 degrees.
                Copy([.. Enumerable.Range(0, count).Select(index => Turn(index * 360f / count))]);
                break;
            case ["mirror"]:
                // The identity keeps the original beside its reflection across the vertical line
                // through the centre.
                Copy([SKMatrix.Identity, SKMatrix.CreateScale(-1, 1, centre.X, centre.Y)]);
                break;
            case ["bare"]:
                _bare = true;
                break;
            case ["inside"]:
                _blend = SKBlendMode.SrcATop;
                break;
            case ["erase"]:
                // What is removed depends on the paint's alpha, not its colour.
                _blend = SKBlendMode.DstOut;
                break;
            default:
                throw new FormatException(
                    $"'{option}' is no option; there are line W, edge COLOR W, turn DEG, move X Y, around N, mirror, bare, inside, erase");
        }
    }

    private void Copy(SKMatrix[] placements)
    {
        // Each new placement applies after the existing ones, so order matters: "move 0 -20;
        // around 6" makes a ring, while the reverse shifts six turned copies together. Counts
        // multiply, so a "mirror" after that gives 12. The array must be complete before the list
        // it reads from is cleared.
        var copies = placements.SelectMany(placement => _copies.Select(copy => copy.PostConcat(placement))).ToArray();
        _copies.Clear();
        _copies.AddRange(copies);
    }
}
