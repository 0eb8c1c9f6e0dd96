using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The camp's calendar day, which turns at six in the morning.</summary>
internal static class CampDay
{
    private const int FirstHour = 6;

    public static bool IsLaterDateThan(double mills) => DateTimeUtil.SubDays(NowMills, mills) >= 1;

    public static bool HasTurnedSince(double mills) => IsLaterDateThan(mills) && Clock.Now.Hour >= FirstHour;
}
