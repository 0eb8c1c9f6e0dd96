/*
 * Shows each sample screen of the UI kit on a canvas of its own and has UiAudit look for faults in
 * it. Items cuts the folder from the template names and Show puts it back, so both must use the
 * same prefix.
 */
namespace Grimlet.Tools;

/// <summary>The sample screens that show every piece of the UI kit.</summary>
internal sealed class KitSection : IGallerySection
{
    private const string Samples = "Kit/Sample/";

    public string Name => "kit";

    public IEnumerable<string> Items(ContentLibrary content) =>
        content.Catalog<TemplateCatalog>().Definitions.Names.Where(path => path.StartsWith(Samples)).Select(path => path[Samples.Length..]);

    public void Show(string item, Gallery gallery)
    {
        var camera = Gallery.NewStage();
        var world = camera.World;
        camera.Background = world.Content.Theme.Color("city_street_ground");
        var screen = world.Content.Catalog<TemplateCatalog>().Find(Samples + item)!.Instantiate(new Node("Canvas").Add<Canvas>().Node);
        // The layout is given half a second to settle before it is inspected and pictured.
        world.Run(0.5f);
        UiAudit.Inspect(screen).ForEach(gallery.Fault);
        gallery.Shoot(item);

        if (screen.GetInChildren<Dropdown>() is { } dropdown)
        {
            // A screen with a dropdown gets a second picture with its list open; the tap goes
            // through the input feed, so it takes the path of a real one.
            Input.Feed.Tap(world.Get<UiSystem>().PositionOnScreen(dropdown.Node));
            world.Run(0.2f);
            gallery.Shoot($"{item}-open");
        }
    }
}
