/*
 * Turns content definitions into models. Build asks FindSource for the definition's chain of
 * bases, looks up the rig that the chain names, if any, and leaves the rest to ModelBuilder, which
 * also receives FindSource to reach other sources by name. Finished sources stay in _sources, so a
 * shared base is read once.
 */
namespace Grimlet.Engine;

/// <summary>All models and maps, and the rigs they stand on.</summary>
public sealed class ModelCatalog(ContentLibrary content) : AssetCatalog<Model>(content, "models")
{
    private readonly DefinitionIndex _rigs = new(content, "rigs");
    private readonly Dictionary<string, ModelSource> _sources = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> _reading = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lock _building = new();

    public override void Check(ContentReport report)
    {
        _rigs.Check(report);
        base.Check(report);
    }

    protected override void Check(string name)
    {
        if (Find(name)!.Rig is not { } rig)
            return;

        foreach (string clip in rig.ClipNames)
        {
            // A clip without a follow-on passes; one that names a follow-on needs it in the same
            // rig.
            if (rig.FindClip(clip)!.Next is { } next && rig.FindClip(next) == null)
                throw Definitions.Find(name)!.Error($"the clip '{clip}' goes on to '{next}', which '{name}' does not have");
        }
    }

    protected override Model Build(string name, ContentNode definition)
    {
        // Guards _sources and _reading; FindSource takes no lock itself, so its caller must hold
        // this one.
        lock (_building)
        {
            var source = FindSource(name)!;
            var rig = source.Last("rig") is { } rigName ? new Rig(RequireRig(rigName), source) : null;
            return new ModelBuilder(source, rig, Content, FindSource).Build();
        }
    }

    private ContentNode RequireRig(ContentNode name) =>
        _rigs.Find(name.AsText()) ?? throw name.Error($"there is no rig {name}; there are {string.Join(", ", _rigs.Names)}");

    private ModelSource? FindSource(string name)
    {
        if (_sources.TryGetValue(name, out var source))
            return source;
        if (Definitions.Find(name) is not { } definition)
            return null;
        // With a based on b and b on a, the second visit to a ends here instead of recursing
        // forever.
        if (!_reading.Add(name))
            throw definition.Error($"'{name}' is its own base");

        try
        {
            var basis = definition["base"] is { } baseName
                ? FindSource(baseName.AsText()) ?? throw baseName.Error($"there is no model {baseName}")
                : null;
            return _sources[name] = new ModelSource(name.ToLowerInvariant(), definition, basis);
        }
        finally
        {
            // Runs on failure too, or a later attempt would be mistaken for a cycle.
            _reading.Remove(name);
        }
    }
}
