namespace Grimlet.Game;

// The achievement chains: each walks through the tasks of one kind, with a dialogue before and after a step.
public partial class NpcMgr
{
    private const int TaskIdsPerChain = 100;
    private const int TipGoalReached = 133038;

    private static readonly SpecialAchievement[] s_buildings =
        [SpecialAchievement.ACHIEVEMENT_SLIDER, SpecialAchievement.ACHIEVEMENT_MOVIE, SpecialAchievement.ACHIEVEMENT_ROBORTARM];

    public NpcQuestItemDTO? GetAchievementById(int id) => AchievementMap.Values.FirstOrDefault(chain => chain.npcQuestId == id);

    /// <summary>Whether the achievement step that puts up a building has been taken.</summary>
    public bool IsShowBuilding(SpecialAchievement sa)
    {
        int kind = (int)sa / TaskIdsPerChain;
        if (sa == SpecialAchievement.ACHIEVEMENT_CLOTH || !AchievementMap.TryGetValue(SaveKey.Of(kind), out var chain))
            return false;

        var steps = StepsOf(kind);
        int ahead = steps.FindIndex(step => step.id == chain.npcQuestId) - steps.FindIndex(step => step.id == (int)sa);
        return ahead > 0 || (ahead == 0 && chain.state == NpcState.Received);
    }

    /// <summary>Whether the player puts up a building when he takes the reward, and pays its materials.</summary>
    public static bool IsBuilding(CampTasksItem task) => s_buildings.Contains((SpecialAchievement)task.id);

    /// <summary>The chain of a row, created when missing and moved on when its step has been taken.</summary>
    public NpcQuestItemDTO CheckAchievement(CampAchievementItem row)
    {
        if (!AchievementMap.TryGetValue(SaveKey.Of(row.type), out var chain))
            AchievementMap[SaveKey.Of(row.type)] = chain = new NpcQuestItemDTO();

        var steps = StepsOf(row.type);
        int current = steps.FindIndex(step => step.id == chain.npcQuestId);
        if (current >= 0 && chain.state != NpcState.Received)
        {
            FinishIfReached(chain, steps[current]);
            return chain;
        }

        if (steps.ElementAtOrDefault(current + 1) is not { } next)
            return chain;

        if (current < 0 || !next.taskCondition.SequenceEqual(steps[current].taskCondition))
            chain.cur = FilterFactory.GetInstance().GetDefault(next.taskCondition);

        chain.npcQuestId = next.id;
        chain.state = AchievementInitState(next);
        FinishIfReached(chain, next);
        SaveData();
        return chain;
    }

    /// <summary>Starts the steps whose time has come. Stops at the first with a dialogue, and returns the action that plays it.</summary>
    public Action? CheckAchievement()
    {
        foreach (var row in Tables.CampAchievement.items)
        {
            var chain = CheckAchievement(row);
            if (chain.state != NpcState.None || Tables.CampTasksConfig.Get(chain.npcQuestId) is not { } task || !MayStart(task))
                continue;

            chain.state = NpcState.OnGoing;
            FinishIfReached(chain, task);
            SaveData();
            if (task.startDialogue > 0)
                return () => PlayDialogue(task.startDialogue, chain.state == NpcState.UnReceived ? () => ReceiveAtOldWoman(chain) : null);
        }

        return null;
    }

    /// <summary>A step waits while its start condition fails, or until its opening dialogue can be played.</summary>
    public int AchievementInitState(CampTasksItem task)
    {
        bool startsAtOnce = task.startCondition.Length == 0 || (MayStart(task) && Tables.DialogueConfig.Get(task.startDialogue) is null);
        return startsAtOnce ? NpcState.OnGoing : NpcState.None;
    }

    /// <summary>The first chain whose reward waits, once the guide has introduced achievements.</summary>
    public NpcQuestItemDTO? CheckAchieve() => StepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep)
        ? AchievementMap.Values.FirstOrDefault(chain => chain.state == NpcState.UnReceived)
        : null;

    /// <summary>Pays a chain's finished step and moves the chain on. A costume among the rewards is put on.</summary>
    public List<ItemDTO> ReceiveAchievementReward(NpcQuestItemDTO chain, Vector3 position)
    {
        if (chain.state != NpcState.UnReceived)
        {
            Events.Broadcast(MsgIds.ShowGameTipsByID, TipNothingToClaim);
            return [];
        }

        var task = Tables.CampTasksConfig[chain.npcQuestId];
        var rewards = PayTask(chain, task, position);
        if (ChainRowOf(task) is { } row)
            CheckAchievement(row);

        SaveData();
        if (rewards.FindLast(reward => Tables.ItemData[reward.itemId].showtype == ItemTypeConstVal.SKIN) is { } skin)
        {
            Misc.CurSkin = skin.itemId;
            Events.Broadcast(MsgIds.SkinChange);
        }

        Events.Broadcast(MsgIds.UIFresh);
        return rewards;
    }

    /// <summary>Pays a chain's finished step with its closing dialogue, after which its costume is shown or its building goes up.</summary>
    public void CheckReceiveAchieve(NpcQuestItemDTO chain, Vector3 position)
    {
        if (chain.state != NpcState.UnReceived || Tables.CampTasksConfig.Get(chain.npcQuestId) is not { } task || ChainRowOf(task) is null)
            return;

        var rewards = ReceiveAchievementReward(chain, position);
        Action? afterDialogue = null;
        switch ((SpecialAchievement)task.id)
        {
            case SpecialAchievement.ACHIEVEMENT_CLOTH:
                afterDialogue = () => Panels.OpenPanel(Wndid.CampGetClothUI, rewards[0]);
                break;
            case SpecialAchievement.ACHIEVEMENT_SLIDER:
                Camp.CampSliderActStart();
                PayBuilding(task, BehaviorTypeConstVal.CAMP_REPAIR_SLIDER);
                afterDialogue = () => Camp.BuildSlider(task.endDialogue[1]);
                break;
            case SpecialAchievement.ACHIEVEMENT_MOVIE:
                Camp.CampMovieActStart();
                PayBuilding(task, BehaviorTypeConstVal.CAMP_REPAIR_MOVIE);
                afterDialogue = () => Camp.BuildMovie(task.endDialogue[1]);
                break;
            case SpecialAchievement.ACHIEVEMENT_ROBORTARM:
                PayBuilding(task, BehaviorTypeConstVal.OPT_CAMP_ROBORT_ARM);
                afterDialogue = () => Camp.BuildRobotArm(task.endDialogue[1]);
                break;
            default:
                FloatingTip.Show(Tip.Text(TipGoalReached, CampGoods.Goal(task), Tip.ItemName(rewards[0].itemId), rewards[0].num));
                break;
        }

        PlayDialogue(task.endDialogue.FirstOrDefault(), afterDialogue);
    }

    private static List<CampTasksItem> StepsOf(int kind)
    {
        var steps = Tables.CampTasksKindMap.GetValueOrDefault(kind, []);
        return steps is [{ startCondition.Length: > 0 }, ..] ? [.. steps.OrderBy(step => step.startCondition.LastOrDefault())] : steps;
    }

    private static CampAchievementItem? ChainRowOf(CampTasksItem task) =>
        Array.Find(Tables.CampAchievement.items, row => row.type == task.kind);

    private static bool MayStart(CampTasksItem task) =>
        task.startCondition.Length == 0 || FilterFactory.GetInstance().Filter(task.startCondition);

    /// <summary>No event completes a step that was met before it opened.</summary>
    private static void FinishIfReached(NpcQuestItemDTO chain, CampTasksItem task)
    {
        if (chain.state == NpcState.OnGoing && task.taskCondition is [.., var target] && chain.cur >= target)
            chain.state = NpcState.UnReceived;
    }

    /// <summary>
    /// The materials that the step asked the player to gather go into the building. It counts as built from now on, whether the dialogue is
    /// heard out or not.
    /// </summary>
    private static void PayBuilding(CampTasksItem task, int reason) =>
        TakeUpTo((int)task.taskCondition[1], task.taskCondition[2], reason);

    private void ReceiveAtOldWoman(NpcQuestItemDTO chain) =>
        CheckReceiveAchieve(chain, ICampPanel.Current?.GetOldWomanTaskNodeUiPos() ?? Vector3.Zero);
}
