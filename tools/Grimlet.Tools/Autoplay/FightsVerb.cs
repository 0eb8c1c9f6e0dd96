/*
 * Runs a series of automatic fights, each in a game of its own, and turns the number that did not
 * end into the exit code: 0 for none, otherwise 1. The command's action takes consecutive seeds,
 * and each seed picks its pass from the list and drives one fight. A fight that fails prints its
 * state before its game is disposed.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Fights pass after pass as a newcomer steers, and reports every fight that does not end.</summary>
public sealed class FightsVerb : IVerb
{
    /// <summary>
    /// The hero cannot die for so long, which leads him into more corners. After that he can, since a horde that pens him in for good
    /// would win.
    /// </summary>
    private const float SafeSeconds = 300f;

    /// <summary>
    /// Limit for the second bot, which plays on only when the first has not finished within its own
    /// time.
    /// </summary>
    private const float Patience = 600f;

    private readonly Option<int> _seed = DriveOptions.NewSeedOption();

    private readonly Option<int> _runs = new("--runs")
    {
        Description = "How many fights. Each has the next seed, which also picks its pass.",
        HelpName = "N",
        DefaultValueFactory = _ => 10,
    };

    private readonly Option<bool> _standStill = new("--stand-still")
    {
        Description = "For as long as the hero is safe, move only where an objective sends him.",
    };

    private readonly Argument<int[]> _passes = new("pass") { Description = "Fight these instead of all.", Arity = ArgumentArity.ZeroOrMore };

    public Command Describe()
    {
        // Tokens are compared as text with the ids in the table, and an unknown id given twice is
        // reported once.
        _passes.Validators.Add(result =>
        {
            var known = ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Pass>().items.Select(pass => $"{pass.id}");
            foreach (string pass in result.Tokens.Select(token => token.Value).Except(known))
                result.AddError($"There is no pass {pass}. Write an id of the table Pass, such as 100001.");
        });
        var command = new Command("fights", "Let a clumsy hero fight, and fail when a fight has no end.") { _passes, _seed, _runs, _standStill };
        command.SetAction(result =>
        {
            int[] passes = result.GetValue(_passes) is { Length: > 0 } chosen
                ? chosen
                : [.. ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Pass>().items.Select(pass => pass.id)];
            // The remainder walks through the passes in turn: with 3 passes, seeds 7, 8 and 9 play
            // those at index 1, 2 and 0.
            int endless = Enumerable.Range(result.GetValue(_seed), result.GetValue(_runs))
                .Count(seed => !Ends(passes[seed % passes.Length], seed, result.GetValue(_standStill)));
            Console.WriteLine($"{endless} of {result.GetValue(_runs)} fights did not end.");
            return endless == 0 ? 0 : 1;
        });
        return command;
    }

    private static bool Ends(int passId, int seed, bool standsStill)
    {
        using var game = new GameDriver(new DriveOptions { Seed = seed });
        game.SkipLogoAndTutorial();
        LevelsSection.Enter(game, passId);
        var fight = game.Fight;
        // The second bot takes over the same fight, now mortal and without the order to stand
        // still. Any logged error makes the fight count as not ended, even if it was played to its
        // finish.
        bool ended = (new FightBot(game) { CannotDie = true, IsClumsy = true, StandsStill = standsStill }.Play(SafeSeconds)
            || new FightBot(game) { IsClumsy = true }.Play(Patience)) && game.Errors.Count == 0;
        Console.WriteLine($"{passId} seed {seed}: {(ended ? "ended" : "NOT ENDED")} after {fight.GetCurTime():0} s");
        if (!ended)
            Describe(game);
        return ended;
    }

    /// <summary>Where everybody stands, to find what holds them there.</summary>
    private static void Describe(GameDriver game)
    {
        Console.WriteLine($"  at {game.Fight.GetTaskMgr().GetCurTaskMode()}, the hero at {game.Hero.Node.Position.XY()}");
        foreach (var monster in game.Fight.GetWaveMgr().Monsters)
            Console.WriteLine($"  {monster.Node.Name} at {monster.Node.Position.XY()}");
        // An error that recurs is printed once.
        foreach (string error in game.Errors.Distinct())
            Console.WriteLine($"  {error}");
    }
}
