using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>A glyph's picture in the atlas. <c>Min</c> and <c>Max</c> are pixels from the pen, y up; a blank has no page.</summary>
internal readonly record struct GlyphImage(Bitmap? Page, UvRect Uv, Vector2 Min, Vector2 Max);

/// <summary>White glyphs packed on shelves, each rasterised for the exact pixel size it is drawn at.</summary>
internal sealed class GlyphAtlas
{
    /// <summary>How many positions within a pixel a glyph is rasterised for, which keeps letter spacing even in small text.</summary>
    public const int Phases = 3;

    /// <summary>So large that all texts on a screen usually share one page, and with it a draw call.</summary>
    private const int PageSide = 2048;

    private const int MostPages = 6;
    private const float LargestPixelSize = 320;
    private const float StepsPerPixel = 4;

    private readonly Dictionary<(FontFace Face, ushort Id, int Size, int Grow, int Phase), GlyphImage> _images = [];
    private Bitmap? _page;
    private int _pageCount;
    private int _x;
    private int _y;
    private int _shelfHeight;

    /// <param name="glyph">What to draw.</param>
    /// <param name="pixelSize">The height of an em.</param>
    /// <param name="grow">Pixels by which the glyph is fattened, for outlines.</param>
    /// <param name="phase">The part of a pixel, in <see cref="Phases"/>, by which it is shifted to the right.</param>
    public GlyphImage Get(Glyph glyph, float pixelSize, float grow, int phase)
    {
        if (pixelSize > LargestPixelSize)
        {
            float excess = pixelSize / LargestPixelSize;
            var largest = Get(glyph, LargestPixelSize, grow / excess, 0);
            return largest with { Min = largest.Min * excess, Max = largest.Max * excess };
        }

        var key = (glyph.Face, glyph.Id, Size: Steps(pixelSize), Grow: Steps(grow), phase);
        if (!_images.TryGetValue(key, out var image))
        {
            image = Add(glyph, key.Size / StepsPerPixel, key.Grow / StepsPerPixel, phase / (float)Phases);
            _images[key] = image;
        }

        return image;
    }

    private static int Steps(float pixels) => (int)MathF.Round(pixels * StepsPerPixel);

    private GlyphImage Add(Glyph glyph, float pixelSize, float grow, float shift)
    {
        using var outline = glyph.Face.Outline(glyph.Id);
        if (outline is null || outline.IsEmpty || pixelSize <= 0)
            return default;

        float scale = pixelSize / FontFace.Em;
        var toPixels = SKMatrix.CreateScaleTranslation(scale, scale, shift, 0);
        var box = SKRectI.Ceiling(SKRect.Inflate(toPixels.MapRect(outline.Bounds), grow + 1, grow + 1), outwards: true);
        var (page, x, y) = Reserve(box.Width, box.Height);
        Raster.Paint(page, SKRectI.Create(x, y, box.Width, box.Height), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
            canvas.Translate(-box.Left, -box.Top);
            canvas.Concat(in toPixels);
            canvas.DrawPath(outline, paint);
            if (grow > 0)
            {
                paint.Style = SKPaintStyle.Stroke;
                paint.StrokeWidth = grow * 2 / scale;
                canvas.DrawPath(outline, paint);
            }
        });

        const float Texel = 1f / PageSide;
        var uv = new UvRect(x * Texel, y * Texel, (x + box.Width) * Texel, (y + box.Height) * Texel);
        return new GlyphImage(page, uv, new Vector2(box.Left, -box.Bottom), new Vector2(box.Right, -box.Top));
    }

    private (Bitmap Page, int X, int Y) Reserve(int width, int height)
    {
        if (_x + width > PageSide)
            (_x, _y, _shelfHeight) = (0, _y + _shelfHeight, 0);

        if (_page is null || _y + height > PageSide)
        {
            // Resizing the window leaves pages of sizes that nobody asks for any more; forgetting them all costs one slow frame.
            if (++_pageCount % MostPages == 0)
                _images.Clear();

            _page = Bitmap.Mask(PageSide, PageSide);
            (_x, _y, _shelfHeight) = (0, 0, 0);
        }

        var place = (_page, _x, _y);
        _x += width;
        _shelfHeight = Math.Max(_shelfHeight, height);
        return place;
    }
}
