/*
 * Draws each sprite in the middle of a square tile in the theme's panel colour, and reports a
 * blank one as a fault but still saves its tile.
 */
using SkiaSharp;

namespace Grimlet.Tools;

/// <summary>Every sprite on the colour of a panel.</summary>
internal sealed class SpritesSection : IGallerySection
{
    private const int Side = 128;
    private const int Margin = 8;

    public string Name => "sprites";

    public IEnumerable<string> Items(ContentLibrary content) => content.Catalog<SpriteCatalog>().Paths;

    public void Show(string item, Gallery gallery)
    {
        var content = ContentLibrary.Shipped;
        // The size asked for is 128 - 2 * 8 = 112, which leaves 8 pixels free on each side.
        var bitmap = content.Catalog<SpriteCatalog>().Find(item)!.GetBitmap(Side - (2 * Margin));
        // Blank means that every byte is zero; a single other value is enough to pass.
        if (!bitmap.Pixels.AsSpan().ContainsAnyExcept((byte)0))
            gallery.Fault("the sprite is blank");

        var tile = new Bitmap(Side, Side);
        Raster.Paint(tile, canvas =>
        {
            using var image = bitmap.ToImage();
            canvas.Clear(SKColor.Parse(content.Theme.Color("ui_panel_light").ToHex()));
            canvas.DrawImage(image, (Side - bitmap.Width) / 2, (Side - bitmap.Height) / 2, SKSamplingOptions.Default);
        });
        gallery.Save(item, tile);
    }
}
