namespace Grimlet.Engine;

/// <summary>A track as it is written: what it moves, its keys, and whether it is played with left and right swapped.</summary>
internal readonly record struct TrackSource(string Target, ContentNode Keys, bool IsMirrored = false);

/// <summary>A clip as it is written, with all that it takes from the clips it builds on. A later track overrides an earlier one.</summary>
internal sealed record ClipSource(float Length, bool Loops, string? Next, ContentNode? Events, IReadOnlyList<TrackSource> Tracks)
{
    private static readonly ClipSource s_blank = new(1, false, null, null, []);

    /// <summary>The name in an alias, <c>smash</c> or <c>smash 1.5</c>; none for a clip with tracks of its own.</summary>
    public static string? AliasIn(ContentNode clip) => clip.IsMap ? null : clip.AsText().Split(' ')[0];

    public static ClipSource Read(ContentNode clip, Func<string, ClipSource?> find)
    {
        if (AliasIn(clip) is { } alias)
        {
            var original = Find(clip, alias);
            return clip.AsText().Length > alias.Length
                ? original with { Length = Numbers.Read(clip, text => Seconds(text[alias.Length..])) }
                : original;
        }

        var source = s_blank;
        foreach (var name in clip["from"] switch { null => [], { IsList: true } list => list.Items, var one => [one] })
        {
            var basis = Find(name, name.AsText());
            source = basis with { Tracks = [.. source.Tracks, .. basis.Tracks] };
        }

        foreach (var (key, value, _) in clip.Entries)
            source = source.With(key, value);
        return source;

        ClipSource Find(ContentNode place, string name) => find(name) ?? throw place.Error($"there is no clip '{name}' to build on");
    }

    private static float Seconds(string text) =>
        Numbers.One(text) is > 0 and var seconds ? seconds : throw new FormatException("a clip must last longer than 0 seconds");

    private ClipSource With(string key, ContentNode value) => key switch
    {
        "from" => this,
        "length" => this with { Length = Numbers.Read(value, Seconds), Loops = false },
        "loop" => this with { Length = Numbers.Read(value, Seconds), Loops = true },
        "next" => this with { Next = value.AsText() },
        "events" => this with { Events = value },
        "mirror" when value.AsBool() => this with { Tracks = [.. Tracks.Select(track => track with { IsMirrored = !track.IsMirrored })] },
        "mirror" => this,
        _ => this with { Tracks = [.. Tracks, new TrackSource(key, value)] },
    };
}
