/*
 * Builds footprints with one winding order, where a Radius of 0 marks a polygon and a circle keeps
 * its radius beside its corners.
 */
namespace Grimlet.Engine;

/// <summary>The ground that a prop blocks: a convex polygon, counter-clockwise, which for a circle only approximates it.</summary>
public sealed record ModelSolid(Vector2[] Corners, Vector2 Center, float Radius)
{
    private const int CircleCorners = 8;

    public float Height { get; init; }

    public bool IsCircle => Radius > 0;

    public static ModelSolid Polygon(Vector2[] corners)
    {
        // One turn settles the winding of a convex outline: (0,0), (0,1), (1,1) gives 0*0 - 1*1 =
        // -1, so it is reversed.
        bool isClockwise = Vector2.Cross(corners[1] - corners[0], corners[2] - corners[1]) < 0;
        var center = corners.Aggregate(Vector2.Add) / corners.Length;
        return new ModelSolid(isClockwise ? [.. Enumerable.Reverse(corners)] : corners, center, 0);
    }

    public static ModelSolid Circle(Vector2 center, float radius)
    {
        var ring = Polygons.Ring(new Vector3(center, 0), Vector3.UnitX, Vector3.UnitY, radius, CircleCorners);
        return new ModelSolid(Array.ConvertAll(ring, corner => corner.AsVector2()), center, radius);
    }
}
