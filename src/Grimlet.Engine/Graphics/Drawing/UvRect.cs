namespace Grimlet.Engine;

/// <summary>A part of a bitmap as fractions of its size, counted from the top left.</summary>
public readonly record struct UvRect(float Left, float Top, float Right, float Bottom)
{
    public static readonly UvRect Whole = new(0, 0, 1, 1);
}
