/*
 * Simulates spins of a chosen slot machine and adds up how often each prize level came and how
 * much of each item it paid. A start button picks the machine and clears the totals through Reset;
 * the spin buttons run LottyeryRoundIe, which calls RobotLottery once per spin and prints the
 * totals at the end. Those totals cover everything since the last reset, not just the latest run.
 */
namespace Grimlet.Game;

/// <summary>Tallies the prize levels and rewards of a slot machine, without its guarantee, jackpot and daily limit.</summary>
public sealed class RobotLotteryTest : Simulator
{
    private const float SpinPause = 0.1f;
    /// <summary>
    /// Both the number of prize levels, which sizes the counters, and the level from which the
    /// further rewards of a spin are drawn.
    /// </summary>
    private const int SingleSymbol = 3;

    /// <summary>
    /// Keyed by item id and not by reward id, so different rewards that pay the same item add up.
    /// </summary>
    private readonly Dictionary<int, double> m_LotteryRewardMap = [];
    private readonly int[] m_LotteryRewardLvlMap = new int[SingleSymbol];
    private RobotLotteryIndex m_CurRobotIndex;

    private RobotMachineRules Rules => Managers.GetRobotLotteryMgr().GetRules(m_CurRobotIndex);

    /// <summary>
    /// Counts successful spins only, since a failed one returns before its counter is raised.
    /// </summary>
    private int TotalSpins => m_LotteryRewardLvlMap.Sum();

    protected override void OnStart()
    {
        foreach (var machine in Enum.GetValues<RobotLotteryIndex>())
            AddButton($"机器人{(int)machine + 1}开始", 100 + 300 * (int)machine, 550, () => Reset(machine));
        foreach (var (row, spins) in ((int[])[1, 50, 1000, 10000]).Index())
            AddButton($"随机{spins}次", 100, 650 + 100 * row, () => StartRoutine(LottyeryRoundIe(spins)));
    }

    private void Reset(RobotLotteryIndex machine)
    {
        m_CurRobotIndex = machine;
        m_LotteryRewardMap.Clear();
        Array.Clear(m_LotteryRewardLvlMap);
    }

    private IEnumerable<Wait> LottyeryRoundIe(int max)
    {
        for (int spin = 0; spin < max; spin++)
        {
            if (!RobotLottery())
                Print("失败");
            yield return Wait.Seconds(SpinPause);
        }

        Print("抽奖结束");
        Print($"总次数： {TotalSpins}");
        foreach (var (place, count) in "一二三".Zip(m_LotteryRewardLvlMap))
            Print($"{place}等奖总次数： {count}");
        foreach (var (itemId, amount) in m_LotteryRewardMap)
            Print($"道具ID： {itemId} 道具数量： {amount}");
    }

    private bool RobotLottery()
    {
        var random = new SpinRandom(Clock.Now.Second);
        // The first successful spin after a reset has a fixed level and first reward: level 3 with
        // 1005 on OneRobot, level 2 with 2005 on any other machine. Later levels come from the
        // weights, whose index starts at 0, hence the 1 added.
        var (prizeLv, firstReward) = TotalSpins > 0 ? (random.Weighted(Rules.LevelWeights()) + 1, 0)
            : m_CurRobotIndex == RobotLotteryIndex.OneRobot ? (3, 1005) : (2, 2005);
        var drawn = firstReward == 0 ? [] : new Dictionary<int, int> { [firstReward] = prizeLv };
        // The prize level is also the number of different rewards. Level 2 takes one reward from
        // level 2 and a second from level 3; level 1 takes a single one.
        while (drawn.Count < prizeLv)
        {
            int level = drawn.Count == 0 ? prizeLv : SingleSymbol;
            // Rewards already drawn are left out, so each pass through the loop adds a new key and
            // the count can reach prizeLv.
            int[][] candidates = [.. Rules.RewardsAt(level).Where(pair => !drawn.ContainsKey(pair[0]))];
            // An index outside the list, such as -1, gives null here and fails the spin.
            if (candidates.ElementAtOrDefault(random.Weighted(Array.ConvertAll(candidates, pair => pair[1]))) is not { } reward)
            {
                Print($"{m_CurRobotIndex} prizeLv {level} 抽奖失败");
                return false;
            }
            drawn[reward[0]] = level;
        }

        // The totals are touched only once all rewards are drawn, so a failed spin leaves them as
        // they were.
        m_LotteryRewardLvlMap[prizeLv - 1]++;
        foreach (var (rewardId, level) in drawn)
        {
            var row = Tables.RobotLottery_reward[rewardId];
            // Uses the ratio of the level each reward was drawn from, so in a level 2 prize the
            // second reward takes the ratio of level 3.
            m_LotteryRewardMap[row.itemId] = m_LotteryRewardMap.GetValueOrDefault(row.itemId) + Rules.AmountRatios[level - 1] * row.number;
        }
        return true;
    }
}
