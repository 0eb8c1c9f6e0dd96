/*
 * Shows one survivor's task in a bubble beside them and lets the player claim its reward. The
 * opener calls InitDetailsInfo with the task, its slot, the anchor and a callback. The bubble
 * closes after a claim or when its time runs out, and Release then reports back through the
 * callback.
 */
namespace Grimlet.Game;

/// <summary>The bubble in which a survivor shows how their task stands. It goes away by itself.</summary>
public sealed class TaskDetailsUi : BaseUi
{
    private const float LifeSeconds = 5;

    [Bind] private UiRect m_TaskAdaptNode = null!;
    [Bind] private Text m_TitleText = null!, m_TaskText = null!, m_prNum = null!;
    [Bind] private Image m_taskIcon = null!, m_passProgress = null!;
    [Bind] private CampTaskReward m_Award = null!;
    [Bind] private Button m_RewardBtn = null!;
    [Bind] private Node m_WaitRewardBtn = null!;

    private int m_TaskIndex;
    private Action? m_CloseCallBack;

    public void InitDetailsInfo(NpcQuestItemDTO taskItem, int taskIndex, Node adaptNode, Action? closeCallBack)
    {
        m_CloseCallBack = closeCallBack;
        m_TaskIndex = taskIndex;
        m_TaskAdaptNode.AnchoredPosition = UiTools.WorldToRectPos(Node, adaptNode.Position);
        // A task that is missing from the table leaves the texts and icons unfilled, but the
        // buttons below are still set.
        if (Tables.CampTasksConfig.Get(taskItem.npcQuestId) is { } task)
            ShowTask(task, taskItem.ShownProgress(task.taskCondition[^1]));

        m_RewardBtn.Node.Active = taskItem.state == NpcState.UnReceived;
        m_WaitRewardBtn.Active = !m_RewardBtn.Node.Active;
    }

    /// <summary>Tells the survivor however the bubble goes, also when another survivor's replaces it.</summary>
    public override void Release()
    {
        // Cleared before the call, so the callback runs once even if it leads back into Release.
        var closed = m_CloseCallBack;
        m_CloseCallBack = null;
        closed?.Invoke();
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        m_RewardBtn.OnClick(ReceiveReward);
        DelayCallBack.On(Node, LifeSeconds, TouchClose);
    }

    /// <summary>
    /// The condition's second number is tried as an item id first; when that gives no picture, the
    /// condition's type picks a general icon.
    /// </summary>
    private static string IconOf(float[] condition) => Tables.ItemData.Get((int)condition[1])?.image_grow
        ?? (condition[0] == FilterTypeConstVal.GET_ITEM_BY_TYPE
            ? CommonResourceConstVal.CAMP_GET_TYPE_ITEM_ICON
            : CommonResourceConstVal.CAMP_KILL_ICON);

    private void ShowTask(CampTasksItem task, double progress)
    {
        float target = task.taskCondition[2];
        m_TitleText.Tip = task.title;
        m_TaskText.Value = CampGoods.Goal(task);
        // The count is cut to a whole number while the bar keeps the fraction: 2.9 of 5 reads 2/5
        // with the bar at 0.58.
        m_prNum.Value = $"{(int)progress}/{target}";
        m_passProgress.Fill = (float)(progress / target);
        m_taskIcon.SetSprite(IconOf(task.taskCondition));
        m_Award.Show(task);
    }

    private void ReceiveReward()
    {
        // Claims by slot, not by task id, so m_TaskIndex must be the position in the survivors'
        // quest list.
        Survivors.ReceiveQuestReward(m_TaskIndex, m_RewardBtn.Node.Position);
        TouchClose();
    }
}
