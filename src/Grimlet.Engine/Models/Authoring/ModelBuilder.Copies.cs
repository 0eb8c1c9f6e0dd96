/*
 * Turns the copying options of a part line into the places where the part is added. AddCopies
 * works through the options by recursion, Copies picks the way to multiply a place, and AddOne
 * runs once for each place that results. Places are made lazily, so ground claimed in _taken while
 * one copy is added already counts for the next scattered one.
 */
namespace Grimlet.Engine;

internal sealed partial class ModelBuilder
{
    /// <summary>
    /// Bounds a single count; the counts of several options on one part multiply.
    /// </summary>
    private const int MostCopies = 2000;
    private const int ScatterTries = 30;

    /// <summary>The ground that solids, cleared areas and scattered props have claimed so far.</summary>
    private readonly List<Bounds> _taken = [];

    /// <summary>Each option that copies a part copies all that the options written before it have made.</summary>
    private void AddCopies(PartLine part, Place place, int option)
    {
        if (option < 0)
        {
            AddOne(part, place);
            return;
        }

        // The recursion goes from later options to earlier ones, so the last is the outermost.
        // With "repeat" of 3 and then "around" of 4, four turned places each get a row of three,
        // 12 parts in all. A scatter inside another option is strewn afresh for each outer place.
        var (name, value) = part.Options[option];
        foreach (var copy in Copies(part, place, name, value))
            AddCopies(part, copy, option - 1);
    }

    /// <summary>
    /// Mirroring in x toggles IsMirrored, so a second one inside it cancels the flag. Options that
    /// make no copies, such as "every" or "room", pass the place on unchanged.
    /// </summary>
    private IEnumerable<Place> Copies(PartLine part, Place place, string option, string value) => option switch
    {
        "mirror" => [place, place.Inside(Matrix4x4.CreateScale(-1, 1, 1)) with { IsMirrored = !place.IsMirrored }],
        "mirrorz" => [place, place.Inside(Matrix4x4.CreateScale(1, 1, -1))],
        "around" => Around(Vector3.UnitY, value).Select(place.Inside),
        "aroundz" => Around(Vector3.UnitZ, value).Select(place.Inside),
        "repeat" => Repeat(value).Select(place.Inside),
        "to" => Row(part, Point(part.At), Point(value)).Select(place.Inside),
        "edge" => Edge(part, Pair(value) / 2).Select(place.Inside),
        "scatter" => Scatter(part, place, value),
        _ => [place],
    };

    private IEnumerable<Matrix4x4> Around(Vector3 axis, string value)
    {
        int count = Numbers.Count(value, 1, MostCopies, _dice);
        // The first copy is not turned; a count of 4 gives 0, 90, 180 and 270 degrees.
        return Enumerable.Range(0, count).Select(i => Matrix4x4.CreateFromAxisAngle(axis, MathF.Tau * i / count));
    }

    private IEnumerable<Matrix4x4> Repeat(string value)
    {
        var (count, text) = Counted(value, "repeat=COUNT:STEP");
        var step = Point(text);
        return Enumerable.Range(0, count).Select(i => Matrix4x4.CreateTranslation(step * i));
    }

    /// <summary>Copies side by side from one point to another, facing to the left of the way.</summary>
    private IEnumerable<Matrix4x4> Row(PartLine part, Vector3 from, Vector3 to)
    {
        float every = Number(part.Option("every") ?? throw new FormatException("a row needs every=DISTANCE"));
        var way = to - from;
        // The spacing is stretched to fit a whole number of copies: 7 units with every=2 round 3.5
        // to 4 copies, 1.75 apart.
        int count = Math.Clamp((int)MathF.Round(way.Length() / every), 1, MostCopies);
        // The part's own position is taken out first, so that it turns about itself and not about
        // the model's origin.
        var turned = Matrix4x4.CreateTranslation(-Point(part.At)) * Matrix4x4.CreateRotationY(MathF.Atan2(way.Z, -way.X));
        // Copies stand in the middle of their shares of the way, so rows that meet at a corner do
        // not both put one there.
        return Enumerable.Range(0, count).Select(i => turned * Matrix4x4.CreateTranslation(from + way * ((i + 0.5f) / count)));
    }

    /// <summary>Four rows around a rectangle, facing inward.</summary>
    private IEnumerable<Matrix4x4> Edge(PartLine part, Vector2 half)
    {
        var center = Point(part.At);
        var corners = Array.ConvertAll(Rectangle(half), corner => center + AuthorSpace.FromGround(corner.X, corner.Y));
        return corners.SelectMany((corner, i) => Row(part, corner, corners[(i + 1) % corners.Length]));
    }

    /// <summary>Copies strewn over an area. With <c>room</c> each keeps that far from what stands already, or is left out.</summary>
    private IEnumerable<Place> Scatter(PartLine part, Place place, string value)
    {
        var (count, text) = Counted(value, "scatter=COUNT:WIDTH,DEPTH");
        var half = Pair(text) / 2;
        float room = Number(part.Option("room") ?? "0");
        // The tries are shared by all copies, so a crowded area ends with fewer copies instead of
        // looping forever.
        for (int tries = count * ScatterTries; tries > 0 && count > 0; tries--)
        {
            var copy = place.Inside(Matrix4x4.CreateTranslation(Wobble(half.X), 0, Wobble(half.Y)));
            var needed = Bounds.Around(new Vector3(copy.OnGround(Point(part.At)), 0), new Vector3(room * 2));
            if (room > 0 && _taken.Exists(taken => Overlap(taken, needed)))
                continue;

            count--;
            yield return copy;
        }
    }

    private (int Count, string Value) Counted(string value, string usage) => value.Split(':') is [var count, var rest]
        ? (Numbers.Count(count, 0, MostCopies, _dice), rest)
        : throw new FormatException($"write {usage}");

    /// <summary>
    /// Height is ignored, and boxes that only touch do not overlap.
    /// </summary>
    private static bool Overlap(Bounds a, Bounds b) => a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;
}
