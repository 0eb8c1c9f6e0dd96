namespace Grimlet.Engine;

/// <summary>
/// Pixels for quads to show: RGBA bytes with premultiplied alpha, top row first. The host uploads a bitmap when it is first
/// drawn and again after <see cref="MarkChanged"/>, and frees its copy once it has gone undrawn for a while.
/// </summary>
public sealed class Bitmap
{
    private readonly Lazy<byte[]> _pixels;
    private (int First, int End) _changedRows;

    public Bitmap(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        _pixels = new Lazy<byte[]>(new byte[width * height * 4]);
    }

    private Bitmap(int width, int height, Lazy<byte[]> pixels) => (Width, Height, _pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    public byte[] Pixels => _pixels.Value;

    /// <summary>Whether each pixel has only its alpha, in one byte, and is white.</summary>
    public bool IsMask { get; private init; }

    public bool HasChanged => _changedRows.End > 0;

    public int BytesPerRow => Width * (IsMask ? 1 : 4);

    /// <summary>Whether texture coordinates beyond 0..1 tile the picture instead of stretching its edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>An empty bitmap that takes a quarter of the room, for letters and other shapes of one colour.</summary>
    public static Bitmap Mask(int width, int height) =>
        new(width, height, new Lazy<byte[]>(new byte[width * height])) { IsMask = true };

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

    /// <summary>Says that some rows, or all of them, have been painted anew.</summary>
    public void MarkChanged(int firstRow = 0, int rowCount = int.MaxValue)
    {
        int end = Math.Min(Height, firstRow + Math.Min(rowCount, Height));
        _changedRows = _changedRows.End == 0 ? (firstRow, end) : (Math.Min(firstRow, _changedRows.First), Math.Max(end, _changedRows.End));
    }

    /// <summary>The rows that the host has to upload again: those marked since it last asked.</summary>
    public (int First, int End) TakeChangedRows()
    {
        var rows = _changedRows;
        _changedRows = default;
        return rows;
    }
}
