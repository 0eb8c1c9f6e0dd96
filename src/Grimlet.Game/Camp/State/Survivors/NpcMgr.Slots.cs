namespace Grimlet.Game;

// Which of the owned survivors stand in the camp.
public partial class NpcMgr
{
    private static bool TasksAreOpen => StepFinished(CampNpcBehaviorMgr.RichGuidStep);

    public bool NpcQuestListContainNpcId(string npcId) => NpcQuestList.Exists(slot => slot.npcId == npcId);

    /// <summary>Adds the slots that are missing. With <paramref name="task"/>, once tasks are open, draws the day's slots afresh.</summary>
    public void Fresh(bool task)
    {
        if (task && TasksAreOpen)
        {
            // Only a story survivor's running task lasts through the night, and the story's own, whose reward comes once, until it is paid.
            m_Data.npcQuestList =
            [
                .. NpcQuestList
                    .Where(slot => IsUnique(slot.npcId) && OwnedCount(slot.npcId) != 0)
                    .Select(slot => slot.state == NpcState.OnGoing || IsUnpaidStoryTask(slot) ? slot : RandomQuest(slot.npcId)),
            ];
            m_Data.lastFreshTime = NowMills;
        }

        foreach (var npc in Tables.NotFreshNpcList.Where(npc => OwnedCount(npc.id) > 0 && !NpcQuestListContainNpcId(npc.id)))
            NpcQuestList.Add(TasksAreOpen ? RandomQuest(npc.id) : new NpcQuestItemDTO(npc.id));

        ResetShowNumAndRedHeart(task);
    }

    public void ResetShowNumAndRedHeart(bool task)
    {
        ResetShowNum(task);
        ResetRedHeartInfo(task);
    }

    /// <summary>Pairs every slot with a drop record and saves. With <paramref name="task"/>, all pairs are made anew.</summary>
    public void ResetRedHeartInfo(bool task)
    {
        if (task)
            CullFrozenData();

        GenerateRedHeardInfo(task);
        RefreshQuestInfo(task);
        SaveData();
    }

    /// <summary>Shares the camp's places and tasks among the kinds of ordinary survivor by their numbers. Does not save.</summary>
    public void ResetShowNum(bool task)
    {
        int total = GetTotalNum(false);
        if (total < Tables.NpcMax[0])
            return;

        int level = Tables.GetCampLevel(total);
        total = Math.Min(total, Tables.NpcMax[^1]);
        int places = Interpolate(total, level, Tables.NpcMax, Tables.NpcShowMax);
        int tasks = Interpolate(places, level, Tables.NpcShowMax, Tables.NpcTaskMax);
        var (placesLeft, tasksLeft) = (places, tasks);
        var usedKinds = new HashSet<int>();

        foreach (var npc in Tables.CampNpcConfig.items.Where(npc => npc.notFresh != 1 && OwnedCount(npc.id) != 0))
        {
            int shown = Math.Min(Share(places, OwnedCount(npc.id), total), placesLeft);
            int tasked = Math.Min(Share(tasks, shown, places), tasksLeft);
            placesLeft -= shown;
            tasksLeft -= tasked;
            for (int number = NpcQuestList.Count(slot => slot.npcId == npc.id); number < shown; number++)
                NpcQuestList.Add(number < tasked && task && TasksAreOpen ? RandomQuest(npc.id, usedKinds) : new NpcQuestItemDTO(npc.id));
        }
    }

    private static bool IsUnpaidStoryTask(NpcQuestItemDTO slot) =>
        slot.state == NpcState.UnReceived && Array.Exists(Tables.CampStepConfig.items, step => step.nextTaskId == slot.npcQuestId);

    /// <summary>Maps a count from one list's bounds for a camp level onto another's; a fraction of one counts as one.</summary>
    private static int Interpolate(int count, int level, int[] from, int[] to)
    {
        var (low, high) = (2 * level - 2, 2 * level - 1);
        float ratio = (float)(to[high] - to[low]) / (from[high] - from[low]);
        float value = to[low] + ratio * (count - from[low]);
        return value is > 0 and < 1 ? 1 : (int)MathF.Floor(value);
    }

    private static int Share(int amount, int part, int whole) => Math.Max(1, amount * part / Math.Max(1, whole));
}
