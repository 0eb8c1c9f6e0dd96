namespace Grimlet.Tools;

/// <summary>What the campaign promises a player who spends what he earns and buys nothing.</summary>
public static class BalanceTargets
{
    private const int LastEasyPass = 8;
    private const int MostTries = 6;
    private const double ShortestFight = 40;
    private const double LongestFight = 180;
    private const double MinutesWithoutWaiting = 60;

    /// <summary>How a pass fell short, if it did.</summary>
    public static IEnumerable<string> Misses(PassRecord record)
    {
        if (!record.Won)
            yield return "was never won";
        if (record.Tries > (record is { Line: "normal", Serial: <= LastEasyPass } ? 1 : MostTries))
            yield return $"took {record.Tries} tries";
        if (record is { Won: true, Seconds: < ShortestFight or > LongestFight })
            yield return $"lasted {record.Seconds:0.0} s";
        if (record.MinutesWaitedForEnergy > 0 && record.Minute - record.MinutesWaitedForEnergy < MinutesWithoutWaiting)
            yield return "needed a wait for energy in the first hour";
    }
}
