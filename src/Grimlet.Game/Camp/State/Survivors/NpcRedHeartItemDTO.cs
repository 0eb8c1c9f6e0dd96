namespace Grimlet.Game;

/// <summary>
/// What one survivor has dropped, mined and eaten. A record outlives the daily redraw of the slots: it is paired with a slot of
/// its survivor anew each time, and frozen while it has none.
/// </summary>
public class NpcRedHeartItemDTO
{
    /// <summary>More than ever lie in wait. A damaged save can hold more, and the camp would lay them out forever.</summary>
    public const int MostDrops = 1000;

    private const int WorkerWeightTotal = 1000;
    private const double MillsBetweenMeals = 3_600_000;

    /// <summary>The drops that wait to be picked: counts by item id as text.</summary>
    public Dictionary<string, int> dropRes = [];

    public string npcId = "";
    public double lastWorkerFreshDay;
    public double lastWorkerFreshTime;
    public int dropDiamondNum;
    public int curDayDropDiamondTimes;
    public bool WorkerHasFocusOn;
    public bool WorkerHasFrozen;
    public double lastFreshDay;
    public double lastFreshTime;

    /// <summary>Hearts as older saves count them; -1 once moved into <see cref="dropRes"/>.</summary>
    public int dropHeartNum;

    public int curDropResNum;
    public int curDayDropHeartNum;

    /// <summary>How many of the waiting drops were gifts, which take up none of the record's capacity.</summary>
    public int forceAddHeartNumCount;

    public bool HasFocusOn;
    public bool LockHasFocusOnTemp;
    public bool HasFrozen;
    public double DailyConsumeBalanceTime;

    public NpcRedHeartItemDTO()
    {
    }

    public NpcRedHeartItemDTO(string npcId)
    {
        this.npcId = npcId;
        lastFreshTime = lastWorkerFreshTime = DailyConsumeBalanceTime = lastFreshDay = lastWorkerFreshDay = NowMills;
    }

    private int SecondsPerDrop => Tables.CampNpcConfig.Get(npcId)?.FallDurTime.FirstOrDefault() ?? 0;

    /// <summary>Whether its survivor, who drops things, has no room for more until some are picked.</summary>
    public bool IsFull(int maxTime) => SecondsPerDrop >= 1 && RoomFor(maxTime) <= 0;

    private static CampResDrop_paramsItem DropRow => Managers.GetCampResDropMgr().GetResDropItem();

    public void MergeData()
    {
        if (dropHeartNum > 0)
            (dropRes, dropHeartNum) = (new() { [SaveKey.Of(SpecialItemIdConstVal.RED_HEART)] = dropHeartNum }, -1);

        foreach (string dropId in dropRes.Keys)
            dropRes[dropId] = Math.Clamp(dropRes[dropId], 0, MostDrops);

        ReGenerateCurCount();
    }

    /// <summary>Adds the drops that have fallen due; the record holds those of at most <paramref name="maxTime"/> seconds.</summary>
    public void FreshNpcDropRes(int maxTime)
    {
        if (HasFrozen || !NpcMgr.StepFinished(CampNpcBehaviorMgr.Worker01Step) || SecondsPerDrop < 1)
            return;

        int room = RoomFor(maxTime);
        if (room <= 0)
        {
            ResetRedHeartTime();
            return;
        }

        if (CampDay.HasTurnedSince(lastFreshDay))
        {
            lastFreshDay = NowMills;
            curDayDropHeartNum = 0;
        }

        int allowed = Math.Min(room, GeneralSetting.Int(GeneralConfigConstVal.CAMP_HEART_DAYFALL_MAX) - curDayDropHeartNum);
        double interval = SecondsPerDrop * 1000.0;
        double now = NowMills;
        for (int drop = 0; drop < allowed; drop++)
        {
            if (now - lastFreshTime < interval)
                return;

            curDayDropHeartNum += AddCampDropResImp();
            lastFreshTime += interval;
        }

        lastFreshTime = now;
    }

    /// <summary>Adds drops as a gift, beyond the capacity and the daily limit. False for a survivor who drops nothing.</summary>
    public bool ForceAddDropDes(int count)
    {
        if (SecondsPerDrop < 1)
            return false;

        for (int drop = 0; drop < count; drop++)
            forceAddHeartNumCount += AddCampDropResImp();

        return true;
    }

    public int AddCampDropResImp() => AddCampDropResImp(DropRow);

    /// <summary>Draws one drop and stores it; returns how many were stored, 0 or 1.</summary>
    public int AddCampDropResImp(CampResDrop_paramsItem row)
    {
        int itemId = GenerateAddCampResId(row);
        if (itemId < 1)
            return 0;

        string key = SaveKey.Of(itemId);
        dropRes[key] = dropRes.GetValueOrDefault(key) + 1;
        curDropResNum++;
        return 1;
    }

    /// <summary>Draws a drop's item id without storing it.</summary>
    public int AddCampDropDes() => GenerateAddCampResId(DropRow);

    public int GenerateAddCampResId(CampResDrop_paramsItem row) => CampResDropMgr.DrawItem(row) ?? -1;

    /// <summary>Takes drops out and returns how many there were to take.</summary>
    public int PickUpDropRes(string dropId, int num)
    {
        int taken = Math.Min(num, dropRes.GetValueOrDefault(dropId));
        if (taken < num)
            Log.Error($"{npcId} holds {taken} of the drop {dropId}, but {num} were picked.");

        if (taken > 0)
        {
            dropRes[dropId] -= taken;
            forceAddHeartNumCount = Math.Max(0, forceAddHeartNumCount - taken);
        }

        ReGenerateCurCount();
        return taken;
    }

    public void ReGenerateCurCount() => curDropResNum = dropRes.Values.Sum();

    /// <summary>Adds what a worker has dug up. Time short of a whole shift is lost.</summary>
    public void FreshWorkerState()
    {
        if (WorkerHasFrozen)
            return;

        int shiftSeconds = GeneralSetting.Int(GeneralConfigConstVal.CAMP_WORKER_DUR);
        int findsPerDay = GeneralSetting.Int(GeneralConfigConstVal.CAMP_WORKER_REWARD_MAXTIME) / shiftSeconds;
        if (CampDay.HasTurnedSince(lastWorkerFreshDay))
        {
            lastWorkerFreshDay = NowMills;
            curDayDropDiamondTimes = 0;
        }
        else if (curDayDropDiamondTimes >= findsPerDay)
        {
            return;
        }

        double shifts = (NowMills - lastWorkerFreshTime) / (shiftSeconds * 1000.0);
        for (int shift = 1; shift <= shifts && curDayDropDiamondTimes < findsPerDay; shift++)
            WorkOneShift();

        lastWorkerFreshTime = NowMills;
    }

    public int PickUpDiamond()
    {
        int amount = Math.Max(0, dropDiamondNum);
        dropDiamondNum -= amount;
        return amount;
    }

    /// <summary>The milliseconds of upkeep that are due, charged in stretches of more than an hour.</summary>
    public double BalanceConsume()
    {
        double unpaid = NowMills - DailyConsumeBalanceTime;
        if (!NpcMgr.StepFinished(CampNpcBehaviorMgr.RichGuidStep) || unpaid <= MillsBetweenMeals)
            return 0;

        ResetConsume();
        return unpaid;
    }

    public void ResetConsume() => DailyConsumeBalanceTime = NowMills;

    public void ResetRedHeartTime() => lastFreshTime = lastFreshDay = NowMills;

    /// <summary>Freezes an unpaired record; one that thaws earns nothing for its frozen time.</summary>
    public void CheckDropHeartRrozen()
    {
        if (HasFocusOn && HasFrozen)
            ResetRedHeartTime();

        HasFrozen = !HasFocusOn;
    }

    public void CheckWorkerRrozenStae()
    {
        bool works = WorkerHasFocusOn && NpcMgr.IsWorker(npcId);
        if (works && WorkerHasFrozen)
            lastWorkerFreshTime = NowMills;

        WorkerHasFrozen = !works;
    }

    private int RoomFor(int maxTime) => maxTime / SecondsPerDrop - (curDropResNum - forceAddHeartNumCount);

    private void WorkOneShift()
    {
        int[] weights = GeneralSetting.Ints(GeneralConfigConstVal.CAMP_WORKER_REWARD_WEIGHT);
        int outcome = Odds.FirstReaching(Odds.Roll(WorkerWeightTotal), weights) is >= 0 and var hit ? hit : weights.Length - 1;

        int amount = GeneralSetting.Ints(GeneralConfigConstVal.CAMP_WORKER_REWARD_NUM)[outcome];
        if (amount < 1)
            return;

        curDayDropDiamondTimes++;
        if (GeneralSetting.Ints(GeneralConfigConstVal.CAMP_WORKER_REWARD_CONTENT)[outcome] == SpecialItemIdConstVal.VEX)
            dropDiamondNum += amount;
    }
}
