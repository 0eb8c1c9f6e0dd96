namespace Grimlet.Game;

/// <summary>
/// Turns resource paths into objects. Its cache lives for one scene; the content library behind it keeps what has been parsed.
/// </summary>
public partial class ResMgr
{
    private readonly Dictionary<string, Template?> m_Prefabs = [];

    /// <summary>A new object from the template at a path. A missing template is logged and yields an empty node.</summary>
    public Node InstantiateObj(string path, Node? parent = null)
    {
        if (LoadPrefab(path) is { } template)
            return template.Instantiate(parent);

        Log.Error("obj is null, the path : " + path);
        return new Node();
    }

    /// <summary>A new object, by the component on its root.</summary>
    public T Instantiate<T>(string path, Node? parent = null) where T : class => InstantiateObj(path, parent).Require<T>();

    public Template? LoadPrefab(string path)
    {
        if (!m_Prefabs.TryGetValue(path, out var template))
            m_Prefabs[path] = template = LoadPrefabImp(path);
        return template;
    }

    public bool CheckHasPrefab(string path) => m_Prefabs.ContainsKey(path);

    public void AddPrefab(string path, Template? template) => m_Prefabs.TryAdd(path, template);

    public Template? GetCachePrefab(string path) => m_Prefabs.GetValueOrDefault(path);

    public void DeleObj(string path)
    {
        if (m_Prefabs.Remove(path))
            Global.gApp.NeedClearRes = true;
    }

    /// <summary>The sprite at a path. A missing one is logged and yields none.</summary>
    public Sprite? LoadSprite(string path)
    {
        var sprite = World.Current.Content.Catalog<SpriteCatalog>().Find(path);
        if (sprite is null)
            Log.Error($"There is no sprite '{path}'.");
        return sprite;
    }

    /// <summary>A sprite of an atlas, which is the folder that <see cref="EffectConfig.EffectPath"/> gives for its key.</summary>
    public Sprite? LoadSprite(string name, string spritePath) => LoadSprite($"{EffectConfig.EffectPath[spritePath]}/{name}");

    public void UnLoadAssets()
    {
        m_Prefabs.Clear();
        Global.gApp.NeedClearRes = true;
    }

    protected virtual Template? LoadPrefabImp(string path) => null;
}

/// <summary>The resource manager that loads templates from the shipped content.</summary>
public sealed class ResEditorMgr : ResMgr
{
    protected override Template? LoadPrefabImp(string path) => World.Current.FindTemplate(path);
}
