namespace Grimlet.Engine;

/// <summary>
/// Pixels for quads to show: RGBA bytes with premultiplied alpha, top row first. The host uploads a bitmap when it is first
/// drawn and again after <see cref="MarkChanged"/>, and frees its copy once it has gone undrawn for a while.
/// </summary>
public sealed class Bitmap
{
    public Bitmap(int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        Pixels = pixels ?? new byte[width * height * 4];
        ArgumentOutOfRangeException.ThrowIfNotEqual(Pixels.Length, width * height * 4);
    }

    public int Width { get; }

    public int Height { get; }

    public byte[] Pixels { get; }

    /// <summary>Whether texture coordinates beyond 0..1 tile the picture instead of stretching its edge.</summary>
    public bool Repeats { get; init; }

    public int Version { get; private set; }

    public void MarkChanged() => Version++;
}
