namespace Grimlet.Engine;

/// <summary>The shapes of danger zones. A lane and a cone start at the node and run along its x axis.</summary>
public enum WarningShape
{
    Circle,
    Lane,
    Cone,
}

/// <summary>
/// A danger zone on the ground that fills up as its moment nears. Scaling the node resizes it, but not its rim or arrows.
/// </summary>
public sealed class GroundWarning : Renderer
{
    private const float Rim = 0.1f;
    private const float ArrowSpeed = 3;
    private const float DegreesPerSlice = 9;
    private const float OpeningSeconds = 0.12f;

    private double _enabledAt;

    /// <summary>Its outline.</summary>
    [Tunable] public WarningShape Shape { get; set; }

    /// <summary>The radius of a circle or a cone, or the length of a lane.</summary>
    [Tunable] public float Reach { get; set; } = 1;

    /// <summary>The width of a lane.</summary>
    [Tunable] public float Width { get; set; } = 1.7f;

    /// <summary>The distance from one of a lane's arrows to the next.</summary>
    [Tunable] public float ArrowSpacing { get; set; } = 1.15f;

    /// <summary>The opening of a cone, in degrees.</summary>
    [Tunable] public float Angle { get; set; } = 60;

    /// <summary>The colour of the zone.</summary>
    [Tunable] public Color Color { get; set; } = Color.FromBytes(0xFF, 0x2E, 0x38);

    /// <summary>Seconds from being enabled until it is full.</summary>
    [Tunable] public float Seconds { get; set; } = 1;

    /// <summary>How full it is, from 0 to 1, for an owner that keeps the time itself.</summary>
    public float? Progress { get; set; }

    public override Bounds LocalBounds =>
        Bounds.Around(Vector3.Zero, new Vector3(Reach * 2, Shape == WarningShape.Lane ? Width : Reach * 2, 0));

    protected internal override void Draw(DrawContext context)
    {
        float age = (float)(Time.ElapsedExact - _enabledAt);
        var matrix = context.MatrixOf(Node);
        var color = context.Faded(Color * ShownTint);
        var pen = new Pen(
            context.Quads(DrawLayer.Ground), matrix.Translation, matrix.X.AsVector3().Normalized(), matrix.Y.AsVector3().Normalized());
        var scale = new Vector2(matrix.X.AsVector3().Length(), matrix.Y.AsVector3().Length());
        float opening = 0.4f + 0.6f * Maths.Clamp01(age / OpeningSeconds);
        float progress = Maths.Clamp01(Progress ?? age / Seconds);

        if (Shape == WarningShape.Lane)
            DrawLane(pen, Reach * scale.X, Width * scale.Y * opening / 2, progress, age, color);
        else
            DrawSector(pen, scale * (Reach * opening), Shape == WarningShape.Circle ? 360 : Angle, progress, color);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _enabledAt = Time.ElapsedExact;
    }

    private static Color Wash(Color color) => color.WithAlpha(color.A * 0.33f);

    private static Color Lighter(Color color, float by, float alpha) => Color.Lerp(color, Color.White, by).WithAlpha(color.A * alpha);

    private static void DrawSector(Pen pen, Vector2 radius, float angle, float progress, Color color)
    {
        int slices = (int)MathF.Ceiling(angle / DegreesPerSlice);
        var (wash, rim) = (Wash(color), Lighter(color, 0.75f, 1));
        var inner = radius - new Vector2(Rim);
        var filled = inner * progress;
        for (int slice = 0; slice < slices; slice++)
        {
            var a = Maths.Direction(angle * ((float)slice / slices - 0.5f));
            var b = Maths.Direction(angle * ((slice + 1f) / slices - 0.5f));
            pen.Fill(default, default, a * filled, b * filled, color.WithAlpha(color.A * 0.6f));
            pen.Fill(b * filled, a * filled, a * inner, b * inner, wash);
            pen.Fill(a * inner, a * radius, b * radius, b * inner, rim);
        }

        if (angle >= 360)
            return;
        pen.Line(default, Maths.Direction(angle / 2) * radius, rim);
        pen.Line(default, Maths.Direction(-angle / 2) * radius, rim);
    }

    private void DrawLane(Pen pen, float length, float half, float progress, float age, Color color)
    {
        float shoulder = MathF.Max(length - half, 0);
        var (wash, rim) = (Wash(color), Lighter(color, 0.75f, 1));
        foreach (float side in (ReadOnlySpan<float>)[-half, half])
        {
            pen.Fill(default, new(0, side), new(shoulder, side), new(length, 0), wash);
            pen.Fill(default, new(0, side), new(shoulder * progress, side), new(length * progress, 0), wash);
            pen.Line(new(0, side), new(shoulder, side), rim);
            pen.Line(new(shoulder, side), new(length, 0), rim);

            var (wing, sweep, thickness) = (side * 0.65f, half * 0.53f, half * 0.35f);
            for (float x = age * ArrowSpeed % ArrowSpacing; x < shoulder - thickness; x += ArrowSpacing)
            {
                var arrow = Lighter(color, 0.65f, 0.6f * Maths.Clamp01(MathF.Min(x, shoulder - thickness - x) * 2));
                pen.Fill(new(x, wing), new(x + sweep, 0), new(x + sweep + thickness, 0), new(x + thickness, wing), arrow);
            }
        }
    }

    /// <summary>Draws in the node's plane, in world units.</summary>
    private readonly record struct Pen(QuadStream Quads, Vector3 Origin, Vector3 X, Vector3 Y)
    {
        public void Fill(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color32 color) =>
            Quads.AddQuad(default, At(a, color), At(b, color), At(c, color), At(d, color));

        public void Line(Vector2 from, Vector2 to, Color32 color)
        {
            var across = (to - from).Normalized().Rotated(90) * (Rim / 2);
            Fill(from - across, from + across, to + across, to - across, color);
        }

        private QuadVertex At(Vector2 point, Color32 color) => new(Origin + X * point.X + Y * point.Y, default, color);
    }
}
