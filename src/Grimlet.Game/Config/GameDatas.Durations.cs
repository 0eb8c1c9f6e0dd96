using System.Globalization;

namespace Grimlet.Game;

// Durations as texts. Each takes milliseconds, zero or more.
public sealed partial class GameDatas
{
    private const int TipClock = 4188;
    private const int TipDaysHours = 4194;
    private const int TipHoursLeft = 5508;
    private const int TipDaysHoursMinutes = 5803;
    private const int TipHoursMinutesSeconds = 10051;

    /// <summary>Days, hours and minutes.</summary>
    public string GetTimeLongInCurLanguage(double mills)
    {
        var time = Span(mills);
        return Fill(TipDaysHoursMinutes, time.Days, Pad(time.Hours), Pad(time.Minutes));
    }

    /// <summary>Days and hours; a clock during the last day.</summary>
    public string GetTimeInCurLanguage(double mills)
    {
        var time = Span(mills);
        return DaysAndHours(time) ?? Fill(TipClock, Pad(time.Hours), Pad(time.Minutes), Pad(time.Seconds));
    }

    /// <summary>Days and hours; hours, minutes and seconds during the last day.</summary>
    public string GetTimeLongInCurLanguageOut(double mills) => DaysAndHours(Span(mills)) ?? GetTimeLongInCurLanguageHMS(mills);

    /// <summary>Hours, minutes and seconds with two digits each; days are dropped.</summary>
    public string GetTimeLongInCurLanguage4Second(double mills)
    {
        var time = Span(mills);
        return Fill(TipHoursMinutesSeconds, Pad(time.Hours), Pad(time.Minutes), Pad(time.Seconds));
    }

    /// <summary>Hours, minutes and seconds; days are dropped.</summary>
    public string GetTimeLongInCurLanguageHMS(double mills)
    {
        var time = Span(mills);
        return Fill(TipHoursMinutesSeconds, time.Hours, time.Minutes, time.Seconds);
    }

    /// <summary>A clock such as 00:09:05; days are dropped.</summary>
    public string GetTimeMiniInCurLanguage4Second(double mills)
    {
        var time = Span(mills);
        return $"{Pad(time.Hours)}:{Pad(time.Minutes)}:{Pad(time.Seconds)}";
    }

    /// <summary>Days and hours; hours alone, rounded up, during the last day.</summary>
    public string GetDayOrHourInCurLanguage(double mills)
    {
        var time = Span(mills);
        return DaysAndHours(time) ?? Fill(TipHoursLeft, time.Hours + 1);
    }

    private static TimeSpan Span(double mills) => TimeSpan.FromMilliseconds(Math.Floor(mills));

    private static string Pad(int value) => value.ToString("00", CultureInfo.InvariantCulture);

    private string? DaysAndHours(TimeSpan time) => time.Days >= 1 ? Fill(TipDaysHours, time.Days, time.Hours) : null;

    private string Fill(int tipId, params object[] values) => Tip.Format(GetTipsInCurLanguage(tipId), values);
}
