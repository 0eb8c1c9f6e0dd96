namespace Grimlet.Engine;

/// <summary>
/// Keeps the scenes that were loaded last, and lets the catalogs forget the others with their maps, which are megabytes each.
/// </summary>
internal sealed class RecentScenes(TemplateCatalog templates)
{
    private const int Kept = 3;

    private readonly List<Template> _scenes = [];

    public void Note(Template scene)
    {
        _scenes.Remove(scene);
        _scenes.Add(scene);
        if (_scenes.Count <= Kept)
            return;

        var oldest = _scenes[0];
        _scenes.RemoveAt(0);
        templates.Forget(oldest.Path);
        new ContentReport().Try(() => ForgetMaps(oldest.Design));
    }

    private void ForgetMaps(NodeDesign scene)
    {
        foreach (var node in scene.SelfAndDescendants())
        {
            if (node.Get(typeof(Scenery))?[nameof(Scenery.Model)] is { } map)
                templates.Content.Catalog<ModelCatalog>().Forget(map.AsText());
        }
    }
}
