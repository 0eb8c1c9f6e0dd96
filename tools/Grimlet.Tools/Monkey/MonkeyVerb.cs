/*
 * Defines the command that plays a row of seeds and reports which of them failed. Each seed gets
 * its own game and monkey in Survives, which turns any exception into a printed script and a false
 * result. One MonkeyReach is shared by the runs, so its report covers them together, and the exit
 * code is 1 if any seed failed.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Lets the <see cref="Monkey"/> loose.</summary>
public sealed class MonkeyVerb : IVerb
{
    public Command Describe()
    {
        var seed = DriveOptions.NewSeedOption();
        var runs = new Option<int>("--runs") { Description = "How many seeds to try.", HelpName = "N", DefaultValueFactory = _ => 1 };
        var minutes = new Option<double>("--minutes") { Description = "Game time a run.", HelpName = "M", DefaultValueFactory = _ => 10 };
        var from = new Option<MonkeyStart>("--from") { Description = "The player's progress at the start." };
        var reach = new Option<bool>("--reach") { Description = "Tell which scenes were entered and which panels never opened." };
        var command = new Command("monkey", "Abuse the game at random, and print a script that repeats any fault.")
        {
            seed, runs, minutes, from, reach,
        };
        command.SetAction(result =>
        {
            var reached = new MonkeyReach();
            // Seed 5 with 3 runs plays 5, 6 and 7 in turn; a fault does not stop the seeds after
            // it.
            int faults = Enumerable.Range(result.GetValue(seed), result.GetValue(runs))
                .Count(each => !Survives(each, result.GetValue(from), result.GetValue(minutes), reached));
            if (result.GetValue(reach))
                Console.Error.WriteLine(reached);
            return faults == 0 ? 0 : 1;
        });
        return command;
    }

    private static bool Survives(int seed, MonkeyStart start, double minutes, MonkeyReach reached)
    {
        using var game = new GameDriver(new DriveOptions { Seed = seed });
        var monkey = new Monkey(game, seed);
        // Watching starts before Play, so the frames of the preparation count as well.
        reached.Watch(game);
        try
        {
            monkey.Play(start, minutes);
            Console.Error.WriteLine($"{start} {seed}: no fault in {monkey.Script.Count} actions; "
                + $"the server answered {game.Server.Line.Served} requests and {game.Server.Line.Lost} were lost.");
            return true;
        }
        catch (Exception fault)
        {
            // Only the script goes to standard output, so it can be redirected to a file and
            // replayed; its last line is the one that failed, as Do records a line before playing
            // it.
            Console.WriteLine($"# ./tool.sh drive THIS_FILE --seed {seed}\n{string.Join('\n', monkey.Script)}");
            // A DriveException is told by its message alone, while any other exception is printed
            // whole, with its stack trace.
            Console.Error.WriteLine($"{start} {seed}: {(fault is DriveException ? fault.Message : fault)}");
            return false;
        }
    }
}
