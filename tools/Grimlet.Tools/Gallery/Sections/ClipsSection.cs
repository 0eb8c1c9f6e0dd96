/*
 * Lays out the clips of each rigged model as a grid, one row to a clip and time running from left
 * to right. Show splits the clip names into pages, sets up a new stage for each and saves it under
 * the model's name and its clips. AddStrip fills a row with separate copies of the model, each
 * frozen at its own moment.
 */
namespace Grimlet.Tools;

/// <summary>The clips of every rigged model, as strips of frames.</summary>
public sealed class ClipsSection : IGallerySection
{
    private const int Frames = 6;
    private const int Rows = 6;

    public string Name => "clips";

    public IEnumerable<string> Items(ContentLibrary content)
    {
        var models = content.Catalog<ModelCatalog>();
        return new ModelsSection().Items(content).Where(name => models.Find(name)!.Rig != null);
    }

    /// <summary>Each picture has a row for each of the clips in its name, from the top down.</summary>
    public void Show(string item, Gallery gallery)
    {
        var model = ContentLibrary.Shipped.Catalog<ModelCatalog>().Find(item)!;
        float cell = model.Mesh.Bounds.Size.Length() * 0.85f;
        // A model with eight clips gives two pictures, of six rows and two.
        foreach (string[] page in model.Rig!.ClipNames.Chunk(Rows))
        {
            // The half height set below makes half the screen's width equal to three cells, so the
            // six frames of a row just fill it.
            var camera = Gallery.NewStage();
            (camera.Orthographic, camera.HalfHeight) = (true, cell * Frames / 2 * Screen.Height / Screen.Width);
            camera.Background = ContentLibrary.Shipped.Theme.Color("city_street_ground");
            camera.LookAt(Vector3.Zero, 60, 15);
            // Rows go down the camera's own upward axis, so they stay level on screen although the
            // camera is tilted: row 0 lies 2.1 cells above the middle and row 5 lies 2.9 below.
            for (int row = 0; row < page.Length; row++)
                AddStrip(model, model.Rig.FindClip(page[row])!, camera.Node.AxisY * (cell * (Rows / 2f - 0.9f - row)), cell);
            gallery.Capture(Gallery.Square).SavePng(gallery.FileFor($"{item} {string.Join(' ', page)}", ".png"));
        }
    }

    private static void AddStrip(Model model, RigClip clip, Vector3 middle, float cell)
    {
        for (int frame = 0; frame < Frames; frame++)
        {
            // Frames are centred on the middle, from -2.5 to +2.5 cells.
            var node = new Node { Position = middle + Vector3.UnitX * (cell * (frame - (Frames - 1) / 2f)), Angle = 225 };
            // A looping clip is sampled at 0, 1/6 up to 5/6, because its end would repeat its
            // start. Other clips run from 1/6 to 1, so that the final pose is seen.
            float time = clip.Loops ? (float)frame / Frames : (frame + 1f) / Frames;
            node.Add<ModelRenderer>(renderer => renderer.Model = model).ShowFrame(clip, clip.FrameAt(time));
        }
    }
}
