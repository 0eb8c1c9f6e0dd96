namespace Grimlet.Game;

// What the survivors drop, dig up and eat.
public partial class NpcMgr
{
    /// <summary>How many survivors live off the camp's stock; in a large camp the others look after themselves.</summary>
    public int Eaters => Records.Count;

    /// <summary>Whether most survivors drop nothing more until the player has swept up.</summary>
    public bool GroundIsFull => Records.Count(record => record.IsFull(SecondsOfDrops)) > Records.Count / 2;

    /// <summary>So that the player hears of a full ground once, and not at every visit.</summary>
    public bool ToldOfFullGround { get; set; }

    /// <summary>How much the survivors have dropped that waits to be picked. What the boy has dropped shows only while he is there.</summary>
    public int DropsLyingAbout => NpcQuestList
        .Where(slot => slot.npcId != GameConstVal.Npc_Boy || GetShowBoyNpcState())
        .Sum(slot => GetRedHeartByIndex(slot.lockRedHeartIndex)?.curDropResNum ?? 0);

    private static int SecondsOfDrops => GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_FALL_TOTAL_TIME);

    private List<NpcRedHeartItemDTO> Records => m_Data.npcRedHeartList;

    public NpcRedHeartItemDTO? GetRedHeartByIndex(int index) => Records.ElementAtOrDefault(index);

    /// <summary>Gives each kind of survivor as many records as slots. With <paramref name="task"/>, first undoes all pairs.</summary>
    public void GenerateRedHeardInfo(bool task)
    {
        if (task)
            Records.ForEach(record => record.HasFocusOn = record.WorkerHasFocusOn = false);

        var spare = Records.CountBy(record => record.npcId).ToDictionary();
        foreach (var slot in NpcQuestList)
        {
            spare[slot.npcId] = spare.GetValueOrDefault(slot.npcId) - 1;
            if (spare[slot.npcId] < 0)
                Records.Add(new NpcRedHeartItemDTO(slot.npcId));
        }
    }

    /// <summary>Pairs each unpaired slot with the fullest free record of its survivor, and freezes the records left over.</summary>
    public void RefreshQuestInfo(bool task)
    {
        foreach (var slot in NpcQuestList)
        {
            if (task)
                slot.lockRedHeartIndex = slot.lockWorkerIndex = NpcQuestItemDTO.Unpaired;

            Pair(slot);
        }

        foreach (var record in Records)
        {
            record.CheckDropHeartRrozen();
            record.CheckWorkerRrozenStae();
        }
    }

    public void CullFrozenData() => Records.RemoveAll(record => record.HasFrozen && record.WorkerHasFrozen);

    public void FreshDropRedHeartInfo()
    {
        if (StepFinished(CampNpcBehaviorMgr.Worker01Step))
        {
            Records.ForEach(DtFreshDropRedHeartInfo);
            Events.Broadcast(MsgIds.CampRedTips);
        }
    }

    public void DtFreshDropRedHeartInfo(NpcRedHeartItemDTO record) => record.FreshNpcDropRes(SecondsOfDrops);

    /// <summary>Gives a slot one extra drop; false when it cannot take any.</summary>
    public bool ForceAddHeart(NpcQuestItemDTO slot) => GetRedHeartByIndex(slot.lockRedHeartIndex)?.ForceAddDropDes(1) ?? false;

    /// <summary>Deals extra drops round the survivors, one each for at most so many rounds, and saves.</summary>
    public void SpreadHearts(int hearts, int rounds)
    {
        foreach (var slot in Enumerable.Repeat(NpcQuestList, rounds).SelectMany(slots => slots))
        {
            if (hearts > 0 && ForceAddHeart(slot))
                hearts--;
        }

        SaveData();
    }

    /// <summary>Grants picked drops: for each item id, the record of every single pick.</summary>
    public void PickHeartImp(IReadOnlyDictionary<int, List<NpcRedHeartItemDTO>> picks, bool saveData)
    {
        foreach (var (itemId, records) in picks)
        {
            int count = records.Sum(record => record.PickUpDropRes(SaveKey.Of(itemId), 1));
            if (count > 0)
                Inventory.AddItem(new ItemDTO(itemId, count, BehaviorTypeConstVal.OPT_CAMP_PICKUP_NPC_RES));
        }

        if (saveData)
            SaveData();
    }

    public void FreshWorkerDropInfo() => Records.ForEach(record => record.FreshWorkerState());

    /// <summary>Collects the premium currency of a worker's record, and returns the amount.</summary>
    public int AddDiamond(int index, Vector3 position)
    {
        int amount = GetRedHeartByIndex(index)?.PickUpDiamond() ?? 0;
        if (amount > 0)
        {
            SaveData();
            GrantFrom(position, new ItemDTO(SpecialItemIdConstVal.VEX, amount, BehaviorTypeConstVal.OPT_CAMP_PICKUP_DIAMOND));
        }

        return amount;
    }

    /// <summary>Takes the survivors' upkeep from the camp's stock, as far as it goes.</summary>
    public void FreshConsume()
    {
        double survivorDays = Records.Sum(record => record.BalanceConsume()) / TimeSpan.MillisecondsPerDay;
        if (survivorDays <= 0)
            return;

        foreach (double[] upkeep in GeneralSetting.Doubles(GeneralConfigConstVal.CAMP_NPC_DAY_COST).Chunk(2))
            TakeUpTo((int)upkeep[0], survivorDays * upkeep[1], BehaviorTypeConstVal.OPT_NPC_CONSUME);
    }

    public void ResetConsumeTime()
    {
        Records.ForEach(record => record.ResetConsume());
        SaveData();
    }

    public void ResetHeartTime()
    {
        Records.ForEach(record => record.ResetRedHeartTime());
        SaveData();
    }

    private void Pair(NpcQuestItemDTO slot)
    {
        var own = Records.Where(record => record.npcId == slot.npcId);
        if (slot.lockRedHeartIndex < 0 && own.Where(record => !record.HasFocusOn).MaxBy(record => record.curDropResNum) is { } hearts)
        {
            hearts.HasFocusOn = true;
            slot.SetRedHeartIndex(Records.IndexOf(hearts));
        }

        bool wantsWork = IsWorker(slot.npcId) && slot.lockWorkerIndex < 0 && (slot.npcQuestId < 1 || slot.state == NpcState.None);
        if (wantsWork && own.Where(record => !record.WorkerHasFocusOn).MaxBy(record => record.dropDiamondNum) is { } finds)
        {
            finds.WorkerHasFocusOn = true;
            slot.lockWorkerIndex = Records.IndexOf(finds);
        }
    }
}
