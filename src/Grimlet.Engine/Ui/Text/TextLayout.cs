using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>One character or inline icon of a text. <c>Scale</c> is relative to the text's size; <c>X</c> is set by the layout.</summary>
internal record struct Letter(int CodePoint, Glyph? Glyph, Sprite? Icon, float Scale, Color? Color)
{
    /// <summary>An inline icon's side, in ems.</summary>
    public const float IconSize = 1.2f;

    public float X { get; set; }

    public readonly float Advance => Scale * (Glyph?.Advance ?? (Icon is null ? 0 : IconSize));
}

/// <summary>The letters from <c>First</c> up to <c>End</c>; <c>Baseline</c> is measured down from the top of the text.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Baseline);

/// <summary>Breaks letters into lines and finds the largest size at which they fit a box.</summary>
internal sealed class TextLayout
{
    public const float CapHeight = 0.72f;

    private const float LineHeight = 1.22f;
    private const float ShrinkStep = 0.95f;
    private const float Tolerance = 0.5f;
    private const float ShortLineShare = 0.5f;

    /// <summary>How full a line has to be to end at a pause in the sentence.</summary>
    private const float PauseShare = 0.4f;

    private const int EveningAttempts = 4;

    private readonly List<TextLine> _lines = [];
    private bool _brokeWord;
    private bool _endsAtPauses;

    public List<Letter> Letters { get; } = [];

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>Ems added between letters.</summary>
    public float Tracking { get; set; }

    public float LineSpacing { get; set; } = 1;

    public float FontSize { get; private set; }

    public Vector2 Extent { get; private set; }

    public bool Overflows { get; private set; }

    public void Fit(Vector2 box, float fontSize, float smallestSize, bool wrap)
    {
        _endsAtPauses = false;
        while (true)
        {
            Flow(fontSize, wrap ? box.X + Tolerance : float.PositiveInfinity);

            // The blank above the first line and below the last may stick out of the box.
            float inkHeight = Extent.Y - (fontSize * (LineHeight - 1));
            Overflows = Extent.X > box.X + Tolerance || inkHeight > box.Y + Tolerance;
            if ((!Overflows && !_brokeWord) || fontSize <= smallestSize)
                return;

            fontSize = MathF.Max(fontSize * ShrinkStep, smallestSize);
        }
    }

    /// <summary>
    /// As far as it goes without a further line, ends the lines of a Chinese or Japanese text after punctuation, and narrows a wrapped text so
    /// that no word is left alone on the last line.
    /// </summary>
    public void EvenOutLines(float boxWidth)
    {
        int lineCount = _lines.Count;
        if (lineCount < 2 || Overflows || _brokeWord)
            return;

        _endsAtPauses = Letters.Exists(letter => LineBreaks.IsPause(letter.CodePoint));
        if (_endsAtPauses)
        {
            Flow(FontSize, boxWidth + Tolerance);
            _endsAtPauses = _lines.Count == lineCount && !_brokeWord;
            if (!_endsAtPauses)
                Flow(FontSize, boxWidth + Tolerance);
        }

        if (_lines[^1].Width > Extent.X * ShortLineShare)
            return;

        float wideEnough = Extent.X + Tolerance;
        float tooNarrow = wideEnough / 2;
        for (int attempt = 0; attempt < EveningAttempts; attempt++)
        {
            float width = (wideEnough + tooNarrow) / 2;
            Flow(FontSize, width);
            (tooNarrow, wideEnough) = _lines.Count > lineCount || _brokeWord ? (width, wideEnough) : (tooNarrow, width);
        }

        Flow(FontSize, wideEnough);
    }

    private void Flow(float fontSize, float width)
    {
        _lines.Clear();
        _brokeWord = false;
        FontSize = fontSize;
        Extent = Vector2.Zero;
        var letters = CollectionsMarshal.AsSpan(Letters);
        bool japanese = Letters.Exists(letter => LineBreaks.IsKana(letter.CodePoint));
        int first = 0;
        do
        {
            int end = FlowLine(letters, first, width, japanese);
            AddLine(letters, first, end);
            first = end;
        }
        while (first < letters.Length);
    }

    /// <summary>Places letters until the line is full and returns where the next line starts.</summary>
    private int FlowLine(Span<Letter> letters, int first, float width, bool japanese)
    {
        float x = 0;
        int lastBreak = first;
        int lastPause = first;
        for (int index = first; index < letters.Length; index++)
        {
            ref var letter = ref letters[index];
            if (index > first)
            {
                x += (Kerning(letters[index - 1], letter) + Tracking) * FontSize;
                int earlier = index > first + 1 ? letters[index - 2].CodePoint : ' ';
                int before = letters[index - 1].CodePoint;
                lastBreak = LineBreaks.Between(before, letter.CodePoint, japanese, earlier) ? index : lastBreak;
                if (_endsAtPauses && lastBreak == index && LineBreaks.IsPause(before) && x > width * PauseShare)
                    lastPause = index;
            }

            letter.X = x;
            x += letter.Advance * FontSize;
            if (letter.CodePoint == '\n')
                return index + 1;

            if (x > width && index > first && !LineBreaks.IsSpace(letter.CodePoint))
            {
                _brokeWord |= lastBreak == first;
                return lastPause > first ? lastPause : lastBreak > first ? lastBreak : index;
            }
        }

        return letters.Length;
    }

    private void AddLine(Span<Letter> letters, int first, int end)
    {
        float width = 0;
        float scale = 0;
        foreach (ref var letter in letters[first..end])
        {
            scale = MathF.Max(scale, letter.Scale);
            if (letter.CodePoint != '\n' && !LineBreaks.IsSpace(letter.CodePoint))
                width = letter.X + (letter.Advance * FontSize);
        }

        float size = FontSize * (scale > 0 ? scale : 1);
        float height = size * LineHeight * LineSpacing;
        _lines.Add(new TextLine(first, end, width, Extent.Y + ((height + (size * CapHeight)) / 2)));
        Extent = new Vector2(MathF.Max(Extent.X, width), Extent.Y + height);
    }

    private static float Kerning(in Letter left, in Letter right) =>
        left.Glyph is { } a && right.Glyph is { } b && a.Face == b.Face ? a.Face.Kerning(a.Id, b.Id) * left.Scale : 0;
}
