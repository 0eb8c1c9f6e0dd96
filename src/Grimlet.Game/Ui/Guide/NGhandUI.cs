namespace Grimlet.Game;

/// <summary>The tutorial's overlay: dims the screen, points a hand at one button and holds that button above the dimming.</summary>
public sealed class NGhandUI : Widget
{
    [Bind] private Node AdaptNode = null!;
    [Bind] private UiRect BtnNode = null!;

    public void SetBtnTsf(Node tsf)
    {
        var position = tsf.Position;
        AdaptNode.Position = position;

        // The button may take its size from its parent, so its new parent gets just that size.
        if (tsf.Get<UiRect>() is { } rect)
            BtnNode.Size = rect.Size;
        tsf.SetParent(BtnNode.Node, keepWorldPose: true);
        tsf.Position = position;
    }
}
