namespace Grimlet.Game;

/// <summary>
/// The day by which something is renewed. It begins when the game first meets a later date than ever before, so that neither a flight
/// nor a clock that was set back begins it twice. What is renewed daily keeps the moment of that and asks <see cref="HasTurnedSince"/>.
/// </summary>
public sealed class GameDay
{
    /// <summary>A date further ahead than this comes from a clock that was wrong, and is not waited for.</summary>
    public const int LongestWaitDays = 7;

    /// <summary>The date, as the number of days since the year 1.</summary>
    public int date;

    /// <summary>The moment at which the game met that date.</summary>
    public double began;

    /// <summary>Whether the player was there on the day before, too.</summary>
    public bool followsOn;

    public static GameDay Since(double mills) => new() { date = NumberOf(DateTimeUtil.GetDate(mills)), began = mills };

    public bool HasTurnedSince(double mills) => mills < began;

    /// <summary>Goes on to the day of a local date, if it is a new one. Tells whether anything changed.</summary>
    public bool MoveTo(DateTime local)
    {
        double now = DateTimeUtil.NowMills;
        int today = NumberOf(local);
        if (today > date)
        {
            // A flight over the date line can leave out a date that the player never had.
            followsOn = today == date + 1 || DateTimeUtil.SubDays(now, began) <= 1;
            (date, began) = (today, now);
            return true;
        }

        if (began <= now)
            return false;

        if (date - today > LongestWaitDays)
            date = today;
        began = now;
        return true;
    }

    private static int NumberOf(DateTime local) => DateOnly.FromDateTime(local).DayNumber;
}
