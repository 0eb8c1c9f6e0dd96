namespace Grimlet.Engine;

/// <summary>
/// Pixels for quads to show: RGBA bytes with premultiplied alpha, top row first. The host uploads a bitmap when it is first
/// drawn and again after <see cref="MarkChanged"/>, and frees its copy once it has gone undrawn for a while.
/// </summary>
public sealed class Bitmap
{
    private readonly Lazy<byte[]> _pixels;

    public Bitmap(int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        _pixels = new Lazy<byte[]>(pixels ?? new byte[width * height * 4]);
        ArgumentOutOfRangeException.ThrowIfNotEqual(Pixels.Length, width * height * 4);
    }

    private Bitmap(int width, int height, Lazy<byte[]> pixels) => (Width, Height, _pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    public byte[] Pixels => _pixels.Value;

    /// <summary>Whether texture coordinates beyond 0..1 tile the picture instead of stretching its edge.</summary>
    public bool Repeats { get; init; }

    public int Version { get; private set; }

    /// <summary>
    /// Has another thread paint a new bitmap, so that all the pictures that one frame asks for are made side by side. Reading its
    /// <see cref="Pixels"/> waits for that thread, or does the work if none has begun. What cannot be painted is logged.
    /// </summary>
    public static Bitmap PaintAside(int width, int height, Action<Bitmap> paint)
    {
        var pixels = new Lazy<byte[]>(() =>
        {
            var painted = new Bitmap(width, height);
            Log.Guard(() => paint(painted));
            return painted.Pixels;
        });
        _ = Task.Run(() => pixels.Value);
        return new Bitmap(width, height, pixels);
    }

    public void MarkChanged() => Version++;
}
