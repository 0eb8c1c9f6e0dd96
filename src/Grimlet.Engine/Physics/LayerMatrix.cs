namespace Grimlet.Engine;

/// <summary>Which layers meet, from the "blocks", "senses" and "obstacles" sections of layers.yaml. Each pair holds both ways.</summary>
public sealed class LayerMatrix : IContentCatalog
{
    private readonly int[] _blocks;
    private readonly int[] _senses;

    public LayerMatrix(ContentLibrary content)
    {
        var layers = content.Catalog<Layers>();
        layers.File.AllowOnly("layers", "blocks", "senses", "obstacles", "scenery");
        _blocks = ReadPairs(layers, "blocks");
        _senses = [.. ReadPairs(layers, "senses").Zip(_blocks, (senses, blocks) => senses | blocks)];
        ObstacleMask = layers.File["obstacles"] is { } obstacles ? layers.ReadMask(obstacles) : 0;
    }

    /// <summary>The layers whose static, solid colliders paths go round.</summary>
    public int ObstacleMask { get; }

    /// <summary>The layers whose solids stop a solid on this layer.</summary>
    public int BlockedBy(int layer) => _blocks[layer];

    /// <summary>The layers that make trigger contacts with this layer.</summary>
    public int SensedBy(int layer) => _senses[layer];

    public void Check(ContentReport report)
    {
        // The constructor has already read every pair.
    }

    private static int[] ReadPairs(Layers layers, string section)
    {
        int[] masks = new int[Layers.Count];
        foreach (var (name, others, location) in layers.File[section]?.Entries ?? [])
        {
            int layer = layers.Read(ContentNode.Scalar(name, location));
            masks[layer] |= layers.ReadMask(others);
            foreach (var other in others.IsList ? others.Items : [others])
                masks[layers.Read(other)] |= 1 << layer;
        }

        return masks;
    }
}
