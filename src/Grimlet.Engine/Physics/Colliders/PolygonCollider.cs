namespace Grimlet.Engine;

/// <summary>A convex collider, such as a flame's cone. A shape with dents is several of these.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>Three to eight corners in the node's own space, in order either way round.</summary>
    [Tunable]
    public Vector2[] Points { get; set => Change(ref field, value); } = [new(0, 0), new(1, -0.5f), new(1, 0.5f)];

    private protected override void Outline(Footprint footprint, in Matrix4x4 toWorld) => footprint.SetPolygon(Points, Offset, toWorld);
}
