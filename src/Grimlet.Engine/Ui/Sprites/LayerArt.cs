using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Another sprite placed, turned and recoloured as a layer of this one.</summary>
internal sealed class LayerArt(Sprite sprite) : ISpriteArt
{
    private static readonly Vector3 s_luminance = new(0.3f, 0.59f, 0.11f);

    /// <summary>Where its middle goes; the middle of the whole when unset.</summary>
    public Vector2? At { get; init; }

    /// <summary>The box it is fitted into; the whole when unset.</summary>
    public Vector2? Size { get; init; }

    public float Turn { get; init; }

    public bool Flip { get; init; }

    public float Alpha { get; init; } = 1;

    /// <summary>Repaints it in shades of this colour, with black staying black and white staying white.</summary>
    public SKColor? Dye { get; init; }

    public void Paint(SKCanvas canvas, Vector2 size)
    {
        var at = At ?? size / 2;
        var fit = (Size ?? size) / sprite.Size;
        float scale = MathF.Min(fit.X, fit.Y);
        using var filter = Dye is { } dye ? DyeFilter(dye) : null;
        using var paint = new SKPaint { ColorF = new SKColorF(0, 0, 0, Alpha), ColorFilter = filter };

        // A layer of its own costs as much as painting the whole sprite, so it is taken only to fade or dye.
        _ = Alpha < 1 || Dye is not null ? canvas.SaveLayer(paint) : canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.RotateDegrees(Turn);
        canvas.Scale(Flip ? -scale : scale, scale);
        canvas.Translate(-sprite.Size.X / 2, -sprite.Size.Y / 2);
        sprite.Paint(canvas);
        canvas.Restore();
    }

    private static SKColorFilter DyeFilter(SKColor dye)
    {
        var (r, g, b) = (s_luminance.X, s_luminance.Y, s_luminance.Z);
        using var grey = SKColorFilter.CreateColorMatrix([r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0]);
        byte[] alpha = [.. Enumerable.Range(0, 256).Select(level => (byte)level)];
        using var ramp = SKColorFilter.CreateTable(alpha, Ramp(dye.Red), Ramp(dye.Green), Ramp(dye.Blue));
        return SKColorFilter.CreateCompose(ramp, grey);
    }

    private static byte[] Ramp(byte dye)
    {
        // The brightness that comes out as the dye itself: that of most icons' main colour.
        const float Middle = 175;
        return
        [
            .. Enumerable.Range(0, 256).Select(level =>
                (byte)(level < Middle ? dye * level / Middle : float.Lerp(dye, 255, (level - Middle) / (255 - Middle)))),
        ];
    }
}
