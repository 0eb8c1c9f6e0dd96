namespace Grimlet.Engine;

/// <summary>One of the nine named points of a rectangle.</summary>
public enum Anchor
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Center,
    Right,
    TopLeft,
    Top,
    TopRight,
}

/// <summary>Turns anchors into numbers.</summary>
public static class AnchorExtensions
{
    /// <summary>The point as fractions of the width and height, from the bottom left.</summary>
    public static Vector2 Point(this Anchor anchor) => new Vector2((int)anchor % 3, (int)anchor / 3) / 2;
}
