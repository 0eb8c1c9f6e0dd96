namespace Grimlet.Game;

/// <summary>The bubble over a worker who has dug up premium currency.</summary>
public sealed class WorkerRewardNode : Widget
{
    [Bind(".")] private FollowNode m_FollowNode = null!;
    [Bind] private Button m_RewardStateBg = null!;
    [Bind] private Text m_Count = null!;

    public void Init(NpcBehavior npcBehavior, Node followNode, int dropDiamondCount)
    {
        m_FollowNode.SetFloowNode(followNode);
        m_Count.Value = $"×{dropDiamondCount}";
        m_RewardStateBg.OnClick(() => npcBehavior.RespondClickWorkerDiamond(m_RewardStateBg.Node.Position));
    }
}
