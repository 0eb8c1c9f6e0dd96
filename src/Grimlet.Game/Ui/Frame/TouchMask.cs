namespace Grimlet.Game;

/// <summary>
/// Swallows every tap that reaches it: behind a panel's content, where it may close the panel, or, counted, over everything.
/// </summary>
public sealed class TouchMask : Widget, ITapHandler
{
    private int m_Ref;
    private string? m_PanelName;
    private BaseUi? m_Panel;
    private Action? m_Action;

    /// <summary>A new mask behind everything else under a node.</summary>
    public static TouchMask CreateUnder(Node parent)
    {
        var mask = Global.gApp.gResMgr.Instantiate<TouchMask>(EffectConfig.TouchMaskUi, parent);
        mask.Node.MoveToFirst();
        return mask;
    }

    public void AddCloseListener(string? name, BaseUi? panel = null, Action? act = null)
    {
        m_PanelName = name;
        m_Panel = panel;
        m_Action = act;
    }

    public void ClickCallBack()
    {
        if (m_PanelName is null)
            m_Action?.Invoke();
        else if (m_Panel.IsAlive())
            m_Panel.TouchClose();
        else
            Global.gApp.gUiMgr.ClosePanel(m_PanelName);
    }

    public void AddRef()
    {
        m_Ref++;
        Node.Active = true;
    }

    public void RemoveRef()
    {
        m_Ref = Math.Max(0, m_Ref - 1);
        Node.Active = m_Ref > 0;
    }

    void ITapHandler.OnTap(in PointerEvent pointer) => ClickCallBack();
}
