namespace Grimlet.Game;

/// <summary>The speech bubble of a survivor who runs up to the hero.</summary>
public sealed class FightNpcPlotUi : BaseUi
{
    /// <summary>How near the tail may come to a corner of the bubble.</summary>
    private const float TailInset = 40f;

    /// <summary>How far below the tail's tip his feet are.</summary>
    private const float FigureHeight = 260f;

    private const float EdgeMargin = 20f;

    /// <summary>What the objective takes up below the bars.</summary>
    private const float ObjectiveHeight = 120f;

    /// <summary>What he says here, by the hint that he radios in afterwards.</summary>
    [Tunable] private Dictionary<int, int> m_Calls = [];

    [Bind("TaskAdaptNode")] private FollowNode m_FollowNode = null!;
    [Bind] private UiRect m_Bubble = null!, m_Tail = null!;
    [Bind] private Text m_TaskText = null!;

    private float m_RestHeight;
    private float m_TailDrop;

    public void SetFollowNode(Node target) => m_FollowNode.SetFloowNode(target);

    public void Announce(int hint)
    {
        if (m_Calls.TryGetValue(hint, out int call))
            m_TaskText.Tip = call;
    }

    protected override void OnStart() => (m_RestHeight, m_TailDrop) = (m_Bubble.AnchoredPosition.Y, m_Tail.AnchoredPosition.Y);

    /// <summary>
    /// Near a side of the screen the bubble slides along its tail, and near the top it hangs below him. It stays whole on the screen, also
    /// while he runs off.
    /// </summary>
    protected override void OnLateUpdate()
    {
        var (x, y) = (m_FollowNode.Node.LocalPosition.X, m_FollowNode.Node.LocalPosition.Y);
        float half = m_Bubble.Size.X / 2;
        float room = Screen.Size.X / 2 - half - EdgeMargin;
        float slide = Math.Clamp(x, -room, room) - x;
        float headroom = Screen.Size.Y / 2 - FightUI.BarsHeight - ObjectiveHeight - m_Bubble.Size.Y / 2 - y;
        bool hangs = headroom < m_RestHeight;
        float height = hangs ? Math.Min(headroom, -FigureHeight - m_Bubble.Size.Y / 2) : m_RestHeight;
        float lowest = (m_Bubble.Size.Y - Screen.Size.Y) / 2 + EdgeMargin - y;
        m_Bubble.AnchoredPosition = new Vector2(slide, Math.Max(height, lowest));
        m_Tail.AnchoredPosition = new Vector2(Math.Clamp(-slide, TailInset - half, half - TailInset), hangs ? m_Bubble.Size.Y - m_Tail.Size.Y - m_TailDrop : m_TailDrop);
        m_Tail.Node.LocalScale = new Vector3(1f, hangs ? -1f : 1f, 1f);
    }
}
