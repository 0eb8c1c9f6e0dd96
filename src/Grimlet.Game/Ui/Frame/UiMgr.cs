namespace Grimlet.Game;

/// <summary>
/// Opens, closes and finds panels by their <see cref="Wndid"/> name. A plain panel is made at each opening; a cached one is reused until
/// the next close-all; a lasting one survives that too.
/// </summary>
public sealed partial class UiMgr
{
    private const int SharedCanvasOrder = 30;
    private const int TopCanvasOrder = 300;

    private readonly Dictionary<string, BaseUi> m_Panels = [];
    private readonly List<BaseUi> m_CurPanels = [];
    private readonly Dictionary<string, BaseUi> m_CachePanel = [];
    private readonly HashSet<string> m_CachePanelNames = [];
    private readonly Dictionary<string, BaseUi> m_LastingPanel = [];
    private readonly HashSet<string> m_LastingPanelNames = [];

    /// <summary>The panels whose Init is running, and whether each has meanwhile been asked to close.</summary>
    private readonly Dictionary<string, bool> m_Opening = [];

    private readonly Node m_RootNodeTsf;
    private readonly Node m_UiCanvasTsf;
    private readonly Node m_TopCanvasTsf;

    public UiMgr()
    {
        GameTexts.Install();
        m_RootNodeTsf = new Node("UiRootNode", Global.gApp.gKeepNode);
        m_UiCanvasTsf = CreateCanvas("UiCanvas", SharedCanvasOrder);
        m_TopCanvasTsf = CreateCanvas("TopCanvas", TopCanvasOrder);
    }

    /// <summary>Raised with a panel's name before any of the work of opening it.</summary>
    public event Action<string>? Opening;

    /// <summary>The open panels in the order in which they were opened.</summary>
    public IReadOnlyList<BaseUi> OpenPanels => m_CurPanels;

    public Node GetRootNodeTsf() => m_RootNodeTsf;

    /// <summary>The canvas shared by panels without one of their own.</summary>
    public Node GetUiCanvasTsf() => m_UiCanvasTsf;

    /// <summary>The canvas above all panels, for tips, the guide and the global touch mask.</summary>
    public Node GetTopCanvasTsf() => m_TopCanvasTsf;

    public void OpenPanel(string name) => OpenPanel(name, 0);

    /// <summary>Opens a panel with an argument for its Init. One that is open already is closed first.</summary>
    public void OpenPanel<T>(string name, T arg)
    {
        Opening?.Invoke(name);
        ClosePanel(name);
        if (!Wndid.gWndInfo.TryGetValue(name, out var info))
        {
            Log.Error("error ====== ui not exit ==== " + name);
            return;
        }

        if (m_Opening.ContainsKey(name) || GetPanel(info, name) is not { } panel)
            return;

        Log.Info("Open " + name);
        m_Opening[name] = false;
        Log.Guard(() => panel.Init(name, info, arg), panel);
        m_Opening.Remove(name, out bool closeAsked);

        m_Panels[name] = panel;
        m_CurPanels.Add(panel);
        panel.SuspendsGuide = !m_LastingPanelNames.Contains(name) && name != Wndid.MainPanel && !HasPartInGuide(panel, info);
        if (panel.SuspendsGuide)
            Global.gApp.gMsgDispatcher.Broadcast(MsgIds.HideGameGuideAD, false);
        if (closeAsked)
            ClosePanel(name);
    }

    public void ClosePanel(string? name)
    {
        if (name is null)
            return;
        if (m_Opening.ContainsKey(name))
            m_Opening[name] = true;
        if (!m_Panels.Remove(name, out var panel))
            return;

        m_CurPanels.Remove(panel);
        BeforeClose(panel);
        if (m_CachePanelNames.Contains(name))
            Park(name, panel, m_CachePanel);
        else if (m_LastingPanelNames.Contains(name))
            Park(name, panel, m_LastingPanel);
        else
            Log.Guard(panel.Release, panel);
    }

    /// <summary>Makes a panel in advance and reuses it until the next close-all.</summary>
    public void CachePanel(string name) => Precreate(name, m_CachePanelNames, m_CachePanel);

    /// <summary>Makes a panel in advance and reuses it for good.</summary>
    public void LastingPanel(string name) => Precreate(name, m_LastingPanelNames, m_LastingPanel);

    /// <summary>Closes every panel and drops the cached ones; with <paramref name="absClear"/> the lasting ones too.</summary>
    public void ClossAllPanel(bool absClear = false)
    {
        foreach (string name in m_Opening.Keys.ToList())
            m_Opening[name] = true;

        var open = m_Panels.ToList();
        var panels = open.Concat(m_CachePanel).ToList();
        m_Panels.Clear();
        m_CurPanels.Clear();
        m_CachePanel.Clear();
        m_CachePanelNames.Clear();
        foreach (var (name, panel) in panels)
        {
            BeforeClose(panel);
            if (m_LastingPanelNames.Contains(name))
                Park(name, panel, m_LastingPanel);
            else
                Discard(panel);
        }

        if (!absClear)
            return;
        m_LastingPanel.Values.ToList().ForEach(Discard);
        m_LastingPanel.Clear();
        m_LastingPanelNames.Clear();
    }

    /// <summary>Whether the panel is open.</summary>
    public bool CheckPanelExit(string name) => m_Panels.ContainsKey(name);

    /// <summary>The panel of that name, open or idle.</summary>
    public BaseUi? GetPanelCompent(string name) =>
        m_Panels.GetValueOrDefault(name) ?? m_CachePanel.GetValueOrDefault(name) ?? m_LastingPanel.GetValueOrDefault(name);

    /// <inheritdoc cref="GetPanelCompent(string)"/>
    public T? GetPanelCompent<T>(string name) where T : class => GetPanelCompent(name)?.Node.Get<T>();

    public T? GetOpenPanelCompent<T>(string name) where T : class => m_Panels.GetValueOrDefault(name)?.Node.Get<T>();

    /// <summary>The panel that was opened last.</summary>
    public BaseUi? GetTopUi() => m_CurPanels.LastOrDefault();

    /// <summary>The last opened panel of a level that answers the back key.</summary>
    public BaseUi? GetTopRespondEscapeUi(int level) =>
        m_CurPanels.FindLast(panel => panel.GetUiInfo() is { UnRespondEscape: false } info && info.UILevel == level);

    public Node CreateCanvas(string name, int order)
    {
        var canvas = Global.gApp.gResMgr.Instantiate<Canvas>(EffectConfig.CanvasPath, m_RootNodeTsf);
        canvas.Node.Name = name;
        canvas.Camera = Global.gApp.gUICameraCmpt;
        canvas.SortingOrder = order;
        return canvas.Node;
    }

    /// <summary>A page, because its tabs lead on; a popup only while the guide goes on in it.</summary>
    private static bool HasPartInGuide(BaseUi panel, UIInfo info) => panel.Node.GetAllInChildren<NewbieGuideButton>()
        .Exists(button => info.UILevel == UIInfo.PageLevel || Managers.GetNewbieGuideMgr().GoesOnAt(button));

    private static void BeforeClose(BaseUi panel)
    {
        // What was decided at the opening holds, so that every suspension is lifted exactly once.
        if (!panel.SuspendsGuide)
            return;
        panel.SuspendsGuide = false;
        Global.gApp.gMsgDispatcher.Broadcast(MsgIds.HideGameGuideAD, true);
    }

    private static void Discard(BaseUi panel)
    {
        panel.Node.Active = false;
        Log.Guard(panel.Release, panel);
    }

    /// <summary>The idle instance or a new one, active and in its place.</summary>
    private BaseUi? GetPanel(UIInfo info, string name)
    {
        if (!m_CachePanel.Remove(name, out var panel) && !m_LastingPanel.Remove(name, out panel))
            panel = Create(info);
        if (panel is null)
            return null;

        Place(panel, info, name);
        panel.Node.LocalScale = Vector3.One;
        panel.Node.Active = true;
        return panel;
    }

    /// <summary>A new panel, still inactive.</summary>
    private BaseUi? Create(UIInfo info)
    {
        var node = Global.gApp.gResMgr.LoadPrefab(info.ResPath)?.Instantiate(m_RootNodeTsf, static root => root.Active = false);
        if (node?.Get<BaseUi>() is { } panel)
            return panel;

        Log.Error($"'{info.ResPath}' is not the template of a panel.");
        node?.Destroy();
        return null;
    }

    private void Place(BaseUi panel, UIInfo info, string name)
    {
        if (!info.AddRoot)
        {
            panel.Node.SetParent(m_UiCanvasTsf);
            return;
        }

        // Only a canvas on the root carries a whole panel; one further down lifts just its own part.
        if (panel.Node.Get<Canvas>() is not { } own)
        {
            panel.MadeCanvas = CreateCanvas(name, info.Order);
            panel.Node.SetParent(panel.MadeCanvas);
            return;
        }

        panel.Node.MoveToLast();
        own.Camera = Global.gApp.gUICameraCmpt;
        if (info.Order >= 1)
            own.SortingOrder = info.Order;
    }

    private void Park(string name, BaseUi panel, Dictionary<string, BaseUi> idle)
    {
        Log.Guard(panel.Recycle, panel);
        panel.Node.Active = false;
        panel.Node.SetParent(m_RootNodeTsf);
        panel.MadeCanvas?.Destroy();
        panel.MadeCanvas = null;
        idle[name] = panel;
    }

    private void Precreate(string name, HashSet<string> names, Dictionary<string, BaseUi> idle)
    {
        if (!Wndid.gWndInfo.TryGetValue(name, out var info) || Global.gApp.gResMgr.LoadPrefab(info.ResPath) is null)
            return;
        if (!names.Add(name) || m_Panels.ContainsKey(name) || Create(info) is not { } panel)
            return;

        idle[name] = panel;
        Log.Guard(panel.Prepare, panel);
    }
}
