using System.Text;

namespace Grimlet.Engine;

/// <summary>
/// Where a line may end: after spaces, and between Chinese or Japanese characters except around punctuation, within a Japanese word and
/// between a number or letter and the words that it goes with.
/// </summary>
internal static class LineBreaks
{
    private const string NeverStartsLine = "、。，．：；！？）」』】》〉”’…・ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ％,.:;!?)]%";
    private const string NeverEndsLine = "（「『【《〈“‘～([おご第";

    public static bool IsSpace(int codePoint) => codePoint is ' ' or '\t' or '\u3000';

    /// <summary>The punctuation of Chinese and Japanese after which a line ends best.</summary>
    public static bool IsPause(int codePoint) => IsIn("、。，；！？", codePoint);

    /// <summary>The letters that only Japanese has.</summary>
    public static bool IsKana(int codePoint) => IsHiragana(codePoint) || IsKatakana(codePoint);

    /// <param name="japanese">Whether the text is Japanese, where several ideographs in a row are one word.</param>
    /// <param name="earlier">The character in front of <paramref name="before"/>.</param>
    public static bool Between(int before, int after, bool japanese = false, int earlier = ' ')
    {
        if (IsSpace(after) || IsIn(NeverStartsLine, after) || IsIn(NeverEndsLine, before))
            return false;
        if (IsDigit(before) && IsUnspaced(after))
            return false;
        if ((IsIdeograph(before) || IsKatakana(before)) && after <= char.MaxValue && char.IsAsciiLetterOrDigit((char)after))
            return false;

        // "This", "all" and the like end in "no" behind hiragana and lean on the next word; behind a noun it ends a phrase.
        if (before == 'の' && IsHiragana(earlier))
            return false;

        // A Japanese word is written in ideographs and katakana, and ends in hiragana.
        bool inWord = IsIdeograph(before) && IsIdeograph(after)
            ? japanese
            : (IsIdeograph(before) || IsKatakana(before)) && (IsIdeograph(after) || IsKatakana(after));
        if (inWord)
            return false;
        if (IsHiragana(after) && Rune.IsLetterOrDigit(new Rune(before)))
            return false;

        return IsSpace(before) || IsUnspaced(before) || IsUnspaced(after);
    }

    private static bool IsDigit(int codePoint) => codePoint is >= '0' and <= '9';

    private static bool IsIn(string characters, int codePoint) => codePoint <= char.MaxValue && characters.Contains((char)codePoint);

    private static bool IsIdeograph(int codePoint) => codePoint is >= 0x4E00 and <= 0x9FFF;

    private static bool IsHiragana(int codePoint) => codePoint is >= 0x3041 and <= 0x309F;

    private static bool IsKatakana(int codePoint) => codePoint is (>= 0x30A1 and <= 0x30FA) or 'ー';

    /// <summary>Scripts written without spaces. Korean has them and breaks like English.</summary>
    private static bool IsUnspaced(int codePoint) =>
        codePoint is (>= 0x2E80 and <= 0x30FF) or (>= 0x3400 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF)
            or (>= 0x20000 and <= 0x3FFFF);
}
