namespace Grimlet.Desktop;

/// <summary>The graphics card's copies of engine objects: made when first drawn, freed after going undrawn for a while.</summary>
internal sealed class GpuCache<TSource, TCopy>(Func<TSource, TCopy> upload) : IDisposable
    where TSource : class
    where TCopy : IDisposable
{
    private const int FramesKept = 600;
    private const int FramesBetweenSweeps = 120;

    private readonly Dictionary<TSource, Entry> _entries = new(ReferenceEqualityComparer.Instance);
    private long _frame;

    public TCopy Get(TSource source)
    {
        if (!_entries.TryGetValue(source, out var entry))
            _entries[source] = entry = new Entry(upload(source));
        entry.LastDrawn = _frame;
        return entry.Copy;
    }

    public void EndFrame()
    {
        if (++_frame % FramesBetweenSweeps != 0)
            return;

        foreach (var (source, entry) in _entries)
        {
            if (_frame - entry.LastDrawn <= FramesKept)
                continue;
            entry.Copy.Dispose();
            _entries.Remove(source);
        }
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values)
            entry.Copy.Dispose();
        _entries.Clear();
    }

    private sealed record Entry(TCopy Copy)
    {
        public long LastDrawn { get; set; }
    }
}
