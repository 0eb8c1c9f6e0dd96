namespace Grimlet.Game;

/// <summary>Where the buttons that are pinned over the camp stand on the canvas, for whatever has to keep clear of them.</summary>
public static class CampSigns
{
    /// <summary>The size of a button with the word above it.</summary>
    private static readonly Vector2 s_signSize = new(124f, 152f);

    public static Vector2 SpotOf(Node pinned) => SpotOf(pinned.Position);

    public static Vector2 SpotOf(Vector3 uiPosition) => Panels.GetUiCanvasTsf().ToLocalPoint(uiPosition).XY();

    /// <summary>What a single widget takes up.</summary>
    public static ScreenRect BoxOf(Node widget)
    {
        var spot = SpotOf(widget);
        return new(spot + widget.Rect!.Min, spot + widget.Rect.Max);
    }

    /// <summary>The line from a survivor's feet to his head.</summary>
    public static ScreenRect BoxOf(NpcBehavior survivor) =>
        new(SpotOf(UiTools.WorldToUiWorld(survivor.Node.Position)), SpotOf(UiTools.WorldToUiWorld(survivor.GetTaskUINode().Position)));

    /// <summary>What a button takes up. An eye or a repair has no word above it, and is as large as it says.</summary>
    public static ScreenRect BoxOf(FollowNode sign)
    {
        var size = sign.Node.Rect is { Size: { X: > 0f } own } ? own : s_signSize;
        var corner = SpotOf(sign.Target) - new Vector2(size.X / 2, 0f);
        return new(corner, corner + size);
    }
}
