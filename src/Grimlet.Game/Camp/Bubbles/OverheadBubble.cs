namespace Grimlet.Game;

/// <summary>
/// Hangs over a survivor's head. Its plate glides sideways, to stay on screen and clear of the camp's buttons and of the bubbles that were there
/// before, but never so far that it could be somebody else's.
/// </summary>
public abstract class OverheadBubble : Widget
{
    /// <summary>Enough to bring a gift out from right behind a button.</summary>
    protected const float GiftReach = 110f;

    private const float EdgeMargin = 12f;

    /// <summary>In canvas units a second.</summary>
    private const float SlideSpeed = 200f;

    /// <summary>The camp's buttons and the words above them.</summary>
    private Node[] m_Signs = [];

    [Bind(".")] private FollowNode m_FollowNode = null!;

    private Node? m_Head;

    /// <summary>The plate that has been seen where it stands, and may not leap from there.</summary>
    private Node? m_Seen;

    protected abstract Node Plate { get; }

    /// <summary>How far the plate may slide out of the way. One that stays put is not in the way of others either.</summary>
    protected abstract float Reach { get; }

    /// <summary>Whether it rather stays unseen than covers something.</summary>
    protected virtual bool CanWait => false;

    private bool IsInTheWay => Plate.ActiveInTree && Node.LocalScale != Vector3.Zero && Reach > 0f;

    protected void Follow(Node head)
    {
        m_Head = head;
        m_FollowNode.SetFloowNode(head);
    }

    protected override void OnStart()
    {
        var parts = CampsiteUI.Current?.Signs.GetAllInChildren<Widget>(includeInactive: true) ?? [];
        m_Signs = [.. parts.Where(static part => part is Button or Text).Select(static part => part.Node)];
    }

    protected override void OnLateUpdate()
    {
        if (!m_Head.IsAlive() || Camera.Main is not { } camera || Plate is not { Active: true, Rect: { } plate })
            return;

        float x = camera.WorldToScreen(m_Head.Position).X;
        float edge = plate.Size.X / 2 + EdgeMargin;
        bool isOnScreen = x is >= 0 and <= Screen.Width;
        float least = isOnScreen ? Math.Clamp(x, edge, Screen.Width - edge) - x : 0f;
        float toLeft = ClearShift(least, -1), toRight = ClearShift(least, 1);
        float clear = HasRoomAt(toLeft) && (-toLeft < toRight || !HasRoomAt(toRight)) ? toLeft : toRight;
        bool hasRoom = plate.Size.X > 0f && HasRoomAt(clear);   // words are laid out after their first frame
        Node.LocalScale = hasRoom || !CanWait ? Vector3.One : Vector3.Zero;
        SlideTo(hasRoom ? clear : least);

        bool HasRoomAt(float shift) => MathF.Abs(shift) <= MathF.Max(Reach, MathF.Abs(least))
            && (!isOnScreen || (x + shift >= edge && x + shift <= Screen.Width - edge));
    }

    private void SlideTo(float shift)
    {
        var plate = Plate.Rect!;
        float step = m_Seen == Plate ? SlideSpeed * Time.Delta : float.PositiveInfinity;
        plate.AnchoredPosition = plate.AnchoredPosition with { X = Maths.MoveTowards(plate.AnchoredPosition.X, shift, step) };

        m_Seen = plate.Size.X > 0f && Node.LocalScale != Vector3.Zero ? Plate : null;
    }

    /// <summary>How far the plate has to slide to one side until it covers nothing.</summary>
    private float ClearShift(float start, int side)
    {
        float shift = start;
        while (InTheWay(PlateAt(shift)) is { } other)
            shift = (side > 0 ? other.Max.X : other.Min.X) - CampSigns.SpotOf(Node).X + side * (Plate.Rect!.Size.X / 2 + 1f);

        return shift;
    }

    private ScreenRect PlateAt(float shift)
    {
        var plate = Plate.Rect!;
        var spot = CampSigns.SpotOf(Node) + new Vector2(shift, plate.AnchoredPosition.Y);
        return new(spot + plate.Min, spot + plate.Max);
    }

    private ScreenRect? InTheWay(ScreenRect plate)
    {
        foreach (var earlier in Node.Parent!.Children)
        {
            if (earlier == Node)
                break;
            if (earlier.Get<OverheadBubble>() is { IsInTheWay: true } bubble
                && bubble.PlateAt(bubble.Plate.Rect!.AnchoredPosition.X) is var box && !box.Intersect(plate).IsEmpty)
            {
                return box;
            }
        }

        foreach (var sign in m_Signs)
        {
            if (sign.ActiveInTree && CampSigns.BoxOf(sign) is var box && !box.Intersect(plate).IsEmpty)
                return box;
        }

        return null;
    }
}
