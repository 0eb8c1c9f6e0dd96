/*
 * Shows how much a worker has found and passes a tap on it to his behaviour.
 */
namespace Grimlet.Game;

/// <summary>The bubble over a worker who has dug up premium currency.</summary>
public sealed class WorkerRewardNode : OverheadBubble
{
    [Bind] private Button m_RewardStateBg = null!;
    [Bind] private Text m_Count = null!;

    protected override Node Plate => m_RewardStateBg.Node;

    protected override float Reach => GiftReach;

    public void Init(NpcBehavior npcBehavior, Node followNode, int dropDiamondCount)
    {
        Follow(followNode);
        m_Count.Value = $"×{dropDiamondCount}";
        // The plate's position is read at the tap, not now, because it moves with the worker.
        m_RewardStateBg.OnClick(() => npcBehavior.RespondClickWorkerDiamond(m_RewardStateBg.Node.Position));
    }
}
