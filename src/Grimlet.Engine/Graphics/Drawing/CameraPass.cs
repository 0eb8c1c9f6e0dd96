namespace Grimlet.Engine;

/// <summary>What one camera sees in a frame, in the order of drawing: scenery, ground, other meshes, air, overlay, screen.</summary>
public sealed class CameraPass
{
    /// <summary>From the world to clip space, with depth from -1 to 1.</summary>
    public Matrix4x4 ViewProjection { get; set; }

    public Vector3 Eye { get; set; }

    public Vector3 Right { get; set; }

    public Vector3 Up { get; set; }

    public Vector3 Forward { get; set; }

    public Light Light { get; set; }

    /// <summary>The colour behind everything; a clear one keeps what earlier passes drew.</summary>
    public Color Background { get; set; }

    public List<MeshDraw> Meshes { get; } = [];

    /// <summary>Marks on the ground: over scenery, under figures.</summary>
    public QuadStream Ground { get; } = new();

    /// <summary>Quads in the air, which meshes in front of them hide.</summary>
    public QuadStream Air { get; } = new();

    /// <summary>Quads in the world that nothing hides.</summary>
    public QuadStream Overlay { get; } = new();

    /// <summary>Quads in screen units over the finished picture and under the UI.</summary>
    public QuadStream Screen { get; } = new();

    public void Clear()
    {
        Meshes.Clear();
        Ground.Clear();
        Air.Clear();
        Overlay.Clear();
        Screen.Clear();
    }
}
