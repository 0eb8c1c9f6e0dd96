/*
 * Shows one of two plates over a survivor, chosen by the state of his task, and removes itself
 * when that state is one that passes. Init stores the survivor and the task before it calls
 * SetTaskState, which reads both, so SetTaskState must not be called ahead of it. SetTaskState
 * also sets the time left, which OnUpdate runs down.
 */
using System.Globalization;

namespace Grimlet.Game;

/// <summary>The mark over a survivor with a task: running, waiting to be handed in, or just paid.</summary>
public sealed class TaskStateNode : OverheadBubble
{
    private const float NoTaskSeconds = 0.5f;
    private const float DoneSeconds = 3f;

    [Bind("TaskStateBg")] private Button m_TaskStateBg = null!;
    [Bind("RewardStateBg")] private Button m_RewardStateBg = null!;
    [Bind] private Node m_Received = null!, m_UnReceive = null!, m_Complet = null!;
    [Bind] private Image m_Reward = null!;

    private NpcBehavior m_NpcBehavior = null!;
    private int m_TaskId;
    private float? m_TimeLeft;

    protected override Node Plate => m_RewardStateBg.Node.Active ? m_RewardStateBg.Node : m_TaskStateBg.Node;

    /// <summary>Whoever has a gift waits for the player, and could stand behind a button for ever. The others walk on.</summary>
    protected override float Reach => m_RewardStateBg.Node.Active ? GiftReach : 0f;

    public void Init(NpcBehavior npcBehavior, Node followNode, int taskId, int taskState)
    {
        m_NpcBehavior = npcBehavior;
        m_TaskId = taskId;
        Follow(followNode);
        SetTaskState(taskState);
        m_TaskStateBg.OnClick(npcBehavior.RespondClick);
        m_RewardStateBg.OnClick(npcBehavior.RespondClick);
    }

    public void SetTaskState(int taskState)
    {
        bool isStory = m_NpcBehavior.IsTargetNpc(GameConstVal.Npc_OldWoman);
        m_TaskStateBg.Node.Active = taskState is NpcState.OnGoing or NpcState.Received;
        m_RewardStateBg.Node.Active = taskState == NpcState.UnReceived;
        m_Received.Active = taskState == NpcState.OnGoing && !isStory;
        m_UnReceive.Active = taskState == NpcState.OnGoing && isStory;
        m_Complet.Active = taskState == NpcState.Received;
        // None goes after 0.5 seconds and Received after 3; other states get no limit and keep the
        // mark.
        m_TimeLeft = taskState switch
        {
            NpcState.None => NoTaskSeconds,
            NpcState.Received => DoneSeconds,
            _ => null,
        };

        // A task without a row or with an empty reward list leaves the picture as it is; of
        // several rewards the first is shown.
        if (Tables.CampTasksConfig.Get(m_TaskId)?.reward is [var first, ..]
            && Tables.ItemData.Get(int.Parse(first, CultureInfo.InvariantCulture)) is { } item)
        {
            m_Reward.SetSprite(item.image_grow);
        }
    }

    protected override void OnUpdate()
    {
        // Null minus a number stays null, and null is not below zero, so a mark without a limit is
        // not destroyed here.
        m_TimeLeft -= Time.Delta;
        if (m_TimeLeft < 0f)
            Node.Destroy();
    }
}
