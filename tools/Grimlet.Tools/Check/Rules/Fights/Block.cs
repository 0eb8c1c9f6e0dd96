/*
 * Measures the signed distance from a spot to a circle or a convex polygon, together with the
 * direction that leads out of it. IsNear is a cheap test against the bounding box, by which a
 * caller can pick the solids worth measuring with From.
 */
namespace Grimlet.Tools;

/// <summary>A solid of a map, for a rule that measures how far things are from it.</summary>
public sealed class Block(ModelSolid solid)
{
    private readonly Vector2 _min = solid.Corners.Aggregate(Vector2.Min);
    private readonly Vector2 _max = solid.Corners.Aggregate(Vector2.Max);

    public bool IsNear(Vector2 spot, float reach) =>
        spot.X > _min.X - reach && spot.X < _max.X + reach && spot.Y > _min.Y - reach && spot.Y < _max.Y + reach;

    /// <summary>How far away a spot is, negative inside, and the shortest way out.</summary>
    public (float Distance, Vector2 Away) From(Vector2 spot)
    {
        if (solid.IsCircle)
            return (Vector2.Distance(spot, solid.Center) - solid.Radius, (spot - solid.Center).Normalized());

        var within = (Distance: float.MinValue, Away: Vector2.Zero);
        var outside = (Distance: float.MaxValue, Away: Vector2.Zero);
        for (int i = 0; i < solid.Corners.Length; i++)
        {
            var offset = spot - solid.Corners[i];
            var edge = solid.Corners[(i + 1) % solid.Corners.Length] - solid.Corners[i];
            // This normal points outwards only if the corners run counterclockwise: the edge (1,0)
            // along the bottom gives (0,-1).
            var normal = new Vector2(edge.Y, -edge.X).Normalized();
            if (Vector2.Dot(offset, normal) > within.Distance)
                within = (Vector2.Dot(offset, normal), normal);

            var gap = offset - edge * Math.Clamp(Vector2.Dot(offset, edge) / edge.LengthSquared(), 0f, 1f);
            if (gap.Length() < outside.Distance)
                outside = (gap.Length(), gap.Normalized());
        }

        // The greatest signed distance to an edge line is at most 0 only inside. Outside, the
        // nearest point of the outline counts, which may be a corner.
        return within.Distance <= 0f ? within : outside;
    }
}
