/*
 * Uploads an engine mesh as pieces, each a vertex array with its own vertex and index buffer. The
 * constructor does the work: it walks the triangle corners in runs, packs each corner into a small
 * vertex, lets the welder turn it into an index, and uploads the result. Afterwards nothing
 * changes, so drawing only binds and submits each piece in turn. The mesh cache creates these
 * objects, weighs them by their byte count and disposes of them.
 */
using Raylib_cs;
using Mesh = Grimlet.Engine.Mesh;

namespace Grimlet.Desktop;

/// <summary>A mesh on the graphics card: equal vertices welded, in as many pieces as 16-bit indexes need.</summary>
internal sealed unsafe class GpuMesh : IGpuCopy
{
    /// <summary>
    /// A multiple of three, so that no triangle is split between pieces. A full piece has at most
    /// 65,535 different vertices, so its highest index is 65,534 and fits in 16 bits.
    /// </summary>
    private const int MostCorners = ushort.MaxValue / 3 * 3;

    private readonly List<Piece> _pieces = [];

    public GpuMesh(Mesh mesh)
    {
        TriangleCount = mesh.TriangleCount;
        int corners = TriangleCount * 3;
        int most = Math.Min(corners, MostCorners);
        var welder = new Welder(most);
        ushort[] indexes = new ushort[most];
        // 40,000 triangles have 120,000 corners and give two pieces, of 65,535 and 54,465. An
        // empty mesh gives no piece and draws nothing.
        for (int first = 0; first < corners; first += MostCorners)
        {
            int count = Math.Min(corners - first, MostCorners);
            // Indexes start from zero in each piece, so a vertex that two pieces share is stored
            // in both.
            welder.Clear();

            // The engine's space is left-handed, so its front faces wind the other way round than OpenGL's.
            for (int i = 0; i < count; i++)
            {
                // Reads each triangle backwards: for i = 3, 4, 5 it takes corners 5, 4, 3.
                ref readonly var corner = ref mesh.Vertices[first + (i / 3 * 3) + 2 - (i % 3)];
                indexes[i] = welder.Add(Vertex.From(corner));
                IsSeeThrough |= corner.Color.A < byte.MaxValue;
            }

            // The welder's array and the indexes are reused by the next piece, so they must reach
            // the card before the loop goes on.
            _pieces.Add(Upload(welder.Vertices, indexes.AsSpan(0, count)));
            Bytes += welder.Vertices.Length * sizeof(Vertex) + count * sizeof(ushort);
        }
    }

    /// <summary>Whether any face has a colour that is not fully opaque.</summary>
    public bool IsSeeThrough { get; }

    public int TriangleCount { get; }

    public long Bytes { get; }

    /// <summary>
    /// The caller has to have the shader and its uniforms set. The vertex array of the last piece
    /// stays bound.
    /// </summary>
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
        uint array = Rlgl.LoadVertexArray();
        // The array must be bound first: it records the attributes, with the vertex buffer bound
        // at that moment, and the index buffer. That is why drawing needs to bind nothing else.
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* firstVertex = vertices)
        fixed (ushort* firstIndex = indexes)
        {
            uint vertexBuffer = Rlgl.LoadVertexBuffer(firstVertex, vertices.Length * sizeof(Vertex), false);
            Gl.Attribute(0, 3, Gl.Float, false, sizeof(Vertex), 0);
            // The offsets follow the vertex's fields: 12 bytes of position, 4 of normal and unlit
            // flag, 4 of colour, 4 of bone. Normalizing turns 127 back into 1.
            Gl.Attribute(1, 4, Gl.Byte, true, sizeof(Vertex), 12);
            Gl.Attribute(2, 4, Gl.UnsignedByte, true, sizeof(Vertex), 16);
            Gl.Attribute(3, 1, Gl.Float, false, sizeof(Vertex), 20);
            uint indexBuffer = Rlgl.LoadVertexBufferElement(firstIndex, indexes.Length * sizeof(ushort), false);
            Rlgl.DisableVertexArray();
            return new Piece(array, vertexBuffer, indexBuffer, indexes.Length);
        }
    }

    private readonly record struct Piece(uint Array, uint Vertices, uint Indexes, int IndexCount);

    /// <summary>
    /// Keeps each vertex once. A dictionary would do, but the runtime compiles one for our own type only when the first panels and
    /// maps are waiting for it, and badly.
    /// </summary>
    private sealed class Welder
    {
        private readonly Vertex[] _vertices;

        /// <summary>One more than a vertex's index, at the first free place from its hash on; at most half are taken.</summary>
        private readonly int[] _places;

        private int _count;

        public Welder(int most)
        {
            _vertices = new Vertex[most];
            // A power of two lets a mask wrap the search round, and the spare places guarantee
            // that it ends. For 3 corners this is 8 places, for 65,535 it is 131,072.
            _places = new int[BitOperations.RoundUpToPowerOf2((uint)most * 2 + 1)];
        }

        public ReadOnlySpan<Vertex> Vertices => new(_vertices, 0, _count);

        public void Clear()
        {
            Array.Clear(_places);
            _count = 0;
        }

        /// <summary>
        /// Gives the index of an equal vertex if there is one, or else appends this one. Between
        /// two clears it may append no more vertices than the constructor was told.
        /// </summary>
        public ushort Add(Vertex vertex)
        {
            int mask = _places.Length - 1;
            for (int place = vertex.Hash & mask; ; place = (place + 1) & mask)
            {
                // A cleared place holds 0 and so becomes -1, which means free. A place taken by a
                // different vertex sends the search on to the next.
                int index = _places[place] - 1;
                if (index < 0)
                {
                    _vertices[_count] = vertex;
                    _places[place] = ++_count;
                    return (ushort)(_count - 1);
                }

                if (_vertices[index].IsSame(vertex))
                    return (ushort)index;
            }
        }
    }

    /// <summary>Its 24 bytes are compared as three words.</summary>
    private readonly record struct Vertex(Vector3 Position, sbyte X, sbyte Y, sbyte Z, sbyte Unlit, Color32 Color, float Bone)
    {
        /// <summary>
        /// Built from the same raw words that IsSame compares, so equal vertices start their search
        /// at the same place. The shift leaves 31 bits, which keeps the int from being negative.
        /// </summary>
        public int Hash
        {
            get
            {
                fixed (Vertex* start = &this)
                {
                    ulong* words = (ulong*)start;
                    ulong mixed = (words[0] * 0x9E3779B97F4A7C15) ^ (words[1] * 0xC2B2AE3D27D4EB4F) ^ (words[2] * 0x165667B19E3779F9);
                    return (int)(mixed >> 33);
                }
            }
        }

        public static Vertex From(in MeshVertex vertex)
        {
            // Components must lie within -1 to 1 to fit: 1 becomes 127 and -1 becomes -127.
            // Normals that round alike can be welded.
            var normal = Vector3.Round(vertex.Normal * sbyte.MaxValue);
            sbyte unlit = vertex.Unlit ? sbyte.MaxValue : default;
            return new Vertex(vertex.Position, (sbyte)normal.X, (sbyte)normal.Y, (sbyte)normal.Z, unlit, vertex.Color, vertex.Bone);
        }

        /// <summary>
        /// Compares bits, not numbers: 0 and -0 count as different, just as they do in Hash.
        /// </summary>
        public bool IsSame(in Vertex other)
        {
            fixed (Vertex* start = &this, otherStart = &other)
            {
                ulong* words = (ulong*)start, otherWords = (ulong*)otherStart;
                return words[0] == otherWords[0] && words[1] == otherWords[1] && words[2] == otherWords[2];
            }
        }
    }
}
