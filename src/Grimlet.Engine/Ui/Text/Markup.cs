/*
 * Splits a string into letters in one pass, taking a whole tag where ReadTag accepts one and a
 * single rune otherwise. Read first resets the two stacks and the weight flag, which tags then
 * change, and Make stamps the current state on each letter as it is added. A tag therefore affects
 * only the letters after it, and an instance can serve only one Read at a time.
 */
using System.Globalization;
using System.Text;

namespace Grimlet.Engine;

/// <summary>
/// Turns a string into letters, reading the tags <c>&lt;color=#RRGGBB&gt;</c> (or a theme colour), <c>&lt;size=40&gt;</c>,
/// <c>&lt;b&gt;</c> and <c>&lt;icon=Icon/gold&gt;</c>. Anything else between angle brackets is shown as it stands.
/// </summary>
internal sealed class Markup
{
    private readonly Stack<Color> _colors = [];
    private readonly Stack<float> _scales = [];
    private bool _heavy;

    public void Read(string text, Font font, TextStyle style, float fontSize, bool tags, List<Letter> letters)
    {
        letters.Clear();
        _colors.Clear();
        _scales.Clear();
        _heavy = false;
        for (var rest = text.AsSpan(); !rest.IsEmpty;)
        {
            // The nearest '>' ends the candidate, so "a < b <b>c" first tries " b <b", which is
            // refused. Only the '<' is then taken as a letter, and the real tag is still found
            // further on.
            if (tags && rest[0] == '<' && rest.IndexOf('>') is > 0 and var close && ReadTag(rest[1..close], fontSize, letters))
            {
                rest = rest[(close + 1)..];
                continue;
            }

            // A lone surrogate decodes to the replacement character with a length of 1, so the
            // loop still moves on.
            Rune.DecodeFromUtf16(rest, out var rune, out int length);
            rest = rest[length..];
            int codePoint = style.Capitals ? Rune.ToUpperInvariant(rune).Value : rune.Value;
            // A control character such as a newline stays in the list without a glyph, because the
            // layout needs it to break the line.
            var glyph = Rune.IsControl(rune) ? null : font.GetGlyph(codePoint, _heavy ? FontWeight.Black : style.Weight);
            letters.Add(Make(codePoint, glyph, null));
        }
    }

    private Letter Make(int codePoint, Glyph? glyph, Sprite? icon) =>
        new(codePoint, glyph, icon, _scales.TryPeek(out float scale) ? scale : 1, _colors.TryPeek(out var color) ? color : null);

    private bool ReadTag(ReadOnlySpan<char> tag, float fontSize, List<Letter> letters)
    {
        const int ObjectCharacter = 0xFFFC;
        int equals = tag.IndexOf('=');
        var value = equals < 0 ? [] : tag[(equals + 1)..].Trim('"');
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "color" when World.Current.Content.Theme.TryColor(value.ToString(), out var color):
                _colors.Push(color);
                return true;
            case "/color":
                _colors.TryPop(out _);
                return true;
            // The scale is relative to the text's size, not to an enclosing size tag: 40 in a text
            // of 20 pushes 2, and shrinks along with the text.
            case "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size is > 0 and < Screen.Width:
                _scales.Push(size / fontSize);
                return true;
            case "/size":
                _scales.TryPop(out _);
                return true;
            case "b" or "/b":
                _heavy = tag is "b";
                return true;
            case "icon" when Sprite.Find(value.ToString()) is { } icon:
                letters.Add(Make(ObjectCharacter, null, icon));
                return true;
            default:
                return false;
        }
    }
}
