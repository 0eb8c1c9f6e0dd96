namespace Grimlet.Game;

/// <summary>
/// What a survivor who runs up to the hero calls out. Like every line of a fight it stands still below the objective, where it hides
/// nobody. Only its tail goes with him.
/// </summary>
public sealed class FightNpcPlotUi : BaseUi
{
    /// <summary>How near the tail may come to a corner of the bubble.</summary>
    private const float TailInset = 50f;

    /// <summary>What he says here, by the hint that he radios in afterwards.</summary>
    [Tunable] private Dictionary<int, int> m_Calls = [];

    [Bind("TaskAdaptNode")] private FollowNode m_FollowNode = null!;
    [Bind] private UiRect m_Bubble = null!, m_Tail = null!;
    [Bind] private Text m_TaskText = null!;

    public void SetFollowNode(Node target) => m_FollowNode.SetFloowNode(target);

    public void Announce(int hint)
    {
        if (m_Calls.TryGetValue(hint, out int call))
            m_TaskText.Tip = call;
    }

    protected override void OnLateUpdate()
    {
        float reach = m_Bubble.Size.X / 2 - TailInset;
        m_Tail.AnchoredPosition = m_Tail.AnchoredPosition with { X = Math.Clamp(m_FollowNode.Node.LocalPosition.X, -reach, reach) };
    }
}
