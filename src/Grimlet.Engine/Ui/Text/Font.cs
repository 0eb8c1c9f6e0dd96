using System.Collections.Concurrent;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>How heavy letters are.</summary>
public enum FontWeight
{
    Regular = 400,
    Bold = 700,
    Black = 900,
}

/// <summary>
/// A list of the system's font families. Each character comes from the first that has it, or else from any that does, but letters and
/// digits look alike in every language. Sprites with letters are painted in the background, so every thread may use it.
/// </summary>
public sealed class Font
{
    private const string Letters = "Lato";

    // Dashes, quotation marks and ellipses follow. Those of a Latin font are too narrow for Chinese and Japanese.
    private const int FirstAfterLetters = 0x2000;

    private static readonly ConcurrentDictionary<string, Font> s_fonts = [];
    private static readonly ConcurrentDictionary<(string, int), FontFace> s_faces = [];

    private readonly string[] _families;
    private readonly ConcurrentDictionary<(int, FontWeight), Glyph> _glyphs = [];

    // Asking the system for a family takes most of a millisecond, far too long to do for each new character.
    private readonly ConcurrentDictionary<(string, FontWeight), FontFace?> _installed = [];

    private Font(string[] families) => _families = families;

    public static Font Default { get; } = Of(Letters, "Noto Sans CJK SC");

    public IReadOnlyList<string> Families => _families;

    public static Font Of(params string[] families) => s_fonts.GetOrAdd(string.Join(',', families), _ => new Font(families));

    /// <summary>Whether this machine has each of the characters in some font.</summary>
    public bool Covers(string text) => text.EnumerateRunes().All(rune => !GetGlyph(rune.Value, FontWeight.Regular).IsMissing);

    internal FontFace Primary(FontWeight weight) =>
        Installed('0', weight).FirstOrDefault() ?? Face(SKTypeface.FromFamilyName(null, Style(weight)));

    internal Glyph GetGlyph(int codePoint, FontWeight weight) =>
        _glyphs.TryGetValue((codePoint, weight), out var glyph) ? glyph : _glyphs[(codePoint, weight)] = Search(codePoint, weight);

    private static SKFontStyle Style(FontWeight weight) => new((int)weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    private static FontFace Face(SKTypeface typeface)
    {
        var key = (typeface.FamilyName, typeface.FontWeight);
        return s_faces.TryGetValue(key, out var face) ? face : s_faces.GetOrAdd(key, new FontFace(typeface));
    }

    private IEnumerable<FontFace> Installed(int codePoint, FontWeight weight) =>
        (codePoint < FirstAfterLetters ? _families.Prepend(Letters) : _families).Select(family => Match(family, weight)).OfType<FontFace>();

    private FontFace? Match(string family, FontWeight weight)
    {
        if (!_installed.TryGetValue((family, weight), out var face))
        {
            var typeface = SKFontManager.Default.MatchFamily(family, Style(weight));
            _installed[(family, weight)] = face = typeface is null ? null : Face(typeface);
        }

        return face;
    }

    private Glyph Search(int codePoint, FontWeight weight)
    {
        if (Installed(codePoint, weight).Select(face => face.Find(codePoint)).OfType<Glyph>().FirstOrDefault() is { } listed)
            return listed;

        var substitute = SKFontManager.Default.MatchCharacter(null, Style(weight), null, codePoint);
        return (substitute is null ? null : Face(substitute).Find(codePoint)) ?? Primary(weight).Measure(0);
    }
}
