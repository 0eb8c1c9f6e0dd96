namespace Grimlet.Game;

/// <summary>The draw of the new-gun lottery.</summary>
public static class LotteryDraw
{
    /// <summary>Draws among the prizes of a round, from 1, that have not been won; 0 when none is left.</summary>
    public static int PrizeId(int round, Func<int, bool> isWon, Func<IReadOnlyList<int>, int> drawWeighted)
    {
        int[][] candidates = [.. (Tables.Lottery_data.Get(round)?.lotteryProbability ?? []).Chunk(2).Where(pair => !isWon(pair[0]))];
        return candidates.ElementAtOrDefault(drawWeighted(Array.ConvertAll(candidates, pair => pair[1])))?[0] ?? 0;
    }

    public static ItemDTO PrizeOf(Lottery_contentItem content) =>
        new(content.lotteryItemNumber[0], content.lotteryItemNumber[1], BehaviorTypeConstVal.OPT_LOTTERY_REWARD);

    /// <summary>
    /// Makes the player's next draw, records it, and returns what he has received; nothing, with an error, when the tables have no prize for it.
    /// </summary>
    public static List<ItemDTO> Grant()
    {
        var lottery = Managers.GetLotteryMgr();
        int count = lottery.GetData().m_LotteryCount;
        int id = PrizeId(count + 1, lottery.IsAcquireId, Rng.Weighted);
        if (Tables.Lottery_content.Get(id) is not { } content)
        {
            Log.Error(id < 1 ? $"抽奖错误 {count}" : $"{id} 抽奖错误 {count}");
            return [];
        }

        var prize = PrizeOf(content);
        Inventory.AddItem(prize);
        lottery.AddRecordId(id);
        return Arrivals.AsReceived([prize]);
    }
}
