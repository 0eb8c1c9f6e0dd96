namespace Grimlet.Game;

/// <summary>A box that points at a place on the canvases, from above where there is room, and never leaves the screen.</summary>
public sealed class PointedBubble : Widget
{
    private const float Clearance = 64f;
    private const float ScreenMargin = 20f;
    private const float TopBarHeight = 170f;
    private const float TailOverlap = 8f;

    [Bind] private Node m_Content = null!, m_Arrow = null!;

    /// <summary>Call it once the box is filled, since the box's size decides where it goes.</summary>
    public void PointAt(Vector3 point)
    {
        Node.Position = point;
        var size = m_Content.Rect!.Size;
        var onScreen = World.Get<UiSystem>().PositionOnScreen(Node);
        float side = onScreen.Y + Clearance + size.Y + TopBarHeight <= Screen.Size.Y ? 1f : -1f;
        float halfWidth = size.X / 2 + ScreenMargin;
        float shift = Math.Clamp(onScreen.X, halfWidth, Screen.Size.X - halfWidth) - onScreen.X;
        m_Content.LocalPosition = new Vector3(shift, side * (Clearance + size.Y / 2), 0f);
        m_Arrow.LocalPosition = new Vector3(0f, side * (Clearance - TailOverlap), 0f);
        m_Arrow.LocalAngle = side > 0 ? 0f : 180f;
    }
}
