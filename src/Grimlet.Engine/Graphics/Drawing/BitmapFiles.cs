using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Takes bitmaps out of the engine.</summary>
public static class BitmapFiles
{
    public static SKImage ToImage(this Bitmap bitmap) => SKImage.FromPixelCopy(Raster.Describe(bitmap), bitmap.Pixels);

    /// <summary>Writes a PNG file, making its folder if need be.</summary>
    public static void SavePng(this Bitmap bitmap, string path)
    {
        using var image = bitmap.ToImage();
        image.SavePng(path);
    }

    public static void SavePng(this SKImage image, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>The part of a picture of the whole screen that shows a rectangle of it.</summary>
    public static Bitmap Cropped(this Bitmap screen, ScreenRect area)
    {
        var scale = new Vector2(screen.Width, screen.Height) / Screen.Size;
        area = area.Intersect(ScreenRect.Whole);
        var (left, top) = ((int)(area.Min.X * scale.X), (int)((Screen.Height - area.Max.Y) * scale.Y));
        var size = (area.Max - area.Min) * scale;
        var part = new Bitmap((int)size.X, (int)size.Y);
        for (int row = 0; row < part.Height; row++)
            screen.Pixels.AsSpan(((top + row) * screen.Width + left) * 4, part.Width * 4).CopyTo(part.Pixels.AsSpan(row * part.Width * 4));
        return part;
    }
}
