namespace Grimlet.Engine;

/// <summary>A corner of a flat-shaded face. An unlit one keeps its colour in any light; <c>Bone</c> indexes a draw's bones.</summary>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Color32 Color, byte Bone = 0, bool Unlit = false);

/// <summary>
/// Unchanging triangles of any number, three vertices each. A triangle a, b, c is seen from the side to which
/// <c>Vector3.Cross(b - a, c - a)</c> points. The host welds and uploads a mesh when it is first drawn.
/// </summary>
public sealed class Mesh
{
    /// <summary>The most bones that one draw can move.</summary>
    public const int MaxBones = 48;

    /// <summary>How far each corner of the <see cref="Hull"/> stands off, in the mesh's own units.</summary>
    private const float HullSwell = 0.08f;

    public Mesh(MeshVertex[] vertices)
    {
        Vertices = vertices;
        var bounds = Bounds.Empty;
        foreach (var vertex in vertices)
            bounds = bounds.Including(vertex.Position);
        Bounds = bounds;
    }

    public MeshVertex[] Vertices { get; }

    public Bounds Bounds { get; }

    public int TriangleCount => Vertices.Length / 3;

    /// <summary>A slightly swollen copy. Drawn in one colour behind the mesh, it shows as an outline.</summary>
    public Mesh Hull => field ??= Swell();

    /// <summary>The faces that meet at a corner move it together, so that they stay joined.</summary>
    private Mesh Swell()
    {
        var outward = Vertices
            .GroupBy(vertex => (vertex.Position, vertex.Bone), vertex => vertex.Normal)
            .ToDictionary(corner => corner.Key, corner => corner.Distinct().Aggregate(Vector3.Add).Normalized());
        return new Mesh(Array.ConvertAll(Vertices, vertex =>
            new MeshVertex(
                vertex.Position + outward[(vertex.Position, vertex.Bone)] * HullSwell, default, Color.White, vertex.Bone, Unlit: true)));
    }
}
