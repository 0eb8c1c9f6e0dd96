using System.CommandLine;
using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Measures the balance: both players go through both lines on several seeds, all at once, each in a process of its own.</summary>
public sealed class CampaignVerb : IVerb
{
    private const int LastHardPass = 30;

    public Command Describe()
    {
        var folder = new Argument<DirectoryInfo>("DIR") { Description = "Where the chart, the figures and the logs go." };
        var seeds = new Option<int>("--seeds") { Description = "Play seeds 1 to N.", HelpName = "N", DefaultValueFactory = _ => 5 };
        var passes = new Option<int?>("--passes")
        {
            Description = "Play only the normal line, up to this pass.",
            HelpName = "N",
        };
        var command = new Command("campaign", "Play the whole campaign as both players, and list where it misses the balance targets.")
        {
            folder, seeds, passes,
        };
        command.SetAction(result => Play(result.GetRequiredValue(folder), result.GetValue(seeds), result.GetValue(passes)));
        return command;
    }

    private static int Play(DirectoryInfo folder, int seeds, int? passes)
    {
        folder.Create();
        string[] goal = passes is { } last ? ["--passes", $"{last}"] : ["--passes", $"{LastHardPass}", "--line", "hard"];
        var runs = Enumerable.Range(1, seeds).SelectMany(seed => new[]
        {
            new Run(Path.Combine(folder.FullName, $"thrifty{seed}"), [.. goal, "--clumsy", "--seed", $"{seed}"]),
            new Run(Path.Combine(folder.FullName, $"takes-all{seed}"), [.. goal, "--clumsy", "--seed", $"{seed}", "--takes-all"]),
        }).ToList();

        Parallel.ForEach(runs, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, run => run.Play());
        return ChartVerb.Chart(new FileInfo(Path.Combine(folder.FullName, "balance.svg")), runs.Select(run => run.Figures));
    }

    /// <summary>One autoplay, whose files share this path.</summary>
    private sealed record Run(string Path, string[] Options)
    {
        public FileInfo Figures => new(Path + ".json");

        public void Play()
        {
            string[] arguments = [typeof(CampaignVerb).Assembly.Location, "autoplay", .. Options, "--json", Figures.FullName];
            using var player = Process.Start(new ProcessStartInfo("dotnet", arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            var complaints = player.StandardError.ReadToEndAsync();
            File.WriteAllText(Path + ".log", player.StandardOutput.ReadToEnd() + complaints.Result);
            if (complaints.Result.Length > 0)
                Console.Error.WriteLine($"{Figures.Name}: {complaints.Result.TrimEnd()}");
        }
    }
}
