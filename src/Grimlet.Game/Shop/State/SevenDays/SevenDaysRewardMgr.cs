namespace Grimlet.Game;

/// <summary>The newcomer's seven-days event: each day with a login unlocks one more day's quests.</summary>
public sealed class SevenDaysRewardMgr : BaseDataMgr<SevenDaysRewardDTO>
{
    public const string s_SaveFileName = "sevenDaysRewardata";
    public const string ActivityId = "SevenDaysReward";
    public const int DayCount = 7;

    private const int TipNotClaimable = 3036;

    // Positions in the setting that lists the top of each kind of upgrade.
    private const int HighestMainWeapon = 0;
    private const int HighestTalents = 1;
    private const int HighestPet = 2;

    public SevenDaysRewardMgr() => OnInit();

    /// <summary>Whether its goals no longer count anything. What was reached can still be claimed.</summary>
    public bool IsOver => Misc.GetActivityEndTime(ActivityId) <= NowMills;

    private IEnumerable<SevenDayRewardItemDTO> Records => m_Data.m_SevenDaysQuestDic.Values.SelectMany(records => records);

    public override void OnInit()
    {
        Init(s_SaveFileName);
        m_Data ??= new SevenDaysRewardDTO();
    }

    public void AfterInit() => ChangeDay();

    /// <summary>The event day, 1 to 7; 0 before the first login.</summary>
    public int GetCurDay() => m_Data.m_CurDay;

    /// <summary>Advances the event by one day at the first login of a calendar day, however many were skipped.</summary>
    public void ChangeDay()
    {
        if (!Today.HasTurnedSince(m_Data.m_StartDay))
            return;

        m_Data.m_StartDay = NowMills;
        m_Data.m_CurDay = Math.Clamp(m_Data.m_CurDay, 0, DayCount - 1) + 1;
        ChangeQuest(SevenDaysRewardQuestType.SUM_LOGIN_DAY, 1);
        FullLevel();
        SaveData();
    }

    /// <summary>Adds progress to the quests of one type on the days unlocked so far, while the event runs.</summary>
    public void ChangeQuest(int condition, int count)
    {
        if (IsOver)
            return;

        foreach (var quest in QuestsOfFirstDays(m_Data.m_CurDay).Where(quest => TypeOf(quest) == condition))
        {
            var record = RecordOf(quest);
            record.cur = Math.Min(record.cur + count, TargetOf(quest));
            if (record.cur >= TargetOf(quest) && record.state == QuestStateConstVal.UNFINISH)
                record.state = QuestStateConstVal.CAN_RECEIVE;
        }

        SaveData();
    }

    /// <summary>Completes the upgrade quests of a player who has nothing of that kind left to upgrade.</summary>
    public void FullLevel()
    {
        foreach (var quest in QuestsOfFirstDays(DayCount).Where(quest => IsFullyUpgraded(TypeOf(quest))))
            ChangeQuest(TypeOf(quest), TargetOf(quest));
    }

    /// <summary>Whether the player owns items of a kind, all at the level that "HighestLevel" lists at a position, or at their own last.</summary>
    public bool CheckWeaponFullLevel(int type, int idnex)
    {
        int highest = GeneralSetting.Ints(GeneralConfigConstVal.HIGHEST_LEVEL)[idnex];
        var owned = Tables.ItemData.items.Where(item => item.showtype == type && Weapons.GetWeaponOpenState(item)).ToList();
        return owned.Count > 0 && owned.TrueForAll(item => Weapons.GetWeaponLevel(item.name) >= TopOf(item));

        int TopOf(ItemItem item) => item.morelv > 0 ? Math.Min(item.morelv, highest) : highest;
    }

    /// <summary>A quest's record, made on first use; null for an id that is no quest of the event.</summary>
    public SevenDayRewardItemDTO? GetQuestData(int questId) =>
        FindQuest(questId) is { } quest ? RecordOf(quest) : Records.FirstOrDefault(record => record.id == questId);

    public void ReceiveQuest(int questId, int behaviorType)
    {
        if (FindQuest(questId) is not { } quest || RecordOf(quest) is not { state: QuestStateConstVal.CAN_RECEIVE } record)
        {
            FloatingTip.Show(TipNotClaimable);
            return;
        }

        if (Inventory.DealItems(quest.award, behaviorType) is not { } rewards)
            return;

        if (behaviorType == BehaviorTypeConstVal.OPT_SEVEN_DAY_LOGIN)
        {
            double passGold = Tables.PassData[Misc.GetTodayInitPassId()].totalGold;
            rewards.FindAll(reward => reward.itemId == SpecialItemIdConstVal.GOLD).ForEach(gold => gold.num *= passGold);
        }

        Inventory.AddItem(rewards);
        StateChange(QuestStateConstVal.RECEIVED, ref record);
    }

    public void StateChange(int state, ref SevenDayRewardItemDTO data)
    {
        data.state = state;
        SaveData();
    }

    /// <summary>The day of every claimable quest, in ascending order.</summary>
    public List<int> CheckCanReceive() =>
        [.. Records.Where(record => record.state == QuestStateConstVal.CAN_RECEIVE).Select(record => record.day).Order()];

    public bool HasQuestsLeft() => QuestsOfFirstDays(DayCount).Any(quest => RecordOf(quest).state != QuestStateConstVal.RECEIVED);

    /// <summary>The day of the first unfinished record, or -1.</summary>
    public int CheckUnCanReceive() => Records.FirstOrDefault(record => record.state == QuestStateConstVal.UNFINISH)?.day ?? -1;

    /// <summary>The summed rewards of one day, counted from 0, by item id.</summary>
    public Dictionary<int, int> GetAwardData(int index)
    {
        var totals = new Dictionary<int, int>();
        foreach (float[] pair in Tables.SevenDaysRewardQuestDic[index].SelectMany(quest => quest.award.Chunk(2)))
            totals[(int)pair[0]] = totals.GetValueOrDefault((int)pair[0]) + (int)pair[1];

        return totals;
    }

    private static int TypeOf(HD_SevenDaysRewardItem quest) => (int)quest.condition[0];

    private static int TargetOf(HD_SevenDaysRewardItem quest) => (int)quest.condition[1];

    private static IEnumerable<HD_SevenDaysRewardItem> QuestsOfFirstDays(int days) =>
        Enumerable.Range(0, days).SelectMany(day => Tables.SevenDaysRewardQuestDic[day]);

    private static HD_SevenDaysRewardItem? FindQuest(int questId) =>
        QuestsOfFirstDays(DayCount).FirstOrDefault(quest => quest.quest_id == questId);

    private bool IsFullyUpgraded(int questType) => questType switch
    {
        SevenDaysRewardQuestType.UP_MAINWEAPON => CheckWeaponFullLevel(ItemTypeConstVal.BASE_MAIN_WEAPON, HighestMainWeapon),
        SevenDaysRewardQuestType.UP_ROBOT => CheckWeaponFullLevel(ItemTypeConstVal.PET, HighestPet),
        SevenDaysRewardQuestType.UP_SKILL =>
            Managers.GetSkillMgr().GetTimes() >= GeneralSetting.Ints(GeneralConfigConstVal.HIGHEST_LEVEL)[HighestTalents],
        _ => false,
    };

    private SevenDayRewardItemDTO RecordOf(HD_SevenDaysRewardItem quest)
    {
        if (Records.FirstOrDefault(record => record.id == quest.quest_id) is { } known)
            return known;

        var made = new SevenDayRewardItemDTO { id = quest.quest_id, day = quest.day };
        string type = TypeOf(quest).ToString();
        m_Data.m_SevenDaysQuestDic.TryAdd(type, []);
        m_Data.m_SevenDaysQuestDic[type].Add(made);
        return made;
    }
}
