using System.Runtime.InteropServices;
using Raylib_cs;
using Mesh = Grimlet.Engine.Mesh;

namespace Grimlet.Desktop;

/// <summary>A mesh on the graphics card: equal vertices welded, in as many pieces as 16-bit indexes need.</summary>
internal sealed unsafe class GpuMesh : IGpuCopy
{
    private readonly List<Piece> _pieces = [];

    public GpuMesh(Mesh mesh)
    {
        TriangleCount = mesh.TriangleCount;
        var known = new Dictionary<Vertex, ushort>();
        var vertices = new List<Vertex>();
        var indexes = new List<ushort>();

        for (var first = 0; first + 2 < mesh.Vertices.Length; first += 3)
        {
            if (vertices.Count > ushort.MaxValue - 3)
                Flush();

            // The engine's space is left-handed, so its front faces wind the other way round than OpenGL's.
            for (var corner = 2; corner >= 0; corner--)
            {
                var vertex = Vertex.From(mesh.Vertices[first + corner]);
                if (known.TryAdd(vertex, (ushort)vertices.Count))
                    vertices.Add(vertex);
                indexes.Add(known[vertex]);
                IsSeeThrough |= vertex.Color.A < byte.MaxValue;
            }
        }

        Flush();

        void Flush()
        {
            if (indexes.Count > 0)
                _pieces.Add(Upload(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indexes)));
            Bytes += vertices.Count * sizeof(Vertex) + indexes.Count * sizeof(ushort);
            known.Clear();
            vertices.Clear();
            indexes.Clear();
        }
    }

    /// <summary>Whether any face has a colour that is not fully opaque.</summary>
    public bool IsSeeThrough { get; }

    public int TriangleCount { get; }

    public long Bytes { get; private set; }

    public void Draw()
    {
        foreach (var piece in _pieces)
        {
            Rlgl.EnableVertexArray(piece.Array);
            Rlgl.DrawVertexArrayElements(0, piece.IndexCount, null);
        }
    }

    public void Dispose()
    {
        foreach (var piece in _pieces)
        {
            Rlgl.UnloadVertexArray(piece.Array);
            Rlgl.UnloadVertexBuffer(piece.Vertices);
            Rlgl.UnloadVertexBuffer(piece.Indexes);
        }
    }

    private static Piece Upload(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indexes)
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* firstVertex = vertices)
        fixed (ushort* firstIndex = indexes)
        {
            var vertexBuffer = Rlgl.LoadVertexBuffer(firstVertex, vertices.Length * sizeof(Vertex), false);
            Gl.Attribute(0, 3, Gl.Float, false, sizeof(Vertex), 0);
            Gl.Attribute(1, 4, Gl.Byte, true, sizeof(Vertex), 12);
            Gl.Attribute(2, 4, Gl.UnsignedByte, true, sizeof(Vertex), 16);
            Gl.Attribute(3, 1, Gl.Float, false, sizeof(Vertex), 20);
            var indexBuffer = Rlgl.LoadVertexBufferElement(firstIndex, indexes.Length * sizeof(ushort), false);
            Rlgl.DisableVertexArray();
            return new Piece(array, vertexBuffer, indexBuffer, indexes.Length);
        }
    }

    private readonly record struct Piece(uint Array, uint Vertices, uint Indexes, int IndexCount);

    private readonly record struct Vertex(Vector3 Position, sbyte X, sbyte Y, sbyte Z, sbyte Unlit, Color32 Color, float Bone)
    {
        public static Vertex From(in MeshVertex vertex)
        {
            var normal = Vector3.Round(vertex.Normal * sbyte.MaxValue);
            var unlit = vertex.Unlit ? sbyte.MaxValue : default;
            return new Vertex(vertex.Position, (sbyte)normal.X, (sbyte)normal.Y, (sbyte)normal.Z, unlit, vertex.Color, vertex.Bone);
        }
    }
}
