namespace Grimlet.Game;

/// <summary>Moves a survivor's mark aside where it would lie on one that was there before, or under a button of the camp.</summary>
public sealed class StepsAside : Component
{
    /// <summary>How far from each other two pins stand clear, in canvas units.</summary>
    private static readonly Vector2 s_room = new(94f, 96f);

    /// <summary>How far a mark stands above a button, clear of the word there.</summary>
    private const float RoomAboveButton = 155f;

    /// <summary>Farther than this from the middle of the screen, a mark steps inwards.</summary>
    private const float SafeReach = 340f;

    private readonly List<FollowNode> m_Buttons = [];

    protected override void OnStart() => CampsiteUI.Current?.Signs.GetAllInChildren(includeInactive: true, m_Buttons);

    // The mark has been put over its survivor in this frame, and is moved on from there.
    protected override void OnLateUpdate()
    {
        var spot = CampSigns.SpotOf(Node);
        float step = 0f;
        while (OneInTheWay(spot) is { } other)
        {
            if (step == 0f)
                step = s_room.X * (MathF.Abs(spot.X) > SafeReach ? -MathF.Sign(spot.X) : spot.X < other.X ? -1 : 1);
            spot.X = other.X + step;
        }

        if (step != 0f)
            Node.Position = Panels.GetUiCanvasTsf().ToWorldPoint(spot.WithZ());
    }

    private Vector2? OneInTheWay(Vector2 spot)
    {
        foreach (var mark in Node.Parent!.Children)
        {
            if (mark == Node)
                break;
            if (Covers(mark, spot, s_room.Y) is { } place)
                return place;
        }

        foreach (var button in m_Buttons)
        {
            if (Covers(button.Node, spot, RoomAboveButton) is { } place)
                return place;
        }

        return null;
    }

    private static Vector2? Covers(Node pin, Vector2 spot, float above)
    {
        if (!pin.ActiveInTree || pin.GetInChildren<Button>() is null)
            return null;

        var place = CampSigns.SpotOf(pin);
        var gap = Vector2.Abs(place - spot);
        return gap.X < s_room.X - 1f && gap.Y < (spot.Y > place.Y ? above : s_room.Y) ? place : null;
    }
}
