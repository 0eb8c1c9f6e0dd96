namespace Grimlet.Game;

/// <summary>A row of the task board: a survivor's task or the open step of an achievement chain.</summary>
public sealed class CampTaskRow : Widget
{
    private const int TipNothingToClaim = 3036;
    private const int TipBuild = 133519;

    [Bind] private Button m_Btn = null!;
    [Bind] private Text m_IName = null!, m_TaskTargetText = null!;
    [Bind] private Image m_TargetIcon = null!;
    [Bind] private ProgressBar m_Progress = null!;
    [Bind] private CampTaskReward m_Award = null!;
    [Bind] private Node m_Claim = null!, m_OnGoing = null!, m_Received = null!, m_NotStarted = null!;

    private NpcQuestItemDTO m_DTO = new();
    private CampTaskDetails m_Parent = null!;
    private int m_Index;
    private bool m_IsAchievement;

    /// <summary>Rewards that wait come first, then work in hand, then the rest.</summary>
    public (int Group, int Index) ShowIndex => (m_DTO.state switch { NpcState.UnReceived => 0, NpcState.OnGoing => 1, _ => 2 }, m_Index);

    /// <summary>The index is the survivor's slot; achievements count on from the last slot.</summary>
    public void InitNode(NpcQuestItemDTO dto, int index, CampTaskDetails parent, bool isAchievement)
    {
        m_DTO = dto;
        m_Index = index;
        m_Parent = parent;
        m_IsAchievement = isAchievement;
        m_Btn.OnClick(OnReceive);
        UIFresh();
    }

    private static string PictureOf(CampTasksItem task)
    {
        switch (task.taskCondition)
        {
            case [FilterTypeConstVal.GET_ITEM or FilterTypeConstVal.CUR_ITEM_NUM, var itemId, ..]:
                return CampGoods.PictureOf((int)itemId);
            case [FilterTypeConstVal.KILL_ZOMBIE, ..]:
                return CommonResourceConstVal.CAMP_KILL_ICON;
            case [FilterTypeConstVal.GET_ITEM_BY_TYPE or FilterTypeConstVal.CUR_ITEM_NUM_BY_TYPE, ..]:
                return CommonResourceConstVal.CAMP_GET_TYPE_ITEM_ICON;
            default:
                Log.Error($"{task.Source}: the task board cannot show a condition of type {task.taskCondition[0]}.");
                return "";
        }
    }

    private void UIFresh()
    {
        var task = Tables.CampTasksConfig[m_DTO.npcQuestId];
        float target = task.taskCondition[^1];
        m_IName.Tip = task.title;
        m_TargetIcon.SetSprite(PictureOf(task));
        m_TaskTargetText.Value = CampGoods.Goal(task);
        m_Progress.Show(m_DTO.ShownProgress(target), target);
        m_Award.Show(task);
        // A reward in gold grows with the player; what was paid did not.
        m_Award.Node.Active = m_DTO.state != NpcState.Received;
        m_NotStarted.Active = m_DTO.state == NpcState.None;
        m_OnGoing.Active = m_DTO.state == NpcState.OnGoing;
        m_Claim.Active = m_DTO.state == NpcState.UnReceived;
        if (NpcMgr.IsBuilding(task))
            m_Claim.GetInChildren<Text>()!.Tip = TipBuild;
        m_Received.Active = m_DTO.state == NpcState.Received;
    }

    private void OnReceive()
    {
        if (m_DTO.state != NpcState.UnReceived)
        {
            FloatingTip.Show(TipNothingToClaim);
            return;
        }

        var from = m_Award.Node.Position;
        if (m_IsAchievement && Enum.IsDefined((SpecialAchievement)m_DTO.npcQuestId))
        {
            // A costume or a building comes with a scene, which the board would hide.
            m_Parent.TouchClose();
            Survivors.CheckReceiveAchieve(m_DTO, from);
            return;
        }

        if (m_IsAchievement)
            Survivors.ReceiveAchievementReward(m_DTO, from);
        else
            Survivors.ReceiveQuestReward(m_Index, from);

        UIFresh();
        m_Parent.ChangeShowIndex();
    }
}
