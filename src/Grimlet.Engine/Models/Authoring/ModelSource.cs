namespace Grimlet.Engine;

/// <summary>A model as it is written, with everything that it takes over from its <c>base</c>.</summary>
internal sealed class ModelSource
{
    private static readonly string[] s_knownKeys =
        ["base", "rig", "scale", "colors", "joints", "stance", "parts", "clips", "bounds", "mood", "litGround", "seenAlong", "inOnePiece"];

    public ModelSource(string name, ContentNode source, ModelSource? basis)
    {
        source.AllowOnly(s_knownKeys);
        Name = name;
        Layers = [.. basis?.Layers ?? [], source];
        Parts = [.. basis?.Parts ?? [], .. source["parts"] is { } parts ? PartLine.ReadAll(parts) : []];
        Scale = Last("scale") is { } scale ? Numbers.Read(scale, text => Numbers.One(text)) : 1;
        foreach (var (color, value, _) in All("colors").SelectMany(colors => colors.Entries))
            Colors[color] = value;
    }

    public string Name { get; }

    public float Scale { get; }

    public IReadOnlyList<PartLine> Parts { get; }

    public OrderedDictionary<string, ContentNode> Colors { get; } = [];

    /// <summary>The definitions from the first base down to this model's own.</summary>
    private IReadOnlyList<ContentNode> Layers { get; }

    public IEnumerable<ContentNode> All(string key) => Layers.Select(layer => layer[key]).OfType<ContentNode>();

    public ContentNode? Last(string key) => All(key).LastOrDefault();
}
