/*
 * Turns a line of points into pairs of edge vertices and joins each pair to the one before with a
 * quad in the air layer. Draw lays down two half-width glow strips and then the core, and
 * DrawStrip builds each strip, with no state kept between calls.
 */
namespace Grimlet.Engine;

/// <summary>A place along a ribbon, in target space.</summary>
internal readonly record struct RibbonPoint(Vector3 Position, float Width = 1, float Alpha = 1);

/// <summary>Draws strips that follow a line of points and turn their face to the camera.</summary>
internal static class Ribbon
{
    /// <summary>A glow that is brightest along the middle, under a solid core.</summary>
    public static void Draw(DrawContext context, ReadOnlySpan<RibbonPoint> points, Color glow, float glowWidth, Color core, float coreWidth)
    {
        if (glowWidth > 0)
        {
            var clear = glow.WithAlpha(0);
            // Each half fades from the full glow on the middle line to zero alpha at its edge; one
            // strip with two clear edges would have no bright middle.
            DrawStrip(context, Blend.Screen, points, (0, glow), (glowWidth / 2, clear));
            DrawStrip(context, Blend.Screen, points, (0, glow), (-glowWidth / 2, clear));
        }

        if (coreWidth > 0)
            DrawStrip(context, Blend.Normal, points, (-coreWidth / 2, core), (coreWidth / 2, core));
    }

    private static void DrawStrip(
        DrawContext context, Blend blend, ReadOnlySpan<RibbonPoint> points,
        (float Offset, Color Color) left, (float Offset, Color Color) right)
    {
        var quads = context.Quads(DrawLayer.Air);
        QuadVertex lastLeft = default, lastRight = default;
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[i];
            // The direction runs from the previous point to the next, clamped at the ends: of 11
            // points, point 0 uses 0 and 1, point 5 uses 4 and 6.
            var across =
                context.Across(points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position) * point.Width;
            var nextLeft = new QuadVertex(point.Position + across * left.Offset, default, left.Color.WithAlpha(left.Color.A * point.Alpha));
            var nextRight =
                new QuadVertex(point.Position + across * right.Offset, default, right.Color.WithAlpha(right.Color.A * point.Alpha));
            // The first point only supplies an edge, so fewer than two points draw nothing.
            if (i > 0)
                quads.AddQuad(new Paint(Blend: blend), lastLeft, lastRight, nextRight, nextLeft);
            (lastLeft, lastRight) = (nextLeft, nextRight);
        }
    }
}
