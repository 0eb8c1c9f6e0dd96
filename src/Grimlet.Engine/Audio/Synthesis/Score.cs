using System.Globalization;
using System.Text.RegularExpressions;

namespace Grimlet.Engine;

/// <summary>One note of a <see cref="Score"/>; its pitch is in semitones from A4.</summary>
internal record struct ScoreNote(int Step, int Steps, int Semitones, float Strength);

/// <summary>
/// A line of music read from text, one word a step: a note (<c>C#4</c>, <c>Bb2</c>), a chord (<c>C4+E4+G4</c>), a hit (<c>x</c>) or
/// soft hit (<c>o</c>), a hold (<c>-</c>), a rest (<c>.</c>) or a pattern's name. <c>word&gt;5</c> transposes and <c>word*4</c> repeats.
/// </summary>
internal sealed partial class Score
{
    private const float SoftHit = 0.45f;
    private const int DeepestNesting = 8;
    private const string Scale = "C D EF G A B";

    private readonly IReadOnlyDictionary<string, string> _patterns;
    private readonly List<ScoreNote> _notes = [];

    /// <exception cref="FormatException">A word is neither a note nor a pattern.</exception>
    public Score(string text, IReadOnlyDictionary<string, string> patterns)
    {
        _patterns = patterns;
        Read(text, transpose: 0, depth: 0);
    }

    public IReadOnlyList<ScoreNote> Notes => _notes;

    public int Steps { get; private set; }

    [GeneratedRegex(@"^([^>*]+)(?:>(-?\d{1,2}))?(?:\*(\d{1,3}))?$")]
    private static partial Regex Word { get; }

    [GeneratedRegex(@"^([A-G])([#b]?)(\d)$")]
    private static partial Regex NoteName { get; }

    private static int Number(Group group, int absent) => group.Success ? int.Parse(group.Value, CultureInfo.InvariantCulture) : absent;

    private static int SemitonesOf(string name)
    {
        var note = NoteName.Match(name);
        if (!note.Success)
            throw new FormatException($"'{name}' is neither a note (like C#4) nor the name of a pattern");

        int accidental = note.Groups[2].Value switch { "#" => 1, "b" => -1, _ => 0 };
        return Scale.IndexOf(name[0]) - Scale.IndexOf('A') + accidental + 12 * (Number(note.Groups[3], 4) - 4);
    }

    private void Read(string text, int transpose, int depth)
    {
        if (depth > DeepestNesting)
            throw new FormatException("a pattern contains itself");

        foreach (string word in text.Split([' ', '\n', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = Word.Match(word);
            for (int left = Number(parts.Groups[3], 1); left > 0; left--)
                Play(parts.Success ? parts.Groups[1].Value : word, transpose + Number(parts.Groups[2], 0), depth);
        }
    }

    private void Play(string word, int transpose, int depth)
    {
        if (_patterns.TryGetValue(word, out string? pattern))
        {
            Read(pattern, transpose, depth + 1);
            return;
        }

        if (word == "-")
            HoldLastNotes();
        else if (word is "x" or "o")
            _notes.Add(new ScoreNote(Steps, 1, transpose, word == "x" ? 1 : SoftHit));
        else if (word != ".")
            _notes.AddRange(word.Split('+').Select(name => new ScoreNote(Steps, 1, SemitonesOf(name) + transpose, 1)));

        Steps++;
    }

    private void HoldLastNotes()
    {
        for (int i = _notes.Count - 1; i >= 0 && _notes[i].Step + _notes[i].Steps == Steps; i--)
            _notes[i] = _notes[i] with { Steps = _notes[i].Steps + 1 };
    }
}
