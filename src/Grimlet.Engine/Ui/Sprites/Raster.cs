using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Lets Skia paint straight into a <see cref="Bitmap"/>, and read one.</summary>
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

    public static SKImage ToImage(Bitmap bitmap) => SKImage.FromPixelCopy(Describe(bitmap), bitmap.Pixels);

    private static SKImageInfo Describe(Bitmap bitmap) => new(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
