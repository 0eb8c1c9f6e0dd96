namespace Grimlet.Engine;

/// <summary>A wall clock that moves only when told to, backwards too.</summary>
public sealed class ManualClock : TimeProvider
{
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

    public override DateTimeOffset GetUtcNow() => _utc += Tick;

    public void Advance(TimeSpan by) => _utc += by;

    /// <summary>Shows the same moment as another part of the world does.</summary>
    public void TravelTo(TimeZoneInfo zone) => _zone = zone;

    public void Set(DateTime local)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        _utc = new DateTimeOffset(local, LocalTimeZone.GetUtcOffset(local)).ToUniversalTime();
    }
}
