namespace Grimlet.Engine;

/// <summary>What a ray through the scene met first.</summary>
public readonly record struct PickHit(PickBox Box, Vector3 Point, float Distance)
{
    public Node Node => Box.Node;
}

/// <summary>An invisible box in its node's space that a tap in the 3D scene can hit.</summary>
public sealed class PickBox : Component
{
    private static readonly PerGame<List<PickBox>> s_enabled = new(() => []);

    /// <summary>The middle of the box.</summary>
    [Tunable] public Vector3 Center { get; set; }

    /// <summary>The box's length along each axis.</summary>
    [Tunable] public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The nearest enabled box on the ray among the layers of <paramref name="mask"/>, or none.</summary>
    public static PickHit? Pick(Ray ray, int mask = -1, float maxDistance = float.MaxValue)
    {
        PickHit? nearest = null;
        foreach (var box in s_enabled.Value)
        {
            if ((mask & 1 << box.Node.Layer) != 0 && box.DistanceAlong(ray) is { } distance && distance <= (nearest?.Distance ?? maxDistance))
                nearest = new PickHit(box, ray.At(distance), distance);
        }

        return nearest;
    }

    protected override void OnEnable() => s_enabled.Value.Add(this);

    protected override void OnDisable() => s_enabled.Value.Remove(this);

    private float? DistanceAlong(Ray ray)
    {
        if (!Matrix4x4.Invert(Node.ToWorld, out var toLocal))
            return null;

        var origin = Vector3.Transform(ray.Origin, toLocal) - Center;
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        var toLow = (-Size / 2 - origin) / direction;
        var toHigh = (Size / 2 - origin) / direction;
        var enter = Vector3.MinNumber(toLow, toHigh);
        var leave = Vector3.MaxNumber(toLow, toHigh);
        var first = MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0));
        return first <= MathF.Min(MathF.Min(leave.X, leave.Y), leave.Z) ? first : null;
    }
}
