namespace Grimlet.Engine;

/// <summary>A tree of nodes described in content, from which any number of objects can be made.</summary>
public sealed class Template : IContentValue<Template>
{
    private readonly Lazy<TemplatePlan> _plan;

    internal Template(string path, TemplateCatalog catalog)
    {
        Path = path;

        // Lazy, so that templates may refer to each other in a circle.
        _plan = new Lazy<TemplatePlan>(() => new TemplatePlan(new TemplateExpander(catalog).Expand(path), catalog.Content));
    }

    public string Path { get; }

    /// <summary>The last name of the path, which is also the default name of an instance.</summary>
    public string Name => NameOf(Path);

    /// <summary>What an instance will look like. Throws a <see cref="ContentException"/> for a broken template.</summary>
    public NodeDesign Design => _plan.Value.Root;

    /// <summary>
    /// Makes an object under <paramref name="parent"/> with the template's local pose. <paramref name="prepare"/> sees it before any of
    /// its callbacks. A broken template is logged and yields an empty node.
    /// </summary>
    public Node Instantiate(Node? parent = null, Action<Node>? prepare = null)
    {
        try
        {
            return _plan.Value.Instantiate(parent, prepare);
        }
        catch (ContentException fault)
        {
            Log.Exception(fault);
            return new Node(Name, parent);
        }
    }

    public override string ToString() => Path;

    static Template IContentValue<Template>.Read(ContentNode node, ContentLibrary content) =>
        content.Catalog<TemplateCatalog>().Require(node);

    internal static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}
