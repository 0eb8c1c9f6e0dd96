namespace Grimlet.Tools;

/// <summary>Every screen and popup in the running game, audited for overflowing text and unreachable buttons.</summary>
public sealed class PanelSection : IGallerySection
{
    public string Name => "panels";

    public IEnumerable<string> Items(ContentLibrary content) => PanelShot.All(content).Select(shot => shot.Name);

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        PanelShot.All(game.World.Content).First(shot => shot.Name == item).Stage(game, gallery.Language).ForEach(gallery.Fault);
        gallery.Shoot(item);
    }
}
