/*
 * Checks the settings and tables of the event against one another: the day its second stage
 * begins, its start date, the wheels of its chapters, the ids of daily challenges, the rivals for
 * weapon levels and the ranges of rewards. Check goes through them in turn and reports at the row
 * at fault. CheckRanks serves both boards and differs only in the ranges and the number of rivals
 * it is given.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>The evil-origin event can be played through: both stages happen, every wheel spins, and every rank but the last finds a reward.</summary>
public sealed class EvilOriginRule : ICheckRule
{
    private const int MostSectors = 6;
    private const int GroupBoard = 1;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var settings = tables.Get<GeneralConfig>();
        if (settings[EVILSWITCHDAY].Int() >= settings[EVILCONTINUEDAY].Int())
            report.Add(settings[EVILSWITCHDAY].Source, $"the dominate stage never begins: keep {EVILSWITCHDAY} below {EVILCONTINUEDAY}");

        // The parts are joined with hyphens and parsed as one date, so a day that its month does
        // not have fails as well.
        if (!DateOnly.TryParse(string.Join('-', settings[EVILSTARTDAY].contents), out _))
            report.Add(settings[EVILSTARTDAY].Source, $"write {EVILSTARTDAY} as a year, a month and a day that exists");

        foreach (var chapter in tables.Get<EvilOriginChallenge>().items)
        {
            if (!IsWheel(tables, chapter.luckyTurntable) || !IsWheel(tables, chapter.superTurntable))
                report.Add(chapter.Source, $"write a wheel as 1 to {MostSectors} pairs of an EvilOriginTurntable id and a weight");
        }

        foreach (var pass in tables.Get<Pass>().items.Where(pass => pass.passType == PassTypeConstVal.Challenge))
        {
            if (ChallengeEntranceUI.StepsOf(pass.id) == 0)
                report.Add(pass.Source, "a daily challenge's id must end below 0900: its last digits say how many steps it has");
        }

        var groups = tables.Get<EvilOriginFakePlayerGroup>();
        foreach (var level in tables.Get<Guns_data>().items.Where(level => groups.Get(level.level) is null))
            report.Add(level.Source, $"weapon level {level.level} has no rivals in EvilOriginFakePlayerGroup: run ./tool.sh balance");

        var ranges = tables.Get<EvilOriginRankReward>().items.ToLookup(range => range.type == GroupBoard);
        // The number of rivals differs by group, so the largest group sets how far the rewards
        // must reach. DefaultIfEmpty makes an empty table count as 0 instead of throwing.
        int groupRivals = groups.items.Select(group => group.number1 + group.number2).DefaultIfEmpty().Max();
        CheckRanks(report, "group", ranges[true], groupRivals);
        CheckRanks(report, "global", ranges[false], tables.Get<EvilOriginFakePlayerGlobal>().items.Sum(band => band.number));
    }

    /// <summary>
    /// The array is flat, id and weight by turns, so six pairs are twelve numbers. An odd length
    /// leaves a last chunk of one number, which fails.
    /// </summary>
    private static bool IsWheel(TableCatalog tables, int[] pairs) =>
        pairs.Length is > 0 and <= 2 * MostSectors
        && pairs.Chunk(2).All(pair => pair.Length == 2 && tables.Get<EvilOriginTurntable>().Get(pair[0]) is not null);

    /// <summary>The last rank is that of a player who has not fought.</summary>
    private static void CheckRanks(ContentReport report, string board, IEnumerable<EvilOriginRankRewardItem> ranges, int rivals)
    {
        bool IsPaid(int rank) => ranges.Any(range => range.startRank <= rank && rank <= range.endRank);

        // Ranks start at 1, so 0 can stand for "no gap". Only the first unpaid rank is reported.
        int unpaid = Enumerable.Range(1, rivals).FirstOrDefault(rank => !IsPaid(rank));
        if (unpaid != 0)
            report.Add("content/tables/EvilOriginRankReward", $"rank {unpaid} of the {board} board has no reward: widen a range");
        // The player comes on top of the rivals: with 99 of them, ranks 1 to 99 must be paid and
        // rank 100 must not.
        if (IsPaid(rivals + 1))
            report.Add("content/tables/EvilOriginRankReward", $"rank {rivals + 1} of the {board} board pays who has not fought: end its range before");
    }
}
