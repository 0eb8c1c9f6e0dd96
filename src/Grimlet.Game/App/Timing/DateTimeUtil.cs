using System.Globalization;

namespace Grimlet.Game;

/// <summary>
/// Times as the game stores them: milliseconds since 1970 in universal time, which neither a flight nor daylight saving shifts.
/// </summary>
public static class DateTimeUtil
{
    public const int m_Sec_Mills = 1000;
    public const int m_Minute_Secs = 60;
    public const int m_Hour_Secs = m_Minute_Secs * 60;
    public const int m_Day_Secs = m_Hour_Secs * 24;
    public const double m_Day_Mills = (double)m_Day_Secs * m_Sec_Mills;

    /// <summary>No two places on earth have clocks that are further apart.</summary>
    private const double WidestTimeShift = 26.0 * m_Hour_Secs * m_Sec_Mills;

    /// <summary>The stored setting with the address of a public page that tells the time. The game ships without one.</summary>
    private const string WebUnixTimeUrlSetting = "web_unix_time_url";

    private static readonly PerGame<GameClock> s_clock = new(() => new GameClock());
    private static readonly PerGame<string> s_webDateTime = new(() => "");
    private static readonly PerGame<ChannelDTO?> s_channel = new(() => null);

    /// <summary>The last server time in milliseconds, as text; empty until one arrives.</summary>
    public static string m_WebDateTime { get => s_webDateTime.Value; set => s_webDateTime.Value = value; }

    /// <summary>The app version and update address that the server last announced.</summary>
    public static ChannelDTO? m_ChannelEngineUrl { get => s_channel.Value; set => s_channel.Value = value; }

    public static string m_WebUnixTimeUrl => Settings.GetText(WebUnixTimeUrlSetting);

    public static GameClock GameClock { get => s_clock.Value; set => s_clock.Value = value; }

    /// <summary>The present moment, which never lies before an earlier one.</summary>
    public static double NowMills => GameClock.Read(DeviceMills);

    /// <summary>What the device takes for the present moment.</summary>
    public static double DeviceMills => (Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>The local date and time of the present moment.</summary>
    public static DateTime Now => GetDate(NowMills);

    /// <summary>The moment at which the local clock shows a date and time.</summary>
    public static double GetMills(DateTime local) => (local - Clock.Zone.GetUtcOffset(local) - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>What the local clock shows at a moment. One that only a damaged save can hold counts as the first.</summary>
    public static DateTime GetDate(double mills) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(Math.Abs(mills) < GameClock.End ? mills : 0), Clock.Zone);

    public static DateTime GetDateNoTime(double mills) => GetDate(mills).Date;

    /// <summary>Calendar days from <paramref name="d2"/> to <paramref name="d1"/>.</summary>
    public static int SubDays(DateTime d1, DateTime d2) => (d1.Date - d2.Date).Days;

    /// <inheritdoc cref="SubDays(DateTime, DateTime)"/>
    public static int SubDays(double d1, double d2) => SubDays(GetDate(d1), GetDate(d2));

    /// <summary>Calendar days from a moment to today. Like <see cref="EndOf"/>, it forgets a run with the device's clock ahead.</summary>
    public static int DaysSince(double start) => SubDays(NowMills - GameClock.LeadSince(start), start);

    /// <summary>When that which began at a moment and runs for some days will end.</summary>
    public static double EndOf(double start, int days) => start + days * m_Day_Mills + GameClock.LeadSince(start);

    /// <summary>Whether two moments can be one local date and time, as the clocks of two places show it.</summary>
    public static bool IsSameLocalTime(double one, double other) => Math.Abs(one - other) <= WidestTimeShift;

    /// <summary>A duration as days, hours, minutes and seconds.</summary>
    public static int[] GetTimeString(double mills)
    {
        GetTimeOut(mills, out int day, out int hour, out int minute, out int secs);
        return [day, hour, minute, secs];
    }

    public static void GetTimeOut(double mills, out int day, out int hour, out int minute, out int secs)
    {
        const double HourMills = m_Hour_Secs * m_Sec_Mills, MinuteMills = m_Minute_Secs * m_Sec_Mills;
        day = (int)Math.Floor(mills / m_Day_Mills);
        hour = (int)Math.Floor(mills % m_Day_Mills / HourMills);
        minute = (int)Math.Floor(mills % HourMills / MinuteMills);
        secs = (int)Math.Floor(mills % MinuteMills / m_Sec_Mills);
    }

    /// <summary>Compares the device's clock with a server time; the answer is one of <see cref="CheckNetTypeConstVal"/>.</summary>
    public static string CheckWebTime(string? webTimeStr)
    {
        if (string.IsNullOrEmpty(webTimeStr))
            return CheckNetTypeConstVal.NO_NET;

        double tolerance = GeneralSetting.Double(GeneralConfigConstVal.WEB_TIME_ERROR_HOURS) * m_Hour_Secs * m_Sec_Mills;
        double difference = double.TryParse(webTimeStr, CultureInfo.InvariantCulture, out double web) ? DeviceMills - web : 0;
        Log.Info($"{difference}|{tolerance}");
        return Math.Abs(difference) > tolerance ? CheckNetTypeConstVal.CHANGE_TIME : CheckNetTypeConstVal.RIGHT;
    }

    /// <summary>Checks the clock against the public time page, blocking until it answers.</summary>
    public static string CheckWebTime() => CheckWebTime(GetWebUnixTime());

    public static string GetWebUnixTime() => OrbisNativeUtil.Instance.HasNetwork ? ReadTimePage(RequestTimePage().Result) : "";

    /// <summary>Reads the public time page into <see cref="m_WebDateTime"/> over several frames.</summary>
    public static IEnumerable<Wait> GetWebUnixTimeAsyn()
    {
        Log.Info("GetWebUnixTimeAsyn");
        m_WebDateTime = "";
        var request = RequestTimePage();
        yield return Wait.For(request);
        m_WebDateTime = ReadTimePage(request.Result);
        Log.Info("GetWebUnixTimeAsyn = " + request.Result.Text);
    }

    private static Task<HttpReply> RequestTimePage() =>
        World.Current.Service<IHttpTransport>().Send(new HttpCall(HttpCall.Get, m_WebUnixTimeUrl));

    private static string ReadTimePage(HttpReply reply)
    {
        if (!reply.Failed)
            return reply.Text.Split('=')[^1];

        Log.Error($"WebException message = {reply.Error}, WebException status = {reply.Status}");
        return DeviceMills.ToString(CultureInfo.InvariantCulture);
    }
}
