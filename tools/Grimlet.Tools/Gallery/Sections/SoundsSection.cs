namespace Grimlet.Tools;

/// <summary>Writes every sound, instrument and tune as a WAV file.</summary>
public sealed class SoundsSection : IGallerySection
{
    public string Name => "sounds";

    public IEnumerable<string> Items(ContentLibrary content) => content.Catalog<SoundCatalog>().Definitions.Names;

    public void Show(string item, Gallery gallery) =>
        WavFile.Write(gallery.FileFor(item, ".wav"), ContentLibrary.Shipped.Catalog<SoundCatalog>().Find(item)!.Frames);
}
