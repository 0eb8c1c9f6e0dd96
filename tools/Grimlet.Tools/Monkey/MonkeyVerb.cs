using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Lets the <see cref="Monkey"/> loose.</summary>
public sealed class MonkeyVerb : IVerb
{
    public Command Describe()
    {
        var seed = new Option<int>("--seed") { Description = "The random seed.", HelpName = "S", DefaultValueFactory = _ => 1 };
        var runs = new Option<int>("--runs") { Description = "How many seeds to try, from that one on.", HelpName = "N", DefaultValueFactory = _ => 1 };
        var minutes = new Option<double>("--minutes") { Description = "Game time for each.", HelpName = "M", DefaultValueFactory = _ => 10 };
        var from = new Option<MonkeyStart>("--from") { Description = "The player's progress at the start." };
        var command = new Command("monkey", "Abuse the game at random, and print a script that repeats any fault.") { seed, runs, minutes, from };
        command.SetAction(result => Enumerable.Range(result.GetValue(seed), result.GetValue(runs))
            .Count(each => !Survives(each, result.GetValue(from), result.GetValue(minutes))) == 0 ? 0 : 1);
        return command;
    }

    private static bool Survives(int seed, MonkeyStart start, double minutes)
    {
        using var game = new GameDriver(new DriveOptions { Seed = seed });
        var monkey = new Monkey(game, seed);
        try
        {
            monkey.Play(start, minutes);
            Console.Error.WriteLine($"{start} {seed}: no fault in {monkey.Script.Count} actions on {monkey.PanelsSeen.Count} panels.");
            return true;
        }
        catch (DriveException fault)
        {
            Console.WriteLine($"# ./tool.sh drive THIS_FILE --seed {seed}\n{string.Join('\n', monkey.Script)}");
            Console.Error.WriteLine($"{start} {seed}: after {monkey.Script.Count} actions: {fault.Message}");
            return false;
        }
    }
}
