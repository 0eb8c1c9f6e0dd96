/*
 * Feeds YAML written inside a test through the content library: `Library` puts it beside the
 * shipped theme, layers and biped rig, and `Build` picks one model by name, `it` unless told
 * otherwise.
 */
namespace Grimlet.Engine.Tests;

/// <summary>Small libraries of models and templates on top of the shipped theme, rigs and layers.</summary>
internal static class ModelStage
{
    public static ContentLibrary Library(string models, string templates = "") => ContentLibrary.Empty.With(
    [
        ("models/test.yaml", models),
        ("templates/test.yaml", templates),
        .. new[] { "theme.yaml", "layers.yaml", "rigs/biped.yaml" }.Select(file => (file, ContentLibrary.Shipped.ReadText(file))),
    ]);

    /// <summary>
    /// A name that is not found gives null here despite the `!`, and fails where the caller first
    /// uses it.
    /// </summary>
    public static Model Build(string models, string name = "it") => Library(models).Catalog<ModelCatalog>().Find(name)!;

    public static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, found {actual}.");
}
