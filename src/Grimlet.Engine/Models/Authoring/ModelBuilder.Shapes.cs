/*
 * Turns the written values of a part into polygons around the part's own origin, which AddOne then
 * hands to AddFace to be placed. Most solids are stacks of outlines that Polygons.Loft skins and
 * turns outward, so a profile may be written from either end; flat shapes give a single face.
 * Numbers that may be ranges are rolled from the builder's shared dice, so adding, dropping or
 * reordering a read changes what every later roll gives.
 */
namespace Grimlet.Engine;

internal sealed partial class ModelBuilder
{
    private const int MostSides = 64;

    /// <summary>The faces of a solid or flat shape, around its own origin.</summary>
    private List<Vector3[]> FacesOf(PartLine part, Vector3 at)
    {
        // Value 0 is the part's position, which the caller has already read, and the last is its
        // colour, so the shapes start at 1. PartLine.Validate has checked the count. A limb's
        // second point is written in the same space as its first, hence the subtraction.
        var values = part.Values;
        return part.Shape switch
        {
            "box" => Box(part, Numbers.Size(values[1], _dice) / 2),
            "ball" => Ball(part, Numbers.Size(values[1], _dice)),
            "cyl" => Cylinder(part, Pair(values[1]), Number(values[2])),
            "limb" => Limb(Point(values[1]) - at, Pair(values[2]), Sides(part, 4)),
            "lathe" => Lathe(Outline(values[1], 2), Sides(part, 8)),
            "slab" => Slab(Outline(values[1], 3), Number(values[2])),
            "plate" => [Plate(Outline(values[1], 3))],
            "quad" => [Plate(Rectangle(Pair(values[1]) / 2))],
            _ => [Plate(Circle(part, Number(values[1]), "0"))],
        };
    }

    private List<Vector3[]> Box(PartLine part, Vector3 half)
    {
        var taper = Pair(part.Option("taper") ?? "1");
        float lean = Number(part.Option("lean") ?? "0");
        // The cap lets opposite bevels meet but not cross: half sizes 1, .5, 2 cut a bevel of .8
        // down to .5. A half size of 0 gives a bevel of 0 and so the plain box, which keeps the
        // division for the inset below from dividing by zero.
        float bevel = MathF.Min(Number(part.Option("bevel") ?? "0"), MathF.Min(half.Y, MathF.Min(half.X, half.Z)));
        if (bevel <= 0)
        {
            var corners = Rectangle(new Vector2(half.X, half.Z));
            return Polygons.Loft([Level(corners, -half.Y, 1), Level(corners, half.Y, 1)]);
        }

        var (x, z) = (half.X, half.Z);
        Vector2[] side = [new(x - bevel, z), new(x, z - bevel), new(x, bevel - z), new(x - bevel, -z)];
        // Negating is a half turn, so the second four corners carry on round the octagon in the
        // same direction as the first four.
        Vector2[] plan = [.. side, .. side.Select(point => -point)];
        // The bevel is at most the shorter half side, so the end caps keep at least .15 of their
        // width. Half sides of 1 and 2 with a bevel of .2 give .83.
        float inset = 1 - bevel / MathF.Min(x, z) * 0.85f;
        Vector3[][] foot = part.Has("flat") ? [Level(plan, -half.Y, 1)] : [Level(plan, -half.Y, inset), Level(plan, bevel - half.Y, 1)];
        return Polygons.Loft([.. foot, Level(plan, half.Y - bevel, 1), Level(plan, half.Y, inset)]);

        // Share runs from 0 at the bottom to 1 at the top. With half.Y 2 and y 1 it is .75, so a
        // taper of .5 narrows to .625 and a lean of .4 shifts by .3. A box without height stays at
        // 0, untapered.
        Vector3[] Level(Vector2[] outline, float y, float scale)
        {
            float share = half.Y > 0 ? (y / half.Y + 1) / 2 : 0;
            var width = Vector2.Lerp(Vector2.One, taper, share) * scale;
            return Array.ConvertAll(outline, point => new Vector3(point.X * width.X, y, point.Y * width.Y + lean * share));
        }
    }

    private List<Vector3[]> Ball(PartLine part, Vector3 radius)
    {
        // Four rings give five profile points with radii 0, .71, 1, .71, 0; the zero radii become
        // single points at the poles. No dice are passed, so a range is refused here.
        int rings = Numbers.Count(part.Option("rings") ?? "4", 2, MostSides);
        var profile = Enumerable.Range(0, rings + 1).Select(ring => float.SinCosPi((float)ring / rings));
        var faces = Lathe([.. profile.Select(point => new Vector2(point.SinPi, -point.CosPi))], Sides(part, 8));
        return faces.ConvertAll(face => Array.ConvertAll(face, corner => corner * radius));
    }

    private List<Vector3[]> Cylinder(PartLine part, Vector2 radii, float height) =>
        Lathe([new(radii.X, -height / 2), new(radii.Y, height / 2)], Sides(part, 8));

    /// <summary>
    /// X is the distance from the axis and Y the height. Ring starts half a step round, so four
    /// sides face squarely along x and z.
    /// </summary>
    private static List<Vector3[]> Lathe(Vector2[] profile, int sides) => Polygons.Loft(
        Array.ConvertAll(profile, point => Polygons.Ring(new Vector3(0, point.Y, 0), Vector3.UnitZ, Vector3.UnitX, point.X, sides)));

    private static List<Vector3[]> Limb(Vector3 end, Vector2 radii, int sides)
    {
        if (end == Vector3.Zero)
            throw new FormatException("a limb's two ends are the same point");

        var direction = Vector3.Normalize(end);
        // The helper axis must not be parallel to the limb, or the cross product vanishes: a limb
        // along z crossed with z is zero, so y takes over there.
        var across = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Z) < 0.75f ? Vector3.UnitZ : Vector3.UnitY));
        var along = Vector3.Cross(direction, across);
        return Polygons.Loft([Polygons.Ring(default, across, along, radii.X, sides), Polygons.Ring(end, across, along, radii.Y, sides)]);
    }

    private static List<Vector3[]> Slab(Vector2[] outline, float width)
    {
        return Polygons.Loft([Side(-width / 2), Side(width / 2)]);

        // The outline's first number runs along z and its second along y; the width is centred on
        // x.
        Vector3[] Side(float x) => Array.ConvertAll(outline, point => new Vector3(x, point.Y, point.X));
    }

    /// <summary>A one-sided face that looks along +z, whichever way round its outline was written.</summary>
    private static Vector3[] Plate(Vector2[] outline)
    {
        var face = Array.ConvertAll(outline, point => new Vector3(point, 0));
        if (Polygons.Area(face).Z < 0)
            Array.Reverse(face);
        return face;
    }

    private static Vector2[] Rectangle(Vector2 half) => [-half, new(half.X, -half.Y), half, new(-half.X, half.Y)];

    private Vector2[] Circle(PartLine part, float radius, string usualRoughness)
    {
        float rough = Number(part.Option("rough") ?? usualRoughness);
        var outline = new Vector2[Sides(part, 6)];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = float.SinCos(MathF.Tau * i / outline.Length);
            // Each corner rolls its own radius: 2 with a roughness of .1 lands between 1.8 and
            // 2.2. A roughness of 0 still uses up one roll per corner.
            outline[i] = new Vector2(cos, sin) * radius * (1 + Wobble(rough));
        }

        return outline;
    }

    private Vector2[] Outline(string text, int leastPoints)
    {
        var points = Array.ConvertAll(text.Split(';'), Pair);
        return points.Length >= leastPoints ? points : throw new FormatException($"'{text}' needs {leastPoints} points or more: a,b;c,d");
    }

    /// <summary>
    /// A range is rolled and then rounded, so 2.5 becomes 2 and is refused. Without the option no
    /// roll is used up.
    /// </summary>
    private int Sides(PartLine part, int usual) => part.Option("sides") is { } sides ? Numbers.Count(sides, 3, MostSides, _dice) : usual;

    private float Wobble(float most) => (_dice.NextSingle() * 2 - 1) * most;
}
