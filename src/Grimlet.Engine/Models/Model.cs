namespace Grimlet.Engine;

/// <summary>A named place on a model that moves with one of its bones, as it lies in the rest pose.</summary>
public readonly record struct ModelSocket(int Bone, Vector3 Position, Quaternion Rotation);

/// <summary>The halo of a lamp or, at ground height, its pool of light. The colour's alpha is its strength.</summary>
public readonly record struct ModelGlow(Vector3 Position, float Radius, Color Color);

/// <summary>A figure, prop or whole map, built once and shared by all that show it. Everything in it is in game space.</summary>
public sealed class Model(string name, Mesh mesh, Rig? rig) : IContentValue<Model>
{
    private List<SceneryChunk>? _chunks;

    public string Name => name;

    public Mesh Mesh => mesh;

    /// <summary>Its bones and clips; none for a rigid model.</summary>
    public Rig? Rig => rig;

    public required IReadOnlyDictionary<string, ModelSocket> Sockets { get; init; }

    public required IReadOnlyList<ModelSolid> Solids { get; init; }

    public required IReadOnlyList<ModelGlow> Glows { get; init; }

    /// <summary>For a map, its light.</summary>
    public Mood? Mood { get; init; }

    /// <summary>For a map, the width and depth of the walled-in ground around its origin.</summary>
    public Vector2? PlayArea { get; init; }

    /// <summary>For a map that is always seen whole, where cutting it up would only make more draws.</summary>
    public bool InOnePiece { get; init; }

    /// <summary>The model cut into squares of ground, so that those out of view can be skipped.</summary>
    internal List<SceneryChunk> Chunks => _chunks ??= SceneryChunk.Split(this);

    /// <summary>Finds a socket or, failing that, the joint of the bone of that name.</summary>
    public bool TryGetSocket(string socketName, out ModelSocket socket)
    {
        if (Sockets.TryGetValue(socketName, out socket))
            return true;

        int bone = rig?.Skeleton.IndexOf(socketName) ?? -1;
        if (bone >= 0)
            socket = new ModelSocket(bone, rig!.Skeleton[bone].Joint, Quaternion.Identity);
        return bone >= 0;
    }

    public override string ToString() => name;

    static Model IContentValue<Model>.Read(ContentNode node, ContentLibrary content) => content.Catalog<ModelCatalog>().Require(node);
}
