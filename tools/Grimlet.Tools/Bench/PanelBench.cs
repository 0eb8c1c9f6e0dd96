using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Times every panel's first opening, from the request until the frame that shows it has been drawn.</summary>
internal static class PanelBench
{
    private const int Named = 12;

    /// <summary>Nobody taps sooner. Staging rushes through changes of scene, and what they leave to other threads is done by then.</summary>
    private static readonly TimeSpan s_glance = TimeSpan.FromSeconds(0.2);

    public static void Run(Bench bench)
    {
        var times = PanelShot.All(ContentLibrary.Shipped).DistinctBy(shot => shot.Panel)
            .Select(shot => (shot.Panel, Time: Open(bench, shot)))
            .Where(panel => panel.Time is not null)
            .OrderByDescending(panel => panel.Time)
            .ToList();
        bench.Report.Add("panelMs", times[0].Time!.Value,
            $"the slowest of {times.Count}: {string.Join(", ", times.Take(Named).Select(panel => $"{panel.Panel} {panel.Time:0}"))}");
        bench.Report.Add("panelMedianMs", times[times.Count / 2].Time!.Value);
    }

    /// <summary>None for a panel that comes with a change of scene, which is timed as a whole elsewhere.</summary>
    private static double? Open(Bench bench, PanelShot shot)
    {
        using var game = bench.NewGame();
        var clock = new Stopwatch();
        double? time = null;
        game.WaitFor(Wndid.LogoPanel);
        game.App.gUiMgr.Opening += OnOpening;
        game.AfterFrame += OnFrameDone;
        game.World.SceneLoaded += _ => clock.Reset();
        shot.Stage(game);
        return time;

        void OnOpening(string panel)
        {
            if (panel != shot.Panel || time is not null)
                return;

            // What lies beneath the panel has been on screen for a while.
            game.Show();
            Thread.Sleep(s_glance);
            clock.Restart();
        }

        void OnFrameDone()
        {
            if (!clock.IsRunning)
                return;

            game.Show();
            clock.Stop();
            time = clock.Elapsed.TotalMilliseconds;
        }
    }
}
