using System.Diagnostics;

namespace Grimlet.Engine.Tests;

internal static class Allocation
{
    /// <summary>
    /// The bytes that a turn allocates once all has settled. The first turns may allocate more, since the code is still being optimised
    /// and pictures are still being painted in the background.
    /// </summary>
    public static long AtRest(Action turn)
    {
        var limit = TimeSpan.FromSeconds(10);
        long start = Stopwatch.GetTimestamp();
        long least = long.MaxValue;
        while (least > 0 && Stopwatch.GetElapsedTime(start) < limit)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            turn();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
