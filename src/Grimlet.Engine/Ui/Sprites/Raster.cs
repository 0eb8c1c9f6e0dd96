using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Lets Skia paint straight into a <see cref="Bitmap"/>.</summary>
public static class Raster
{
    private const int SkiaCacheBytes = 1 << 20;

    // The results are kept here, so Skia's own store of blurs and gradients would only hold them twice.
    static Raster() => SKGraphics.SetResourceCacheTotalByteLimit(SkiaCacheBytes);

    public static void Paint(Bitmap bitmap, Action<SKCanvas> paint) =>
        Paint(bitmap, new SKRectI(0, 0, bitmap.Width, bitmap.Height), paint);

    /// <summary>Paints only a part, whose top left corner is the canvas's origin.</summary>
    public static void Paint(Bitmap bitmap, SKRectI part, Action<SKCanvas> paint)
    {
        var info = Describe(bitmap).WithSize(part.Width, part.Height);
        var pin = GCHandle.Alloc(bitmap.Pixels, GCHandleType.Pinned);
        try
        {
            nint corner = pin.AddrOfPinnedObject() + (part.Top * bitmap.BytesPerRow) + (part.Left * info.BytesPerPixel);
            using var surface = SKSurface.Create(info, corner, bitmap.BytesPerRow);
            paint(surface.Canvas);
        }
        finally
        {
            pin.Free();
        }

        bitmap.MarkChanged(part.Top, part.Height);
    }

    /// <summary>How Skia is to read the bitmap's pixels.</summary>
    public static SKImageInfo Describe(Bitmap bitmap) =>
        new(bitmap.Width, bitmap.Height, bitmap.IsMask ? SKColorType.Alpha8 : SKColorType.Rgba8888, SKAlphaType.Premul);
}
