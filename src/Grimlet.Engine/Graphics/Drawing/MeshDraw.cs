namespace Grimlet.Engine;

/// <summary>One mesh to draw, where and how.</summary>
public struct MeshDraw(Mesh mesh, Matrix4x4 matrix)
{
    public Mesh Mesh = mesh;

    /// <summary>From the mesh's space to the world, or to screen units in the UI.</summary>
    public Matrix4x4 Matrix = matrix;

    /// <summary>For each bone, from the mesh's rest pose to its posed place in the mesh's space; empty for a rigid mesh.</summary>
    public ReadOnlyMemory<Matrix4x4> Bones;

    /// <summary>Multiplies the colours; an alpha below one makes the mesh see-through.</summary>
    public Color Tint = Color.White;

    /// <summary>A colour that covers the shaded mesh by as much as its alpha.</summary>
    public Color Flash;

    /// <summary>The colour of a line around the silhouette; none while its alpha is zero.</summary>
    public Color Outline;

    /// <summary>The flat colour in which it shows where scenery or a cover hides it; it stays hidden while its alpha is zero.</summary>
    public Color ShowThrough;

    /// <summary>Scenery is drawn before shadows and ground marks, which therefore lie on top of kerbs and other low steps.</summary>
    public bool IsScenery;

    /// <summary>Others show through it as they do through scenery.</summary>
    public bool IsCover;

    /// <summary>Shines through the haze, as fire does.</summary>
    public bool IgnoresHaze;
}
