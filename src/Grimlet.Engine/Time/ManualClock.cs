namespace Grimlet.Engine;

/// <summary>A wall clock that moves only when told to, backwards too.</summary>
public sealed class ManualClock : TimeProvider
{
    /// <summary>A server's threads read the time while the game moves it on.</summary>
    private readonly Lock _lock = new();

    private DateTimeOffset _utc;
    private TimeZoneInfo _zone;

    public ManualClock(DateTime local, TimeZoneInfo? zone = null)
    {
        _zone = zone ?? TimeZoneInfo.Utc;
        Set(local);
    }

    /// <summary>How much time passes with every reading, as it does on a real clock.</summary>
    public TimeSpan Tick { get; set; }

    public override TimeZoneInfo LocalTimeZone => _zone;

    public override DateTimeOffset GetUtcNow() => Advance(Tick);

    public DateTimeOffset Advance(TimeSpan by)
    {
        lock (_lock)
            return _utc += by;
    }

    /// <summary>Shows the same moment as another part of the world does.</summary>
    public void TravelTo(TimeZoneInfo zone) => _zone = zone;

    public void Set(DateTime local)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        lock (_lock)
            _utc = new DateTimeOffset(local, LocalTimeZone.GetUtcOffset(local)).ToUniversalTime();
    }
}
