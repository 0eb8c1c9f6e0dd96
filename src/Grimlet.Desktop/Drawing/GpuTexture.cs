using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>A bitmap on the graphics card, kept up with its changes.</summary>
internal sealed unsafe class GpuTexture : IGpuCopy
{
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private readonly Bitmap _bitmap;
    private readonly Texture2D _texture;
    private int _version;

    public GpuTexture(Bitmap bitmap)
    {
        _bitmap = bitmap;
        _version = bitmap.Version;
        _texture = new Texture2D { Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1, Format = Format };
        fixed (byte* pixels = bitmap.Pixels)
            _texture.Id = Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, Format, 1);
        Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(_texture, bitmap.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
    }

    public long Bytes => _bitmap.Pixels.Length;

    public void Bind()
    {
        if (_version != _bitmap.Version)
        {
            _version = _bitmap.Version;
            Raylib.UpdateTexture(_texture, _bitmap.Pixels);
        }

        Rlgl.EnableTexture(_texture.Id);
    }

    public void Dispose() => Raylib.UnloadTexture(_texture);
}
