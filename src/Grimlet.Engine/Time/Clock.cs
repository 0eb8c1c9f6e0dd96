namespace Grimlet.Engine;

/// <summary>The device's wall clock, as the host injects it.</summary>
public static class Clock
{
    /// <summary>The local date and time. Its kind is unspecified, so nothing converts it by the machine's own zone.</summary>
    public static DateTime Now => Provider.GetLocalNow().DateTime;

    public static DateTime UtcNow => Provider.GetUtcNow().UtcDateTime;

    public static TimeZoneInfo Zone => Provider.LocalTimeZone;

    private static TimeProvider Provider => World.Current.Options.Clock;
}
