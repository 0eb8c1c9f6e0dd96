using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Lets Skia paint straight into a <see cref="Bitmap"/>.</summary>
public static class Raster
{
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
