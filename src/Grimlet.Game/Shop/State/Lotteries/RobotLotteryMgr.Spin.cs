/*
 * RobotLottery picks the kind of spin from the machine's saved counters, then fills a dictionary
 * of reward ids and prize levels, one entry per different symbol. LotteryDataToItem later turns
 * that dictionary into granted items, or pays out the jackpot when the state is Super7. The random
 * source is shared by the methods of a spin and is replaced at the start of each one.
 */
namespace Grimlet.Game;

// One spin: drawing its outcome and turning that into items. A prize level is the number of different symbols on the three reels.
public sealed partial class RobotLotteryMgr
{
    public const int ThreeAlike = 1;
    public const int Pair = 2;
    public const int AllDifferent = 3;

    private SpinRandom m_Random = new(0);

    /// <summary>
    /// Draws one outcome into <paramref name="lotteryData"/>, as reward ids with their prize levels. It changes nothing: on success the
    /// caller takes the price, then calls <see cref="AddLotteryCount"/> and <see cref="LotteryDataToItem"/>.
    /// </summary>
    public bool RobotLottery(
        out int prizeLv, out RobotLotteryState lotteryState, RobotLotteryIndex robotIndex, Dictionary<int, int> lotteryData)
    {
        // A failed spin can leave some symbols behind, so the caller's dictionary is emptied
        // before reuse.
        lotteryData.Clear();
        m_Random = new SpinRandom(Clock.Now.Second);
        lotteryState = DrawState(robotIndex);
        switch (lotteryState)
        {
            case RobotLotteryState.First:
                return RobotFirstLottery(robotIndex, out prizeLv, lotteryData);
            case RobotLotteryState.Floor:
                // The outcome reports level 0, yet the reward is stored as ThreeAlike, so
                // MakeReward still finds a valid ratio.
                prizeLv = 0;
                lotteryData[GetRules(robotIndex).FloorRewardId] = ThreeAlike;
                return true;
            case RobotLotteryState.Super7:
                // No reward id is stored; the amount comes from the machine's jackpot counter.
                prizeLv = ThreeAlike;
                return true;
            default:
                return RobotNormalLottery(robotIndex, out prizeLv, lotteryData);
        }
    }

    public bool RobotFirstLottery(RobotLotteryIndex index, out int prizeLv, Dictionary<int, int> lotteryData)
    {
        prizeLv = GetRules(index).FirstPrizeLevel;
        // The fixed reward goes in before the other reels are filled, so they cannot repeat its
        // symbol.
        lotteryData[GetRules(index).FirstRewardId] = prizeLv;
        return FillOtherReels(index, prizeLv, lotteryData);
    }

    public bool RobotNormalLottery(RobotLotteryIndex index, out int prizeLv, Dictionary<int, int> lotteryData)
    {
        prizeLv = GetPrizeLvByTotalCount(index);
        return AddReward(index, prizeLv, lotteryData) && FillOtherReels(index, prizeLv, lotteryData);
    }

    /// <summary>
    /// Weighted gives a zero-based index while levels start at 1, so index 0 means ThreeAlike.
    /// </summary>
    public int GetPrizeLvByTotalCount(RobotLotteryIndex index) => m_Random.Weighted(GetRules(index).LevelWeights()) + 1;

    /// <summary>Draws a reward of one prize level that this spin does not show yet; 0 when none is left.</summary>
    public int GetLotteryRewardIdByPrizeLv(RobotLotteryIndex index, int prizeLv, Dictionary<int, int> lotteryData)
    {
        // Each pair is a reward id and its weight. Symbols already drawn are left out, since a
        // repeat would change the prize level.
        int[][] candidates = GetRules(index).RewardsAt(prizeLv).Where(pair => !lotteryData.ContainsKey(pair[0])).ToArray();
        int drawn = m_Random.Weighted(Array.ConvertAll(candidates, pair => pair[1]));
        if (drawn < 0)
        {
            Log.Error($"{index} prizeLv {prizeLv} 抽奖失败");
            return 0;
        }

        return candidates[drawn][0];
    }

    /// <summary>Grants an outcome and returns what to show for it.</summary>
    public List<ItemDTO> LotteryDataToItem(RobotLotteryIndex index, RobotLotteryState state, Dictionary<int, int> lotteryData)
    {
        var machine = GetRobotLotteryItem(index);
        var rules = GetRules(index);
        if (state == RobotLotteryState.Super7)
            return [PayJackpot(machine)];

        List<ItemDTO> shown = [];
        var won = lotteryData.Select(drawn => MakeReward(rules, drawn.Key, drawn.Value)).ToList();
        // Once the robot is exchanged, its chips feed the jackpot instead of the inventory: 3
        // chips at 2 per chip add 6. They are still returned for display. FindAll makes a separate
        // list, so removing from won inside the loop is allowed.
        foreach (var chips in won.FindAll(item => machine.m_IsExchange == 1 && item.itemId == rules.ChipItemId))
        {
            machine.m_DiamondCount += chips.num * rules.JackpotPerChip;
            SaveData();
            won.Remove(chips);
            shown.Add(chips);
        }

        Inventory.AddItem(won);
        return [.. shown, .. Arrivals.AsReceived(won)];
    }

    private static ItemDTO MakeReward(RobotMachineRules rules, int rewardId, int prizeLv)
    {
        var row = Tables.RobotLottery_reward[rewardId];
        // Levels start at 1 and the ratios at index 0, hence the minus one.
        var reward = new ItemDTO(row.itemId, rules.AmountRatios[prizeLv - 1] * row.number, BehaviorTypeConstVal.ROBOTLOTTERYREWARD);
        // Gold is configured as a multiple of the current normal pass's total gold, so that pass
        // must exist here.
        if (reward.itemId == SpecialItemIdConstVal.GOLD)
            reward.num *= Passes.GetCurNormalPassItem()!.totalGold;

        return reward;
    }

    private RobotLotteryState DrawState(RobotLotteryIndex index)
    {
        var machine = GetRobotLotteryItem(index);
        var rules = GetRules(index);
        // Tested first, so an unspun machine gets its fixed outcome whatever its other counters
        // say.
        if (machine.m_IsFirst == 0)
            return RobotLotteryState.First;

        if (machine.m_IsExchange == 1)
            return m_Random.Next(100) < rules.JackpotPercent ? RobotLotteryState.Super7 : RobotLotteryState.Normal;

        // The spin being drawn counts too: with FloorSpin 50 the floor is due from a stored total
        // of 49, and stays due until enough chips are held.
        bool floorIsDue = machine.m_TotalLotteryCount + 1 >= rules.FloorSpin && ChipsHeld(rules) < rules.ChipsForRobot;
        return floorIsDue ? RobotLotteryState.Floor : RobotLotteryState.Normal;
    }

    /// <summary>Adds single symbols until the spin shows as many different ones as its prize level.</summary>
    private bool FillOtherReels(RobotLotteryIndex index, int prizeLv, Dictionary<int, int> lotteryData)
    {
        // A Pair starts with one symbol and gains one more; ThreeAlike needs none. Added symbols
        // are stored as AllDifferent, so each is paid at that level's ratio.
        while (lotteryData.Count < prizeLv)
        {
            if (!AddReward(index, AllDifferent, lotteryData))
                return false;
        }

        return true;
    }

    private bool AddReward(RobotLotteryIndex index, int prizeLv, Dictionary<int, int> lotteryData)
    {
        int rewardId = GetLotteryRewardIdByPrizeLv(index, prizeLv, lotteryData);
        // Id 0 means nothing could be drawn, and ends the spin as failed.
        return rewardId != 0 && lotteryData.TryAdd(rewardId, prizeLv);
    }

    private ItemDTO PayJackpot(RobotLotteryItem machine)
    {
        // Copies the amount before the counter is zeroed, so the returned item still shows what
        // was paid.
        var jackpot = new ItemDTO(SpecialItemIdConstVal.VEX, machine.m_DiamondCount, BehaviorTypeConstVal.ROBOTLOTTERYREWARD);
        Inventory.AddItem(jackpot);
        machine.m_DiamondCount = 0;
        SaveData();
        return jackpot;
    }
}
