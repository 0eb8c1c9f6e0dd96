namespace Grimlet.Engine;

/// <summary>A flat picture in the world: a mark on the ground, a billboard or a glow.</summary>
public sealed class SpriteRenderer : Renderer
{
    /// <summary>Pixels to a unit of a sprite's own size, when it is shown in the world.</summary>
    internal const float PixelsPerUnit = 2;

    /// <summary>The picture; without one it is a plain rectangle of the tint.</summary>
    [Tunable] public Sprite? Sprite { get; set; }

    /// <summary>Its width and height.</summary>
    [Tunable] public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Shifts it by shares of its own size: [0.5, 0] puts its left edge at the node.</summary>
    [Tunable] public Vector2 Shift { get; set; }

    /// <summary>Which way it is turned.</summary>
    [Tunable] public Facing Facing { get; set; } = Facing.Flat;

    /// <summary>Where it takes its turn; on the ground when flat and in the air otherwise, unless given.</summary>
    [Tunable] public DrawLayer? On { get; set; }

    /// <summary>Only brightens what is behind it.</summary>
    [Tunable] public bool Glow { get; set; }

    /// <summary>Degrees a second that it turns.</summary>
    [Tunable] public float Spin { get; set; }

    /// <summary>The share by which it swells and shrinks, once a second.</summary>
    [Tunable] public float Pulse { get; set; }

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, new Vector3(Size.Length() * (1 + Pulse) * (1 + 2 * Shift.Length())));

    protected internal override int PaintKey => HashCode.Combine(Sprite, Glow);

    protected internal override void Draw(DrawContext context)
    {
        var matrix = context.MatrixOf(Node);
        var half = Size / 2 * (1 + Pulse * MathF.Sin(Time.Elapsed * MathF.Tau));
        var (right, up) = context.Orient(Facing, matrix, Spin * Time.Elapsed);
        (right, up) = (right * half.X, up * half.Y);

        var paint = new Paint(Sprite?.GetBitmap(Sprite.Size * PixelsPerUnit), Glow ? Blend.Screen : Blend.Normal);
        var center = matrix.Translation + (right * Shift.X + up * Shift.Y) * 2;
        var quads = context.Quads(On ?? (Facing == Facing.Flat ? DrawLayer.Ground : DrawLayer.Air));
        quads.AddQuad(paint, center, right, up, UvRect.Whole, context.Faded(ShownTint));
    }
}
