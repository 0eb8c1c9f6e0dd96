/*
 * Simulates series of lottery draws and counts, for each position in a series, how often each
 * prize came up. OnStart builds buttons that reset the tallies, run a number of series as a
 * routine, or print the tally of one position. LottyeryRoundIe draws through LottyeryOne, collects
 * a full series and then counts it, while LottyeryRound gives a single series without pauses or
 * counting.
 */
namespace Grimlet.Game;

/// <summary>Tallies which prize of the new-gun lottery falls on which draw.</summary>
public sealed class LotteryTest : Simulator
{
    private const float DrawPause = 0.05f;
    private const float SeriesPause = 0.1f;

    /// <summary>
    /// Each entry makes one button, whose index goes into allProbability, so there must be no more
    /// entries than BoxCount.
    /// </summary>
    private static readonly float[] s_tallyButtonTops = [50, 111, 170, 230, 290, 350, 400, 460];

    /// <summary>
    /// One dictionary per draw position, from prize id to the number of times it fell there.
    /// </summary>
    private readonly Dictionary<int, int>[] allProbability =
        [.. Enumerable.Range(0, LotteryMgr.BoxCount).Select(_ => new Dictionary<int, int>())];
    private int maxNum;

    /// <summary>A whole series at once: the prize ids in the order of their draws.</summary>
    public static List<int> LottyeryRound()
    {
        var drawn = new List<int>();
        while (drawn.Count < LotteryMgr.BoxCount)
            drawn.Add(LottyeryOne(drawn, drawn.Count));
        return drawn;
    }

    protected override void OnStart()
    {
        AddButton("开始", 10, 50, Reset);
        foreach (var (row, series) in ((int[])[50, 1000, 10000]).Index())
            AddButton($"随机{series}次", 10, 150 + 100 * row, () => StartRoutine(LottyeryRoundIe(series)));
        foreach (var (index, top) in s_tallyButtonTops.Index())
            AddButton($"第{index + 1}次的概率", 300, top, () => PrintProbability(index), height: 50);
    }

    /// <summary>Seeded by the clock's second, so draws within one second repeat their numbers.</summary>
    private static int LottyeryOne(List<int> acquireId, int lotteryCount) =>
        LotteryDraw.PrizeId(lotteryCount + 1, acquireId.Contains, new Random(Clock.Now.Second).Weighted);

    /// <summary>
    /// Only the numbers are cleared. A routine that is already running goes on and counts its later
    /// series into the emptied tallies.
    /// </summary>
    private void Reset()
    {
        maxNum = 0;
        Array.ForEach(allProbability, tally => tally.Clear());
    }

    private IEnumerable<Wait> LottyeryRoundIe(int max)
    {
        // Added up front for the whole run, so figures printed midway are set against the full
        // number asked for. Runs of 50 and 1000 without a reset give 1050.
        maxNum += max;
        Print("开始抽奖");
        for (int series = 0; series < max; series++)
        {
            Print($"第 {series} 次抽奖");
            var drawn = new List<int>();
            while (drawn.Count < allProbability.Length)
            {
                yield return Wait.Seconds(DrawPause);
                int id = LottyeryOne(drawn, drawn.Count);
                // A repeated prize is only reported; it still joins the series and the tally.
                if (drawn.Contains(id))
                    Print($"第 {drawn.Count + 1} 次奖励重复了 {id}");
                drawn.Add(id);
            }

            // Counting waits until the series is complete, so the tallies hold whole series only.
            foreach (var (index, id) in drawn.Index())
                UpdateProbability(index, id);
            yield return Wait.Seconds(SeriesPause);
        }

        Print("抽奖结束");
    }

    private void UpdateProbability(int index, int item) => allProbability[index][item] = allProbability[index].GetValueOrDefault(item) + 1;

    private void PrintProbability(int index)
    {
        Print($"第几次 {index + 1} 总次数: {maxNum}");
        foreach (var (id, count) in allProbability[index])
            Print($"ID: {id} 次数: {count}");
    }
}
