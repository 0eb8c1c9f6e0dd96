namespace Grimlet.Game;

/// <summary>The arc of something lobbed: a curve from start to goal, bent towards a point high above its middle.</summary>
public readonly record struct Lob(Vector3 Start, Vector3 Bend, Vector3 Goal, float Seconds)
{
    private const float ShortestFlight = 0.1f;

    /// <summary>The arc rises half as high as the point that bends it.</summary>
    public static Lob Between(Vector3 start, Vector3 goal, float bendHeight, float speed) =>
        new(start, (start + goal) / 2f + Maths.Up * bendHeight, goal, MathF.Max(ShortestFlight, Vector3.Distance(start, goal) / speed));

    public Vector3 PositionAt(float time) => Maths.Lerp(Early(time), Late(time), time / Seconds);

    public Vector3 HeadingAt(float time) => Late(time) - Early(time);

    private Vector3 Early(float time) => Maths.Lerp(Start, Bend, time / Seconds);

    private Vector3 Late(float time) => Maths.Lerp(Bend, Goal, time / Seconds);
}
