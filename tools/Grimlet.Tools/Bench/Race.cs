using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Times two pieces of work turn by turn, so that whatever else the machine is doing slows both alike.</summary>
internal static class Race
{
    /// <summary>The median milliseconds of each.</summary>
    public static (double First, double Second) Run(Action first, Action second, int warmUpTurns, int timedTurns)
    {
        var times = Enumerable.Range(0, warmUpTurns + timedTurns).Select(_ => (First: Milliseconds(first), Second: Milliseconds(second))).ToArray();
        return (Median(time => time.First), Median(time => time.Second));

        double Median(Func<(double First, double Second), double> pick) => times[warmUpTurns..].Select(pick).Order().ElementAt(timedTurns / 2);
    }

    private static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
