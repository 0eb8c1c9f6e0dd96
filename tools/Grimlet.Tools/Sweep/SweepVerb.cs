using System.CommandLine;
using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Sweeps over the sequences, several at a time, each in a process of its own, as that runs one game only.</summary>
public sealed class SweepVerb : IVerb
{
    private const int DefaultEvery = 10;
    private const int DefaultJobs = 3;

    public Command Describe()
    {
        var names = new Argument<string[]>("NAME") { Description = "Only these sequences, or those whose names begin so." };
        var only = new Option<Interruption?>("--only") { Description = "Only this interruption." };
        var every = new Option<int>("--every")
        {
            Description = "The frames between two interruptions.",
            HelpName = "FRAMES",
            DefaultValueFactory = _ => DefaultEvery,
        };
        var jobs = new Option<int>("--jobs")
        {
            Description = "How many processes to use. With 1, all is done in this one.",
            HelpName = "N",
            DefaultValueFactory = _ => DefaultJobs,
        };
        var command = new Command("sweep", "Interrupt every scripted sequence at closely spaced frames.") { names, only, every, jobs };
        command.SetAction(result =>
        {
            var sequences = (result.GetValue(names) is { Length: > 0 } some ? some : [""]).SelectMany(Named).Distinct().ToList();
            var interruptions = result.GetValue(only) is { } one ? [one] : Enum.GetValues<Interruption>();
            int spacing = Math.Max(1, result.GetValue(every));
            if (sequences.Count == 0)
                return Refuse();

            return result.GetValue(jobs) <= 1 || sequences.Count == 1
                ? sequences.Sum(sequence => Sweep(sequence, interruptions, spacing)) == 0 ? 0 : 1
                : Share(sequences, result.GetValue(only), spacing, result.GetValue(jobs));
        });
        return command;
    }

    /// <summary>The sequence of that name, or else those whose names begin with it.</summary>
    private static List<Sequence> Named(string name)
    {
        var all = Sequence.All();
        return all.FirstOrDefault(sequence => sequence.Name == name) is { } exact ? [exact]
            : [.. all.Where(sequence => sequence.Name.StartsWith(name, StringComparison.Ordinal))];
    }

    private static int Refuse()
    {
        Console.Error.WriteLine($"No sequence has such a name. There are: {string.Join(", ", Sequence.All().Select(each => each.Name))}");
        return 1;
    }

    /// <summary>Each process gets its share of the sequences, and a single job, so that it never shares its work out again.</summary>
    private static int Share(List<Sequence> sequences, Interruption? only, int every, int jobs)
    {
        var shares = sequences.Select((sequence, index) => (sequence.Name, Job: index % jobs)).GroupBy(each => each.Job, each => each.Name);
        var processes = shares.Select(names => Process.Start("dotnet",
        [
            Environment.GetCommandLineArgs()[0], "sweep", .. names, "--every", $"{every}", "--jobs", "1",
            .. only is null ? Array.Empty<string>() : ["--only", $"{only}"],
        ])).ToList();

        processes.ForEach(process => process.WaitForExit());
        return processes.TrueForAll(process => process.ExitCode == 0) ? 0 : 1;
    }

    /// <summary>How many of the interruptions bring out a fault.</summary>
    private static int Sweep(Sequence sequence, IEnumerable<Interruption> interruptions, int every)
    {
        var sweep = new Sweep(sequence, every);
        return interruptions.Count(interruption => !Passes(sweep, interruption, $"{sequence.Name}, {interruption}"));
    }

    /// <summary>Tells each kind of fault once, with the script for its first frame.</summary>
    private static bool Passes(Sweep sweep, Interruption interruption, string title)
    {
        try
        {
            var faults = sweep.Run(interruption).ToList();
            foreach (var alike in faults.GroupBy(fault => fault.Reason))
            {
                var first = alike.First();
                Console.WriteLine($"# {title} at frame {string.Join(", ", alike.Select(fault => fault.Frame))}:\n"
                    + $"# {first.Reason.Replace("\n", "\n# ")}\n{string.Join('\n', first.Script)}\n");
            }

            Console.Error.WriteLine($"{title}: {(faults.Count == 0 ? "no fault" : $"{faults.Count} FAULTS")} in {sweep.Tries} tries");
            return faults.Count == 0;
        }
        catch (DriveException fault)
        {
            Console.Error.WriteLine($"{title}: it fails by itself: {fault.Message}");
            return false;
        }
    }
}
