using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>A band of a picture's rows, filled with flat-coloured triangles of which the nearest wins each sample.</summary>
/// <param name="picture">What the band is a part of.</param>
/// <param name="samples">Samples along each side of a pixel; triangles are given in samples.</param>
internal sealed class DepthCanvas(Bitmap picture, int samples)
{
    /// <summary>Pixels from the top of a band to its bottom: few enough for its samples to stay in the processor's cache.</summary>
    public const int Rows = 8;

    private readonly int _width = picture.Width * samples;
    private readonly Color32[] _colors = new Color32[picture.Width * samples * Rows * samples];
    private readonly float[] _depths = new float[picture.Width * samples * Rows * samples];

    /// <summary>One sample's share of a pixel in 65536ths, rounded up so that a full pixel stays opaque.</summary>
    private readonly int _share = ushort.MaxValue / (samples * samples) + 1;

    private int _top;

    /// <summary>Clears the canvas to stand for the band that starts at that row of the picture.</summary>
    public void Begin(int row)
    {
        _top = row * samples;
        Array.Clear(_colors);
        Array.Clear(_depths);
    }

    /// <summary>Fills a triangle that runs clockwise as seen; any other faces away. Depths are negative, the lowest nearest.</summary>
    public void Fill(Vector3 a, Vector3 b, Vector3 c, Color32 color)
    {
        int first = Math.Max(_top, (int)MathF.Ceiling(float.MinNative(a.Y, float.MinNative(b.Y, c.Y)) - 0.5f));
        int end = Math.Min(_top + Rows * samples, (int)MathF.Ceiling(float.MaxNative(a.Y, float.MaxNative(b.Y, c.Y)) - 0.5f));
        if (first >= end)
            return;

        var normal = Vector3.Cross(b - a, c - a);
        if (!(normal.Z > 0))
            return;

        var slope = normal.AsVector2() / -normal.Z;
        for (int y = first; y < end; y++)
        {
            float middle = y + 0.5f, left = 0, right = _width;
            Narrow(a, b, middle, ref left, ref right);
            Narrow(b, c, middle, ref left, ref right);
            Narrow(c, a, middle, ref left, ref right);
            int from = (int)MathF.Ceiling(left - 0.5f);
            float depth = a.Z + Vector2.Dot(slope, new Vector2(from + 0.5f - a.X, middle - a.Y));
            FillRun((y - _top) * _width + from, (int)MathF.Ceiling(right - 0.5f) - from, depth, slope.X, color);
        }
    }

    /// <summary>
    /// Averages squares of samples into the picture. Empty samples are clear black, which leaves the alpha premultiplied.
    /// </summary>
    public void Finish()
    {
        var pixels = MemoryMarshal.Cast<byte, Color32>(picture.Pixels.AsSpan())[(_top / samples * picture.Width)..];
        for (int row = 0; row < Math.Min(Rows, picture.Height - _top / samples); row++)
        {
            for (int column = 0; column < picture.Width; column++)
                pixels[row * picture.Width + column] = Average((row * _width + column) * samples);
        }
    }

    /// <summary>Two triangles that share an edge must cross it at the very same x, so it is always worked out from its upper end.</summary>
    private static void Narrow(Vector3 from, Vector3 to, float y, ref float left, ref float right)
    {
        if (to.Y > from.Y)
            right = float.MinNative(right, from.X + (to.X - from.X) * (y - from.Y) / (to.Y - from.Y));
        else if (to.Y < from.Y)
            left = float.MaxNative(left, to.X + (from.X - to.X) * (y - to.Y) / (from.Y - to.Y));
    }

    private void FillRun(int start, int length, float depth, float slope, Color32 color)
    {
        if (length <= 0)
            return;

        var depths = _depths.AsSpan(start, length);
        var colors = _colors.AsSpan(start, length);
        for (int i = 0; i < depths.Length; i++)
        {
            if (depth + slope * i < depths[i])
                (depths[i], colors[i]) = (depth + slope * i, color);
        }
    }

    /// <summary>Adds two channels at a time, each in its own half of a word.</summary>
    private Color32 Average(int corner)
    {
        const uint everyOtherByte = 0x00FF00FF;
        uint redAndBlue = 0, greenAndAlpha = 0;
        var colors = MemoryMarshal.Cast<Color32, uint>(_colors.AsSpan());
        for (int row = 0; row < samples; row++)
        {
            foreach (uint color in colors.Slice(corner + row * _width, samples))
                (redAndBlue, greenAndAlpha) = (redAndBlue + (color & everyOtherByte), greenAndAlpha + ((color >> 8) & everyOtherByte));
        }

        return greenAndAlpha == 0
            ? default
            : new Color32(Mean(redAndBlue), Mean(greenAndAlpha), Mean(redAndBlue >> 16), Mean(greenAndAlpha >> 16));
    }

    private byte Mean(uint sum) => (byte)(((ushort)sum * _share) >> 16);
}
