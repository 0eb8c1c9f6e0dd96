/*
 * Declares the bench command and runs its parts against one embedded server, one report and one
 * temporary folder. Describe passes the parsed options to Run, which bundles the shared things
 * into a Bench and calls the parts one after another. The report then decides the exit code.
 */
using System.CommandLine;
using Grimlet.Desktop;
using Grimlet.Server;

namespace Grimlet.Tools;

/// <summary>Measures the real game against the goals of docs/performance.md.</summary>
public sealed class BenchVerb : IVerb
{
    /// <summary>
    /// In this order: loading is slowest when cold, and simulations timed after the launches came out several times slower.
    /// </summary>
    private static readonly OrderedDictionary<string, Action<Bench>> s_parts = new()
    {
        ["load"] = SceneBench.Load,
        ["horde"] = HordeBench.Simulate,
        ["draw"] = HordeBench.Draw,
        ["panels"] = PanelBench.Run,
        ["hub"] = SceneBench.HubAndCamp,
        ["memory"] = MemoryBench.Run,
        ["start"] = StartBench.Run,
    };

    public Command Describe()
    {
        var window = new Option<bool>("--window") { Description = "Also draw, at 540x960, and time the launch." };
        var json = new Option<FileInfo>("--json") { Description = "Also save the figures here.", HelpName = "FILE" };
        var only = new Option<string[]>("--only") { Description = "Run only these parts.", AllowMultipleArgumentsPerToken = true };
        // The accepted names are the keys of s_parts, so a part added there can be chosen without
        // a change here.
        only.AcceptOnlyFromAmong([.. s_parts.Keys]);
        var command = new Command("bench", "Time the launch, panels and fights and watch the memory; fails if a goal is missed.")
        {
            window, json, only,
        };
        command.SetAction(result => Run(result.GetValue(window), result.GetValue(json), result.GetValue(only) ?? []));
        return command;
    }

    private static int Run(bool draws, FileInfo? json, string[] only)
    {
        var folder = Directory.CreateTempSubdirectory("grimlet-bench-");
        var report = new BenchReport();
        try
        {
            // A player's game has the server in its process, and so in its memory.
            using var server = EmbeddedServer.Start(folder.FullName);
            using var window = draws ? new GameWindow(WindowSize.Half, GraphicsCard.IsPresent) : null;
            var bench = new Bench(window, report, folder.FullName);
            // The logo plays whatever --only names. The parts keep the order of s_parts, so
            // "--only panels load" still runs load first.
            bench.WatchLogo();
            foreach (var (_, part) in s_parts.Where(part => only.Length == 0 || only.Contains(part.Key)))
                part(bench);
        }
        finally
        {
            // The window and the server are disposed on leaving the try block, so the server has
            // stopped using the folder before it is deleted.
            folder.Delete(recursive: true);
        }

        // Reached only if no part threw. A missed goal still saves the figures and then returns 1.
        if (json is not null)
            report.SaveJson(json.FullName);
        return report.MeetsGoals ? 0 : 1;
    }
}
