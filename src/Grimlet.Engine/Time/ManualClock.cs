namespace Grimlet.Engine;

/// <summary>A wall clock that moves only when told to, backwards too.</summary>
public sealed class ManualClock : TimeProvider
{
    private DateTimeOffset _utc;

    public ManualClock(DateTime local, TimeZoneInfo? zone = null)
    {
        LocalTimeZone = zone ?? TimeZoneInfo.Utc;
        Set(local);
    }

    public override TimeZoneInfo LocalTimeZone { get; }

    public override DateTimeOffset GetUtcNow() => _utc;

    public void Advance(TimeSpan by) => _utc += by;

    public void Set(DateTime local)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        _utc = new DateTimeOffset(local, LocalTimeZone.GetUtcOffset(local)).ToUniversalTime();
    }
}
