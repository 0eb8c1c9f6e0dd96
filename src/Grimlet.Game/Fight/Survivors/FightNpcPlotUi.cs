namespace Grimlet.Game;

/// <summary>The speech bubble of a survivor who runs up to the hero.</summary>
public sealed class FightNpcPlotUi : BaseUi
{
    [Bind("TaskAdaptNode")] private FollowNode m_FollowNode = null!;

    public void SetFollowNode(Node target) => m_FollowNode.SetFloowNode(target);
}
