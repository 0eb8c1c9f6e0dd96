/*
 * Defines the measure command, which fires each weapon in a new game for a fixed time and divides
 * its damage per second by the rate that the tables predict. Each weapon is measured at two steps
 * where they differ, once against a lone dummy and once against a horde, so 1.00 means just what
 * was expected. With --gains it prints no such table but runs GunGains and LevelGains, and their
 * findings decide the exit code.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Measures what each weapon really deals, as a multiple of what the economy expects of it.</summary>
public sealed class MeasureVerb : IVerb
{
    private const float Seconds = 24f;
    /// <summary>
    /// The lone target has to outlast the whole run, or the time after its death would pull the
    /// rate down.
    /// </summary>
    private const double Unkillable = 1e5;

    /// <summary>A horde's health as a multiple of fodder's: about that of a pass's usual mix.</summary>
    private const double HordeHealth = 6;

    public Command Describe()
    {
        var names =
            new Argument<string[]>("weapons") { Description = "Item names; all when none is given.", Arity = ArgumentArity.ZeroOrMore };
        // An unknown name is a parse error, so the command stops before any game is run. Except
        // also drops repeats, so a name mistyped twice is reported once.
        names.Validators.Add(result =>
        {
            var known = FiringRange.Weapons(ContentLibrary.Shipped).Select(item => item.name);
            foreach (string name in result.Tokens.Select(token => token.Value).Except(known))
                result.AddError($"There is no weapon '{name}'. Write an item's name, such as {GameConstVal.WMG}.");
        });
        var gains = new Option<bool>("--gains") { Description = "Show instead what each step and gem adds to a gun, and fail on a loss or on any level that changes nothing." };
        var command = new Command("measure", "Measure each weapon's damage against one monster and against a horde.") { names, gains };
        command.SetAction(result =>
        {
            string[] wanted = result.GetValue(names) ?? [];
            if (result.GetValue(gains))
                return ReportGains(wanted);

            Console.WriteLine("weapon                rank step showParam   alone   horde");
            foreach (var item in FiringRange.Weapons(ContentLibrary.Shipped)
                .Where(item => wanted.Length == 0 || wanted.Contains(item.name)))
            {
                // A main gun is shown at its first and its last step, anything else at 0 and 1.
                // Distinct keeps a gun that starts at the top step from being measured twice.
                int[] steps = item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON ? [item.qualevel, MainGun.TopStep] : [0, 1];
                foreach (int step in steps.Distinct())
                {
                    Console.WriteLine($"{item.name,-22}{item.ranklevel,4}{step,5}{item.showParam,10:0.##}"
                        + $"{Measure(item, step, horde: false),8:0.00}{Measure(item, step, horde: true),8:0.00}");
                }
            }

            // The table passes no judgement, so the command succeeds whatever the ratios are.
            return 0;
        });
        return command;
    }

    private static int ReportGains(string[] wanted)
    {
        // Both checks run before the verdict, so a loss in the first doesn't hide blanks in the
        // second. The names narrow only the first; LevelGains goes through everything.
        bool sound = GunGains.Report(wanted);
        var blanks = LevelGains.Blanks();
        blanks.ForEach(Console.Error.WriteLine);
        return sound && blanks.Count == 0 ? 0 : 1;
    }

    private static double Measure(ItemItem item, int step, bool horde)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        double expected = ExpectedRate(game, item, step);
        bool isMain = item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;
        // A main gun's horde toughens with the gun's expected rate: at twice the base damage per
        // second its health is 12 instead of 6. Other weapons meet the plain 6.
        var range = new FiringRange(
            game, item.name, step, !horde ? Unkillable : isMain ? HordeHealth * expected / Economy.BaseDamagePerSecond : HordeHealth);
        if (horde)
        {
            range.FaceHorde(Seconds);
        }
        else
        {
            game.SpawnDummy(0f, 5f);
            game.Run(Seconds);
        }

        // 2400 damage in 24 s is 100 a second; where 80 was expected, that gives 1.25.
        return game.DamageDealt / Seconds / expected;
    }

    /// <summary>
    /// The first table row's hit, times showParam, over the time between shots: 10 x 2 / 0.5 gives
    /// 40 a second. Only a main gun's hit grows with the step. For the rest the expectation stays
    /// the same, so the row for step 1 shows what that step adds.
    /// </summary>
    private static double ExpectedRate(GameDriver game, ItemItem item, int step)
    {
        double hit = item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON
            ? game.Tables.GunDataConfig.items[0].Column<double[]>(item.name)![0] * Gun.GetQualityIncrease(step)
            : item.name == GameConstVal.WWeapon_Mine ? game.Tables.GunPassDataConfig.items[0].Column<double[]>(item.name)![0]
            : game.Tables.GunSecondPassDataConfig.items[0].Column<double[]>(item.name)![0];
        return hit * item.showParam / item.dtime;
    }
}
