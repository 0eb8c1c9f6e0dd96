/*
 * Draws one still portrait of each monster in the table. Items gives the tags as text, which
 * AttacksSection and DeathsSection also use as their items, and Show turns a tag back into a
 * number to look up the row.
 */
namespace Grimlet.Tools;

/// <summary>Every kind of monster, under its id and name.</summary>
public sealed class BestiarySection : IGallerySection
{
    private const int Pixels = 400;

    public string Name => "bestiary";

    public IEnumerable<string> Items(ContentLibrary content) => Kinds(content).items.Select(kind => $"{kind.tag}");

    public void Show(string item, Gallery gallery)
    {
        Gallery.NewStage();
        var kind = Kinds(ContentLibrary.Shipped)[int.Parse(item)];
        // The template is instantiated only to read the model from its renderer; the picture is
        // drawn by the rasteriser and not by the stage's camera.
        var model = World.Current.FindTemplate(kind.path)!.Instantiate().Require<Monster>().GetMeshRender().Model!;
        var view = new ModelView { Turn = new Vector3(0, 24, 0), Pitch = 22, Zoom = 0.94f };
        gallery.Save($"{kind.tag} {kind.name}", ModelRasteriser.Draw(model, view, Pixels, Pixels));
    }

    private static Game.Data.Monster Kinds(ContentLibrary content) => content.Catalog<TableCatalog>().Get<Game.Data.Monster>();
}
