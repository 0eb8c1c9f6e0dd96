namespace Grimlet.Engine;

/// <summary>A line from its node to a point: a laser, a bolt of lightning or a rope. Scaling the node's y changes its width.</summary>
public sealed class Beam : Renderer
{
    private const int MostSegments = 40;
    private const float SegmentLength = 0.55f;
    private const float BoltsPerSecond = 20;

    private double _enabledAt;

    /// <summary>Its far end, in the node's space.</summary>
    [Tunable] public Vector3 To { get; set; } = Vector3.UnitX;

    /// <summary>A node that its far end follows, in place of <see cref="To"/>.</summary>
    [Tunable] public Node? Target { get; set; }

    /// <summary>The colour of the glow.</summary>
    [Tunable] public Color Color { get; set; } = Color.White;

    /// <summary>The width of the glow; 0 for none.</summary>
    [Tunable] public float Width { get; set; } = 0.8f;

    /// <summary>The colour of the solid middle.</summary>
    [Tunable] public Color Core { get; set; } = Color.White;

    /// <summary>The width of the solid middle; 0 for none.</summary>
    [Tunable] public float CoreWidth { get; set; } = 0.12f;

    /// <summary>How far it zigzags from the straight line, as lightning does.</summary>
    [Tunable] public float Jitter { get; set; }

    /// <summary>Seconds in which it thins away after being enabled; 0 keeps it.</summary>
    [Tunable] public float FadeSeconds { get; set; }

    public override Bounds LocalBounds => Bounds.Empty.Including(Vector3.Zero).Including(To);

    public override Bounds Bounds => Bounds.Empty.Including(Node.Position).Including(End).Grown(Width + Jitter);

    private Vector3 End => Target.IsAlive() ? Target.Position : Node.ToWorldPoint(To);

    protected internal override void Draw(DrawContext context)
    {
        float strength = FadeSeconds > 0 ? 1 - Maths.Clamp01((float)(Time.ElapsedExact - _enabledAt) / FadeSeconds) : 1;
        var matrix = context.MatrixOf(Node);
        var (from, to, scale) = (matrix.Translation, context.FromWorld(End), matrix.Y.AsVector3().Length());
        if (strength <= 0 || scale <= 0 || from == to)
            return;

        int segments = Math.Clamp((int)(Vector3.Distance(from, to) / scale / SegmentLength), 3, MostSegments);
        var across = context.Across(to - from) * (Jitter * scale);
        var scatter = new Scatter(InstanceId, (int)(Time.Elapsed * BoltsPerSecond));
        Span<RibbonPoint> points = stackalloc RibbonPoint[segments + 1];
        for (int i = 0; i <= segments; i++)
        {
            bool isEnd = i == 0 || i == segments;
            float swerve = isEnd ? 0 : (i % 2 * 2 - 1) * scatter.In(new Vector2(-0.4f, 1));
            points[i] =
                new RibbonPoint(Vector3.Lerp(from, to, (float)i / segments) + across * swerve, scale * strength * (isEnd ? 0.5f : 1));
        }

        var tint = context.Faded(ShownTint);
        Ribbon.Draw(context, points, Color * tint, Width, Core * tint, CoreWidth);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _enabledAt = Time.ElapsedExact;
    }
}
