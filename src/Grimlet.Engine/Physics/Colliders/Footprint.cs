/*
 * Describes a convex area on the ground and answers whether it overlaps another, how far a point
 * lies from it and where a ray meets it. SetCircle or SetPolygon must run again whenever the pose
 * or size changes, since the answers come from the world-space values they store. Having corners
 * or none decides between polygon and circle maths. The polygon tests rely on counter-clockwise
 * corners, for which a positive Cross of an edge and an offset means the inner side.
 */
namespace Grimlet.Engine;

/// <summary>
/// The ground a collider covers, in world space: a circle or a convex polygon. It has overlap tests of its own because the
/// physics library's shapes allocate whenever they are resized, and triggers turn and grow every frame.
/// </summary>
internal sealed class Footprint
{
    private Vector2[] _corners = [];

    public bool IsCircle => _corners.Length == 0;

    /// <summary>
    /// For a polygon this is the middle of its bounding box, not its centre of mass.
    /// </summary>
    public Vector2 Centre { get; private set; }

    /// <summary>
    /// SetPolygon does not set this, so it has meaning for a circle only.
    /// </summary>
    public float Radius { get; private set; }

    /// <summary>A polygon's corners, counter-clockwise.</summary>
    public ReadOnlySpan<Vector2> Corners => _corners;

    public Vector2 Min { get; private set; }

    public Vector2 Max { get; private set; }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// The corners are not cleared here, so this suits a footprint that has never held a polygon.
    /// </summary>
    public void SetCircle(Vector2 centre, float radius)
    {
        Centre = centre;
        Radius = radius;
        Min = centre - new Vector2(radius);
        Max = centre + new Vector2(radius);
    }

    public void SetPolygon(ReadOnlySpan<Vector2> corners, Vector2 offset, in Matrix4x4 toWorld)
    {
        // The array is reused while the number of corners stays the same, so turning or growing
        // allocates nothing.
        if (_corners.Length != corners.Length)
            _corners = new Vector2[corners.Length];

        Min = new Vector2(float.MaxValue);
        Max = new Vector2(float.MinValue);
        for (int i = 0; i < corners.Length; i++)
        {
            _corners[i] = Vector2.Transform(corners[i] + offset, toWorld);
            Min = Vector2.Min(Min, _corners[i]);
            Max = Vector2.Max(Max, _corners[i]);
        }

        Centre = (Min + Max) / 2;
        // Points may be listed clockwise, and a mirroring scale flips their order. SignedArea
        // measures from Centre, which must be set by now.
        if (SignedArea() < 0)
            Array.Reverse(_corners);
    }

    /// <summary>A polygon's area; negative while its corners run clockwise.</summary>
    public float SignedArea()
    {
        float twice = 0;
        // In a unit square each of the four edges adds 0.5, which makes 2 and so an area of 1.
        for (int i = 0; i < _corners.Length; i++)
            twice += Cross(_corners[i] - Centre, EdgeFrom(i));

        return twice / 2;
    }

    public bool Overlaps(Footprint other)
    {
        if (Min.X > other.Max.X || Min.Y > other.Max.Y || other.Min.X > Max.X || other.Min.Y > Max.Y)
            return false;

        if (other.IsCircle)
            return DistanceTo(other.Centre) <= other.Radius;

        // Convex polygons are apart exactly when an edge of one has the other wholly outside, so
        // both are asked. Merely touching counts as overlap.
        return IsCircle ? other.DistanceTo(Centre) <= Radius : !HasEdgeFacing(other) && !other.HasEdgeFacing(this);
    }

    /// <summary>How far the point lies outside; 0 inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        if (IsCircle)
            return Math.Max(0, Vector2.Distance(point, Centre) - Radius);

        bool inside = true;
        float nearestSquared = float.MaxValue;
        for (int i = 0; i < _corners.Length; i++)
        {
            var edge = EdgeFrom(i);
            var offset = point - _corners[i];
            // The floor under the divisor keeps an edge of no length from giving 0 / 0; its corner
            // is then the nearest point.
            float along = Math.Clamp(Vector2.Dot(offset, edge) / Math.Max(edge.LengthSquared(), float.Epsilon), 0, 1);
            nearestSquared = Math.Min(nearestSquared, Vector2.DistanceSquared(offset, edge * along));
            inside &= Cross(edge, offset) > 0;
        }

        return inside ? 0 : MathF.Sqrt(nearestSquared);
    }

    /// <summary>Where a ray along a unit direction first touches; a ray that starts inside touches at once.</summary>
    public bool Raycast(Vector2 origin, Vector2 direction, float length, out float distance, out Vector2 normal)
    {
        distance = 0;
        normal = -direction;
        return IsCircle
            ? RaycastCircle(origin, direction, length, ref distance, ref normal)
            : RaycastPolygon(origin, direction, length, ref distance, ref normal);
    }

    private bool RaycastCircle(Vector2 origin, Vector2 direction, float length, ref float distance, ref Vector2 normal)
    {
        var toCentre = Centre - origin;
        if (toCentre.LengthSquared() <= Radius * Radius)
            return true;

        float ahead = Vector2.Dot(toCentre, direction);
        float aside = Cross(direction, toCentre);
        // The start is outside by now, so a centre behind it means a miss. A grazing ray misses
        // too, which also keeps a zero radius from reaching the division below.
        if (ahead <= 0 || Math.Abs(aside) >= Radius)
            return false;

        // With the centre 10 ahead and 3 aside and a radius of 5, the ray touches at 10 - 4 = 6.
        distance = ahead - MathF.Sqrt(Radius * Radius - aside * aside);
        normal = (direction * distance - toCentre) / Radius;
        return distance <= length;
    }

    /// <summary>
    /// Clips the ray against each edge: it is inside from the last edge it enters by to the first
    /// it leaves by. From (-2, 0) along +X, a unit square round the origin gives enter 1.5 and
    /// leave 2.5. A start inside keeps the caller's distance of 0 and its normal.
    /// </summary>
    private bool RaycastPolygon(Vector2 origin, Vector2 direction, float length, ref float enter, ref Vector2 normal)
    {
        float leave = length;
        for (int i = 0; i < _corners.Length; i++)
        {
            var edge = EdgeFrom(i);
            float depth = Cross(edge, origin - _corners[i]);
            float inward = Cross(edge, direction);
            if (inward > 0 && -depth / inward > enter)
            {
                enter = -depth / inward;
                normal = Vector2.Normalize(new Vector2(edge.Y, -edge.X));
            }
            else if (inward < 0)
            {
                leave = Math.Min(leave, -depth / inward);
            }
            else if (inward == 0 && depth < 0)
            {
                return false;
            }
        }

        // A polygon shrunk to a point has only zero edges, which reject no ray, so it is ruled out
        // here.
        return enter <= leave && Min != Max;
    }

    private Vector2 EdgeFrom(int corner) => _corners[corner + 1 == _corners.Length ? 0 : corner + 1] - _corners[corner];

    /// <summary>Whether the other polygon lies wholly outside one of this one's edges.</summary>
    private bool HasEdgeFacing(Footprint other)
    {
        for (int i = 0; i < _corners.Length; i++)
        {
            var edge = EdgeFrom(i);
            bool allOutside = true;
            foreach (var corner in other._corners)
                allOutside &= Cross(edge, corner - _corners[i]) < 0;

            if (allOutside)
                return true;
        }

        return false;
    }
}
