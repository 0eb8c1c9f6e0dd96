namespace Grimlet.Engine;

/// <summary>A half-line in space; its direction has length one.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the ground, or none when it points away from it.</summary>
    public Vector3? OnGround()
    {
        float distance = -Origin.Z / Direction.Z;
        return float.IsFinite(distance) && distance >= 0 ? At(distance).WithZ(0) : null;
    }
}
