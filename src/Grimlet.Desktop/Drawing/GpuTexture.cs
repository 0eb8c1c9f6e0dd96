/*
 * Uploads a bitmap once, then sends only the rows that changed since. Binding refreshes first, so
 * a draw shows the current pixels; the quad painter can also refresh early, before the frame's
 * first draw. The bitmap stays referenced because later uploads read from it.
 */
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>A bitmap on the graphics card, kept up with its changes.</summary>
internal sealed unsafe class GpuTexture : IGpuCopy
{
    private readonly Bitmap _bitmap;
    private readonly Texture2D _texture;

    public GpuTexture(Bitmap bitmap)
    {
        _bitmap = bitmap;
        // The whole bitmap is uploaded below, so changes noted until now are taken and dropped, or
        // the first refresh would send them again.
        bitmap.TakeChangedRows();
        var format = bitmap.IsMask ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;
        _texture = new Texture2D { Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1, Format = format };
        fixed (byte* pixels = bitmap.Pixels)
            _texture.Id = Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, format, 1);
        Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(_texture, bitmap.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
    }

    public long Bytes => _bitmap.Pixels.Length;

    public void Bind()
    {
        Refresh();
        Rlgl.EnableTexture(_texture.Id);
    }

    /// <summary>Uploads the rows that have changed.</summary>
    public void Refresh()
    {
        var (first, end) = _bitmap.TakeChangedRows();
        // The end is exclusive: rows 3 to 7 upload four rows from row 3 on. An empty range uploads
        // nothing.
        if (first < end)
        {
            fixed (byte* rows = &_bitmap.Pixels[first * _bitmap.BytesPerRow])
                Rlgl.UpdateTexture(_texture.Id, 0, first, _bitmap.Width, end - first, _texture.Format, rows);
        }
    }

    public void Dispose() => Raylib.UnloadTexture(_texture);
}
