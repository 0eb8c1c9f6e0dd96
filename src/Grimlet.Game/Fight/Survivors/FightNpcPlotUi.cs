namespace Grimlet.Game;

/// <summary>The speech bubble of a survivor who runs up to the hero.</summary>
public sealed class FightNpcPlotUi : BaseUi
{
    /// <summary>How near the tail may come to a corner of the bubble.</summary>
    private const float TailInset = 40f;

    [Bind("TaskAdaptNode")] private FollowNode m_FollowNode = null!;
    [Bind] private UiRect m_Bubble = null!, m_Tail = null!;

    public void SetFollowNode(Node target) => m_FollowNode.SetFloowNode(target);

    /// <summary>Near a side of the screen the bubble slides along its tail, so that it can be read for as long as he is seen.</summary>
    protected override void OnLateUpdate()
    {
        float x = m_FollowNode.Node.LocalPosition.X;
        float half = m_Bubble.Size.X / 2;
        float room = Screen.Size.X / 2 - half;
        float slide = Math.Clamp(Math.Clamp(x, -room, room) - x, TailInset - half, half - TailInset);
        m_Bubble.AnchoredPosition = m_Bubble.AnchoredPosition with { X = slide };
        m_Tail.AnchoredPosition = m_Tail.AnchoredPosition with { X = -slide };
    }
}
