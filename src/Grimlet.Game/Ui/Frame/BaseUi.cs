namespace Grimlet.Game;

/// <summary>
/// The base of every screen and popup; it sits on the root of the panel's template. A panel wires its buttons in
/// <see cref="InitOnceInfo"/>, fills itself in <see cref="Init"/>, and leaves only through <see cref="TouchClose"/>.
/// </summary>
public abstract class BaseUi : Widget
{
    private string m_Name = "";
    private UIInfo? m_UiInfo;
    private bool m_Inited;

    /// <summary>Whether this instance is the open panel of its name; false again from the moment it is closed.</summary>
    public bool IsOpen => Panels.GetOpenPanelCompent<BaseUi>(m_Name) == this;

    /// <summary>The canvas that the manager made for this panel, if it did.</summary>
    internal Node? MadeCanvas { get; set; }

    internal bool SuspendsGuide { get; set; }

    /// <summary>
    /// The panel's listeners. They leave the bus when it is released, and adding one at every opening does not double it.
    /// </summary>
    protected Subscriptions Listeners { get; } = new();

    /// <summary>The panel has been made in advance and is still inactive: the time for work that would slow its first opening.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>Runs at every opening. An override calls this first.</summary>
    public virtual void Init<T>(string name, UIInfo info, T arg)
    {
        if (!m_Inited)
        {
            m_Name = name;
            m_UiInfo = info;
            CreateTouchMask();
            m_Inited = true;
            InitOnceInfo();
        }

        Listeners.Add(MsgIds.Language, ChangeLanguage);
        foreach (var tip in Node.GetAllInChildren<BubbleTip>(includeInactive: true))
            tip.AddButton();
    }

    /// <summary>Follows a change of language. Texts that show a tip follow by themselves; override it for texts built in code.</summary>
    public virtual void ChangeLanguage() => GameTexts.FollowLanguage();

    /// <summary>The panel's own way out: its close button, the back key, a tap beside it.</summary>
    public virtual void TouchClose() => Panels.ClosePanel(m_Name);

    /// <summary>A cached or lasting panel was closed and will be used again.</summary>
    public virtual void Recycle() => RemoveTouchMask();

    /// <summary>The panel is gone for good, however it was closed. A panel made in advance may never have been opened.</summary>
    public virtual void Release()
    {
        RemoveTouchMask();
        Listeners.Clear();

        // The node lives until the end of the frame, in which a delay could still run out.
        StopRoutines();
        (MadeCanvas ?? Node).Destroy();
        if (m_UiInfo is { UnLoadRes: true })
            Global.gApp.gResMgr.DeleObj(m_UiInfo.ResPath);
    }

    public string GetName() => m_Name;

    public UIInfo? GetUiInfo() => m_UiInfo;

    /// <summary>Blocks all input until <see cref="RemoveTouchMask"/> or until this panel closes.</summary>
    public void AddTouchMask() => Global.gApp.gGameCtrl.AddGlobalTouchMask(this);

    public void RemoveTouchMask() => Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);

    /// <summary>Runs once for an instance, at its first opening.</summary>
    protected virtual void InitOnceInfo()
    {
    }

    /// <summary>Calls an action now and then once a second of real time until the panel closes: the beat of its countdowns.</summary>
    protected void EverySecond(Action tick)
    {
        StartRoutine(Beat());

        IEnumerable<Wait> Beat()
        {
            while (true)
            {
                tick();
                yield return Wait.Seconds(1f);
            }
        }
    }

    /// <summary>Calls an action after some seconds of real time, unless the panel has closed by then.</summary>
    protected Routine After(float seconds, Action action)
    {
        return StartRoutine(Delay());

        IEnumerable<Wait> Delay()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Opens a popup that no tap has asked for over this panel, in its turn. See <see cref="UiMgr.InTurn"/>.</summary>
    protected void InTurn(Action open) => Panels.InTurn(open, over: this);

    /// <summary>Moves the panel before or behind others, where its place in the table would leave it hidden or in the way.</summary>
    protected void SetCanvasOrder(int order) => MadeCanvas?.Require<Canvas>().SortingOrder = order;

    private void CreateTouchMask()
    {
        if (m_UiInfo is not { NoTouchMask: false } info)
            return;

        var mask = TouchMask.CreateUnder((info.TouchMaskName is null ? null : Node.Find(info.TouchMaskName)) ?? Node);
        if (info.TouchEmptyClose)
            mask.AddCloseListener(m_Name, this);
    }
}
