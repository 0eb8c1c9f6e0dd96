namespace Grimlet.Game;

/// <summary>The wall clock as the camp's records keep it, in milliseconds, and the camp's day, which turns at six in the morning.</summary>
internal static class CampDay
{
    private const int FirstHour = 6;

    public static double Now => DateTimeUtil.GetMills(Clock.Now);

    public static double Midnight => DateTimeUtil.GetMills(Clock.Now.Date);

    public static bool IsLaterDateThan(double mills) => DateTimeUtil.SubDays(Now, mills) >= 1;

    public static bool HasTurnedSince(double mills) => IsLaterDateThan(mills) && Clock.Now.Hour >= FirstHour;
}
