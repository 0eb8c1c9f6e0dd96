namespace Grimlet.Desktop;

/// <summary>The graphics card's copies of engine objects: made when first drawn, freed after going undrawn for a while.</summary>
internal sealed class GpuCache<TSource, TCopy>(Func<TSource, TCopy> upload) : IDisposable
    where TSource : class
    where TCopy : IDisposable
{
    private const int MillisecondsKept = 5000;
    private const int MillisecondsBetweenSweeps = 1000;

    private readonly Dictionary<TSource, Entry> _entries = new(ReferenceEqualityComparer.Instance);
    private long _now = Environment.TickCount64;
    private long _nextSweep;

    public TCopy Get(TSource source)
    {
        if (!_entries.TryGetValue(source, out var entry))
            _entries[source] = entry = new Entry(upload(source));
        entry.LastDrawn = _now;
        return entry.Copy;
    }

    public void EndFrame()
    {
        // Ages count up to the frame just drawn, so that what it showed is kept however long it took.
        var drawnAt = _now;
        _now = Environment.TickCount64;
        if (drawnAt < _nextSweep)
            return;

        _nextSweep = drawnAt + MillisecondsBetweenSweeps;
        foreach (var (source, entry) in _entries)
        {
            if (drawnAt - entry.LastDrawn <= MillisecondsKept)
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
