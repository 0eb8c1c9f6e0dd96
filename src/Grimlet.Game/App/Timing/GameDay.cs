namespace Grimlet.Game;

/// <summary>
/// The day by which something is renewed. It begins when the game first meets a later date than ever before, so that no flight begins it
/// twice. What is renewed daily keeps the moment of that and asks <see cref="HasTurnedSince"/>.
/// </summary>
public sealed class GameDay
{
    /// <summary>The date, as the number of days since the year 1.</summary>
    public int date;

    /// <summary>The moment at which the game met that date.</summary>
    public double began;

    /// <summary>Whether the player was there on the day before, too.</summary>
    public bool followsOn;

    public static GameDay Since(double mills) => new() { date = NumberOf(DateTimeUtil.GetDate(mills)), began = mills };

    public bool HasTurnedSince(double mills) => mills < began;

    /// <summary>Goes on to the day of a local date, if it is a new one. Tells whether it was.</summary>
    public bool MoveTo(DateTime local)
    {
        int today = NumberOf(local);

        // No flight goes back by more than a day. A date further ahead comes from an older build.
        if (today == date || today == date - 1)
            return false;

        // A flight over the date line can leave out a date that the player never had.
        double now = DateTimeUtil.NowMills;
        followsOn = today == date + 1 || DateTimeUtil.SubDays(now, began) <= 1;
        (date, began) = (today, now);
        return true;
    }

    private static int NumberOf(DateTime local) => DateOnly.FromDateTime(local).DayNumber;
}
