namespace Grimlet.Desktop;

/// <summary>Something that takes up room on the graphics card.</summary>
internal interface IGpuCopy : IDisposable
{
    long Bytes { get; }
}

/// <summary>
/// The graphics card's copies of engine objects: made when first drawn, and freed after going undrawn for a while, or sooner when the
/// idle ones take more room than <see cref="IdleBytesKept"/>.
/// </summary>
internal sealed class GpuCache<TSource, TCopy>(Func<TSource, TCopy> upload) : IDisposable
    where TSource : class
    where TCopy : IGpuCopy
{
    private const int MillisecondsKept = 5000;
    private const int MillisecondsBetweenSweeps = 250;
    private const long IdleBytesKept = 10 << 20;
    private const long BytesWorthATrim = 4 << 20;

    private readonly Dictionary<TSource, Entry> _entries = new(ReferenceEqualityComparer.Instance);
    private readonly List<Entry> _idle = [];
    private long _now = Environment.TickCount64;
    private long _nextSweep;
    private long _bytesFreed;

    public TCopy Get(TSource source)
    {
        if (!_entries.TryGetValue(source, out var entry))
            _entries[source] = entry = new Entry(source, upload(source));
        entry.LastDrawn = _now;
        return entry.Copy;
    }

    public void EndFrame()
    {
        // Ages count up to the frame just drawn, so that what it showed is kept however long it took.
        long drawnAt = _now;
        _now = Environment.TickCount64;
        if (drawnAt < _nextSweep)
            return;

        _nextSweep = drawnAt + MillisecondsBetweenSweeps;
        Sweep(drawnAt);
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values)
            entry.Copy.Dispose();
        _entries.Clear();
    }

    private void Sweep(long drawnAt)
    {
        foreach (var entry in _entries.Values)
        {
            if (entry.LastDrawn < drawnAt)
                _idle.Add(entry);
        }

        _idle.Sort(static (a, b) => b.LastDrawn.CompareTo(a.LastDrawn));
        long bytes = 0;
        foreach (var entry in _idle)
        {
            bytes += entry.Copy.Bytes;
            if (bytes <= IdleBytesKept && drawnAt - entry.LastDrawn <= MillisecondsKept)
                continue;
            entry.Copy.Dispose();
            _entries.Remove(entry.Source);
            _bytesFreed += entry.Copy.Bytes;
        }

        _idle.Clear();
        if (_bytesFreed < BytesWorthATrim)
            return;

        _bytesFreed = 0;
        NativeHeap.Trim();
    }

    private sealed record Entry(TSource Source, TCopy Copy)
    {
        public long LastDrawn { get; set; }
    }
}
