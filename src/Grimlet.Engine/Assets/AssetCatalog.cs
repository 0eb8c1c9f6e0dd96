using System.Collections.Concurrent;

namespace Grimlet.Engine;

/// <summary>Assets that are defined by name in the YAML files of some folders, built on first use and kept.</summary>
public abstract class AssetCatalog<TAsset>(ContentLibrary content, params string[] folders) : IContentCatalog where TAsset : class
{
    private readonly ConcurrentDictionary<string, TAsset> _built = new(StringComparer.OrdinalIgnoreCase);

    public ContentLibrary Content { get; } = content;

    public DefinitionIndex Definitions { get; } = new(content, folders);

    /// <summary>The asset of that name, or none. Throws a <see cref="ContentException"/> when its definition is broken.</summary>
    public TAsset? Find(string name)
    {
        if (_built.TryGetValue(name, out var asset))
            return asset;
        return Definitions.Find(name) is { } definition ? _built.GetOrAdd(name, Build(name, definition)) : null;
    }

    /// <summary>The asset that a content value names.</summary>
    public TAsset Require(ContentNode reference) =>
        Find(reference.AsText()) ?? throw reference.Error($"there is no {typeof(TAsset).Name.ToLowerInvariant()} {reference}");

    public virtual void Check(ContentReport report)
    {
        Definitions.Check(report);
        foreach (string name in Definitions.Names)
            report.Try(() => Check(name));
    }

    /// <summary>Lets go of an asset; it is built anew when it is next asked for.</summary>
    internal void Forget(string name) => _built.TryRemove(name, out _);

    protected virtual void Check(string name) => Find(name);

    protected abstract TAsset Build(string name, ContentNode definition);
}
