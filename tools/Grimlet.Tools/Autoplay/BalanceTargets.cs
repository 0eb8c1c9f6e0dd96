/*
 * Checks the records of autoplay runs against fixed limits and puts each shortfall into words.
 * Misses judges one run: each pass by itself, and for a player who takes all that is free also the
 * bosses and the later passes as a whole. Walls looks across runs for passes that take too many
 * tries on average. Daily challenges are left out of both. The results are lazy sequences, so the
 * checks run when a caller goes through them.
 */
namespace Grimlet.Tools;

/// <summary>
/// What the campaign promises to each <see cref="PlayerKind"/>, and to one who takes all that is free besides.
/// </summary>
public static class BalanceTargets
{
    private const int LastEasyPass = 8;
    private const int MostTries = 6;
    private const double MostTriesOnAverage = 2;

    /// <summary>An average of fewer runs says little.</summary>
    private const int FewestRuns = 5;

    private const double ShortestFight = 40;
    private const double LongestFight = 180;
    private const double MinutesWithoutWaiting = 60;

    private const int FirstToughBoss = 10;
    private const double ShortestBoss = 10;
    private const double ShortestFinalBoss = 35;
    private const int FewestBossMoves = 3;
    private const double MostBossAlone = 0.25;

    private const int FirstHardPass = 15;
    private const double FewestHearts = 1.5;
    private const double MostPassesOfGold = 10;
    /// <summary>
    /// The least share as a divisor: 4 asks for a quarter of all core levels.
    /// </summary>
    private const int ShareOfCoreLevels = 4;

    /// <summary>
    /// Both ends are allowed, so 2 and 12 losses pass while 1 and 13 are reported.
    /// </summary>
    private static readonly (int Fewest, int Most) s_losses = (2, 12);

    /// <summary>How one run fell short of what its player was promised.</summary>
    public static IEnumerable<string> Misses(IReadOnlyList<PassRecord> run)
    {
        var campaign = run.Where(record => record.Line != "daily").ToList();
        var misses = campaign.SelectMany(record => Misses(record).Select(miss => $"{record.Line} pass {record.Serial} {miss}"));
        // A single record of that kind is enough, as a run has one player throughout.
        return campaign.Exists(record => record.Player == PlayerKind.TakesAll) ? misses.Concat(BossMisses(campaign)).Concat(Boredom(campaign)) : misses;
    }

    /// <summary>The passes that hold one kind of player up in run after run.</summary>
    public static IEnumerable<string> Walls(IEnumerable<PassRecord> runs) => runs
        .Where(record => record.Line != "daily")
        .GroupBy(record => (record.Player, record.Line, record.Serial))
        .Where(pass => pass.Count() >= FewestRuns && pass.Average(record => record.Tries) > MostTriesOnAverage)
        .Select(pass => $"{pass.Key.Player}: {pass.Key.Line} pass {pass.Key.Serial} takes {pass.Average(record => record.Tries):0.0} tries "
            + $"on average");

    private static IEnumerable<string> Misses(PassRecord record)
    {
        if (!record.Won)
            yield return "was never won";
        // The first eight normal passes must be won at the first try, so 2 tries at pass 8 are
        // reported. From pass 9, and on the hard line, 6 tries are fine and 7 are not.
        if (record.Tries > (record is { Line: "normal", Serial: <= LastEasyPass } ? 1 : MostTries))
            yield return $"took {record.Tries} tries";
        if (record is { Won: true, Seconds: < ShortestFight or > LongestFight })
            yield return $"lasted {record.Seconds:0.0} s";
        if (record.BossAlone > MostBossAlone)
            yield return $"left its boss alone for {record.BossAlone:P0} of the time";
        // Only time played counts: a pass at minute 70 after 15 minutes of waiting comes at 55 and
        // is reported, while one at minute 80 comes at 65 and is not.
        if (record.MinutesWaitedForEnergy > 0 && record.Minute - record.MinutesWaitedForEnergy < MinutesWithoutWaiting)
            yield return "needed a wait for energy in the first hour";
    }

    /// <summary>A boss of the normal line must live long enough to show what it can do, and the last one longest.</summary>
    private static IEnumerable<string> BossMisses(List<PassRecord> campaign)
    {
        var normal = campaign.FindAll(record => record.Line == "normal");
        // Stays null if the highest pass reached has no boss time. Then no boss gets the longer
        // minimum, and the comparison with the last one is false for all.
        var final = normal.Find(record => record.Serial == normal.Max(pass => pass.Serial) && record.BossSeconds is not null);
        foreach (var record in normal.Where(record => record.Serial >= FirstToughBoss))
        {
            string name = $"the boss of pass {record.Serial}";
            // BossSeconds is null where no boss was timed, and a comparison with null is false, so
            // such a pass is not reported.
            if (record.BossSeconds < (record == final ? ShortestFinalBoss : ShortestBoss))
                yield return $"{name} lived {record.BossSeconds:0.0} s";
            if (record.BossMoves < FewestBossMoves)
                yield return $"{name} made {record.BossMoves} moves";
            if (record.BossSeconds > final?.BossSeconds)
                yield return $"{name} lived longer than the last one";
        }
    }

    /// <summary>One who takes all that is free must still be hurt, lose now and then, and have something to wish for.</summary>
    private static IEnumerable<string> Boredom(List<PassRecord> campaign)
    {
        var normal = campaign.FindAll(record => record is { Line: "normal", Serial: >= FirstHardPass });
        // A run that ended before pass 15 has nothing to judge, and the averages and the last
        // record below need at least one entry.
        if (normal.Count == 0)
            yield break;

        double hearts = normal.Average(record => record.Hits);
        // Each try but the winning one is a loss: a pass won at the third try adds 2, and one
        // never won in three adds 3.
        int losses = normal.Sum(record => record.Tries - (record.Won ? 1 : 0));
        if (hearts < FewestHearts)
            yield return $"{hearts:0.0} hearts are lost in a fight from pass {FirstHardPass}";
        if (losses < s_losses.Fewest || losses > s_losses.Most)
            yield return $"{losses} fights are lost from pass {FirstHardPass}";

        // Records are in the order of first tries, so this is the normal pass that was reached
        // last.
        var end = normal[^1];
        // Each entry in a core's data counts as one level, which gives the number of levels there
        // are to reach.
        int coreLevels = ContentLibrary.Shipped.Catalog<TableCatalog>().Get<WeaponCore>().items.Sum(core => core.WeaponCore_data.Length);
        if (end.GunLevel >= end.GunCap)
            yield return $"the gun is at its cap of {end.GunCap} by pass {end.Serial}";
        if (end.GoldInPasses >= MostPassesOfGold)
            yield return $"{end.GoldInPasses:0} passes' gold lies idle at pass {end.Serial}";
        if (end.CoresCarried < WeaponCoreMgr.SlotCount)
            yield return $"{end.CoresCarried} weapon cores are carried at pass {end.Serial}";
        // Multiplying avoids the rounding of a whole-number division. With 200 levels in all, 49 *
        // 4 = 196 is too few and 50 * 4 = 200 is enough.
        if (end.CoreLevels * ShareOfCoreLevels < coreLevels)
            yield return $"{end.CoreLevels} of {coreLevels} core levels are reached by pass {end.Serial}";
    }
}
