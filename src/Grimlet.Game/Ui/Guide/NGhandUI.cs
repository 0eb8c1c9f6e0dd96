namespace Grimlet.Game;

/// <summary>
/// The tutorial's overlay: dims and blocks the screen, rings one button, points a hand at it and holds it above the dimming.
/// </summary>
public sealed class NGhandUI : Widget
{
    /// <summary>Below this height on the canvas the hand would be cut off, so it points from above.</summary>
    private const float LowestFromBelow = -760f;

    /// <summary>How far the finger reaches over the button's edge: far enough to touch it, and not as far as what stands on it.</summary>
    private const float Reach = 28f;

    /// <summary>How far the ring is outside the button.</summary>
    private static readonly Vector2 s_ringMargin = new(8f);

    [Bind] private Node AdaptNode = null!, Arm = null!, Blocker = null!;
    [Bind] private UiRect BtnNode = null!, Ring = null!;

    /// <summary>The gap in the dimming, for a button that is only an unseen area over a row or a card.</summary>
    [Bind] private UiRect Window = null!;

    private Node? m_Slot;
    private Vector3 m_FromSlot;

    /// <summary>Whether only the button answers. Otherwise the hand goes as soon as the player does anything else.</summary>
    public bool Blocks => Blocker.Active;

    private static GameGuideMgr Guide => Global.gApp.gGameCtrl.GameGuideMgr;

    public void SetBtnTsf(Node tsf)
    {
        var position = tsf.Position;
        AdaptNode.Position = position;

        // The button may take its size from its parent, so its new parent gets just that size.
        if (tsf.Get<UiRect>() is { } rect)
            BtnNode.Size = rect.Size;
        Ring.Size = BtnNode.Size + 2 * s_ringMargin;
        float toFinger = BtnNode.Size.Y / 2 - Reach;

        // A card has a button of its own at its foot.
        bool isCard = BtnNode.Size.Y > BtnNode.Size.X;
        bool fromAbove = isCard || AdaptNode.LocalPosition.Y - toFinger < LowestFromBelow;
        Arm.LocalAngle = fromAbove ? 180f : 0f;
        Arm.LocalPosition = new Vector3(0f, fromAbove ? toFinger : -toFinger, 0f);
        if (tsf.GetInChildren<Image>() is null)
            Window.Size = BtnNode.Size;

        tsf.SetParent(BtnNode.Node, keepWorldPose: true);
        tsf.Position = position;
    }

    /// <summary>Keeps to the place that the button has left, which moves when the window changes its shape.</summary>
    public void Follow(Node slot) => (m_Slot, m_FromSlot) = (slot, AdaptNode.Position - slot.Position);

    /// <summary>Leaves the screen bright and free, and only points.</summary>
    public void Unblock() => Blocker.Active = Window.Node.Active = false;

    /// <summary>The overlay must not outlive a button that its screen has hidden, or the screen itself.</summary>
    protected override void OnUpdate()
    {
        if (!Guide.IsShown(this) || Guide.Target is not { } target)
            return;

        bool isThere = target.IsAlive() && target.ActiveInTree && m_Slot.IsAlive() && m_Slot.ActiveInTree;
        if (isThere && (Blocks || !IsIgnored(target)))
            AdaptNode.Position = m_Slot!.Position + m_FromSlot;
        else
            Guide.ClearAll();
    }

    private static bool IsIgnored(Node target) =>
        Input.Wheel != 0f || (Input.PointerPressed && target.Get<Button>() is not { IsHeld: true });
}
