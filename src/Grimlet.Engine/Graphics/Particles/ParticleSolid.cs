namespace Grimlet.Engine;

/// <summary>The low-poly shapes of solid particles, each one unit across.</summary>
public enum ParticleSolid
{
    None,
    Ball,
    Cube,

    /// <summary>Pointed at both ends.</summary>
    Shard,

    /// <summary>A crystal that stands on the ground and leans the way its particle heads.</summary>
    Spike,
}

/// <summary>The meshes of the <see cref="ParticleSolid"/>s.</summary>
internal static class ParticleSolids
{
    private static readonly Mesh[] s_lit = Build(unlit: false);
    private static readonly Mesh[] s_unlit = Build(unlit: true);

    public static Mesh Get(ParticleSolid solid, bool unlit) => (unlit ? s_unlit : s_lit)[(int)solid - 1];

    private static Mesh[] Build(bool unlit) =>
    [
        Lathe(7, unlit, [new(0, -0.5f), new(0.36f, -0.35f), new(0.5f, 0), new(0.36f, 0.35f), new(0, 0.5f)]),
        Lathe(4, unlit, [new(0, -0.5f), new(0.7f, -0.5f), new(0.7f, 0.5f), new(0, 0.5f)]),
        Lathe(4, unlit, [new(0, -0.5f), new(0.5f, 0), new(0, 0.5f)]),
        Lathe(5, unlit, [new(0.36f, 0), new(0.5f, 0.62f), new(0, 1)]),
    ];

    /// <summary>Turns a profile of (radius, height) about the upright axis.</summary>
    private static Mesh Lathe(int sides, bool unlit, Vector2[] profile)
    {
        var vertices = new List<MeshVertex>();
        for (int ring = 1; ring < profile.Length; ring++)
        {
            for (int side = 0; side < sides; side++)
            {
                AddTriangle(Point(ring - 1, side), Point(ring, side), Point(ring, side + 1));
                AddTriangle(Point(ring - 1, side), Point(ring, side + 1), Point(ring - 1, side + 1));
            }
        }

        return new Mesh([.. vertices]);

        Vector3 Point(int ring, int side) => (Maths.Direction(side % sides * 360f / sides) * profile[ring].X).WithZ(-profile[ring].Y);

        void AddTriangle(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Cross(b - a, c - a).Normalized();
            if (normal == Vector3.Zero)
                return;

            // Without light to tell them apart, the facets get a faint warm shading of their own.
            float shade = unlit ? 0.5f + 0.5f * Vector3.Dot(normal, new Vector3(0.48f, 0.36f, 0.8f)) : 0;
            Color32 color = new Color(1 - 0.05f * shade, 1 - 0.2f * shade, 1 - 0.2f * shade);
            foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
                vertices.Add(new MeshVertex(corner, normal, color, Unlit: unlit));
        }
    }
}
