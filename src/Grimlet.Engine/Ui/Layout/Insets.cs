namespace Grimlet.Engine;

/// <summary>
/// Distances from a rectangle's four edges. Content writes one number, <c>[sides, ends]</c> or <c>[left, top, right, bottom]</c>.
/// </summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom) : IContentValue<Insets>
{
    public Insets(float all)
        : this(all, all, all, all)
    {
    }

    /// <summary>The left and bottom insets.</summary>
    public Vector2 Min => new(Left, Bottom);

    /// <summary>The right and top insets.</summary>
    public Vector2 Max => new(Right, Top);

    public Vector2 Total => Min + Max;

    public static Insets Read(ContentNode node, ContentLibrary content) => node switch
    {
        { IsScalar: true } => new Insets(node.AsFloat()),
        { Items: [var sides, var ends] } => new Insets(sides.AsFloat(), ends.AsFloat(), sides.AsFloat(), ends.AsFloat()),
        { Items: [var left, var top, var right, var bottom] } =>
            new Insets(left.AsFloat(), top.AsFloat(), right.AsFloat(), bottom.AsFloat()),
        _ => throw node.Error("expected one number, [sides, ends] or [left, top, right, bottom]"),
    };
}
