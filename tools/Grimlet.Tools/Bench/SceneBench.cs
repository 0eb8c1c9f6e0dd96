using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Times the way into a fight, and the frames of the hub and the camp.</summary>
internal static class SceneBench
{
    private const int MidGamePass = 25;
    private const int Survivors = 20;
    private const int SettlingFrames = 60;
    private const int TimedFrames = 600;

    /// <summary>One pass from each chapter, so that each brings a map that has not been seen.</summary>
    private static readonly int[] s_passes = [2, 12, 22, 32, 42, 52];

    public static void Load(Bench bench)
    {
        double[] times = Array.ConvertAll(s_passes, serial => Load(bench, serial));
        bench.Report.Add("loadMs", times.Max(), $"the slowest of {string.Join(", ", times.Select(time => $"{time:0}"))}");
    }

    public static void HubAndCamp(Bench bench)
    {
        using var game = bench.Veteran(MidGamePass);
        TimeFrames(bench, game, "hubP99Ms");
        game.SettleCamp(Survivors);
        game.EnterCamp();
        game.ReadDialogues();
        TimeFrames(bench, game, "campP99Ms");
    }

    private static double Load(Bench bench, int serial)
    {
        using var game = bench.Veteran(serial);
        for (int frame = 0; frame < SettlingFrames; frame++)
            Bench.Frame(game);

        // A tap ends with the frame in which the button is let go; a popup that warns of the pass is answered by going on.
        var clock = new Stopwatch();
        game.BeforeFrame += clock.Restart;
        game.Tap("Btnstart");
        game.BeforeFrame -= clock.Restart;
        game.Show();
        if (game.App.CurScene is not FightScene)
        {
            clock.Restart();
            game.EnterFight(game.Data.GetPassMgr().GetCurPassId());
        }

        Bench.Frame(game);
        game.WaitFor(Wndid.FightPanel, 0);
        return clock.Elapsed.TotalMilliseconds;
    }

    private static void TimeFrames(Bench bench, GameDriver game, string key)
    {
        for (int frame = 0; frame < SettlingFrames; frame++)
            Bench.Frame(game);

        var frames = new Timings();
        for (int frame = 0; frame < TimedFrames; frame++)
            frames.Take(() => Bench.Frame(game));
        bench.Report.Add(key, frames.Percentile(99), $"median {frames.Median:0.0}");
    }
}
