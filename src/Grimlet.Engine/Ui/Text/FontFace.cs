using System.Collections.Concurrent;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>One typeface of the system, measured in ems and free of hinting, so that text lays out alike at every window size.</summary>
internal sealed class FontFace(SKTypeface typeface)
{
    /// <summary>The size at which glyphs are measured and their outlines taken.</summary>
    public const float Em = 256;

    private readonly SKFont _font = new(typeface, Em) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    private readonly ConcurrentDictionary<(ushort, ushort), float> _kerning = [];

    public SKTypeface Typeface => typeface;

    public Glyph? Find(int codePoint) => _font.GetGlyph(codePoint) is var id and not 0 ? Measure(id) : null;

    public Glyph Measure(ushort id) => new(this, id, _font.GetGlyphWidths([id])[0] / Em);

    public SKPath? Outline(ushort id) => _font.GetGlyphPath(id);

    public float Kerning(ushort left, ushort right)
    {
        if (!_kerning.TryGetValue((left, right), out float ems))
        {
            Span<int> units = stackalloc int[2];
            bool kerned = typeface.HasGetKerningPairAdjustments && typeface.GetKerningPairAdjustments([left, right], units);
            _kerning[(left, right)] = ems = kerned ? units[0] / (float)typeface.UnitsPerEm : 0;
        }

        return ems;
    }
}

/// <summary>A character of a typeface; <paramref name="Advance"/> is in ems.</summary>
internal sealed record Glyph(FontFace Face, ushort Id, float Advance)
{
    /// <summary>No typeface on this machine has the character, and a box is drawn for it.</summary>
    public bool IsMissing => Id == 0;
}
