namespace Grimlet.Tools;

/// <summary>Something to keep away from: all points within a radius of a line, which drifts at a steady speed.</summary>
/// <param name="Comfort">The gap below which it begins to worry the player.</param>
public readonly record struct Threat(Vector2 Start, Vector2 Span, float Radius, Vector2 Velocity, float Comfort)
{
    /// <summary>How far a point will be from its edge after some seconds; negative inside.</summary>
    public float Gap(Vector2 point, float seconds)
    {
        var offset = point - Start - Velocity * seconds;
        if (Span != Vector2.Zero)
            offset -= Span * Maths.Clamp01(Vector2.Dot(offset, Span) / Span.LengthSquared());
        return offset.Length() - Radius;
    }
}
