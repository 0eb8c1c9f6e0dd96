/*
 * Gives a camp survivor its task: the mark over its head, the outline and the answer to a tap.
 * Init binds it to a slot, and FreshTaskState later brings mark, outline and animation in line
 * with that slot's state. A tap claims a finished task, shows the details of a running one, or
 * otherwise opens a dialogue. Both kinds of talk hold the survivor in its idle through BeginTalk
 * and pass on EndTalk as the callback that releases it.
 */
namespace Grimlet.Game;

// Its task, and what a tap on it does.
public partial class NpcBehavior
{
    private TaskStateNode? m_TaskStateNode;
    private DialogNode? m_DialogNode;
    private bool m_ForceHasOutline;
    private bool m_ForceNoTaskNodeState;

    private bool HasOpenTask => m_TaskItem.state is NpcState.OnGoing or NpcState.UnReceived;

    public NpcQuestItemDTO GetQuestItem() => m_TaskItem;

    public int GetTaskIndex() => m_TaskIndex;

    /// <summary>Makes it the survivor of a slot. Its drops wait for the panel's opening refresh, when every sign that they must not cover hangs.</summary>
    public void Init(NpcQuestItemDTO taskItem, int taskIndex)
    {
        m_TaskItem = taskItem;
        m_TaskIndex = taskIndex;
        m_TaskStateNode?.Node.Destroy();
        m_TaskStateNode = null;
        // The old mark is gone by now, so a slot in state None or Received leaves the survivor
        // without one.
        if (HasOpenTask)
        {
            m_TaskStateNode = CreateMark<TaskStateNode>(Wndid.TaskStateNode);
            m_TaskStateNode.Init(this, m_TaskUiNode, taskItem.npcQuestId, taskItem.state);
            SetTaskNodeState(true);
            PlayIdle();
        }
    }

    /// <summary>For the survivors who carry a button of the camp panel.</summary>
    public void SetForceHasOutlineEffect()
    {
        m_ForceHasOutline = true;
        ShowOutline(true);
    }

    public void SetForceNoTaskNodeState(bool state)
    {
        m_ForceNoTaskNodeState = state;
        SetTaskNodeState(true);
    }

    public void FreshTaskState(bool fromEnter)
    {
        SetTaskNodeState(true);
        m_TaskStateNode.OrNull()?.SetTaskState(m_TaskItem.state);
        ShowOutline(m_ForceHasOutline || HasOpenTask);
        PlayAnim(m_CurAnimName, fromEnter);
        // A held idle never runs out by itself, since infinity less the frame time stays infinity.
        // Once the reward is taken, PlayIdle restores a finite time, unless a dialogue still needs
        // the hold.
        if (WaitsForPlayer)
            HoldIdle();
        else if (m_TaskItem.state == NpcState.Received && m_AnimTime == Held && !m_DialogNode.IsAlive())
            PlayIdle();

        if (m_TaskItem.state == NpcState.Received)
            FreshDropRedHeart();
    }

    public void RespondClick()
    {
        if (m_LockNpc)
            return;

        // A slot with quest id -1, or one already Received, ends up here.
        if (m_TaskItem.npcQuestId <= 0 || !HasOpenTask)
            ShowPlotUi();
        else if (m_TaskItem.state == NpcState.OnGoing)
            ShowTaskUi();
        else
            Survivors.ReceiveQuestReward(m_TaskIndex, UiTools.WorldToUiWorld(m_TaskUiNode.Position));
    }

    public void ShowTaskUi()
    {
        // What was just swept up may be what the task asks for.
        CampsiteUI.Current?.GetHeartRecordTool().Flush(true);
        Panels.OpenPanel(Wndid.TaskDetailsUi);
        // Without the panel nothing would call EndTalk, so the survivor must not be held.
        if (Panels.GetOpenPanelCompent<TaskDetailsUi>(Wndid.TaskDetailsUi) is not { } details)
            return;

        details.InitDetailsInfo(m_TaskItem, m_TaskIndex, m_TaskUiNode, EndTalk);
        BeginTalk();
    }

    public void ShowPlotUi()
    {
        m_DialogNode?.Node.Destroy();
        m_DialogNode = Global.gApp.gResMgr.Instantiate<DialogNode>(Wndid.DialogUI, CampsiteUI.Current?.SpeechNode);
        m_DialogNode.Init(m_TaskItem, m_TaskUiNode, EndTalk);
        BeginTalk();
    }

    /// <summary>Says a given line.</summary>
    public void ShowOldWomanTaskUi(int plotId)
    {
        ShowPlotUi();
        m_DialogNode?.SetPlotId(plotId);
    }

    private static T CreateMark<T>(string path) where T : class =>
        Global.gApp.gResMgr.Instantiate<T>(path, CampsiteUI.Current?.GetTaskStateNodeTsf());

    private void BeginTalk()
    {
        SetTaskNodeState(false);
        HoldIdle();
        Face(-Vector3.UnitY);
    }

    private void EndTalk()
    {
        // The callback may come after the survivor has been destroyed.
        if (!this.IsAlive())
            return;

        m_DialogNode?.Node.Destroy();
        m_DialogNode = null;
        SetTaskNodeState(true);
        // With zero seconds left, the next update draws a new pastime, unless the survivor waits
        // for the player.
        Resume(0f);
    }

    /// <summary>
    /// Passing true only asks for the mark: a lock or the forced hiding still wins, so callers need
    /// not check either.
    /// </summary>
    private void SetTaskNodeState(bool state) => m_TaskStateNode.OrNull()?.Node.Active = state && !m_LockNpc && !m_ForceNoTaskNodeState;

    private void ShowOutline(bool shown) => m_SkinnedMeshRender.Outline = Color.Black.WithAlpha(shown ? 1f : 0f);
}
