namespace Grimlet.Game;

/// <summary>A sheet of facts that lies over its screen until its cross, or anywhere beside it, is tapped.</summary>
public abstract class CoreOverlay : Widget
{
    protected const int TipAtLevel = 10169;

    [Bind] private Button m_OverlayMask = null!, m_OverlayClose = null!;

    public void HideNode() => Node.Active = false;

    protected override void OnCreate()
    {
        m_OverlayMask.OnClick(HideNode);
        m_OverlayClose.OnClick(HideNode);
    }
}
