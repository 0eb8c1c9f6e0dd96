namespace Grimlet.Game;

/// <summary>The time between two configured dates, each taken at local midnight, in milliseconds.</summary>
public readonly record struct DateWindow(double Start, double End)
{
    /// <summary>Reads one (start, end) pair out of a flat list of dates.</summary>
    public static DateWindow Of(IReadOnlyList<string> dates, int pair = 0) => new(Mills(dates[2 * pair]), Mills(dates[2 * pair + 1]));

    /// <summary>Reads a general setting that lists a start and an end date.</summary>
    public static DateWindow FromSetting(string key) => Of(GeneralSetting.Texts(key));

    /// <summary>A configured date, with or without a time of day, in milliseconds.</summary>
    public static double Mills(string date) => DateTimeUtil.GetMills(GeneralConfigItem.ParseDate(date));

    /// <summary>Whether a time lies in the window, both ends included.</summary>
    public bool Includes(double time) => Start <= time && time <= End;

    /// <summary>Whether a time lies in the window, its end left out.</summary>
    public bool RunsAt(double time) => Start <= time && time < End;

    /// <summary>Whether a time lies strictly between the two ends.</summary>
    public bool Surrounds(double time) => Start < time && time < End;
}
