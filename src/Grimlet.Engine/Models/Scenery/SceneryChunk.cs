namespace Grimlet.Engine;

/// <summary>What stands on one square of a map's ground.</summary>
internal sealed record SceneryChunk(Mesh Mesh, ModelSolid[] Solids, ModelGlow[] Glows)
{
    private const float Size = 8;

    /// <summary>Within a chunk the highest faces come first, so that the ground under them is never shaded.</summary>
    public static List<SceneryChunk> Split(Model model)
    {
        var triangles = model.Mesh.Vertices.Chunk(3)
            .OrderBy(triangle => Center(triangle).Z)
            .ToLookup(triangle => SquareOf(Center(triangle)));
        var solids = model.Solids.ToLookup(solid => SquareOf(solid.Center.WithZ()));
        var glows = model.Glows.ToLookup(glow => SquareOf(glow.Position));
        var squares = triangles.Select(group => group.Key).Union(solids.Select(group => group.Key)).Union(glows.Select(group => group.Key));
        return
        [
            .. squares.Select(square =>
                new SceneryChunk(new Mesh([.. triangles[square].SelectMany(each => each)]), [.. solids[square]], [.. glows[square]])),
        ];
    }

    /// <summary>The origin is in the middle of a square, so that a lone prop stays in one piece.</summary>
    private static (int X, int Y) SquareOf(Vector3 point) => ((int)MathF.Round(point.X / Size), (int)MathF.Round(point.Y / Size));

    private static Vector3 Center(MeshVertex[] triangle) => (triangle[0].Position + triangle[1].Position + triangle[2].Position) / 3;
}
