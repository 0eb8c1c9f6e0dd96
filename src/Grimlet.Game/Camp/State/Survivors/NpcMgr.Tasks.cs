using System.Globalization;

namespace Grimlet.Game;

// The tasks that survivors ask for.
public partial class NpcMgr
{
    private const int TipNothingToClaim = 3036;

    public NpcQuestItemDTO RandomQuest(string npcId) => RandomQuest(npcId, []);

    /// <summary>
    /// Draws a slot with a task of a kind that is not yet in the set, and adds the kind; without one, a slot with no task.
    /// </summary>
    public NpcQuestItemDTO RandomQuest(string npcId, HashSet<int> kindSet)
    {
        int[] offered = Tables.CampNpcConfig[npcId].dispatchTasks;
        var kinds = offered.FirstOrDefault() == 0 ? [] : offered.Where(kind => !kindSet.Contains(kind));
        var candidates = kinds.Where(Tables.CampTasksKindMap.ContainsKey).Select(kind => Tables.CampTasksKindMap[kind]).ToList();
        if (Draw(candidates, tasks => tasks[0].taskWeight) is not { } ofKind || Draw(ofKind, task => task.detailWeight) is not { } drawn)
            return new NpcQuestItemDTO(npcId);

        kindSet.Add(drawn.kind);
        return new NpcQuestItemDTO(npcId, drawn.id);
    }

    /// <summary>A running task whose progress starts from what the player already has.</summary>
    public NpcQuestItemDTO MakeNpcQuestItemDTO(string npcId, int npcQuestId) =>
        new(npcId, npcQuestId) { cur = FilterFactory.GetInstance().GetDefault(Tables.CampTasksConfig[npcQuestId].taskCondition) };

    /// <summary>Counts a progress event towards the survivors' tasks and the achievement chains.</summary>
    public void NpcQuestChange(float conditionType, double param1, double param2)
    {
        var filters = FilterFactory.GetInstance();
        var underWay = NpcQuestList.FindAll(slot => slot.state == NpcState.OnGoing);
        bool changed = false;
        foreach (var task in Tables.CampTaskConditonMap.GetValueOrDefault((int)conditionType, []))
        {
            double[] progress = [task.id, param1, param2];
            changed |= filters.FilterCampTask(task.taskCondition, progress);
            changed |= filters.FilterCampAchievement(task.taskCondition, progress);
        }

        if (!changed)
            return;

        SaveData();
        foreach (var slot in underWay.Where(slot => slot.state != NpcState.OnGoing))
            Events.Broadcast(MsgIds.TaskStateChanged, NpcQuestList.IndexOf(slot), slot.state);
    }

    public List<NpcQuestItemDTO> GetNpcQuestItemDTOListByQuestId(int questId) => NpcQuestList.FindAll(slot => slot.npcQuestId == questId);

    /// <summary>Pays the finished task of a slot; the rewards fly from the position.</summary>
    public void ReceiveQuestReward(int index, Vector3 position)
    {
        if (NpcQuestList.ElementAtOrDefault(index) is not { state: NpcState.UnReceived } slot)
        {
            Events.Broadcast(MsgIds.ShowGameTipsByID, TipNothingToClaim);
            return;
        }

        var task = Tables.CampTasksConfig[slot.npcQuestId];
        PayTask(slot, task, position);
        SaveData();
        Events.Broadcast(MsgIds.TaskStateChanged, index, slot.state);
        Events.Broadcast(MsgIds.UIFresh);
        if (task.taskWeight >= 1 && Misc.AddSurvivalBadgeTimes() is { } badges)
            ShowFlight(position, badges);
    }

    /// <summary>Hands the old woman the task that leads on from a guide step, after paying her finished one.</summary>
    public void CampStepEnd(int curStep)
    {
        int index = NpcQuestList.FindIndex(slot => slot.npcId == NpcIdOf(SpecialItemIdConstVal.NPC_OLDWOMAN));
        if (Tables.CampStepConfig.Get(curStep) is not { } step || index < 0)
            return;

        var oldWoman = NpcQuestList[index];
        CountWhatIsThere(oldWoman);
        if (oldWoman is { npcQuestId: >= 1, state: NpcState.UnReceived })
            ReceiveQuestReward(index, ICampPanel.Current?.GetOldWomanTaskNodeUiPos() ?? Vector3.Zero);

        var next = Tables.CampTasksConfig.Get(step.nextTaskId);
        oldWoman.npcQuestId = next?.id ?? NpcQuestItemDTO.NoTask;
        oldWoman.cur = 0;
        oldWoman.state = next is null ? NpcState.None : NpcState.OnGoing;
        CountWhatIsThere(oldWoman);

        Events.Broadcast(MsgIds.TaskStateChanged, index, oldWoman.state);
        SaveData();
        if (next is not null && curStep == CampNpcBehaviorMgr.RichGuidStep)
        {
            // Tasks have just opened: the first day's are drawn at once.
            AfterInit();
        }
    }

    /// <summary>Whether a goal of the story is met: by what the player has, or once by what was spent since.</summary>
    internal bool HasMet(CampTasksItem goal) =>
        GetNpcQuestItemDTOListByQuestId(goal.id) switch
        {
            // It stays on the board until it is paid. Survivors and finds are kept after that, but goods are not.
            [] when AsksForGoods(goal) => true,
            var slots => slots.Exists(slot => slot.state is NpcState.UnReceived or NpcState.Received)
                || FilterFactory.GetInstance().GetDefault(goal.taskCondition) >= goal.taskCondition[^1],
        };

    private static bool AsksForGoods(CampTasksItem goal) =>
        goal.taskCondition is [_, var itemId, _] && Tables.ItemData.Get((int)itemId) is { showtype: ItemTypeConstVal.NPC_AWARD };

    /// <summary>The player may have met a goal before it was set.</summary>
    private static void CountWhatIsThere(NpcQuestItemDTO slot)
    {
        if (Tables.CampTasksConfig.Get(slot.npcQuestId) is not { } task)
            return;

        slot.cur = Math.Max(slot.cur, FilterFactory.GetInstance().GetDefault(task.taskCondition));
        FinishIfReached(slot, task);
    }

    /// <summary>A new version of the game may ask for less than a task has counted already.</summary>
    private void FinishWhatWasEased()
    {
        foreach (var slot in NpcQuestList)
        {
            if (Tables.CampTasksConfig.Get(slot.npcQuestId) is { } task)
                FinishIfReached(slot, task);
        }
    }

    private static T? Draw<T>(List<T> entries, Func<T, int> weight) where T : class =>
        entries.ElementAtOrDefault(Rng.Weighted([.. entries.Select(weight)]));

    private List<ItemDTO> PayTask(NpcQuestItemDTO record, CampTasksItem task, Vector3 position)
    {
        var rewards = Inventory.DealItems(task.reward, BehaviorTypeConstVal.OPT_CAMP_RECEIVE_AWARD) ?? [];
        foreach (var reward in rewards)
        {
            if (reward.itemId == SpecialItemIdConstVal.GOLD)
                reward.num *= CampGoods.GoldFactor;

            reward.paramStr1 = SaveKey.Of(task.id);
            reward.paramStr2 = record.npcId;
            GrantFrom(position, reward);
        }

        record.state = NpcState.Received;
        if (task.fallHeart is [_, var extraDrops])
            GetRedHeartByIndex(record.lockRedHeartIndex)?.ForceAddDropDes(int.Parse(extraDrops, CultureInfo.InvariantCulture));

        return rewards;
    }
}
