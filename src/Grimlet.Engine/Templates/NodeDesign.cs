namespace Grimlet.Engine;

/// <summary>One node of a template with every "use", parameter and patch worked in.</summary>
public sealed class NodeDesign(SourceLocation location) : INamedTree<NodeDesign>
{
    private readonly List<NodeDesign> _children = [];

    public SourceLocation Location { get; internal set; } = location;

    public string Name { get; internal set; } = "Node";

    public string Tag { get; internal set; } = "";

    /// <summary>The parent's layer where none is given.</summary>
    public int? Layer { get; internal set; }

    public bool Active { get; internal set; } = true;

    public Vector3 Position { get; internal set; }

    public Vector3 Euler { get; internal set; }

    public Vector3 Scale { get; internal set; } = Vector3.One;

    public NodeDesign? Parent { get; private set; }

    public IReadOnlyList<NodeDesign> Children => _children;

    public List<ComponentDesign> Components { get; } = [];

    public IEnumerable<NodeDesign> SelfAndDescendants() => NamedTree.Walk(this);

    /// <inheritdoc cref="Node.Search"/>
    public NodeDesign? Search(string path) => NamedTree.Search(this, path);

    public ComponentDesign? Get(Type type) => Components.Find(component => component.Type.IsAssignableTo(type));

    internal void Add(NodeDesign child)
    {
        child.Parent = this;
        _children.Add(child);
    }

    internal void Detach() => Parent?._children.Remove(this);

    /// <summary>The component under a key such as "Collider#2", added with what it requires if it is new.</summary>
    internal ComponentDesign GetOrAdd(string key, Type type, SourceLocation location)
    {
        if (Components.Find(component => component.Key == key) is { } known)
            return known;

        foreach (var required in ComponentType.Of(type).Required.Where(required => Get(required) is null))
            GetOrAdd(required.Name, required, location);
        Components.Add(new ComponentDesign(key, type, location));
        return Components[^1];
    }
}
