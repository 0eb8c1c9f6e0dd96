/*
 * Defines the race command, which times main guns with GunRace, averages over several seeds and
 * exits with 1 when the balance is off. By default Race groups the guns by rank, and checks both
 * the spread within a rank and that each rank is quicker on average than the one before. With
 * --boss, RaceForBoss instead sets each gun that a pass unlocks against the few listed before it.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>
/// Has every main gun clear the same wave at the same level and step, and compares them within and across ranks; or has each gun that a pass
/// unlocks fell a lone boss, and compares it with those before it.
/// </summary>
public sealed class RaceVerb : IVerb
{
    private const double WidestSpread = 3;

    /// <summary>How much longer than any of a few earlier guns a new one may take to fell a boss.</summary>
    private const double SlowestAgainstBoss = 1.75;

    /// <summary>
    /// Fewer are compared at the start of the list, where not as many guns come before.
    /// </summary>
    private const int EarlierGuns = 3;

    public Command Describe()
    {
        var steps = new Option<int[]>("--steps")
        {
            Description = "The steps to compare at; a gun that starts higher runs at its first.",
            AllowMultipleArgumentsPerToken = true,
            DefaultValueFactory = _ => [0, 2, 4, MainGun.TopStep],
        };
        // A step outside 0 to TopStep is refused while parsing, before any race is run.
        steps.AcceptOnlyFromAmong([.. Enumerable.Range(0, MainGun.TopStep + 1).Select(step => $"{step}")]);
        var seeds = new Option<int>("--seeds") { Description = "Runs to take the mean of.", HelpName = "N", DefaultValueFactory = _ => 2 };
        var boss = new Option<bool>("--boss") { Description = "Time each gun instead against a lone boss, at the step at which its pass unlocks it." };
        var command = new Command("race", "Time each main gun against the same wave, or against a boss.") { steps, seeds, boss };
        // The --steps values matter only to the wave race; a boss race works out its step from the
        // pass.
        command.SetAction(result => (result.GetValue(boss)
            ? RaceForBoss(result.GetValue(seeds))
            : Race(result.GetRequiredValue(steps), result.GetValue(seeds))) ? 0 : 1);
        return command;
    }

    private static bool RaceForBoss(int seeds)
    {
        // Keeps guns whose only unlock condition is a pass, with the pass number as second
        // element. They aren't sorted here, so "earlier" means earlier in the order that
        // FiringRange lists them.
        var guns = FiringRange.Weapons(ContentLibrary.Shipped)
            .Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON && item.opencondition is [FilterTypeConstVal.PASS_ID, _]).ToList();
        bool isFair = true;
        for (int place = 0; place < guns.Count; place++)
        {
            double pass = guns[place].opencondition[1];
            // All guns in one comparison race at the step that a player's gifted level allows at
            // this pass, or at their own first step if that is higher.
            int step = Economy.StepOf(Economy.GiftedLevel(pass));
            // The new gun comes last, after up to three before it: place 5 races guns 2 to 5, and
            // place 0 races alone, with a ratio of 1. Earlier guns are timed again for each
            // newcomer because the step may have changed.
            double[] times = [.. guns[..(place + 1)].TakeLast(EarlierGuns + 1)
                .Select(gun => Average(seeds, seed => GunRace.BossSeconds(gun, Math.Max(step, gun.qualevel), seed)))];
            // The new gun's own time is among those searched, so the ratio is never below 1. At 70
            // s against a quickest of 40 s it is 1.75, which still passes.
            double ratio = times[^1] / times.Min();
            Console.WriteLine($"{guns[place].name,-22}pass {pass,2}{Cells(times.Reverse(), "0")}   {ratio:0.0} times the quickest");
            isFair &= ratio <= SlowestAgainstBoss;
        }

        if (!isFair)
            Console.Error.WriteLine($"A gun takes more than {SlowestAgainstBoss} times as long as one of the {EarlierGuns} before it.");
        return isFair;
    }

    private static bool Race(int[] steps, int seeds)
    {
        var guns = FiringRange.Weapons(ContentLibrary.Shipped).Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON);
        Console.WriteLine($"{"seconds at step",-22}{Cells(steps.Select(step => (double)step), "0")}");

        bool isFair = true;
        // Lets the lowest rank pass, as it has none before it to beat.
        double earlierMean = double.MaxValue;
        foreach (var rank in guns.GroupBy(gun => gun.ranklevel).OrderBy(rank => rank.Key))
        {
            // ToList makes each gun race just once. Left lazy, the query would run the races and
            // print the rows again for each Max, Min and Average below.
            var times = rank.Select(gun => Time(gun, steps, seeds)).ToList();
            // One spread for each step: times of 60, 90 and 150 s give 2.5. The widest of them
            // decides.
            double[] spreads = [.. steps.Select((_, column) => times.Max(row => row[column]) / times.Min(row => row[column]))];
            double mean = times.Average(row => row.Average());
            Console.WriteLine($"{$"rank {rank.Key}: slowest/fastest",-22}{Cells(spreads, "0.0")}   mean {mean:0.0} s\n");
            // A rank must be strictly quicker than the last; an equal mean fails.
            isFair &= spreads.Max() <= WidestSpread && mean < earlierMean;
            earlierMean = mean;
        }

        if (!isFair)
            Console.Error.WriteLine($"A rank is spread wider than {WidestSpread} to 1, or is no quicker than the one before it.");
        return isFair;
    }

    private static double[] Time(ItemItem gun, int[] steps, int seeds)
    {
        // A gun that starts at step 3 runs steps 0, 2 and 4 as 3, 3 and 4. The repeat is kept so
        // that its columns line up with those of other guns.
        double[] times = [.. steps.Select(step => Math.Max(step, gun.qualevel))
            .Select(step => Average(seeds, seed => GunRace.Seconds(gun, step, seed)))];
        Console.WriteLine($"{gun.name,-22}{Cells(times, "0")}");
        return times;
    }

    /// <summary>
    /// Each gun gets the same seeds, 1 to the given number, so that none is favoured by its own
    /// draw. The number must be at least 1, since the average of an empty range throws.
    /// </summary>
    private static double Average(int seeds, Func<int, double> time) => Enumerable.Range(1, seeds).Average(time);

    private static string Cells(IEnumerable<double> values, string format) =>
        string.Concat(values.Select(value => $"{value.ToString(format),7}"));
}
