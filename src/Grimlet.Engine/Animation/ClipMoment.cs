namespace Grimlet.Engine;

/// <summary>A named moment of a clip, at a share of its length.</summary>
public readonly record struct ClipMoment(float Time, string Name)
{
    /// <summary>Whether playing from one normalised time to another, either way, reaches it; where playing began does not count.</summary>
    internal bool IsPassed(float from, float to, bool loops)
    {
        var (start, end, moment) = to >= from ? (from, to, Time) : (-from, -to, -Time);
        return loops ? MathF.Floor(end - moment) > MathF.Floor(start - moment) : start < moment && moment <= end;
    }

    /// <summary>Reads <c>.4 hit | .8 step</c>; a time such as <c>1.5s</c> is in seconds.</summary>
    internal static ClipMoment[] Read(string text, float length) =>
    [
        .. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(entry =>
            entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var when, var name]
                ? new ClipMoment(Numbers.ClipTime(when, length), name)
                : throw new FormatException($"'{entry.Trim()}' should be a time and a name, as in '.5 hit'")),
    ];
}
