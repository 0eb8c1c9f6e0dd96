namespace Grimlet.Engine;

/// <summary>A box that draws nothing, for an <see cref="IVisibilityListener"/> on a node that has no other renderer.</summary>
public sealed class VisibilityProbe : Renderer
{
    /// <summary>The middle of the box.</summary>
    [Tunable] public Vector3 Center { get; set; }

    /// <summary>The box's length along each axis.</summary>
    [Tunable] public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Looks only every so many frames, for a box that is large enough to give its warning early.</summary>
    [Tunable] public int Interval { get; set; } = 1;

    public override Bounds LocalBounds => Bounds.Around(Center, Size);

    internal override int FramesALook => Interval;

    protected internal override void Draw(DrawContext context)
    {
    }
}
