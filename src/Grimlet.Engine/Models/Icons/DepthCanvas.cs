namespace Grimlet.Engine;

/// <summary>Flat-coloured triangles in memory, the nearest winning each sample.</summary>
internal sealed class DepthCanvas(int width, int height)
{
    private readonly Color32[] _colors = new Color32[width * height];
    private readonly float[] _depths = new float[width * height];

    /// <summary>Fills a triangle that runs clockwise as seen; any other faces away. Depths are negative, the lowest nearest.</summary>
    public void Fill(Vector3 a, Vector3 b, Vector3 c, Color32 color)
    {
        var area = Side(a, b, c);
        if (!(area > 0))
            return;

        var min = Vector3.Max(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Zero);
        var max = Vector3.Min(Vector3.Max(a, Vector3.Max(b, c)), new Vector3(width - 1, height - 1, 0));
        for (var y = (int)min.Y; y <= max.Y; y++)
        {
            for (var x = (int)min.X; x <= max.X; x++)
            {
                var sample = new Vector3(x + 0.5f, y + 0.5f, 0);
                var (shareA, shareB, shareC) = (Side(b, c, sample), Side(c, a, sample), Side(a, b, sample));
                if (shareA < 0 || shareB < 0 || shareC < 0)
                    continue;

                var depth = a.Z + ((b.Z - a.Z) * shareB + (c.Z - a.Z) * shareC) / area;
                var index = y * width + x;
                if (depth < _depths[index])
                    (_depths[index], _colors[index]) = (depth, color);
            }
        }
    }

    /// <summary>Averages squares of samples into pixels. Empty samples are clear black, which leaves the alpha premultiplied.</summary>
    public Bitmap Shrink(int samples)
    {
        var bitmap = new Bitmap(width / samples, height / samples);
        for (var pixel = 0; pixel < bitmap.Width * bitmap.Height; pixel++)
        {
            var corner = (pixel / bitmap.Width * width + pixel % bitmap.Width) * samples;
            var sum = Vector4.Zero;
            for (var sample = 0; sample < samples * samples; sample++)
            {
                var color = _colors[corner + sample / samples * width + sample % samples];
                sum += new Vector4(color.R, color.G, color.B, color.A);
            }

            for (var channel = 0; channel < 4; channel++)
                bitmap.Pixels[pixel * 4 + channel] = (byte)(sum[channel] / (samples * samples));
        }

        return bitmap;
    }

    private static float Side(Vector3 from, Vector3 to, Vector3 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
