namespace Grimlet.Engine;

/// <summary>An object of the scene: a name, a pose, ordered children and components.</summary>
public sealed partial class Node : SceneObject, INamedTree<Node>
{
    private readonly List<Node> _children = [];
    private bool _active = true;
    private bool _destroying;

    /// <summary>Makes an empty, active node, as the last child of <paramref name="parent"/> or as a root of the scene.</summary>
    public Node(string name = "Node", Node? parent = null)
    {
        Name = name;
        Layer = parent?.Layer ?? 0;
        Enter(parent);
    }

    /// <summary>Makes a node that is not in the scene yet; <see cref="Enter"/> brings its tree to life.</summary>
    internal Node(string name, Node? parent, bool active)
    {
        Name = name;
        _active = active;
        Parent = parent;
        parent?._children.Add(this);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>One of the 32 <see cref="Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Notify(Hook.LayerChanged);
        }
    }

    public Node? Parent { get; private set; }

    public Node Root => Parent?.Root ?? this;

    /// <summary>The live list: walk it by index or copy it before moving or destroying children at once.</summary>
    public IReadOnlyList<Node> Children => _children;

    /// <summary>The names from the root down, joined by '/'.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Whether a root node outlives scene loads.</summary>
    public bool KeptAcrossScenes { get; set; }

    /// <summary>This node's own switch. Components are enabled and disabled before the setter returns.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || _destroying)
                return;
            _active = value;
            Rect?.MarkDirty();
            RefreshActivity();
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>Whether this node and all its ancestors are active.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>The position among the siblings; values out of range are clamped.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (!Siblings.Remove(this))
                return;
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>Counts the times this node went inactive, which is how its routines learn that they have ended.</summary>
    internal int Deactivations { get; private set; }

    private List<Node> Siblings => Parent?._children ?? World.RootList;

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>
    /// Makes this the last child of another node, or a root. It keeps its local pose unless told to keep its place in the world.
    /// </summary>
    public void SetParent(Node? parent, bool keepWorldPose = false)
    {
        parent = parent.OrNull();
        if (parent == Parent || _destroying)
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"{Path} cannot become a child of {parent.Path}.");

        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, Scale) : default;
        var oldParent = Parent;
        Rect?.BeforeMoveTo(parent, keepWorldPose);
        StopFollowingParent();
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        MarkPoseStale();
        Rect?.MarkDirty();
        if (keepWorldPose)
            (Position, Rotation, Scale) = (position, rotation, scale);

        NotifyTree(Hook.ParentChanged);
        RefreshActivity();
        oldParent?.ChildrenChanged();
        parent?.ChildrenChanged();
    }

    /// <summary>Whether this is <paramref name="ancestor"/> or lies below it.</summary>
    public bool IsWithin(Node ancestor) => this == ancestor || Parent is not null && Parent.IsWithin(ancestor);

    /// <summary>The child at an exact path such as "Body/Muzzle", inactive or not; none if there is none.</summary>
    public Node? Find(string path) => NamedTree.Follow(this, path);

    /// <summary>Like <see cref="Find"/>, but each name may lie at any depth below the one before; the shallowest match wins.</summary>
    public Node? Search(string path) => NamedTree.Search(this, path);

    /// <summary>A descendant that has to be there: see <see cref="Search"/>.</summary>
    public Node Child(string path) => Search(path) ?? throw new InvalidOperationException($"{Path} has no child '{path}'.");

    /// <summary>This node and everything below it, in hierarchy order.</summary>
    public IEnumerable<Node> SelfAndDescendants() => NamedTree.Walk(this);

    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayerOfTree(layer);
    }

    /// <summary>Destroys every child at the end of the frame.</summary>
    public void DestroyChildren() => _children.ForEach(child => child.Destroy());

    /// <summary>Copies this tree with its [Tunable] and [Bind] members; references into the tree point into the copy.</summary>
    public Node Clone(Node? parent = null) => new NodeCloner().Clone(this, parent);

    public override void DestroyNow()
    {
        if (_destroying)
            return;

        var doomed = SelfAndDescendants().ToList();
        doomed.ForEach(node => node._destroying = true);
        RefreshActivity();
        doomed = [.. SelfAndDescendants()];
        foreach (var component in doomed.SelectMany(node => node._components))
            component.Shutdown();

        foreach (var node in doomed)
        {
            node.IsDestroyed = true;
            Array.ForEach(node._components, component => component.MarkDestroyed());
        }

        StopFollowingParent();
        Siblings.Remove(this);
        Parent.OrNull()?.ChildrenChanged();
        Parent = null;
    }

    public override string ToString() => Path;

    /// <summary>Puts a finished tree into the scene and runs its create and enable calls.</summary>
    internal void Enter(Node? parent)
    {
        Parent = parent.OrNull();
        Siblings.Add(this);
        MarkPoseStale();
        Rect?.MarkDirty();
        RefreshActivity();
        Parent?.ChildrenChanged();
    }

    private void RefreshActivity()
    {
        bool active = _active && !_destroying && (Parent?.ActiveInTree ?? true);
        if (active == ActiveInTree)
            return;

        // All flags change before any callback runs, so that callbacks see a consistent tree and may change it again.
        var affected = World.RentComponentList();
        SetActiveInTree(active, affected);
        foreach (var component in affected)
            component.Create();
        foreach (var component in affected)
            component.SyncRunning();
        World.Return(affected);
    }

    private void SetActiveInTree(bool active, List<Component> affected)
    {
        ActiveInTree = active;
        if (!active)
            Deactivations++;

        affected.AddRange(_components);
        foreach (var child in _children)
        {
            if (child._active && child.ActiveInTree != active)
                child.SetActiveInTree(active, affected);
        }
    }
}
