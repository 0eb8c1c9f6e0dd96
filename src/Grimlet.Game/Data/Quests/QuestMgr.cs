using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

/// <summary>Keeps the progress of achievements, daily, login, level and activity quests, by quest type.</summary>
public partial class QuestMgr : BaseDataMgr<Dictionary<string, QuestDTO>>
{
    private const int TipEventIsOver = 145050;

    public QuestMgr() => OnInit();

    public override void OnInit()
    {
        Init("quest");
        m_Data ??= [];
    }

    /// <summary>Gives every quest of the fixed types a record, and resets the daily types on a new day.</summary>
    public void AfterInit()
    {
        int[] resetsDaily = GeneralSetting.Ints(GeneralConfigConstVal.QUEST_TYPE_FRESH_DAY);
        for (int type = 1; type <= resetsDaily.Length; type++)
        {
            bool daily = resetsDaily[type - 1] >= 1;
            var quests = m_Data.GetOrAdd(type, _ => new QuestDTO(type) { lastMills = daily ? NowMills : 0 });
            quests.type = type;
            if (daily && Today.HasTurnedSince(quests.lastMills))
                ResetProgress(quests);
            FreshQuestDTO(quests);
        }

        PayRetiredCrates();
        SaveData();
    }

    public QuestDTO? GetQuestTypeDTO(int type) => m_Data.GetValueOrDefault(SaveKey.Of(type));

    public QuestItemDTO? GetQuestItemDTO(int questId) => Tables.QuestData.Get(questId) is { } quest
        ? GetQuestTypeDTO(quest.type)?.questItemDTOMap.GetValueOrDefault(SaveKey.Of(questId))
        : null;

    public QuestItemDTO MakeQuestItemDTO(QuestItem itemConfig)
    {
        double value = FilterFactory.GetInstance().GetDefault(itemConfig.condition);
        return new QuestItemDTO(itemConfig.quest_id, value) { state = value >= itemConfig.condition[^1] ? CAN_RECEIVE : UNFINISH };
    }

    public QuestDTO MakeQuestDTO(int questType)
    {
        var quests = new QuestDTO(questType);
        FreshQuestDTO(quests);
        return quests;
    }

    /// <summary>Adds a record for each quest of the type that has none, and completes those whose target an update has lowered.</summary>
    public void FreshQuestDTO(QuestDTO questDTO)
    {
        foreach (var quest in QuestsOf(questDTO.type))
        {
            var record = questDTO.questItemDTOMap.GetOrAdd(quest.quest_id, _ => MakeQuestItemDTO(quest));
            record.id = quest.quest_id;
            if (record.state == UNFINISH && record.cur >= quest.condition[^1])
                record.state = CAN_RECEIVE;
        }
    }

    public void QuestChange(float conditionType, float param)
    {
        if (conditionType == FilterTypeConstVal.WATCH_AD)
            Events.Broadcast(MsgIds.WatchADSucceed);
        Deliver(conditionType, param);
    }

    public void QuestChange(float conditionType, float param1, float value) => Deliver(conditionType, param1, value);

    public void QuestChange(float conditionType, float param1, float param2, float value) => Deliver(conditionType, param1, param2, value);

    public bool DealQuestChange(bool isUpdate, QuestItem itemConfig, float[] paramArray) =>
        FilterFactory.GetInstance().FilterQuest(itemConfig.condition, paramArray) || isUpdate;

    /// <summary>Opens or completes the records of a timed activity's quest type.</summary>
    public void FreshTempQuestType(int type)
    {
        if (QuestsOf(type).Count == 0)
            return;

        FreshQuestDTO(m_Data.GetOrAdd(type, _ => new QuestDTO(type)));
        SaveData();
    }

    public void ClearTempQuestType(int type)
    {
        if (QuestsOf(type).Count > 0 && m_Data.Remove(SaveKey.Of(type)))
            SaveData();
    }

    public bool HaveTempQuestTypeToReceive(int type) => RecordsOf(type).Any(record => record.state == CAN_RECEIVE);

    public bool HaveTempQuestTypeToFinish(int type) => RecordsOf(type).Any(record => record.state == UNFINISH);

    public bool HasBegunTempQuestType(int type) => RecordsOf(type).Any(record => record.cur > 0);

    /// <summary>Hands over every reward that is due, as when an activity ends.</summary>
    public void ReceiveTempQuestType(int type)
    {
        foreach (var record in RecordsOf(type).Where(record => record.state == CAN_RECEIVE))
        {
            if (RewardsOf(record.id, 1, BehaviorTypeConstVal.OPT_ACTIVITY) is not { } rewards)
                continue;

            StateChange(record, RECEIVED);
            SaveData();
            Owed.SettleLate(Owed.Add(rewards), TipEventIsOver);
        }
    }

    private static List<QuestItem> QuestsOf(int type) => Tables.QuestTypeMapData.GetValueOrDefault(type) ?? [];

    /// <summary>The records of the type's quests, in table order.</summary>
    private IEnumerable<QuestItemDTO> RecordsOf(int type) =>
        QuestsOf(type).Select(quest => GetQuestItemDTO(quest.quest_id)).OfType<QuestItemDTO>();

    /// <summary>The hard line had crates in an earlier version. Whoever earned one there and left it closed gets what was in it.</summary>
    private void PayRetiredCrates()
    {
        var records = GetQuestTypeDTO(QuestConst.TYPE_LEVEL_DETAIL)!.questItemDTOMap;
        foreach (int[] crate in GeneralSetting.Ints(GeneralConfigConstVal.RETIRED_CRATES).Chunk(3))
        {
            if (records.Remove(SaveKey.Of(crate[0]), out var record) && record.state == CAN_RECEIVE)
                Owed.Add(new ItemDTO(crate[1], crate[2], BehaviorTypeConstVal.OPT_LEVEL_DETAIL));
        }
    }

    private void ResetProgress(QuestDTO quests)
    {
        foreach (var record in RecordsOf(quests.type))
        {
            record.state = UNFINISH;
            record.cur = 0;
        }

        quests.lastMills = NowMills;
    }

    private void Deliver(float conditionType, params ReadOnlySpan<float> values)
    {
        if (!Tables.ConditionTypeQuestMapData.TryGetValue((int)conditionType, out var listeners))
            return;

        float[] progress = [0, .. values];
        bool changed = false;
        foreach (var quest in listeners)
        {
            // Season-pass quests share the table but keep their progress elsewhere.
            if (GetQuestTypeDTO(quest.type) == null || !Misc.ActivitiesQuestOpen(quest.type))
                continue;

            progress[0] = quest.quest_id;
            changed = DealQuestChange(changed, quest, progress);
        }

        if (changed)
            SaveData();
    }
}
