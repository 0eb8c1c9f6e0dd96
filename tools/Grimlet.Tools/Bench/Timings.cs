using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>How long each repetition of a piece of work took, in milliseconds of real time.</summary>
internal sealed class Timings
{
    private readonly List<double> _samples = [];

    public double Median => Percentile(50);

    public static double Of(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public double Take(Action work) => Add(Of(work));

    public double Add(double milliseconds)
    {
        _samples.Add(milliseconds);
        return milliseconds;
    }

    public double Percentile(int percent) => _samples.Order().ElementAt((int)Math.Ceiling(_samples.Count * percent / 100.0) - 1);
}
