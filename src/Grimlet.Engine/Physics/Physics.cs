namespace Grimlet.Engine;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector2 Normal, float Distance);

/// <summary>
/// Asks the simulation what is where. A mask has the bit <c>1 &lt;&lt; layer</c> set for each layer to look at; triggers count.
/// </summary>
public static class Physics
{
    public const int AllLayers = ~0;

    /// <summary>Parked things wait at x = 1000; the line is nearer so that their outlying parts are behind it too.</summary>
    private const float ParkingLine = 950;

    private static PhysicsSystem Simulation
    {
        get
        {
            var system = World.Current.Get<PhysicsSystem>();
            system.CatchUp();
            return system;
        }
    }

    /// <summary>The nearest collider on a ray along the ground. A ray that starts inside a collider hits it at once.</summary>
    public static bool Raycast(Vector2 origin, Vector2 direction, float length, int mask, out RayHit hit)
    {
        var hits = Simulation.SpareHits;
        RaycastAll(origin, direction, length, mask, hits);
        hit = hits.Count > 0 ? hits[0] : default;
        return hits.Count > 0;
    }

    /// <summary>Fills the list with every collider on a ray along the ground, nearest first.</summary>
    public static void RaycastAll(Vector2 origin, Vector2 direction, float length, int mask, List<RayHit> hits)
    {
        hits.Clear();
        if (direction == Vector2.Zero)
            return;

        direction = Vector2.Normalize(direction);
        foreach (var collider in Along(origin, origin + direction * length, mask))
        {
            if (collider.Footprint.Raycast(origin, direction, length, out float distance, out var normal))
                hits.Add(new RayHit(collider, new Vector3(origin + direction * distance, 0), normal, distance));
        }

        hits.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Ticket - b.Collider.Ticket);
    }

    /// <summary>Fills the list with the colliders that reach into a circle.</summary>
    public static void OverlapCircle(Vector2 centre, float radius, int mask, List<Collider> found)
    {
        var system = Simulation;
        system.SpareCircle.SetCircle(centre, radius);
        system.Tree.Overlap(system.SpareCircle, mask, found);
    }

    /// <summary>
    /// The nearest collider on a ray through space, such as a camera's, taking each as a column of its <see cref="Collider.Height"/>.
    /// </summary>
    public static bool Pick(Vector3 origin, Vector3 direction, float length, int mask, out RayHit hit)
    {
        direction = Vector3.Normalize(direction);
        hit = default;
        foreach (var collider in Along(origin.XY(), (origin + direction * length).XY(), mask))
        {
            if (DistanceToColumn(collider, origin, direction, length) is { } distance)
            {
                hit = new RayHit(collider, origin + direction * distance, Vector2.Zero, distance);
                length = distance;
            }
        }

        return hit.Collider is not null;
    }

    internal static bool IsParked(Vector2 place) => !(place.X < ParkingLine && float.IsFinite(place.X + place.Y));

    private static List<Collider> Along(Vector2 from, Vector2 to, int mask)
    {
        var system = Simulation;
        system.Tree.Near(Vector2.Min(from, to), Vector2.Max(from, to), mask, system.SpareColliders);
        return system.SpareColliders;
    }

    private static float? DistanceToColumn(Collider collider, Vector3 origin, Vector3 direction, float length)
    {
        float toFoot = (collider.Node.Position.Z - origin.Z) / direction.Z;
        float toTop = (collider.Node.Position.Z - collider.Height - origin.Z) / direction.Z;
        float enter = Math.Max(0, Math.Min(toFoot, toTop));
        float leave = Math.Min(length, Math.Max(toFoot, toTop));
        float slant = Math.Max(direction.XY().Length(), 1e-6f);
        var start = (origin + direction * enter).XY();
        return enter <= leave && collider.Footprint.Raycast(start, direction.XY() / slant, (leave - enter) * slant, out float more, out _)
            ? enter + more / slant
            : null;
    }
}
