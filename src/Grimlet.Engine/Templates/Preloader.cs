namespace Grimlet.Engine;

/// <summary>Builds templates, with the sprites and models that they name, on a thread of its own, so that their first use is quick.</summary>
public static class Preloader
{
    /// <summary>Starts on the templates whose paths begin with <paramref name="prefix"/>, and goes on to all sprites.</summary>
    public static void Start(ContentLibrary content, string prefix) =>
        new Thread(() => Run(content, prefix)) { IsBackground = true, Name = "Preloader" }.Start();

    private static void Run(ContentLibrary content, string prefix)
    {
        // Broken content is left for the game to report when it gets there.
        var ignored = new ContentReport();
        var templates = content.Catalog<TemplateCatalog>();
        foreach (string name in templates.Definitions.Names.Where(name => name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)))
            ignored.Try(() => templates.Load(name));
        content.Catalog<SpriteCatalog>().Check(ignored);
    }
}
