/*
 * Starts the desktop program several times as a process of its own and reports the median time
 * until it says that its logo is shown. Run first prepares one data folder, which the launches
 * then share. Launch starts the clock, reads the program's error stream line by line until the
 * message comes, and kills the program. Without a window nothing is measured.
 */
using System.Diagnostics;
using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>
/// Times the real program from the start of its process until it has drawn the logo's screen, with all tables and saves loaded.
/// </summary>
internal static class StartBench
{
    private const int Launches = 5;

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    public static void Run(Bench bench)
    {
        if (bench.Window is null)
            return;

        string saves = Path.Combine(bench.Folder, "launch");
        // The block disposes of this game before the first launch, so the two do not hold the
        // folder at the same time.
        using (var game = new GameDriver(new DriveOptions { DataFolder = saves }))
        {
            game.SkipLogo();
            Settings.Set(Platform.PlatformOptions.ConsentSetting, 1);
        }

        var times = new Timings();
        for (int i = 0; i < Launches; i++)
            times.Add(Launch(saves));
        bench.Report.Add("startMs", times.Median, $"the median of {Launches} launches; the slowest took {times.Percentile(100):0}");
    }

    private static double Launch(string saves)
    {
        string[] arguments = [typeof(GameHost).Assembly.Location, "--debug", "--size", "540x960", "--data", saves];
        // The clock starts before the process does, so the runtime's own start is part of the
        // time.
        var clock = Stopwatch.StartNew();
        using var program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        using var timeout = new CancellationTokenSource(s_patience);
        // Killing the program closes its error stream. ReadLine then returns null, and the loop
        // ends in the exception below instead of waiting for ever.
        using var _ = timeout.Token.Register(program.Kill);
        var said = new List<string>();
        while (program.StandardError.ReadLine() is { } line)
        {
            said.Add(line);
            if (!line.EndsWith(LogoUi_Logic.ShownMessage, StringComparison.Ordinal))
                continue;

            clock.Stop();
            program.Kill();
            program.WaitForExit();
            return clock.Elapsed.TotalMilliseconds;
        }

        throw new DriveException($"the program never showed its logo; it said:\n{string.Join('\n', said)}");
    }
}
