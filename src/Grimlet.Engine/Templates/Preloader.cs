namespace Grimlet.Engine;

/// <summary>Builds content ahead of its first use. It may run on a thread of its own while the game plays.</summary>
public static class Preloader
{
    /// <summary>
    /// Builds the templates whose paths begin with <paramref name="prefix"/> with the models that they name, and all sprites.
    /// </summary>
    public static void Run(ContentLibrary content, string prefix)
    {
        // Broken content is left for the game to report when it gets there.
        var ignored = new ContentReport();
        ignored.Try(() =>
        {
            var templates = content.Catalog<TemplateCatalog>();
            foreach (string name in templates.Definitions.Names.Where(name => name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)))
                ignored.Try(() => templates.Load(name));
            content.Catalog<SpriteCatalog>().Check(ignored);
        });
    }
}
