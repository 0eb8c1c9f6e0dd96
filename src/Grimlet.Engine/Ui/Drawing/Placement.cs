namespace Grimlet.Engine;

/// <summary>Where and how a node of a canvas shows, with all that the nodes above it hand down.</summary>
internal record struct Placement(Node Node, Matrix4x4 ToScreen)
{
    public ScreenRect Clip { get; set; } = ScreenRect.Whole;

    /// <summary>Multiplies every colour, alpha included.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool Grey { get; set; }

    public bool Touchable { get; set; } = true;

    /// <summary>From the node's plane to the screen's.</summary>
    public readonly Matrix3x2 Flat => new(ToScreen.M11, ToScreen.M12, ToScreen.M21, ToScreen.M22, ToScreen.M41, ToScreen.M42);

    /// <summary>The upright box on the screen around a rectangle of this node.</summary>
    public readonly ScreenRect Bounds(UiRect rect)
    {
        var flat = Flat;
        var half = rect.LaidOutSize / 2;
        var centre = Vector2.Transform(half - (rect.LaidOutSize * rect.Pivot.Point()), flat);
        var reach = Vector2.Abs(new Vector2(flat.M11, flat.M12) * half.X) + Vector2.Abs(new Vector2(flat.M21, flat.M22) * half.Y);
        return new ScreenRect(centre - reach, centre + reach);
    }

    public readonly bool IsHit(Vector2 point) =>
        Touchable && Node.Rect is { } rect && Clip.Contains(point) && Matrix3x2.Invert(Flat, out var fromScreen)
        && rect.Contains(Vector2.Transform(point, fromScreen)) && rect.StopsPointer;
}
