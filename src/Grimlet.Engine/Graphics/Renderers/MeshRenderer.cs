namespace Grimlet.Engine;

/// <summary>Draws a lit mesh at its node.</summary>
public class MeshRenderer : Renderer
{
    private const float HitSeconds = 0.15f;

    /// <summary>Stands out from any monster and from the white of their wounds.</summary>
    private static readonly Color s_blinkColor = Color.FromBytes(0xFF, 0x20, 0x38);

    private Color _hitColor;
    private double _hitEnds;

    public Mesh? Mesh { get; set; }

    /// <summary>Part of the map: shadows and ground marks are drawn over its low parts.</summary>
    [Tunable] public bool IsScenery { get; set; }

    /// <summary>A colour that covers the shaded mesh by as much as its alpha, such as frost.</summary>
    [Tunable] public Color Flash { get; set; }

    /// <summary>The colour of a line around the silhouette; none while its alpha is zero.</summary>
    [Tunable] public Color Outline { get; set; }

    /// <summary>The flat colour in which it shows where the map or a cover hides it; it stays hidden while its alpha is zero.</summary>
    [Tunable] public Color ShowThrough { get; set; }

    /// <summary>Whoever shows through the map shows through this too, unless it is a cover itself.</summary>
    [Tunable] public bool IsCover { get; set; }

    public override Bounds LocalBounds => Mesh?.Bounds ?? Bounds.Empty;

    internal override bool IsDecoration => IsScenery;

    /// <summary>Covers the mesh in a colour that fades by itself, as when it is hit.</summary>
    public void FlashOnce(Color color) => (_hitColor, _hitEnds) = (color, Time.ElapsedExact + HitSeconds);

    protected internal override void Draw(DrawContext context)
    {
        var tint = context.Faded(Tint);
        if (Mesh is null || tint.A <= 0)
            return;

        float hit = Maths.Clamp01((float)(_hitEnds - Time.ElapsedExact) / HitSeconds) * _hitColor.A;
        var flash = hit > Flash.A ? _hitColor.WithAlpha(hit) : Flash;
        context.AddMesh(new MeshDraw(Mesh, context.MatrixOf(Node))
        {
            Bones = Pose(),
            Tint = tint,
            Flash = Blink > flash.A ? s_blinkColor.WithAlpha(Blink) : flash,
            Outline = Outline,
            ShowThrough = ShowThrough,
            IsScenery = IsScenery,
            IsCover = IsCover,
        });
    }

    /// <summary>The bone matrices of this frame; asked for only when the mesh is drawn.</summary>
    protected virtual ReadOnlyMemory<Matrix4x4> Pose() => default;
}
