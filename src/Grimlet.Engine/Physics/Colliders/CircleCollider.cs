namespace Grimlet.Engine;

/// <summary>A round collider. It stays round under uneven scale, taking the larger of the two.</summary>
public sealed class CircleCollider : Collider
{
    /// <summary>The radius before the node's scale.</summary>
    [Tunable]
    public float Radius { get; set => Change(ref field, value); } = 0.5f;

    private protected override void Outline(Footprint footprint, in Matrix4x4 toWorld)
    {
        float scaleSquared = Math.Max(toWorld.X.AsVector3().LengthSquared(), toWorld.Y.AsVector3().LengthSquared());
        footprint.SetCircle(Vector2.Transform(Offset, toWorld), Math.Abs(Radius) * MathF.Sqrt(scaleSquared));
    }
}
