/*
 * Builds what a model has on the ground: solids with their footprints, and flat paint such as
 * floors, stripes, blots and cracks. AddSolid claims ground in _taken, which scattering consults,
 * and records a solid unless the part only clears space. AddPaint turns a shape into outlines, and
 * Paint picks their coat from _painted before adding triangles. The order of part lines matters:
 * later paint lies over earlier paint, and a solid's default height comes from vertices that exist
 * already.
 */
namespace Grimlet.Engine;

internal sealed partial class ModelBuilder
{
    // Paint lies just under the ground plane, each coat a little above those that it covers, so that no two colours fight over a pixel.
    private const float CoatThickness = 0.004f;
    /// <summary>
    /// Up is -z, so coat 0 lies at z = 20 * 0.004 = 0.08, below the ground, and coat 20 at z = 0. A
    /// higher coat would rise out of the ground.
    /// </summary>
    private const int MostCoats = 20;

    /// <summary>Plain floors are cut into squares no larger than this, so that those out of view are not drawn.</summary>
    private const float LargestSlab = 8;

    /// <summary>
    /// The length of each straight piece of a crack. Pieces are not cut short, so a crack of length
    /// 1 has three and runs for 1.26.
    /// </summary>
    private const float CrackStep = 0.42f;
    private const float CrackWidth = 0.05f;

    /// <summary>The sine of the widest angle, 18 degrees, by which a line of sight may stray from the one that a map names.</summary>
    private const float TurnedAway = 0.31f;

    /// <summary>
    /// Zero when the model names no direction, or one too short to normalize.
    /// </summary>
    private readonly Vector3 _seenAlong = model.Last("seenAlong")?.As<Vector3>(content).Normalized() ?? default;
    /// <summary>
    /// One entry for each call of Paint. Color is null when its outlines differ in colour, and such
    /// a coat is not shared with later paint.
    /// </summary>
    private readonly List<(Bounds Area, Bounds Diagonal, Pigment? Color, int Coat)> _painted = [];
    private readonly bool _isGroundLit = model.Last("litGround")?.AsBool() ?? false;

    private void AddSolid(PartLine part, Place place)
    {
        var size = Pair(part.Values[1]);
        // A comma means a rectangle, whose corners take on the place's turn and scale. A circle
        // passes only its centre through the place, so its size is scaled by hand.
        var solid = part.Values[1].Contains(',')
            ? ModelSolid.Polygon(Array.ConvertAll(Rectangle(size / 2), corner => place.OnGround(new Vector3(corner.X, 0, corner.Y))))
            : ModelSolid.Circle(place.OnGround(Vector3.Zero), size.X * place.Scale);
        // Claimed before the return below, since "clear" keeps ground free without making a solid.
        _taken.Add(BoundsOf(solid.Corners));
        if (part.Shape == "clear")
            return;

        // Unless it says otherwise, a solid is as high as the parts of its model that were written before it.
        float? height = part.Option("height") is { } text
            ? Number(text)
            : -_vertices.Skip(place.FirstVertex).Min(vertex => (float?)vertex.Position.Z);
        // With up as -z, a least z of -1.5 gives a height of 1.5. The nullable Min gives null when
        // there are no vertices, and the height is then 0.
        _solids.Add(solid with { Height = height ?? 0 });
    }

    private void AddPaint(PartLine part, Place place, Vector3 at)
    {
        var values = part.Values;
        var pigment = place.Palette.Read(values[^1]) with { Unlit = !_isGroundLit };
        switch (part.Shape)
        {
            case "floor":
                PaintFloor(part, place, Pair(values[1]), pigment);
                break;
            case "stripe":
                // The end is written in the same space as the part's own position, while strokes
                // start from the origin, hence the difference.
                var end = Point(values[1]) - at;
                Paint(place, Dashes(part, new Vector2(end.X, end.Z), Number(values[2])), () => pigment);
                break;
            case "blot":
                Paint(place, [Circle(part, Number(values[1]), ".3")], () => pigment);
                break;
            default:
                Paint(place, Crack(Number(values[1])), () => pigment);
                break;
        }
    }

    private void PaintFloor(PartLine part, Place place, Vector2 size, Pigment pigment)
    {
        const float groutShade = 0.74f;
        var slabs = Tiles(size, new Vector2(LargestSlab), 0);
        if (part.Option("tile") is not { } tile)
        {
            Paint(place, slabs, () => pigment);
            return;
        }

        float gap = Number(part.Option("gap") ?? ".06");
        float vary = Number(part.Option("vary") ?? ".07");
        // The grout goes down first as one darker sheet; the tiles then land a coat above it, and
        // it shows through their gaps.
        if (gap > 0)
            Paint(place, slabs, () => pigment.Shaded(groutShade));
        // The shade is drawn for each tile; with the default vary it lies between 0.86 and 1.
        Paint(place, Tiles(size, Pair(tile), gap), () => pigment.Shaded(1 - _dice.NextSingle() * vary * 2));
    }

    private static IEnumerable<Vector2[]> Tiles(Vector2 size, Vector2 tile, float gap)
    {
        // The tile size bends to fit a whole number: 10 units of 3-unit tiles give 3 tiles with a
        // pitch of 3.33.
        var counts = Vector2.Clamp(Vector2.Round(size / tile), Vector2.One, new Vector2(200));
        var pitch = size / counts;
        // Each tile gives up half the gap on every side, so neighbours are a full gap apart and
        // the floor's rim keeps half.
        var shape = Rectangle((pitch - new Vector2(gap)) / 2);
        for (int row = 0; row < counts.Y; row++)
        {
            for (int column = 0; column < counts.X; column++)
            {
                var center = new Vector2(column + 0.5f, row + 0.5f) * pitch - size / 2;
                yield return Array.ConvertAll(shape, corner => center + corner);
            }
        }
    }

    private IEnumerable<Vector2[]> Dashes(PartLine part, Vector2 end, float width)
    {
        float length = end.Length();
        // The two numbers are the painted and the bare length. Their lower limit keeps the loop
        // moving forward. Without "dash" the stripe is cut into pieces with no gaps, so 20 units
        // become 8, 8 and 4.
        var dash = part.Option("dash") is { } text ? Vector2.Max(Pair(text), new Vector2(0.05f)) : new Vector2(LargestSlab, 0);
        for (float start = 0f; start < length; start += dash.X + dash.Y)
            yield return Stroke(end * (start / length), end * (MathF.Min(start + dash.X, length) / length), width);
    }

    private IEnumerable<Vector2[]> Crack(float length)
    {
        float heading = Wobble(MathF.PI);
        var point = Vector2.Zero;
        for (float done = 0f; done < length; done += CrackStep)
        {
            // Turns add up, so the crack wanders on from its last heading instead of jittering
            // about one line.
            heading += Wobble(0.9f);
            var next = point + new Vector2(MathF.Cos(heading), MathF.Sin(heading)) * CrackStep;
            // Tapers from 1.4 times the width at the start towards 0.4 at the end.
            yield return Stroke(point, next, CrackWidth * (1.4f - done / length));
            point = next;
        }
    }

    private static Vector2[] Stroke(Vector2 from, Vector2 to, float width)
    {
        // The points must differ, because normalizing a zero vector gives NaN.
        var side = Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X)) * (width / 2);
        return [from - side, to - side, to + side, from + side];
    }

    /// <summary>Lays outlines on the ground as one coat, over everything painted there before.</summary>
    private void Paint(Place place, IEnumerable<Vector2[]> outlines, Func<Pigment> pigment)
    {
        // The list fixes the outlines, which are read several times below; running a crack's
        // iterator again would draw another crack.
        var placed = outlines.Select(outline => Array.ConvertAll(outline, point => place.OnGround(new(point.X, 0, point.Y)))).ToList();
        var pigments = placed.ConvertAll(_ => pigment());
        Pigment? color = pigments.Distinct().Count() == 1 ? pigments[0] : null;

        // What is painted aslant only seems to overlap what lies beside it, unless it is also measured along the diagonals.
        var corners = placed.SelectMany(outline => outline).ToArray();
        var area = BoundsOf(corners);
        // A stripe from 0,0 to 4,4 and a patch over x 3 to 4, y 0 to 1 share an area, but y - x is
        // near 0 for one and -4 to -2 for the other, so they stay apart.
        var diagonal = BoundsOf(corners.Select(corner => new Vector2(corner.X + corner.Y, corner.Y - corner.X)));
        int coat = 0;
        foreach (var earlier in _painted)
        {
            // Overlapping paint of one same colour can share a coat, as no fight between them
            // would show. Two white stripes that cross on a red floor at coat 0 both get coat 1.
            if (Overlap(earlier.Area, area) && Overlap(earlier.Diagonal, diagonal))
                coat = Math.Max(coat, color != null && color == earlier.Color ? earlier.Coat : earlier.Coat + 1);
        }

        if (coat > MostCoats)
            throw new FormatException($"more than {MostCoats} coats of paint lie over each other here");

        _painted.Add((area, diagonal, color, coat));
        foreach (var (outline, paint) in placed.Zip(pigments))
        {
            var face = Array.ConvertAll(outline, point => new Vector3(point, (MostCoats - coat) * CoatThickness));
            // Gives all faces the same winding, whichever way the outline ran or a mirrored place
            // turned it.
            if (Polygons.Area(face).Z > 0)
                Array.Reverse(face);
            AddTriangles(face, paint, place.Bone);
        }
    }

    private static Bounds BoundsOf(IEnumerable<Vector2> points) =>
        points.Aggregate(Bounds.Empty, (bounds, point) => bounds.Including(new Vector3(point, 0)));
}
