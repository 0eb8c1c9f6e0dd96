using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Lets Skia paint straight into a <see cref="Bitmap"/>.</summary>
public static class Raster
{
    private const int SkiaCacheBytes = 1 << 20;

    // The results are kept here, so Skia's own store of blurs and gradients would only hold them twice.
    static Raster() => SKGraphics.SetResourceCacheTotalByteLimit(SkiaCacheBytes);

    public static void Paint(Bitmap bitmap, Action<SKCanvas> paint)
    {
        var pin = GCHandle.Alloc(bitmap.Pixels, GCHandleType.Pinned);
        try
        {
            using var surface = SKSurface.Create(Describe(bitmap), pin.AddrOfPinnedObject());
            paint(surface.Canvas);
        }
        finally
        {
            pin.Free();
        }

        bitmap.MarkChanged();
    }

    private static SKImageInfo Describe(Bitmap bitmap) => new(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
