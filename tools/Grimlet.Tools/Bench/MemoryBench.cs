/*
 * Plays fights in one game, leaving for the hub after each, and reports how far the managed heap
 * and the process have grown between two readings. Both readings come from Play: the first after a
 * few settling fights, the second after many more in the same game. What the first fights load
 * once and keep is thus in both readings and does not count as growth.
 */
using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Goes back and forth between the hub and a fight, to see whether anything stays behind.</summary>
internal static class MemoryBench
{
    private const int Fights = 30;
    private const int SettlingFights = 3;
    private const int Monsters = 100;
    private const int Frames = 150;
    private const int FramesADrawing = 15;
    private const double Megabyte = 1 << 20;

    public static void Run(Bench bench)
    {
        using var game = bench.Veteran(Horde.Pass);
        var before = Play(game, SettlingFights);
        var after = Play(game, Fights);
        bench.Report.Add("heapGrowthMb", after.Heap - before.Heap, $"over {Fights} fights, to {after.Heap:0.0}");
        bench.Report.Add("rssGrowthMb", after.Resident - before.Resident, $"to {after.Resident:0}");
        using var process = Process.GetCurrentProcess();
        bench.Report.Add("rssMb", process.PeakWorkingSet64 / Megabyte, "the peak of the whole benchmark");
    }

    private static (double Heap, double Resident) Play(GameDriver game, int fights)
    {
        for (int fight = 0; fight < fights; fight++)
        {
            var horde = new Horde(game, Monsters);
            for (int frame = 0; frame < Frames; frame++)
            {
                horde.Step();
                // Draws frames 0, 15 and so on up to 135, which makes ten of the 150.
                if (frame % FramesADrawing == 0)
                    game.Show();
            }

            game.EnterQuietHub();
            game.Show();
        }

        // The tuple is evaluated from left to right, so the full collection is over before the
        // working set is read.
        return (GC.GetTotalMemory(forceFullCollection: true) / Megabyte, Environment.WorkingSet / Megabyte);
    }
}
