/*
 * Holds a colour as four floats and converts it to and from bytes, hex text, vectors and content.
 * TryParse packs text into one 32-bit number, which FromBytes splits into channels; Parse throws
 * where TryParse gives false. Construction and multiplication do not clamp, so a channel can leave
 * the range 0 to 1, while Shaded and ToHex clamp red, green and blue.
 */
using System.Globalization;

namespace Grimlet.Engine;

/// <summary>A colour with straight alpha, each channel from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f) : IContentValue<Color>
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without a leading '#'.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        text = text.TrimStart('#');
        color = default;
        // The hex style admits no sign, blank or 0x prefix.
        if (text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
        {
            return false;
        }

        // Six digits get an opaque alpha as their lowest byte, so FF8000 becomes FF8000FF and both
        // lengths split alike.
        if (text.Length == 6)
            bits = bits << 8 | 0xFF;
        color = FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour.");

    /// <summary>
    /// Alpha blends like the other channels: halfway from White to Clear is 0.5 in all four.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));

    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Darker below 1, brighter above; alpha stays.</summary>
    public Color Shaded(float factor) => new(Maths.Clamp01(R * factor), Maths.Clamp01(G * factor), Maths.Clamp01(B * factor), A);

    public Vector4 ToVector() => new(R, G, B, A);

    /// <summary>"#RRGGBB", without alpha.</summary>
    public string ToHex() => $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}";

    static Color IContentValue<Color>.Read(ContentNode node, ContentLibrary content) =>
        content.Theme.TryColor(node.AsText(), out var color)
            ? color
            : throw node.Error($"'{node.AsText()}' is neither a colour of the theme nor RRGGBB");

    /// <summary>
    /// Adding a half makes the cast round instead of cut: 0.5 gives 127.5 + 0.5 = 128, which is 80
    /// in hex.
    /// </summary>
    private static uint ToByte(float channel) => (uint)(Maths.Clamp01(channel) * 255f + 0.5f);
}
