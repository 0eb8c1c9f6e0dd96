/*
 * Implements the sweep command: it picks sequences by name, then either sweeps them in this
 * process or splits them among child processes that run the same command with a single job. Within
 * one process, Sweep goes through the chosen interruptions, and Passes plays each, prints its
 * faults and tells whether there were none. The outcome travels up as an exit code, 0 only if
 * every interruption of every chosen sequence passed.
 */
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
        var from = new Option<int>("--from") { Description = "The first frame of the sequence that is tried.", HelpName = "FRAME" };
        var to = new Option<int>("--to")
        {
            Description = "The last one.",
            HelpName = "FRAME",
            DefaultValueFactory = _ => int.MaxValue,
        };
        var jobs = new Option<int>("--jobs")
        {
            Description = "How many processes to use. With 1, all is done in this one.",
            HelpName = "N",
            DefaultValueFactory = _ => DefaultJobs,
        };
        var command = new Command("sweep", "Interrupt scripted sequences at one frame after another.")
        {
            names, only, every, from, to, jobs,
        };
        command.SetAction(result =>
        {
            // Names may overlap, as in "camp camp-win", and Named builds new objects on each call.
            // Distinct still drops the repeats, since records compare by value.
            var sequences = (result.GetValue(names) is { Length: > 0 } some ? some : [""]).SelectMany(Named).Distinct().ToList();
            // A spacing below 1 is raised to 1, the closest that frames can lie.
            var plan = new Plan(result.GetValue(only), Math.Max(1, result.GetValue(every)), result.GetValue(from), result.GetValue(to));
            if (sequences.Count == 0)
                return Refuse();

            // A child process is given one job and so takes the first branch. The sum counts
            // failed interruptions, and any at all makes the exit code 1.
            return result.GetValue(jobs) <= 1 || sequences.Count == 1
                ? sequences.Sum(sequence => Sweep(sequence, plan)) == 0 ? 0 : 1
                : Share(sequences, plan, result.GetValue(jobs));
        });
        return command;
    }

    /// <summary>The sequence of that name, or else those whose names begin with it.</summary>
    private static List<Sequence> Named(string name)
    {
        var all = Sequence.All();
        // An exact name wins over a prefix: "chest" does not bring in "chest-of-ten", while
        // "grade" yields all three grade-chest sequences. Share relies on this when it passes full
        // names on.
        return all.FirstOrDefault(sequence => sequence.Name == name) is { } exact ? [exact]
            : [.. all.Where(sequence => sequence.Name.StartsWith(name, StringComparison.Ordinal))];
    }

    private static int Refuse()
    {
        Console.Error.WriteLine($"No sequence has such a name. There are: {string.Join(", ", Sequence.All().Select(each => each.Name))}");
        return 1;
    }

    /// <summary>Each process gets its share of the sequences, and a single job, so that it never shares its work out again.</summary>
    private static int Share(List<Sequence> sequences, Plan plan, int jobs)
    {
        // Deals the sequences out in turn: five among three jobs give 0 and 3, 1 and 4, and 2.
        // With fewer sequences than jobs there are fewer groups, never an empty one, so no child
        // starts without a name.
        var shares = sequences.Select((sequence, index) => (sequence.Name, Job: index % jobs)).GroupBy(each => each.Job, each => each.Name);
        // ToList starts all the processes at once and keeps them; a lazy query would start new
        // ones each time it was gone through.
        var processes = shares.Select(names => Process.Start("dotnet",
        [
            Environment.GetCommandLineArgs()[0], "sweep", .. names, "--jobs", "1",
            "--every", $"{plan.Every}", "--from", $"{plan.From}", "--to", $"{plan.To}",
            .. plan.Only is null ? Array.Empty<string>() : ["--only", $"{plan.Only}"],
        ])).ToList();

        processes.ForEach(process => process.WaitForExit());
        return processes.TrueForAll(process => process.ExitCode == 0) ? 0 : 1;
    }

    /// <summary>How many of the interruptions bring out a fault.</summary>
    private static int Sweep(Sequence sequence, Plan plan)
    {
        // One Sweep serves all the interruptions, because it keeps the notes of an undisturbed
        // fight and need not play that again for the next.
        var sweep = new Sweep(sequence, plan.Every) { From = plan.From, To = plan.To };
        var interruptions = plan.Only is { } one ? [one] : Enum.GetValues<Interruption>();
        return interruptions.Count(interruption => !Passes(sweep, interruption, $"{sequence.Name}, {interruption}"));
    }

    /// <summary>Tells each kind of fault once, with the script for its first frame.</summary>
    private static bool Passes(Sweep sweep, Interruption interruption, string title)
    {
        try
        {
            // Run is lazy, so the list makes it play to its end inside this try. Only then is
            // Tries final.
            var faults = sweep.Run(interruption).ToList();
            // Faults arrive in the order of their frames, so the first of a group is the earliest.
            // Reasons that differ only in an amount form separate groups.
            foreach (var alike in faults.GroupBy(fault => fault.Reason))
            {
                var first = alike.First();
                // Scripts go to the standard output and the summary to the error stream, so that
                // the scripts can be redirected alone.
                Console.WriteLine($"# {title} at frame {string.Join(", ", alike.Select(fault => fault.Frame))}:\n"
                    + $"# {first.Reason.Replace("\n", "\n# ")}\n{string.Join('\n', first.Script)}\n");
            }

            Console.Error.WriteLine($"{title}: {(faults.Count == 0 ? "no fault" : $"{faults.Count} FAULTS")} in {sweep.Tries} tries");
            return faults.Count == 0;
        }
        catch (DriveException fault)
        {
            // Reached when the undisturbed play fails, which leaves nothing to compare with. It
            // counts as a failed interruption, and the sweep goes on to the next.
            Console.Error.WriteLine($"{title}: it fails by itself: {fault.Message}");
            return false;
        }
    }

    /// <summary>Which of the interruptions and frames to try.</summary>
    private sealed record Plan(Interruption? Only, int Every, int From, int To);
}
