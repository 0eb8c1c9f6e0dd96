/*
 * Draws shadows and glows as blended quads from the solids and glows of one chunk. Setting Chunk
 * gathers the bounds that LocalBounds reports, so they must cover whatever Draw puts outside the
 * footprints. Draw then works from the node's matrix: shadows and low glows go to the ground
 * layer, higher glows to the overlay. The glow picture is made once and shared by all instances.
 */
namespace Grimlet.Engine;

/// <summary>The soft part of a chunk of scenery: the shadows at the feet of its props, its pools of light and its halos.</summary>
internal sealed class SceneryShading : Renderer
{
    private const int GlowPixels = 64;

    /// <summary>A glow lower than this lies flat on the ground.</summary>
    private const float PoolHeight = 0.35f;

    private const float ShadowSoftness = 0.45f;

    /// <summary>How far a shadow falls to the right for each unit of height.</summary>
    private const float ShadowLean = 0.2f;

    private static readonly Color s_shadow = Color.FromBytes(0x0E, 0x0B, 0x26).WithAlpha(0.38f);
    private static readonly Paint s_glowPaint = new(DrawGlow(), Blend.Screen);

    private Bounds _extent = Bounds.Empty;

    public SceneryShading() => SortOrder = -2;

    public SceneryChunk? Chunk
    {
        get;
        set
        {
            field = value;
            foreach (var glow in value?.Glows ?? [])
                _extent = _extent.Including(Bounds.Around(glow.Position, new Vector3(glow.Radius * 2, glow.Radius * 2, 0)));
            foreach (var solid in value?.Solids ?? [])
            {
                // Covers skirt and lean together: a solid 2 high reaches 0.45 + 2 * 0.2 = 0.85. It
                // is applied on all sides because the lean follows the view's right, which is not
                // known here.
                float reach = ShadowSoftness + solid.Height * ShadowLean;
                foreach (var corner in solid.Corners)
                    _extent = _extent.Including(Bounds.Around(corner.WithZ(), new Vector3(reach * 2, reach * 2, 0)));
            }
        }
    }

    public override Bounds LocalBounds => _extent;

    internal override bool IsDecoration => true;

    protected internal override void Draw(DrawContext context)
    {
        if (Chunk == null)
            return;

        var matrix = context.MatrixOf(Node);
        foreach (var solid in Chunk.Solids)
            DrawShadow(context, solid, matrix);

        var (across, along) = (matrix.X.AsVector3(), matrix.Y.AsVector3());
        foreach (var glow in Chunk.Glows)
        {
            var center = Vector3.Transform(glow.Position, matrix);
            var color = context.Faded(glow.Color);
            // The halo is built on the view's axes, which lack the node's scale, so the length of
            // the transformed x axis brings it in.
            float size = glow.Radius * across.Length();
            // Up is negative z: a glow at z -0.2 is 0.2 high and lies along the node's own axes,
            // while one at -2 turns to the viewer.
            if (-glow.Position.Z < PoolHeight)
            {
                context.Quads(DrawLayer.Ground)
                    .AddQuad(s_glowPaint, center, across * glow.Radius, along * glow.Radius, UvRect.Whole, color);
            }
            else
            {
                context.Quads(DrawLayer.Overlay).AddQuad(s_glowPaint, center, context.Right * size, context.Up * size, UvRect.Whole, color);
            }
        }
    }

    /// <summary>The footprint, drawn out away from the sun, with a skirt that fades to nothing.</summary>
    private static void DrawShadow(DrawContext context, ModelSolid solid, in Matrix4x4 matrix)
    {
        if (solid.Height <= 0)
            return;

        var quads = context.Quads(DrawLayer.Ground);
        // Both share one hue and differ in alpha, so the skirt fades without shifting colour.
        Color32 dark = context.Faded(s_shadow), clear = s_shadow.WithAlpha(0);
        var center = new QuadVertex(Vector3.Transform(solid.Center.WithZ(), matrix), default, dark);
        var lean = context.Right * (solid.Height * ShadowLean * matrix.X.AsVector3().Length());
        QuadVertex lastInner = default, lastOuter = default;
        // Goes one step past the last corner to close the ring: with four corners, step 0 only
        // stores its vertices and steps 1 to 4 each draw a wedge and a piece of skirt.
        for (int i = 0; i <= solid.Corners.Length; i++)
        {
            var corner = solid.Corners[i % solid.Corners.Length];
            var outward = Vector3.TransformNormal(Vector2.Normalize(corner - solid.Center).WithZ(), matrix);
            // Only corners that face the lean move, so the shadow stretches to one side and stays
            // attached at the other.
            var point = Vector3.Transform(corner.WithZ(), matrix) + (Vector3.Dot(outward, lean) > 0 ? lean : default);
            var inner = new QuadVertex(point, default, dark);
            var outer = new QuadVertex(point + outward * ShadowSoftness, default, clear);
            if (i > 0)
            {
                quads.AddTriangle(default, center, lastInner, inner);
                quads.AddQuad(default, lastInner, lastOuter, outer, inner);
            }

            (lastInner, lastOuter) = (inner, outer);
        }
    }

    private static Bitmap DrawGlow()
    {
        var bitmap = new Bitmap(GlowPixels, GlowPixels);
        for (int pixel = 0; pixel < GlowPixels * GlowPixels; pixel++)
        {
            // Maps pixel centres to the range -1 to 1; the first lands at 1/64 - 1, about -0.98.
            var offset = new Vector2(pixel % GlowPixels + 0.5f, pixel / GlowPixels + 0.5f) * 2 / GlowPixels - Vector2.One;
            // Falls to zero at the rim, so the square's corners add nothing under the screen
            // blend; halfway out the value is 255 * 0.5^1.5, about 90.
            bitmap.Pixels.AsSpan(pixel * 4, 4).Fill((byte)(255 * MathF.Pow(Maths.Clamp01(1 - offset.Length()), 1.5f)));
        }

        return bitmap;
    }
}
