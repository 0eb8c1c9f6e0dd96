/*
 * Computes a grid from the shape of the first picture and draws the pictures into it, each with
 * its name below. Columns picks the number of columns, Cell derives the picture size from that,
 * and both Capacity and Save build on the two, so a caller that saves whenever Capacity is reached
 * gets sheets of bounded height. Strip is separate and joins frames into one bitmap by copying
 * rows. Neither Strip nor Save takes an empty list, since both read the first entry.
 */
using SkiaSharp;

namespace Grimlet.Tools;

/// <summary>Lays labelled pictures out in a grid whose cells have the shape of the first.</summary>
internal static class ContactSheet
{
    private const int Width = 1920;
    private const int Height = 1500;
    private const int Gap = 6;
    private const int LabelHeight = 20;

    /// <summary>Pictures are shrunk to about this many pixels.</summary>
    private const float CellArea = 240 * 240;

    /// <summary>Whole screens stay large enough to read.</summary>
    private const int ScreenColumns = 5;

    private static readonly SKColor s_paper = new(0x12, 0x0F, 0x26);

    /// <summary>How many pictures like this one fill a sheet.</summary>
    public static int Capacity(Bitmap first) => Columns(first) * Math.Max(1, Height / (int)(Cell(first).Height + LabelHeight + Gap));

    /// <summary>Puts pictures of one size side by side, as the frames of a film.</summary>
    public static Bitmap Strip(IReadOnlyList<Bitmap> frames)
    {
        // Four bytes a pixel. The strip's rows are as many strides long as there are frames, so
        // with 3 frames, row 2 of frame 1 lands at stride 2 * 3 + 1 = 7.
        int stride = frames[0].Width * 4;
        var strip = new Bitmap(frames[0].Width * frames.Count, frames[0].Height);
        for (int frame = 0; frame < frames.Count; frame++)
        {
            for (int row = 0; row < strip.Height; row++)
                frames[frame].Pixels.AsSpan(row * stride, stride).CopyTo(strip.Pixels.AsSpan((row * frames.Count + frame) * stride));
        }

        return strip;
    }

    public static void Save(IReadOnlyList<(string Name, Bitmap Picture)> pictures, string path)
    {
        var cell = Cell(pictures[0].Picture);
        int columns = Math.Min(Columns(pictures[0].Picture), pictures.Count);
        var step = new SKSize(cell.Width + Gap, cell.Height + LabelHeight + Gap);
        // Rounds up, so 12 pictures in 5 columns take (12 + 4) / 5 = 3 rows.
        int rows = (pictures.Count + columns - 1) / columns;

        // Each step already holds the gap after its cell; the extra one is the margin at the left
        // and top.
        using var surface = SKSurface.Create(new SKImageInfo((int)(columns * step.Width) + Gap, (int)(rows * step.Height) + Gap));
        using var typeface = SKTypeface.FromFamilyName("Lato");
        using var font = new SKFont(typeface, 14);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        surface.Canvas.Clear(s_paper);
        foreach (var (index, (name, picture)) in pictures.Index())
        {
            var box = SKRect.Create(new SKPoint(Gap + index % columns * step.Width, Gap + index / columns * step.Height), cell);
            using var image = picture.ToImage();
            var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
            // A picture of another shape than the first is centred in its cell, not stretched.
            surface.Canvas.DrawImage(image, box.AspectFit(new SKSize(picture.Width, picture.Height)), sampling);
            surface.Canvas.DrawText(Shortened(name, font, cell.Width), box.MidX, box.Bottom + 15, SKTextAlign.Center, font, ink);
        }

        using var sheet = surface.Snapshot();
        sheet.SavePng(path);
    }

    private static int Columns(Bitmap first)
    {
        float aspect = (float)first.Width / first.Height;
        float width = MathF.Min(first.Width, MathF.Sqrt(CellArea * aspect));
        // A 540x960 picture has an aspect of 0.5625 and gets 5 columns. A 540x540 one is shrunk to
        // 240 wide and gets 1920 / 240 = 8. The clamp keeps tiny pictures from making more than
        // 16.
        return aspect < 0.6f ? ScreenColumns : Math.Clamp((int)(Width / width), 1, 16);
    }

    private static SKSize Cell(Bitmap first)
    {
        // For 540x960 this is 1914 / 5 - 6 = 376 wide and 668 high in whole numbers, so two rows
        // fit and a sheet holds 10.
        int width = (Width - Gap) / Columns(first) - Gap;
        return new SKSize(width, width * first.Height / first.Width);
    }

    private static string Shortened(string name, SKFont font, float width)
    {
        // Cuts from the front, so the end of a long name stays readable; one character is left
        // however narrow the cell.
        while (name.Length > 1 && font.MeasureText(name) > width)
            name = name[1..];
        return name;
    }
}
