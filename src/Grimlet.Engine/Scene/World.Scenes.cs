namespace Grimlet.Engine;

public sealed partial class World
{
    /// <summary>A scene is the template of this prefix and its name.</summary>
    public const string ScenePrefix = "Scenes/";

    private string? _pendingScene;

    /// <summary>Raised with the scene's name once its nodes have had their create and enable calls.</summary>
    public event Action<string>? SceneLoaded;

    /// <summary>The root node of the loaded scene.</summary>
    public Node? Scene { get; private set; }

    /// <summary>The nodes without a parent.</summary>
    public IReadOnlyList<Node> Roots => RootList;

    internal List<Node> RootList { get; } = [];

    /// <summary>At the end of the frame, replaces every root that is not kept with the named scene. Those roots stop at once.</summary>
    public void LoadScene(string name)
    {
        _pendingScene = name;
        foreach (var root in RootList.FindAll(root => !root.KeptAcrossScenes))
            root.Active = false;
    }

    /// <summary>The template at a path, or none.</summary>
    public Template? FindTemplate(string path) => Content.Catalog<TemplateCatalog>().Find(path);

    /// <summary>Makes an object from a template. A missing or broken one is logged and yields an empty node.</summary>
    public Node Instantiate(string path, Node? parent = null)
    {
        if (FindTemplate(path) is { } template)
            return template.Instantiate(parent);

        Log.Error($"There is no template '{path}'.");
        return new Node(Template.NameOf(path), parent);
    }

    /// <summary>The first active node with that name, anywhere; "A/B" is the child B of such a node A.</summary>
    public Node? FindNode(string path)
    {
        string[] names = path.Split('/', 2);
        return ActiveNodes().Where(node => node.Name == names[0]).Select(node => names.Length == 1 ? node : node.Find(names[1]))
            .FirstOrDefault(node => node is not null);
    }

    /// <summary>Every such component in the world, in hierarchy order.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList.Where(root => includeInactive || root.Active))
            root.GetAllInChildren(includeInactive, found);
        return found;
    }

    private IEnumerable<Node> ActiveNodes() => RootList.SelectMany(root => root.SelfAndDescendants()).Where(node => node.ActiveInTree);

    private void LoadPendingScene()
    {
        if (_pendingScene is not null)
            ReplaceScene(_pendingScene);
    }

    private void ReplaceScene(string name)
    {
        _pendingScene = null;
        foreach (var root in RootList.FindAll(root => !root.KeptAcrossScenes))
            root.DestroyNow();
        if (FindTemplate(ScenePrefix + name) is { } template)
            Content.Catalog<TemplateCatalog>().RecentScenes.Note(template);
        Scene = Instantiate(ScenePrefix + name);
        Log.Guard(() => SceneLoaded?.Invoke(name), Scene);
    }
}
