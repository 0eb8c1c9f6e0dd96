namespace Grimlet.Engine;

/// <summary>All templates and scenes.</summary>
public sealed class TemplateCatalog(ContentLibrary content) : AssetCatalog<Template>(content, "templates", "scenes")
{
    /// <summary>
    /// The sound templates that can be instantiated as they stand; <see cref="AssetCatalog{TAsset}.Check(ContentReport)"/> reports
    /// the others.
    /// </summary>
    public IEnumerable<Template> Usable => Definitions.Names.Select(TryLoad).OfType<Template>();

    internal RecentScenes RecentScenes => field ??= new RecentScenes(this);

    /// <summary>Whether a template is only a base, incomplete until another supplies its parameters or children.</summary>
    public bool IsAbstract(string name) => Definitions.Find(name)?["abstract"]?.AsBool() ?? false;

    protected override Template Build(string name, ContentNode definition) => new(name, this);

    protected override void Check(string name) => Load(name);

    internal Template? Load(string name)
    {
        if (IsAbstract(name))
            return null;
        var template = Find(name)!;
        _ = template.Design;
        return template;
    }

    private Template? TryLoad(string name)
    {
        try
        {
            return Load(name);
        }
        catch (ContentException)
        {
            return null;
        }
    }
}
