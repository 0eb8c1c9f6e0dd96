namespace Grimlet.Game;

/// <summary>How the camp's windows name, count and value goods.</summary>
internal static class CampGoods
{
    /// <summary>What one gold of a camp table is worth at the player's level.</summary>
    public static double GoldFactor => Tables.GoldParamsConfig[Managers.GetBaseAttrMgr().GetLevel()].coinParams;

    /// <summary>What the camp uses in a day, by item id.</summary>
    public static SortedDictionary<int, double> DailyUpkeep()
    {
        var upkeep = new SortedDictionary<int, double>();
        foreach (double[] pair in GeneralSetting.Doubles(GeneralConfigConstVal.CAMP_NPC_DAY_COST).Chunk(2))
            upkeep[(int)pair[0]] = pair[1] * Survivors.Eaters;
        return upkeep;
    }

    /// <summary>What a task asks the player to do.</summary>
    public static string Goal(CampTasksItem task) => task.taskCondition switch
    {
        [FilterTypeConstVal.GET_ITEM or FilterTypeConstVal.CUR_ITEM_NUM, var itemId, ..] =>
            PassSerials.WithLevel(Tip.Text(task.describe, Tip.ItemName((int)itemId)), Passes.LevelThatFinds((int)itemId)),
        _ => Tip.Text(task.describe),
    };

    public static string PictureOf(int itemId) => Tables.ItemData[itemId].image_grow;

    /// <summary>Upkeep leaves fractions, which the windows round half up.</summary>
    public static double Rounded(double amount) => Math.Floor(amount + 0.5);
}
