/*
 * Builds the task board from two sources: the survivors' quest slots and the achievement chains.
 * InitOnceInfo creates a row pool for each section, fills them, then sorts the rows. Each row gets
 * an index that serves both as its place among rows of equal state and, for quests, as the slot to
 * claim. After a claim the row calls ChangeShowIndex to sort again.
 */
namespace Grimlet.Game;

/// <summary>The task board: the story's goal and the achievements above, the day's favours below.</summary>
public sealed class CampTaskDetails : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;
    [Bind] private CampTaskRow m_TotalTaskItem = null!, m_DayTaskItemUI = null!;
    [Bind] private Node m_none = null!, m_DayTaskNode = null!;

    private RowPool<CampTaskRow> m_TotalItemList = null!, m_ItemList = null!;

    /// <summary>How many tasks on the board can be claimed.</summary>
    public static int RewardCount =>
        Survivors.NpcQuestList.Concat(Achievements).Count(record => record.state == NpcState.UnReceived && HasTask(record));

    /// <summary>The chains that the board shows, once there are any.</summary>
    private static IEnumerable<NpcQuestItemDTO> Achievements =>
        NpcMgr.StepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep) ? Survivors.AchievementMap.Values : [];

    /// <summary>Sorts the rows of both sections.</summary>
    public void ChangeShowIndex()
    {
        // Moving each row to the end in ascending order leaves them sorted: keys (1, 0), (0, 2)
        // and (0, 1) end up as (0, 1), (0, 2), (1, 0).
        foreach (var row in m_TotalItemList.Rows.Concat(m_ItemList.Rows).OrderBy(row => row.ShowIndex))
            row.Node.MoveToLast();
    }

    protected override void InitOnceInfo()
    {
        m_CloseBtn.OnClick(TouchClose);
        m_TotalItemList = new RowPool<CampTaskRow>(m_TotalTaskItem);
        m_ItemList = new RowPool<CampTaskRow>(m_DayTaskItemUI);
        AddTasks();
        AddAchievements();

        m_none.Active = !m_TotalItemList.Rows.Any();
        m_DayTaskNode.Active = m_ItemList.Rows.Any();
        ChangeShowIndex();
    }

    /// <summary>
    /// Records without a task row are left out, since CampTaskRow reads the task's fields directly.
    /// </summary>
    private static bool HasTask(NpcQuestItemDTO record) => Tables.CampTasksConfig.Get(record.npcQuestId) is not null;

    private void AddTasks()
    {
        // Numbered before filtering, because the row claims by slot: if slot 1 of three has no
        // task, the rows keep 0 and 2.
        foreach (var (index, slot) in Survivors.NpcQuestList.Index().Where(entry => HasTask(entry.Item)))
        {
            var section = Tables.CampNpcConfig[slot.npcId].notFresh == 1 ? m_TotalItemList : m_ItemList;
            section.Add().InitNode(slot, index, this, isAchievement: false);
        }
    }

    private void AddAchievements()
    {
        // With three quest slots the chains get 3, 4 and so on, which sorts them behind quests of
        // the same state.
        int index = Survivors.NpcQuestList.Count;
        foreach (var chain in Achievements.Where(HasTask))
        {
            if (chain.state is NpcState.OnGoing or NpcState.UnReceived)
                m_TotalItemList.Add().InitNode(chain, index++, this, isAchievement: true);
        }
    }
}
