namespace Grimlet.Engine;

/// <summary>
/// Where a line may end: after spaces and hyphens, and between Chinese or Japanese characters except around punctuation, within a word in
/// katakana and between a number and its unit.
/// </summary>
internal static class LineBreaks
{
    private const string NeverStartsLine = "、。，．：；！？）」』】》〉”’…・ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ％,.:;!?)]%";
    private const string NeverEndsLine = "（「『【《〈“‘([";

    public static bool IsSpace(int codePoint) => codePoint is ' ' or '\t' or '\u3000';

    /// <param name="earlier">The character in front of <paramref name="before"/>: "5-mal" stays whole.</param>
    public static bool Between(int before, int after, int earlier = 0)
    {
        if (IsSpace(after) || IsIn(NeverStartsLine, after) || IsIn(NeverEndsLine, before))
            return false;
        if ((IsKatakana(before) && IsKatakana(after)) || (IsDigit(before) && IsUnspaced(after)))
            return false;

        return IsSpace(before) || (before == '-' && !IsDigit(after) && !IsDigit(earlier)) || IsUnspaced(before) || IsUnspaced(after);
    }

    private static bool IsDigit(int codePoint) => codePoint is >= '0' and <= '9';

    private static bool IsIn(string characters, int codePoint) => codePoint <= char.MaxValue && characters.Contains((char)codePoint);

    private static bool IsKatakana(int codePoint) => codePoint is (>= 0x30A1 and <= 0x30FA) or 'ー';

    /// <summary>Scripts written without spaces. Korean has them and breaks like English.</summary>
    private static bool IsUnspaced(int codePoint) =>
        codePoint is (>= 0x2E80 and <= 0x30FF) or (>= 0x3400 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF)
            or (>= 0x20000 and <= 0x3FFFF);
}
