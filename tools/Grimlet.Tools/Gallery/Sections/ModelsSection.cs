/*
 * Draws one picture of each shipped model that is not a map, choosing the turn and pitch of the
 * view from whether it has a rig and how tall it is.
 */
namespace Grimlet.Tools;

/// <summary>Every model but the maps, as an icon would show it.</summary>
public sealed class ModelsSection : IGallerySection
{
    private const int Pixels = 400;

    public string Name => "models";

    public IEnumerable<string> Items(ContentLibrary content) =>
        content.Catalog<ModelCatalog>().Definitions.Names.Except(new MapsSection().Items(content));

    public void Show(string item, Gallery gallery)
    {
        var model = ContentLibrary.Shipped.Catalog<ModelCatalog>().Find(item)!;
        var size = model.Mesh.Bounds.Size;
        // A rigless model 3 high and 1 wide passes, as 3 > 2, and is turned by 62 instead of 24;
        // one exactly twice as high as wide does not.
        bool isLongAndRigid = model.Rig == null && size.Y > size.X * 2;
        var view = new ModelView { Turn = new Vector3(0, isLongAndRigid ? 62 : 24, 0), Pitch = model.Rig == null ? 28 : 12, Zoom = 0.94f };
        var picture = ModelRasteriser.Draw(model, view, Pixels, Pixels);
        gallery.Save($"{item} ({model.Mesh.TriangleCount})", picture);
    }
}
