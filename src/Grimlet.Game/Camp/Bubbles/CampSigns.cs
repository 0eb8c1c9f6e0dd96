namespace Grimlet.Game;

/// <summary>Where the buttons that are pinned over the camp stand on the canvas, for whatever has to keep clear of them.</summary>
public static class CampSigns
{
    /// <summary>What a button and the word above it take up, seen from the point that it stands on.</summary>
    private static readonly ScreenRect s_box = new(new(-62f, 0f), new(62f, 152f));

    public static Vector2 SpotOf(Node pinned) => SpotOf(pinned.Position);

    public static Vector2 SpotOf(Vector3 uiPosition) => Panels.GetUiCanvasTsf().ToLocalPoint(uiPosition).XY();

    public static ScreenRect BoxOf(FollowNode sign)
    {
        var foot = SpotOf(sign.Target);
        return new(s_box.Min + foot, s_box.Max + foot);
    }
}
