/*
 * Describes areas with y upwards, so Min is the bottom left corner.
 */
namespace Grimlet.Engine;

/// <summary>A rectangle in screen units.</summary>
public readonly record struct ScreenRect(Vector2 Min, Vector2 Max)
{
    public static ScreenRect Whole => new(Vector2.Zero, Screen.Size);

    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public Vector2 Center => (Min + Max) / 2;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    /// <summary>
    /// Rectangles that lie apart give a Max below Min on some axis, which IsEmpty reports.
    /// </summary>
    public ScreenRect Intersect(ScreenRect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
