namespace Grimlet.Game;

/// <summary>
/// Words over a survivor's head. The plate slides sideways, to stay on screen and clear of the camp's buttons and of what others say, while its
/// tail keeps pointing at the speaker. Where there is no room, a remark waits.
/// </summary>
public abstract class SpeechBubble : Widget
{
    private const float EdgeMargin = 12f;

    /// <summary>How far from its end a plate still has its tail.</summary>
    private const float TailRoom = 32f;

    private readonly List<FollowNode> m_Buttons = [];

    [Bind(".")] protected FollowNode m_FollowNode = null!;
    [Bind] protected Node m_TaskBg = null!;
    [Bind] protected Text m_TaskText = null!;

    private Node? m_Speaker;

    /// <summary>Whether it rather stays unseen than covers something.</summary>
    protected virtual bool CanWait => false;

    protected void Follow(Node speaker)
    {
        m_Speaker = speaker;
        m_FollowNode.SetFloowNode(speaker);
    }

    protected override void OnStart() => CampsiteUI.Current?.Signs.GetAllInChildren(includeInactive: true, m_Buttons);

    protected override void OnLateUpdate()
    {
        if (!m_Speaker.IsAlive() || Camera.Main is not { } camera || m_TaskBg is not { Active: true, Rect: { } plate })
            return;

        float x = camera.WorldToScreen(m_Speaker.Position).X;
        float reach = plate.Size.X / 2 + EdgeMargin;
        bool isSeen = x is >= 0 and <= Screen.Width;
        float onScreen = isSeen ? Math.Clamp(x, reach, Screen.Width - reach) - x : 0f;
        float toLeft = ClearShift(onScreen, -1), toRight = ClearShift(onScreen, 1);
        float shift = -toLeft < toRight ? toLeft : toRight;
        bool hasRoom = MathF.Abs(shift) <= MathF.Max(plate.Size.X / 2 - TailRoom, MathF.Abs(onScreen))
            && (!isSeen || (x + shift >= reach && x + shift <= Screen.Width - reach));
        plate.AnchoredPosition = plate.AnchoredPosition with { X = hasRoom ? shift : onScreen };
        Node.LocalScale = hasRoom || !CanWait ? Vector3.One : Vector3.Zero;
    }

    /// <summary>How far the plate has to slide to one side until it covers nothing.</summary>
    private float ClearShift(float start, int side)
    {
        float shift = start;
        while (InTheWay(PlateAt(shift)) is { } other)
            shift = (side > 0 ? other.Max.X : other.Min.X) - CampSigns.SpotOf(Node).X + side * (m_TaskBg.Rect!.Size.X / 2 + 1f);

        return shift;
    }

    private ScreenRect PlateAt(float shift)
    {
        var plate = m_TaskBg.Rect!;
        var foot = CampSigns.SpotOf(Node) + new Vector2(shift, plate.AnchoredPosition.Y);
        return new(foot - new Vector2(plate.Size.X / 2, 0f), foot + new Vector2(plate.Size.X / 2, plate.Size.Y));
    }

    private ScreenRect? InTheWay(ScreenRect plate)
    {
        foreach (var earlier in Node.Parent!.Children)
        {
            if (earlier == Node)
                break;
            if (earlier.Get<SpeechBubble>() is { m_TaskBg: { Active: true, Rect: { } words } } bubble && earlier.LocalScale != Vector3.Zero
                && bubble.PlateAt(words.AnchoredPosition.X) is var said && !said.Intersect(plate).IsEmpty)
            {
                return said;
            }
        }

        foreach (var button in m_Buttons)
        {
            if (button.Node.ActiveInTree && CampSigns.BoxOf(button) is var box && !box.Intersect(plate).IsEmpty)
                return box;
        }

        return null;
    }
}
