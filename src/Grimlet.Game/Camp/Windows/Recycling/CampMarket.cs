using static Grimlet.Game.FilterTypeConstVal;

namespace Grimlet.Game;

/// <summary>Sells camp materials for gold.</summary>
internal static class CampMarket
{
    /// <summary>How many coins fly after a sale, whatever it paid.</summary>
    public const int CoinsInFlight = 20;

    public static IEnumerable<CampRecycleItem> HeldMaterials => Tables.CampRecycleConfig.items.Where(row => Inventory.GetItem(row.id) > 0);

    public static double ValueOf(CampRecycleItem material, double count) => CampGoods.GoldFactor * (count * material.price);

    /// <summary>Pays for a count. The amount taken differs when a holding with a fraction is sold whole.</summary>
    public static void Sell(CampRecycleItem material, double count, double taken)
    {
        if (Inventory.ReduceItem(new ItemDTO(material.id, taken, BehaviorTypeConstVal.OPT_EXCHANGE_REDUCE_ITEM)))
        {
            Inventory.AddItem(
                new ItemDTO(SpecialItemIdConstVal.GOLD, ValueOf(material, count), BehaviorTypeConstVal.OPT_EXCHANGE_ADD_COIN));
        }
    }

    /// <summary>The whole units of each material that the camp can spare.</summary>
    public static List<(CampRecycleItem Material, int Count)> Spares() =>
    [
        .. HeldMaterials
            .Select(row => (Material: row, Count: (int)(Inventory.GetItem(row.id) - Reserve(row.id))))
            .Where(spare => spare.Count >= 1),
    ];

    /// <summary>How much of a material the camp needs for upkeep, tasks, goals and due repairs.</summary>
    public static double Reserve(int itemId) => UpkeepReserve(itemId) + TaskReserve(itemId) + RepairReserve(itemId);

    private static double UpkeepReserve(int itemId) =>
        GeneralSetting.Double(GeneralConfigConstVal.CAMP_NPC_MAX_STORE_DAY) * CampGoods.DailyUpkeep().GetValueOrDefault(itemId);

    private static double TaskReserve(int itemId) => Survivors.NpcQuestList.Concat(Survivors.AchievementMap.Values)
        .Where(slot => slot.state is NpcState.OnGoing or NpcState.UnReceived)
        .Select(slot => Tables.CampTasksConfig.Get(slot.npcQuestId)?.taskCondition)
        .Sum(condition => condition is [GET_ITEM or CUR_ITEM_NUM, var wanted, var count] && (int)wanted == itemId ? count : 0);

    private static double RepairReserve(int itemId) => Camp.DueRepairs.Where(cost => cost.ItemId == itemId).Sum(cost => cost.Count);
}
