using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The configuration of one robot slot machine, gathered from the general settings and the lottery tables.</summary>
public sealed class RobotMachineRules
{
    /// <summary>Rewards with a higher id belong to the second machine.</summary>
    private const int LastRewardOfFirstMachine = 1999;

    private readonly bool m_IsFirst;

    public RobotMachineRules(RobotLotteryIndex index)
    {
        m_IsFirst = index == RobotLotteryIndex.OneRobot;
        (ChipItemId, RobotItemId) = Pair(ROBOTLOTTERYROBOTITEM1, ROBOTLOTTERYROBOTITEM2);
        (PriceItemId, Price) = Pair(ROBOTLOTTERYPRICE1, ROBOTLOTTERYPRICE2);
        (FirstPrizeLevel, FirstRewardId) = Pair(ROBOTLOTTERYFIRSTREWARD1, ROBOTLOTTERYFIRSTREWARD2);
        (FloorSpin, FloorRewardId) = Pair(ROBOTLOTTERYGUARANTEEDTIMES1, ROBOTLOTTERYGUARANTEEDTIMES2);
        (JackpotPerChip, JackpotStart) = Pair(ROBOTLOTTERYJACKPOTVEX1, ROBOTLOTTERYJACKPOTVEX2);
        JackpotPercent = GeneralSetting.Int(Own(ROBOTLOTTERY777PRO1, ROBOTLOTTERY777PRO2));
        ChipsForRobot = GeneralSetting.Int(Own(ROBOTLOTTERYEXCHANGE1, ROBOTLOTTERYEXCHANGE2));
        SpinsPerDay = GeneralSetting.Int(Own(ROBOTLOTTERYTIMELIMIT1, ROBOTLOTTERYTIMELIMIT2));
        AmountRatios = GeneralSetting.Ints(Own(ROBOTLOTTERYREWARDRATIO1, ROBOTLOTTERYREWARDRATIO2));
        Symbols = [.. Tables.RobotLottery_reward.items.Select(row => row.id).Where(id => id <= LastRewardOfFirstMachine == m_IsFirst)];
    }

    public int ChipItemId { get; }

    public int RobotItemId { get; }

    public int ChipsForRobot { get; }

    public int PriceItemId { get; }

    public int Price { get; }

    public int SpinsPerDay { get; }

    public int FirstPrizeLevel { get; }

    public int FirstRewardId { get; }

    /// <summary>From this spin on, a player who still lacks the robot's chips gets <see cref="FloorRewardId"/>.</summary>
    public int FloorSpin { get; }

    public int FloorRewardId { get; }

    public int JackpotPercent { get; }

    public int JackpotPerChip { get; }

    public int JackpotStart { get; }

    /// <summary>What a reward's amount is multiplied by at prize levels 1, 2 and 3.</summary>
    public IReadOnlyList<int> AmountRatios { get; }

    /// <summary>The reward ids on the reels, in symbol order.</summary>
    public List<int> Symbols { get; }

    /// <summary>The weights of prize levels 1, 2 and 3. The row with the largest count, the last one, serves every spin.</summary>
    public int[] LevelWeights()
    {
        var row = Tables.RobotLottery_count.items[^1];
        return m_IsFirst ? [row.firstPrize1, row.secondPrize1, row.thirdPrize1] : [row.firstPrize2, row.secondPrize2, row.thirdPrize2];
    }

    /// <summary>The (reward id, weight) pairs of one prize level.</summary>
    public IReadOnlyList<int[]> RewardsAt(int prizeLv) =>
        Own(Tables.RobotLotteryPrizeLvItem_One, Tables.RobotLotteryPrizeLvItem_Two)[prizeLv];

    private T Own<T>(T ofFirst, T ofSecond) => m_IsFirst ? ofFirst : ofSecond;

    private (int, int) Pair(string keyOfFirst, string keyOfSecond)
    {
        int[] values = GeneralSetting.Ints(Own(keyOfFirst, keyOfSecond));
        return (values[0], values[1]);
    }
}
