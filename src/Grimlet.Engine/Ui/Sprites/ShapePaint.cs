/*
 * Turns a short text into an anti-aliased Skia paint, in two stages. The constructor resolves the
 * colours once, through a lookup that the caller passes in, so a colour it can't read fails there
 * and not while painting. Create then stretches the stored stops over the bounds it is given, and
 * can be called again for other bounds.
 */
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>
/// What a shape is filled with: a colour (<c>ui_gold</c>, <c>FFD640</c>; <c>+30</c> lighter, <c>-30</c> darker, <c>@50</c> half opaque)
/// or a gradient <c>a&gt;b&gt;c</c>, which runs down unless it starts with <c>h:</c> (across), <c>d:</c> (diagonal) or <c>r:</c> (radial).
/// </summary>
internal sealed partial class ShapePaint
{
    /// <summary>Shades lean to plum rather than black, which keeps them saturated.</summary>
    private static readonly SKColor s_shade = new(0x2A, 0x0F, 0x30);

    private readonly SKColor[] _stops;
    private readonly char _direction = 'v';

    public ShapePaint(string text, Func<string, SKColor?> roles)
    {
        if (text is ['h' or 'd' or 'r', ':', ..])
        {
            _direction = text[0];
            text = text[2..];
        }

        _stops = [.. text.Split('>').Select(stop => ParseColor(stop, roles))];
    }

    public static SKColor ParseColor(string text, Func<string, SKColor?> roles)
    {
        var match = ColorPattern().Match(text);
        string name = match.Groups["name"].Value;
        var color = roles(name) ?? throw new FormatException($"'{text}' is neither a colour of the theme nor RRGGBB");
        // Changes apply from left to right, each to the result so far. FFD640-30 goes three tenths
        // of the way to the shade, which gives red 191, green 154 and blue 59.
        foreach (Capture change in match.Groups["change"].Captures)
        {
            float share = ShapePaths.Number(change.Value[1..]) / 100;
            color = change.Value[0] switch
            {
                '+' => Mix(color, SKColors.White, share),
                '-' => Mix(color, s_shade, share),
                _ => color.WithAlpha((byte)(share * byte.MaxValue)),
            };
        }

        return color;
    }

    public SKPaint Create(SKRect bounds)
    {
        if (_stops.Length == 1)
            return new SKPaint { IsAntialias = true, Color = _stops[0] };

        // The gradient is laid out in a unit square that this matrix stretches over the bounds, so
        // a radial one turns elliptical in an oblong shape. Sides of at least 1 keep the matrix
        // invertible for a flat line.
        var toBounds = SKMatrix.CreateScaleTranslation(MathF.Max(bounds.Width, 1), MathF.Max(bounds.Height, 1), bounds.Left, bounds.Top);
        var end = new SKPoint(_direction == 'v' ? 0 : 1, _direction == 'h' ? 0 : 1);
        using var shader = _direction == 'r'
            ? SKShader.CreateRadialGradient(new SKPoint(0.5f, 0.5f), 0.5f, _stops, null, SKShaderTileMode.Clamp, toBounds)
            : SKShader.CreateLinearGradient(SKPoint.Empty, end, _stops, null, SKShaderTileMode.Clamp, toBounds);
        return new SKPaint { IsAntialias = true, Shader = shader };
    }

    private static SKColor Mix(SKColor from, SKColor to, float share)
    {
        byte Blend(byte a, byte b) => (byte)MathF.Round(float.Lerp(a, b, share));
        return new SKColor(Blend(from.Red, to.Red), Blend(from.Green, to.Green), Blend(from.Blue, to.Blue), from.Alpha);
    }

    [GeneratedRegex(@"^(?<name>#?\w+)(?<change>[-+@]\d+)*$")]
    private static partial Regex ColorPattern();
}
