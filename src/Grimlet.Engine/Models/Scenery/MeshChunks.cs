namespace Grimlet.Engine;

/// <summary>Cuts a map's mesh into squares of ground.</summary>
internal static class MeshChunks
{
    private const float ChunkSize = 10;

    /// <summary>Within a chunk the highest faces come first, so that the ground under them is never shaded.</summary>
    public static List<Mesh> Split(Mesh mesh) =>
    [
        .. mesh.Vertices.Chunk(3)
            .GroupBy(triangle => (MathF.Floor(Center(triangle).X / ChunkSize), MathF.Floor(Center(triangle).Y / ChunkSize)))
            .Select(chunk => new Mesh([.. chunk.OrderBy(triangle => Center(triangle).Z).SelectMany(triangle => triangle)])),
    ];

    private static Vector3 Center(MeshVertex[] triangle) => (triangle[0].Position + triangle[1].Position + triangle[2].Position) / 3;
}
