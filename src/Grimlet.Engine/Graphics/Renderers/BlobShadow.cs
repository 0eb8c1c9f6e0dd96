namespace Grimlet.Engine;

/// <summary>A soft shadow on the ground below its node. It stays down there, smaller and fainter, when the node rises.</summary>
public sealed class BlobShadow : Renderer
{
    private const int Pixels = 64;

    /// <summary>The sun stands to the left, so shadows fall to the right by this share of their radius.</summary>
    private const float Lean = 0.2f;

    /// <summary>The height at which a shadow has half its strength.</summary>
    private const float HalfHeight = 6;

    private static readonly Paint s_paint = new(DrawDisc());

    public BlobShadow()
    {
        Tint = Color.FromBytes(0x0E, 0x0B, 0x26).WithAlpha(0.55f);
        SortOrder = -1;
    }

    /// <summary>Half its extent along the node's x and y; one number makes it round.</summary>
    [Tunable] public Vector2 Radius { get; set; } = new(0.75f);

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, (Radius * 2 * (1 + Lean)).WithZ(0));

    internal override bool IsDecoration => true;

    public override Bounds Bounds => base.Bounds.Including(Node.Position.WithZ(0));

    protected internal override void Draw(DrawContext context)
    {
        if (context.IsUi || (Sunlight.ShadowLayers & 1 << Node.Layer) == 0)
            return;

        ref readonly var matrix = ref Node.ToWorld;
        float strength = HalfHeight / (HalfHeight + MathF.Abs(matrix.Translation.Z));
        var across = matrix.X.AsVector2().WithZ() * (Radius.X * strength);
        var along = matrix.Y.AsVector2().WithZ() * (Radius.Y * strength);
        var center = (matrix.Translation + context.Right * (Lean * MathF.Min(across.Length(), along.Length()))).WithZ(0);
        context.Quads(DrawLayer.Ground).AddQuad(s_paint, center, across, along, UvRect.Whole, Tint.WithAlpha(Tint.A * strength));
    }

    private static Bitmap DrawDisc()
    {
        var bitmap = new Bitmap(Pixels, Pixels);
        for (int pixel = 0; pixel < Pixels * Pixels; pixel++)
        {
            float distance = (new Vector2(pixel % Pixels + 0.5f, pixel / Pixels + 0.5f) * 2 / Pixels - Vector2.One).Length();
            bitmap.Pixels.AsSpan(pixel * 4, 4).Fill((byte)(255 * Maths.SmoothStep(Maths.InverseLerp(1, 0.35f, distance))));
        }

        return bitmap;
    }
}
