using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>A picture made of vectors, rasterised at whatever size it is shown at so that it is always sharp.</summary>
public sealed class Sprite(string path, Vector2 size, IReadOnlyList<ISpriteArt> art) : IContentValue<Sprite>
{
    internal const int LargestSharpSide = 2560;
    internal const int LargestSoftSide = 128;

    private const int MostPixelsKept = 100 * 100;

    /// <summary>A sprite asked for in more sizes than this is being animated, and gets coarser steps from then on.</summary>
    private const int ExactSizes = 32;

    private readonly Dictionary<(int, int), WeakReference<Bitmap>> _bitmaps = [];

    // A large bitmap lasts only while the host holds it, which is a while after it was last drawn.
    private readonly List<Bitmap> _smallBitmaps = [];

    public string Path => path;

    /// <summary>Its natural size, in canvas units.</summary>
    public Vector2 Size => size;

    /// <summary>The edges that keep their size when the sprite is stretched as a nine-slice.</summary>
    public Insets Border { get; init; }

    /// <summary>It has no sharp edge (a glow, a gradient), so a small bitmap serves at any size.</summary>
    public bool Soft { get; init; }

    /// <summary>The most pixels along a side of its bitmap; shown larger, it is stretched.</summary>
    public int LargestSide { get; init; } = LargestSharpSide;

    /// <summary>What a pressed button shows in its place.</summary>
    public Sprite? Pressed { get; init; }

    /// <summary>What a disabled button shows in its place.</summary>
    public Sprite? Disabled { get; init; }

    public bool IsSliced => Border != default;

    /// <summary>The sprite of that path, or none.</summary>
    public static Sprite? Find(string path) => World.Current.Content.Catalog<SpriteCatalog>().Find(path);

    /// <summary>The sprite of that path; one that is missing or broken is logged and yields none.</summary>
    public static Sprite? Load(string path)
    {
        try
        {
            var sprite = Find(path);
            if (sprite is null)
                Log.Error($"There is no sprite '{path}'.");

            return sprite;
        }
        catch (ContentException fault)
        {
            Log.Exception(fault);
            return null;
        }
    }

    public static Sprite Read(ContentNode node, ContentLibrary content) => content.Catalog<SpriteCatalog>().Require(node);

    /// <summary>The picture with its longer side <paramref name="pixels"/> long.</summary>
    public Bitmap GetBitmap(int pixels) => GetBitmap(size * (pixels / MathF.Max(size.X, size.Y)));

    /// <summary>The picture stretched to about so many pixels.</summary>
    public Bitmap GetBitmap(Vector2 pixels)
    {
        var key = (Side(pixels.X), Side(pixels.Y));
        if (!_bitmaps.ContainsKey(key) && _bitmaps.Count >= ExactSizes)
            key = (Side(Coarse(pixels.X)), Side(Coarse(pixels.Y)));

        if (_bitmaps.TryGetValue(key, out var known) && known.TryGetTarget(out var bitmap))
            return bitmap;

        bitmap = Rasterise(key.Item1, key.Item2);
        _bitmaps[key] = new WeakReference<Bitmap>(bitmap);
        if (bitmap.Width * bitmap.Height <= MostPixelsKept)
            _smallBitmaps.Add(bitmap);

        return bitmap;
    }

    public void Paint(SKCanvas canvas)
    {
        foreach (var part in art)
            part.Paint(canvas, size);
    }

    public override string ToString() => path;

    private static float Coarse(float pixels) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(pixels, 1)) * 4) / 4);

    private int Side(float pixels) => Math.Clamp((int)MathF.Round(pixels), 1, LargestSide);

    private Bitmap Rasterise(int width, int height) => Bitmap.PaintAside(width, height, bitmap => Raster.Paint(bitmap, canvas =>
    {
        canvas.Scale(width / size.X, height / size.Y);
        Paint(canvas);
    }));
}
