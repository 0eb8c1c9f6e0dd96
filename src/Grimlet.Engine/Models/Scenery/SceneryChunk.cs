namespace Grimlet.Engine;

/// <summary>What stands on one square of a map's ground.</summary>
internal sealed record SceneryChunk(Mesh Mesh, ModelSolid[] Solids, ModelGlow[] Glows)
{
    private const float Size = 8;

    /// <summary>A face that looks down as steeply as this is left out, since scenery is only ever seen from above.</summary>
    private const float Underside = 0.95f;

    /// <summary>Heights are told apart to this many steps a unit.</summary>
    private const float HeightSteps = 100_000;

    /// <summary>Within a chunk the highest faces come first, so that the ground under them is never shaded.</summary>
    public static List<SceneryChunk> Split(Model model)
    {
        var vertices = model.Mesh.Vertices;
        var triangles = HighestFirst(vertices).Where(triangle => vertices[triangle * 3].Normal.Z < Underside)
            .ToLookup(triangle => SquareOf(Center(vertices, triangle)));
        var solids = model.Solids.ToLookup(solid => SquareOf(solid.Center.WithZ()));
        var glows = model.Glows.ToLookup(glow => SquareOf(glow.Position));
        var squares = triangles.Select(group => group.Key).Union(solids.Select(group => group.Key)).Union(glows.Select(group => group.Key));
        return [.. squares.Select(square =>
            new SceneryChunk(Gather(vertices, [.. triangles[square]]), [.. solids[square]], [.. glows[square]]))];

        // The origin is in the middle of a square, so that a lone prop stays in one piece.
        (int X, int Y) SquareOf(Vector3 point) =>
            model.InOnePiece ? default : ((int)MathF.Round(point.X / Size), (int)MathF.Round(point.Y / Size));
    }

    /// <summary>The triangles' numbers; those of one height keep their order.</summary>
    private static int[] HighestFirst(MeshVertex[] vertices)
    {
        long[] keys = new long[vertices.Length / 3];
        for (int triangle = 0; triangle < keys.Length; triangle++)
            keys[triangle] = ((long)MathF.Round(Center(vertices, triangle).Z * HeightSteps) << 32) + triangle;
        Array.Sort(keys);
        return Array.ConvertAll(keys, key => (int)key);
    }

    private static Mesh Gather(MeshVertex[] vertices, int[] triangles)
    {
        var gathered = new MeshVertex[triangles.Length * 3];
        for (int i = 0; i < triangles.Length; i++)
            Array.Copy(vertices, triangles[i] * 3, gathered, i * 3, 3);
        return new Mesh(gathered);
    }

    private static Vector3 Center(MeshVertex[] vertices, int triangle) =>
        (vertices[triangle * 3].Position + vertices[triangle * 3 + 1].Position + vertices[triangle * 3 + 2].Position) / 3;
}
