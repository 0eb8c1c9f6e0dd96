using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The season pass: a cycle of days in which camp tasks earn badges and badges unlock a free and a paid track of rewards.
public sealed partial class MiscMgr
{
    private const int BadgeTasksPerDay = 3;
    private const int TipSeasonIsOver = 145028;

    /// <summary>Midnight of the cycle's first day; 0 until the pass was opened.</summary>
    public double SurvivalBadgeStartTime { get => m_Data.survivalBadgeStartTime; set => Store(ref m_Data.survivalBadgeStartTime, value); }

    public double SurvivalBadgeEndTime => EndOfSeason(m_Data.survivalBadgeStartTime);

    /// <summary>Whether the next cycle is due.</summary>
    public bool IsSeasonOver => m_Data.survivalBadgeStartTime > 0 && NowMills >= SurvivalBadgeEndTime;

    /// <summary>The badges that the player will hold at the end of the cycle if he misses no more of them.</summary>
    public double MostSurvivalBadges
    {
        get
        {
            int daysToCome = DateTimeUtil.SubDays(SurvivalBadgeEndTime - 1, NowMills);
            int tasksToCome = BadgeTasksPerDay * (daysToCome + 1) - m_Data.survivalBadgeTimes;
            return Inventory.GetItem(SpecialItemIdConstVal.SURVIVAL_BADGE_ID) + tasksToCome * BadgesPerTask;
        }
    }

    /// <summary>Id of the period whose quests the cycle uses.</summary>
    public string? SurvivalBadgePeriods { get => m_Data.survivalBadgePeriods; set => Store(ref m_Data.survivalBadgePeriods, value); }

    /// <summary>1 while the paid track is bought for this cycle.</summary>
    public int SurvivalBadgeOpen { get => m_Data.survivalBadgeOpen; set => Store(ref m_Data.survivalBadgeOpen, value); }

    public Dictionary<string, SurvivalBadgeQuestItemDTO> SurvivalBadgeQuestMap
    {
        get => m_Data.survivalBadgeQuestMap;
        set => Store(ref m_Data.survivalBadgeQuestMap, value);
    }

    // Camp tasks that earned badges today, and the day they are counted for.
    public int SurvivalBadgeTimes { get => m_Data.survivalBadgeTimes; set => Store(ref m_Data.survivalBadgeTimes, value); }

    public double LastFreshSurvivalBadgeTime
    {
        get => m_Data.lastFreshSurvivalBadgeTime;
        set => Store(ref m_Data.lastFreshSurvivalBadgeTime, value);
    }

    private static int BadgesPerTask => GeneralSetting.Int(SURVIVAL_BADGE_NUM_PER_TASK);

    /// <summary>Opens the player's first cycle; does nothing afterwards.</summary>
    public void InitSurvivalBadge()
    {
        if (m_Data.survivalBadgeStartTime == 0)
        {
            RestartBadgeDay();
            BeginSeason();
            SaveData();
        }
    }

    /// <summary>The id of the period that holds today; the last period stands in on any other date.</summary>
    public string CalPeriods()
    {
        var periods = Tables.BattlePassCfgDTOs;
        var today = DateTimeUtil.Now.Date;
        return (periods.FirstOrDefault(period => period.start <= today && today < period.end) ?? periods[^1]).id;
    }

    public void FreshSurvivalBadgeQuest()
    {
        var period = Tables.GetBattlePassCfgDTO(m_Data.survivalBadgePeriods);
        m_Data.survivalBadgeQuestMap = Tables.QuestTypeMapData[GameConstVal.SurvivalBadge]
            .Where(quest => period.questStart <= quest.quest_id && quest.quest_id <= period.questEnd)
            .ToDictionary(quest => quest.quest_id.ToString(), MakeSurvivalBadgeQuestItemDTO);
    }

    public SurvivalBadgeQuestItemDTO MakeSurvivalBadgeQuestItemDTO(QuestItem questcfg)
    {
        double progress = FilterFactory.GetInstance().GetDefault(questcfg.condition);
        int state = progress >= questcfg.condition[^1] ? QuestStateConstVal.CAN_RECEIVE : QuestStateConstVal.UNFINISH;
        return new SurvivalBadgeQuestItemDTO { id = questcfg.quest_id, cur = progress, state = state, proState = state };
    }

    public SurvivalBadgeQuestItemDTO? GetSurvivalBadgeQuestById(int questId) =>
        m_Data.survivalBadgeQuestMap.GetValueOrDefault(questId.ToString());

    public void SurvivalBadgeQuestChange(float conditionType, double param1, double param2)
    {
        bool changed = false;
        foreach (var quest in Tables.ConditionTypeQuestMapData.GetValueOrDefault((int)conditionType) ?? [])
            changed |= FilterFactory.GetInstance().FilterSurvivalBadgeQuest(quest.condition, [quest.quest_id, param1, param2]);

        SaveIf(changed);
    }

    /// <summary>Grants the badges for a finished camp task and returns them, or null when today's tasks have all paid.</summary>
    public ItemDTO? AddSurvivalBadgeTimes()
    {
        if (m_Data.survivalBadgeTimes >= BadgeTasksPerDay)
            return null;

        SurvivalBadgeTimes++;
        var badges = new ItemDTO(SpecialItemIdConstVal.SURVIVAL_BADGE_ID, BadgesPerTask, BehaviorTypeConstVal.OPT_GET_SURVIVAL_BADGE);
        Inventory.AddItem(badges);
        return badges;
    }

    /// <summary>Marks a milestone's free reward taken; the screen grants it.</summary>
    public void ReceiveSurvivalBadgeQuest(int questId)
    {
        if (GetSurvivalBadgeQuestById(questId) is { } quest)
            Store(ref quest.state, QuestStateConstVal.RECEIVED);
    }

    /// <summary>Marks a milestone's paid rewards taken; the screen grants them.</summary>
    public void ReceiveSurvivalBadgeQuestPro(int questId)
    {
        if (GetSurvivalBadgeQuestById(questId) is { } quest)
            Store(ref quest.proState, QuestStateConstVal.RECEIVED);
    }

    public bool CanReceiveSurvivalBadge() =>
        m_Data.survivalBadgeQuestMap.Values.Any(quest => quest.state == QuestStateConstVal.CAN_RECEIVE || CanReceivePaid(quest));

    public bool CanBuySurvivalBadge() => m_Data.survivalBadgeOpen == 0;

    /// <summary>Opens the paid track of the season that runs now, also to an order that was made in the one before.</summary>
    public void BuySurvivalBadge()
    {
        FreshSeasonPass();
        SurvivalBadgeOpen = 1;
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>Grants every reward that the player has earned and not claimed. The caller saves.</summary>
    public void ReceiveSurvivalBadgeQuestBeforeFresh()
    {
        foreach (var quest in m_Data.survivalBadgeQuestMap.Values)
        {
            // A table update may have dropped the quest since the cycle began.
            if (Tables.QuestData.Get(quest.id) is not { } row)
                continue;

            if (quest.state == QuestStateConstVal.CAN_RECEIVE)
            {
                quest.state = QuestStateConstVal.RECEIVED;
                GrantSeasonRewards(row.award[..2]);
            }

            if (CanReceivePaid(quest))
            {
                quest.proState = QuestStateConstVal.RECEIVED;
                GrantSeasonRewards(row.award[2..]);
            }
        }
    }

    public void ClearSurvivalBadge()
    {
        const int badge = SpecialItemIdConstVal.SURVIVAL_BADGE_ID;
        var held = new ItemDTO(badge, Inventory.GetItem(badge), BehaviorTypeConstVal.OPT_CLEAR_SURVIVAL_BADGE);
        held.paramStr1 = m_Data.survivalBadgePeriods;
        Inventory.ReduceItem(held);
    }

    private static void GrantSeasonRewards(float[] pairs) =>
        Owed.SettleLate(Owed.Add(Inventory.DealItems(pairs, BehaviorTypeConstVal.OPT_SURVIVAL_BADGE_TAST) ?? []), TipSeasonIsOver);

    private bool CanReceivePaid(SurvivalBadgeQuestItemDTO quest) =>
        !CanBuySurvivalBadge() && quest.proState == QuestStateConstVal.CAN_RECEIVE;

    /// <summary>Begins a new badge day, and a new season at the end of one. The caller saves.</summary>
    public void FreshSeasonPass()
    {
        // A step may need fewer badges than when the last ones came in.
        SurvivalBadgeQuestChange(FilterTypeConstVal.CUR_ITEM_NUM, SpecialItemIdConstVal.SURVIVAL_BADGE_ID, 0);
        if (IsSeasonOver)
        {
            ReceiveSurvivalBadgeQuestBeforeFresh();
            ClearSurvivalBadge();
            m_Data.paidSeasonEndedAway = CanBuySurvivalBadge() || Today.followsOn ? null : m_Data.survivalBadgeStartTime;
            BeginSeason();
        }

        // It was no absence but a run with the clock ahead. So the season that this began is paid for instead.
        if (m_Data.paidSeasonEndedAway is { } start && NowMills < EndOfSeason(start))
            m_Data.survivalBadgeOpen = 1;

        if (Today.HasTurnedSince(m_Data.lastFreshSurvivalBadgeTime))
            RestartBadgeDay();
    }

    private static double EndOfSeason(double start) => DateTimeUtil.EndOf(start, GeneralSetting.Int(SURVIVAL_BADGE_CYCLE));

    private void BeginSeason()
    {
        m_Data.survivalBadgeStartTime = TodayMills;
        m_Data.survivalBadgeOpen = 0;
        m_Data.survivalBadgePeriods = CalPeriods();
        FreshSurvivalBadgeQuest();
    }

    private void RestartBadgeDay()
    {
        m_Data.lastFreshSurvivalBadgeTime = NowMills;
        m_Data.survivalBadgeTimes = 0;
    }
}
