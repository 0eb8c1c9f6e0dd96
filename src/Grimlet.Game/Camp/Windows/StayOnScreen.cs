namespace Grimlet.Game;

/// <summary>The box of a bubble that hangs over the scene. It slides off its anchor as far as it must to be seen whole.</summary>
public sealed class StayOnScreen : Widget
{
    private static readonly Insets s_bars = new(16, 160, 16, 200);

    /// <summary>How far above its anchor the box's lower edge rests.</summary>
    [Tunable] private float m_Rise = 34;

    protected override void OnLateUpdate()
    {
        var anchor = Panels.GetUiCanvasTsf().ToLocalPoint(Node.Parent!.Position).XY();
        var lowest = -Screen.Size / 2 + new Vector2(s_bars.Left + Rect.Size.X / 2, s_bars.Bottom);
        var highest = Screen.Size / 2 - new Vector2(s_bars.Right + Rect.Size.X / 2, s_bars.Top + Rect.Size.Y);
        Rect.AnchoredPosition = Vector2.Clamp(anchor + new Vector2(0, m_Rise), lowest, highest) - anchor;
    }
}
