namespace Grimlet.Engine;

/// <summary>A rectangular collider.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Width and depth before the node's scale.</summary>
    [Tunable]
    public Vector2 Size { get; set => Change(ref field, value); } = Vector2.One;

    private protected override void Outline(Footprint footprint, in Matrix4x4 toWorld)
    {
        var half = Size / 2;
        footprint.SetPolygon([-half, new(half.X, -half.Y), half, new(-half.X, half.Y)], Offset, toWorld);
    }
}
