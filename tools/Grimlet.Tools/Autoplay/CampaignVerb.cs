/*
 * Runs autoplay many times over and charts the results together. Play makes a list of runs, one
 * for each kind of player and seed, and starts them in parallel as separate processes of this same
 * tool. Each leaves a JSON file and a log in the chosen folder. When all have ended, ChartVerb
 * gets the JSON files, and its result becomes the exit code.
 */
using System.CommandLine;
using System.Diagnostics;
using System.Security.Cryptography;

namespace Grimlet.Tools;

/// <summary>Measures the balance: every kind of player goes through the campaign on several seeds, each run in a process of its own.</summary>
public sealed class CampaignVerb : IVerb
{
    private const int SeedRange = 1_000_000;

    /// <summary>
    /// Goal says how far to play and gives way to --passes; Ways says how the player behaves and is
    /// kept.
    /// </summary>
    private static readonly (PlayerKind Kind, string[] Goal, string[] Ways)[] s_players =
    [
        (PlayerKind.Thrifty, ["--passes", "30", "--line", "hard"], ["--clumsy"]),
        (PlayerKind.TakesAll, ["--passes", "30", "--line", "hard"], ["--clumsy", "--takes-all"]),
        (PlayerKind.NormalLineOnly, ["--passes", "60"], ["--clumsy"]),
        (PlayerKind.Skilled, ["--passes", "60"], []),
    ];

    public Command Describe()
    {
        var folder = new Argument<DirectoryInfo>("DIR") { Description = "Where the chart, the figures and the logs go." };
        var seeds = new Option<int>("--seeds") { Description = "How many seeds each player gets.", HelpName = "N", DefaultValueFactory = _ => 5 };
        // The factory runs only if the option is missing. Its upper bound is exclusive, so it
        // draws from 1 to 999,999.
        var first = new Option<int>("--first-seed")
        {
            Description = "Repeat a run by the seed that it printed; by default each run has seeds of its own.",
            HelpName = "S",
            DefaultValueFactory = _ => RandomNumberGenerator.GetInt32(1, SeedRange),
        };
        // Nullable without a default, so null means that each player keeps a goal of his own.
        var passes = new Option<int?>("--passes")
        {
            Description = "Play only the normal line, up to this pass.",
            HelpName = "N",
        };
        var command = new Command("campaign", "Play the whole campaign as every kind of player, and list where it misses the balance targets.")
        {
            folder, seeds, first, passes,
        };
        command.SetAction(result => Play(result.GetRequiredValue(folder), result.GetValue(first), result.GetValue(seeds), result.GetValue(passes)));
        return command;
    }

    private static int Play(DirectoryInfo folder, int first, int seeds, int? passes)
    {
        folder.Create();
        Console.WriteLine($"Seeds {first} to {first + seeds - 1}; --first-seed {first} repeats them.");
        var runs = new List<Run>();
        foreach (var (kind, goal, ways) in s_players)
        {
            // Without the hard line, the thrifty one is the one who keeps to the normal line.
            if (passes is not null && kind == PlayerKind.Thrifty)
                continue;

            // With --passes 20, the player who takes all gets --passes 20 --clumsy --takes-all;
            // his --line hard goes with the goal.
            string[] way = [.. passes is { } last ? ["--passes", $"{last}"] : goal, .. ways];
            // All kinds play the same seeds, so they can be compared: 100 and 5 give 100 to 104
            // for each. Kind and seed together keep the file names apart.
            runs.AddRange(Enumerable.Range(first, seeds)
                .Select(seed => new Run(Path.Combine(folder.FullName, $"{kind}{seed}"), [.. way, "--seed", $"{seed}"])));
        }

        // Each run blocks its thread until its process has closed its output, so there are about
        // as many games at once as processors. The call returns after the last, when the chart can
        // read the figures.
        Parallel.ForEach(runs, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, run => run.Play());
        return ChartVerb.Chart(new FileInfo(Path.Combine(folder.FullName, "balance.svg")), runs.Select(run => run.Figures));
    }

    /// <summary>One autoplay, whose files share this path.</summary>
    private sealed record Run(string Path, string[] Options)
    {
        /// <summary>
        /// Path is the record's own property here, not the System.IO class that the outer Play
        /// uses.
        /// </summary>
        public FileInfo Figures => new(Path + ".json");

        public void Play()
        {
            string[] arguments = [typeof(CampaignVerb).Assembly.Location, "autoplay", .. Options, "--json", Figures.FullName];
            using var player = Process.Start(new ProcessStartInfo("dotnet", arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            // Errors are read in the background while the output is read to its end. Reading one
            // after the other could hang both processes once the unread pipe is full.
            var complaints = player.StandardError.ReadToEndAsync();
            File.WriteAllText(Path + ".log", player.StandardOutput.ReadToEnd() + complaints.Result);
            // A failed run is noticed by its error output, not by its exit code, and the other
            // runs go on.
            if (complaints.Result.Length > 0)
                Console.Error.WriteLine($"{Figures.Name}: {complaints.Result.TrimEnd()}");
        }
    }
}
