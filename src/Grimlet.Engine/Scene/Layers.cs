namespace Grimlet.Engine;

/// <summary>The names of the 32 layers, from the "layers" section of layers.yaml.</summary>
public sealed class Layers : IContentCatalog
{
    public const int Count = 32;

    private readonly Dictionary<string, int> _numbers = new(StringComparer.OrdinalIgnoreCase);

    public Layers(ContentLibrary content)
    {
        File = content.ReadYaml("layers.yaml");
        foreach (var (name, value, _) in File["layers"]?.Entries ?? [])
            _numbers[name] = Read(value);
    }

    /// <summary>The whole file, for the sections that other systems keep in it.</summary>
    public ContentNode File { get; }

    public IReadOnlyDictionary<string, int> Numbers => _numbers;

    /// <summary>Reads a layer's name or number.</summary>
    public int Read(ContentNode node) =>
        _numbers.TryGetValue(node.AsText(), out int layer) || int.TryParse(node.AsText(), out layer) && layer is >= 0 and < Count
            ? layer
            : throw node.Error($"{node} is not a layer; there are: {string.Join(", ", _numbers.Keys)}");

    /// <summary>Reads one layer or a list of them as a bit mask.</summary>
    public int ReadMask(ContentNode node) => (node.IsList ? node.Items : [node]).Aggregate(0, (mask, item) => mask | 1 << Read(item));

    public void Check(ContentReport report)
    {
        // The constructor has already read every name.
    }
}
