namespace Grimlet.Game;

/// <summary>
/// The camp's population: who is owned, who stands in the camp, their tasks and drops, the camp buffs and the guard's gold.
/// </summary>
public partial class NpcMgr : BaseDataMgr<NpcDTO>
{
    public NpcMgr() => OnInit();

    public List<NpcQuestItemDTO> NpcQuestList { get => m_Data.npcQuestList; set => Store(ref m_Data.npcQuestList, value); }

    public double LastFreshTime { get => m_Data.lastFreshTime; set => Store(ref m_Data.lastFreshTime, value); }

    public double OpenCampTime { get => m_Data.OpenCampTime; set => Store(ref m_Data.OpenCampTime, value); }

    public Dictionary<string, ItemDTO> NpcMap { get => m_Data.npcMap; set => Store(ref m_Data.npcMap, value); }

    public Dictionary<string, ItemDTO> NpcAwardMap { get => m_Data.npcAwardMap; set => Store(ref m_Data.npcAwardMap, value); }

    public Dictionary<string, int> CampShopTimesMap { get => m_Data.CampShopTimesMap; set => Store(ref m_Data.CampShopTimesMap, value); }

    public Dictionary<string, SkillItemDTO> CampBuffMap { get => m_Data.campBuffMap; set => Store(ref m_Data.campBuffMap, value); }

    public int CampShowLevel { get => m_Data.campShowLevel; set => Store(ref m_Data.campShowLevel, value); }

    public Dictionary<string, NpcQuestItemDTO> AchievementMap
    {
        get => m_Data.achievementMap;
        set => Store(ref m_Data.achievementMap, value);
    }

    public static bool IsWorker(string npcId) => npcId is SpecialItemIdConstVal.NPC_WORKER_STR or SpecialItemIdConstVal.NPC_WORKER01_STR;

    public override void OnInit()
    {
        Init("npc");
        m_Data ??= new NpcDTO();
    }

    /// <summary>The start-up step; the first one of a camp day redraws the slots and their tasks.</summary>
    public void AfterInit()
    {
        FinishWhatWasEased();
        if (CampDay.HasTurnedSince(LastFreshTime))
            Fresh(true);
        else if (NpcQuestList.Count > 0 && Records.Count == 0)
            ResetRedHeartInfo(true);

        FreshCampShopTimes();
        InitCampBuff(false);
        ResetNpcAtkLevel();
        SaveData();
    }

    /// <summary>Catches up on the drops, finds and meals since the last look at the camp.</summary>
    public void FreshCampInfo()
    {
        FreshDropRedHeartInfo();
        FreshWorkerDropInfo();
        FreshConsume();
        SaveData();
    }

    /// <summary>Gives every shop row a counter; a good that the player holds counts as bought once. Does not save.</summary>
    public void FreshCampShopTimes()
    {
        var goods = Tables.CampShopConfig.items;
        foreach (string key in CampShopTimesMap.Keys.Except(goods.Select(good => SaveKey.Of(good.id))).ToList())
            CampShopTimesMap.Remove(key);

        foreach (var good in goods)
        {
            CampShopTimesMap.TryAdd(SaveKey.Of(good.id), 0);
            if (Tables.ItemData.Get(good.propId) is not null && Inventory.GetItem(good.propId) > 0)
                CampShopTimesMap[SaveKey.Of(good.id)] = 1;
        }
    }

    public int CalCampLevel() => Tables.GetCampLevel(GetTotalNum(false));

    /// <summary>The number of survivors: all of them when <paramref name="ignore"/> is set, else without the story survivors.</summary>
    public int GetTotalNum(bool ignore) => (int)(ignore ? NpcMap.Values : OrdinarySurvivors()).Sum(owned => owned.num);

    public ItemDTO? GetNpc(int itemId) => NpcMap.GetValueOrDefault(SaveKey.Of(itemId));

    public ItemDTO? GetNpcAward(int itemId) => NpcAwardMap.GetValueOrDefault(SaveKey.Of(itemId));

    public void AddNewNpcCount(double count) => m_Data.newAddNpcCount += Math.Max(0, count);

    public double GetNewNpcAddCount() => m_Data.newAddNpcCount;

    public void ResetNpcAddCount() => Store(ref m_Data.newAddNpcCount, 0);

    public void SetShowBoyNpc(bool state) => Store(ref m_Data.showBoyNpc, state);

    public bool GetShowBoyNpcState() => m_Data.showBoyNpc;

    /// <summary>Starts the guard's first watch. Does not save.</summary>
    public void FirstEnterFresh() => m_Data.FirstEnterFresh();

    /// <summary>Whether the guard has gathered enough gold to offer a video for it.</summary>
    public bool GetReachVideo() => m_Data.GetPassedHalfTime();

    public int GetSecondsToVideo() => (int)Math.Ceiling(m_Data.SecondsToVideo());

    public double GetGuardRewardCount() => m_Data.GetGuardCurDataRewardCount();

    /// <summary>Collects the guard's gold for the caller to grant; null when there is none.</summary>
    public ItemDTO? GetGuardRewardItemDTO()
    {
        double gold = m_Data.AddGuardReward();
        if (gold <= 0)
            return null;

        SaveData();
        return new ItemDTO(SpecialItemIdConstVal.GOLD, gold, BehaviorTypeConstVal.OPT_GUARD_GENERATE_COIN);
    }

    /// <summary>Collects and grants the guard's gold, and returns the amount.</summary>
    public double AddGuardReward(Vector3 position)
    {
        if (GetGuardRewardItemDTO() is not { } reward)
            return 0;

        double gold = reward.num;
        GrantFrom(position, reward);
        return gold;
    }

    internal static bool StepFinished(int step) => Managers.GetCampGuidMgr().GetStepFinished(step);

    private static bool IsUnique(string npcId) => Tables.CampNpcConfig.Get(npcId)?.notFresh == 1;

    private static string NpcIdOf(int itemId) => Tables.ItemData[itemId].name;

    private static void ShowFlight(Vector3 position, ItemDTO item) =>
        Events.Broadcast(MsgIds.ShowRewardGetEffect, item.itemId, item.num, position);

    private static void GrantFrom(Vector3 position, ItemDTO item)
    {
        ShowFlight(position, item);
        Inventory.AddItem(item);
    }

    protected override void Repair()
    {
        NpcQuestList.RemoveAll(slot => Tables.CampNpcConfig.Get(slot.npcId) is null);
        foreach (var (key, owned) in NpcMap)
        {
            owned.num = Math.Clamp(owned.num, 0, MostOfAKind);
            if (Tables.ItemData.Get(owned.itemId) is null)
                NpcMap.Remove(key);
        }

        Records.ForEach(record => record.MergeData());
        m_Data.leftAdHeart = Math.Min(m_Data.leftAdHeart, NpcRedHeartItemDTO.MostDrops);
    }

    /// <summary>Takes an amount, or as much of it as the player holds.</summary>
    private static void TakeUpTo(int itemId, double amount, int reason)
    {
        double payable = Math.Min(amount, Inventory.GetItem(itemId));
        if (payable > 0)
            Inventory.ReduceItem(new ItemDTO(itemId, payable, reason));
    }

    private static void PlayDialogue(int dialogueId, Action? onClosed = null)
    {
        if (ICampPanel.Current is { } panel && dialogueId > 0)
        {
            panel.PlayDialogue(dialogueId, onClosed);
            return;
        }

        onClosed?.Invoke();
    }

    private IEnumerable<ItemDTO> OrdinarySurvivors() => NpcMap.Values.Where(owned => !IsUnique(NpcIdOf(owned.itemId)));

    private int OwnedCount(string npcId) => Tables.GetItemDataByName(npcId) is { } item ? (int)(GetNpc(item.id)?.num ?? 0) : 0;
}
