namespace Grimlet.Game;

/// <summary>Tallies which prize of the new-gun lottery falls on which draw.</summary>
public sealed class LotteryTest : Simulator
{
    private const float DrawPause = 0.05f;

    private readonly Dictionary<int, int>[] allProbability = [.. Enumerable.Range(0, LotteryMgr.BoxCount).Select(_ => new Dictionary<int, int>())];
    private int maxNum;

    protected override void OnStart()
    {
        AddButton("开始", Reset);
        foreach (int series in (int[])[50, 1000, 10000])
            AddButton($"随机{series}次", () => StartRoutine(LottyeryRoundIe(series)));
        foreach (int index in Enumerable.Range(0, allProbability.Length))
            AddButton($"第{index + 1}次的概率", () => PrintProbability(index));
    }

    private void Reset()
    {
        maxNum = 0;
        Array.ForEach(allProbability, tally => tally.Clear());
    }

    private IEnumerable<Wait> LottyeryRoundIe(int max)
    {
        maxNum += max;
        Print("开始抽奖");
        for (int series = 0; series < max; series++)
        {
            Print($"第 {series} 次抽奖");
            var drawn = new List<int>();
            while (drawn.Count < allProbability.Length)
            {
                yield return Wait.Seconds(DrawPause);
                int id = LotteryDraw.PrizeId(drawn.Count + 1, drawn.Contains, NewRandom().Weighted);
                if (drawn.Contains(id))
                    Print($"第 {drawn.Count + 1} 次奖励重复了 {id}");
                drawn.Add(id);
            }

            foreach (var (tally, id) in allProbability.Zip(drawn))
                tally[id] = tally.GetValueOrDefault(id) + 1;
            yield return Wait.Seconds(2 * DrawPause);
        }
        Print("抽奖结束");
    }

    private void PrintProbability(int index)
    {
        Print($"第几次 {index + 1} 总次数: {maxNum}");
        foreach (var (id, count) in allProbability[index])
            Print($"ID: {id} 次数: {count}");
    }
}
