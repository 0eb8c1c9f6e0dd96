/*
 * Shows one day of the newcomer's week below a row of day tabs. InitUI builds the pools and picks
 * the day to open on, and FreshQuestUI draws the tabs and then either that day's quests or the
 * preview of a locked day. Tapping a tab or collecting a reward calls FreshQuestUI again. Indexes
 * here start at 0, while the day numbers from the week's manager start at 1.
 */
namespace Grimlet.Game;

/// <summary>The newcomer's week: a tab for each day, with its quests or, while it is locked, a preview of its rewards.</summary>
public sealed class HD_SevenDaysReward() : ActivityPanel(SevenDaysRewardMgr.ActivityId)
{
    private const int TipUnlocksOnDay = 136371;
    private const int TipOver = 136339;
    private const int TipMissed = 136376;
    private const int TipRewardsRemain = 136383;
    private const float ScrollPerDay = 0.2666f;

    [Bind] private HD_SevenDaysReward_DayInfo m_DayInfo = null!;
    [Bind] private HD_SevenDaysReward_QuestUI m_QuestUI = null!;
    [Bind] private ItemShowNode m_Reward = null!;
    [Bind] private ScrollView m_ScrollView = null!;
    [Bind] private Node m_UnopenedNode = null!, m_Quests = null!;
    [Bind] private Text m_UnopenedTitle = null!, m_OverTxt = null!;

    private RowPool<HD_SevenDaysReward_DayInfo> m_Tabs = null!;
    private RowPool<HD_SevenDaysReward_QuestUI> m_Rows = null!;
    private RowPool<ItemShowNode> m_Preview = null!;
    private int m_curDays;

    private static SevenDaysRewardMgr Week => Managers.GetSevenDaysRewardMgr();

    protected override void InitUI()
    {
        // Read once on opening; the locks and the choice between quests and preview rest on this
        // value until InitUI runs again.
        m_curDays = Week.GetCurDay();
        m_Tabs = new RowPool<HD_SevenDaysReward_DayInfo>(m_DayInfo);
        m_Rows = new RowPool<HD_SevenDaysReward_QuestUI>(m_QuestUI);
        m_Preview = new RowPool<ItemShowNode>(m_Reward);

        // Opens on the first day with a reward to collect, else on the current day, and on day 1
        // if the count is still 0. On day 3 with a reward left on day 2 the index is 1; with none
        // left it is 2.
        int index = Week.CheckCanReceive().FirstOrDefault(Math.Max(1, m_curDays)) - 1;
        FreshQuestUI(index);
        SlideDayInfo(index);
    }

    private void FreshQuestUI(int index)
    {
        var daysWithRewards = Week.CheckCanReceive();
        // With m_curDays at 3, indexes 0 to 2 are open and the rest are locked.
        m_Tabs.Fill(Enumerable.Range(0, SevenDaysRewardMgr.DayCount), (tab, day) =>
            tab.Show(day + 1, day == index, locked: day >= m_curDays, daysWithRewards.Contains(day + 1), () => FreshQuestUI(day)));

        m_OverTxt.Tip = daysWithRewards.Count > 0 ? TipRewardsRemain : TipOver;
        m_Quests.Active = index < m_curDays;
        m_UnopenedNode.Active = index >= m_curDays;
        if (index < m_curDays)
        {
            m_Rows.Fill(Tables.SevenDaysRewardQuestDic[index], (row, quest) =>
                row.Show(quest, Week.GetQuestData(quest.quest_id)!, () => Collect(quest, index)));
            return;
        }

        // A locked day after the week has ended was missed, so no opening day is promised.
        m_UnopenedTitle.Value = Week.IsOver ? Tip.Text(TipMissed) : Tip.Text(TipUnlocksOnDay, index + 1);
        m_Preview.Fill(Week.GetAwardData(index).Reverse(), (cell, reward) => cell.SetUiInfoXNum(reward.Key, reward.Value));
    }

    private void Collect(HD_SevenDaysRewardItem quest, int index)
    {
        // Claimed before the redraw, which asks again which days still hold rewards.
        Week.ReceiveQuest(quest.quest_id, BehaviorTypeConstVal.LOG_ADD_ITEM);
        CommonGetItemUI.Show(Inventory.DealItems(quest.award, BehaviorTypeConstVal.LOG_ADD_ITEM) ?? []);
        FreshQuestUI(index);
    }

    /// <summary>
    /// Index 3 scrolls to about 0.8; index 4 would give 1.07 and is held at the end, 1.
    /// </summary>
    private void SlideDayInfo(int index) => m_ScrollView.Progress = Math.Min(1f, index * ScrollPerDay);
}
