namespace Grimlet.Engine;

/// <summary>The static, solid colliders that paths go round.</summary>
internal sealed class Obstacles(int layerMask)
{
    private readonly HashSet<Collider> _colliders = [];

    /// <summary>Counts up whenever an obstacle comes, goes or moves.</summary>
    public int Version { get; private set; }

    public List<Footprint> Footprints() => [.. _colliders.Select(collider => collider.Footprint)];

    public void Update(Collider collider, bool isFixedSolid)
    {
        if (isFixedSolid && (layerMask & (1 << collider.Node.Layer)) != 0)
        {
            _colliders.Add(collider);
            collider.IsObstacle = true;
            Version++;
        }
        else if (collider.IsObstacle)
        {
            _colliders.Remove(collider);
            collider.IsObstacle = false;
            Version++;
        }
    }
}
