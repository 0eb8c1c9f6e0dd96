namespace Grimlet.Tools;

/// <summary>The scene that the physics bench times: a horde pressing on the origin while shots circle through it.</summary>
internal static class PhysicsLoad
{
    public const int Bodies = 500;
    public const int Triggers = 200;
    public const float BodyRadius = 0.4f;
    public const float TriggerRadius = 0.2f;

    private const float GoldenAngle = 137.5f;

    public static Vector2 BodyStart(int index) => Maths.Direction(index * GoldenAngle) * MathF.Sqrt(index + 1) * 0.5f;

    public static Vector2 BodyVelocity(Vector2 place) => -place.Normalized() * 2;

    public static Vector2 TriggerPlace(int index, int step) => Maths.Direction(index * GoldenAngle + step * 3) * (2 + index % 12);
}
