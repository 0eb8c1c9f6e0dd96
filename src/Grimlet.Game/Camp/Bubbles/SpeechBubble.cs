namespace Grimlet.Game;

/// <summary>
/// Words over a survivor's head. The plate slides sideways to stay on screen, while its tail keeps pointing at the speaker.
/// </summary>
public abstract class SpeechBubble : Widget
{
    private const float EdgeMargin = 12f;

    [Bind(".")] protected FollowNode m_FollowNode = null!;
    [Bind] protected Node m_TaskBg = null!;
    [Bind] protected Text m_TaskText = null!;

    private Node? m_Speaker;

    protected void Follow(Node speaker)
    {
        m_Speaker = speaker;
        m_FollowNode.SetFloowNode(speaker);
    }

    protected override void OnLateUpdate()
    {
        if (!m_Speaker.IsAlive() || Camera.Main is not { } camera || m_TaskBg.Rect is not { } plate)
            return;

        float x = camera.WorldToScreen(m_Speaker.Position).X;
        float reach = plate.Size.X / 2 + EdgeMargin;
        bool isSeen = x is >= 0 and <= Screen.Width;
        plate.AnchoredPosition = plate.AnchoredPosition with { X = isSeen ? Math.Clamp(x, reach, Screen.Width - reach) - x : 0f };
    }
}
