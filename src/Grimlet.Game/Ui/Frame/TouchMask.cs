namespace Grimlet.Game;

/// <summary>
/// Swallows every tap that reaches it: behind a panel's content, where it may close the panel, or over everything while it is held.
/// </summary>
public sealed class TouchMask : Widget, ITapHandler
{
    private readonly List<Hold> m_Holds = [];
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
            Panels.ClosePanel(m_PanelName);
    }

    /// <summary>Holds the mask up. A holder has one hold at most; those without a holder are counted.</summary>
    public void AddRef(Component? holder = null, bool onSceneClock = false, bool letsTapsThrough = false)
    {
        if (holder is not null)
            RemoveRef(holder);
        m_Holds.Add(new Hold(holder, onSceneClock, letsTapsThrough));
        Refresh();
    }

    /// <summary>Gives a hold back; harmless when there is none.</summary>
    public void RemoveRef(Component? holder = null)
    {
        int index = m_Holds.FindIndex(hold => hold.Holder == holder);
        if (index >= 0)
            m_Holds.RemoveAt(index);
        Refresh();
    }

    /// <summary>Shows the mask while a hold blocks taps, and says whether one counts.</summary>
    public bool Refresh()
    {
        m_Holds.RemoveAll(static hold => hold.IsLost);
        Node.Active = m_Holds.Exists(static hold => hold is { Counts: true, LetsTapsThrough: false });
        return m_Holds.Exists(static hold => hold.Counts);
    }

    void ITapHandler.OnTap(in PointerEvent pointer) => ClickCallBack();

    private readonly record struct Hold(Component? Holder, bool OnSceneClock, bool LetsTapsThrough)
    {
        /// <summary>The delays and routines of a destroyed or hidden holder have ended, so nobody would give this back.</summary>
        public bool IsLost => Holder is not null && !(Holder.IsAlive() && Holder.Node.ActiveInTree);

        /// <summary>While the scene's clock stands still, what waits for it must not keep the player from setting it going again.</summary>
        public bool Counts => !OnSceneClock || BaseScene.TimeScale > 0f;
    }
}
