namespace Grimlet.Engine;

/// <summary>A streak that tapers away along where its node has been. Disabling it, or a jump of the node, wipes it.</summary>
public sealed class Trail : Renderer
{
    private const int Segments = 10;

    private readonly PoseHistory _history = new();
    private float _age;

    /// <summary>How far back in time it reaches.</summary>
    [Tunable] public float Seconds { get; set; } = 0.25f;

    /// <summary>The colour of the glow.</summary>
    [Tunable] public Color Color { get; set; } = Color.White;

    /// <summary>The width of the glow at the head; 0 for none.</summary>
    [Tunable] public float Width { get; set; } = 0.6f;

    /// <summary>The colour of the solid middle.</summary>
    [Tunable] public Color Core { get; set; } = Color.White;

    /// <summary>The width of the solid middle at the head; 0 for none.</summary>
    [Tunable] public float CoreWidth { get; set; } = 0.12f;

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, new Vector3(MathF.Max(Width, CoreWidth)));

    public override Bounds Bounds => _history.Count < 2 ? Bounds.Empty : base.Bounds.Including(_history.At(_age - Seconds).Translation);

    public void Clear() => _history.Clear();

    protected internal override void Draw(DrawContext context)
    {
        if (_history.Count < 2)
            return;

        float scale = context.MatrixOf(Node).Y.AsVector3().Length();
        Span<RibbonPoint> points = stackalloc RibbonPoint[Segments + 1];
        for (int i = 0; i <= Segments; i++)
        {
            float back = (float)i / Segments;
            points[i] =
                new RibbonPoint(context.FromWorld(_history.At(_age - Seconds * back).Translation), scale * (1 - back), 1 - back * back);
        }

        var tint = context.Faded(ShownTint);
        Ribbon.Draw(context, points, Color * tint, Width, Core * tint, CoreWidth);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _age = 0;
        Clear();
    }

    protected override void OnLateUpdate() => _history.Record(_age += Time.Delta, Node.ToWorld);
}
