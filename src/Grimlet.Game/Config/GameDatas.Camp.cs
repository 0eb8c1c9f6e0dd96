namespace Grimlet.Game;

public sealed partial class GameDatas
{
    /// <summary>The story survivors.</summary>
    public List<CampNpcItem> NotFreshNpcList { get; private set; } = [];

    public Dictionary<int, List<CampTasksItem>> CampTasksKindMap { get; private set; } = [];

    /// <summary>The camp's tasks by the type of their condition.</summary>
    public Dictionary<int, List<CampTasksItem>> CampTaskConditonMap { get; private set; } = [];

    /// <summary>The lower and upper bound of the population, a pair for each camp level.</summary>
    public int[] NpcMax { get; private set; } = [];

    /// <summary>The bounds of the number of survivors shown, a pair for each camp level.</summary>
    public int[] NpcShowMax { get; private set; } = [];

    /// <summary>The bounds of the number of tasks, a pair for each camp level.</summary>
    public int[] NpcTaskMax { get; private set; } = [];

    public CampBuffItem? GetCampBuffById(string id) => Array.Find(CampBuffConfig.items, buff => buff.id == id);

    /// <summary>The camp level, from 1, that a population reaches.</summary>
    public int GetCampLevel(int npcNum)
    {
        int levels = NpcMax.Length / 2;
        for (int level = 1; level <= levels; level++)
        {
            bool reached = npcNum >= NpcMax[2 * level - 2];
            if (reached ? npcNum < NpcMax[2 * level - 1] : level == 1)
                return level;
        }

        return levels;
    }

    /// <summary>The factor by which the player's badges raise the guard's gold.</summary>
    public float GetCampCoinInc()
    {
        var owned = CampBadgeConfig.items.Where(badge => GameItemFactory.GetInstance().GetItem(badge.id) > 0);
        return (100 + owned.Sum(badge => badge.coinInc)) / 100f;
    }

    private void IndexCamp()
    {
        NotFreshNpcList = [.. CampNpcConfig.items.Where(npc => npc.notFresh == 1)];
        CampTasksKindMap = Group(CampTasksConfig.items, task => task.kind);
        CampTaskConditonMap = Group(CampTasksConfig.items, task => ConditionType(task.taskCondition));
        NpcMax = Setting(GeneralConfigConstVal.CAMP_MAX_NUM).Ints();
        NpcShowMax = Setting(GeneralConfigConstVal.CAMP_MAX_SHOW_NUM).Ints();
        NpcTaskMax = Setting(GeneralConfigConstVal.CAMP_MAX_TASK_NUM).Ints();
    }
}
