namespace Grimlet.Game;

/// <summary>The back key: leaves what the player sees in front, pauses a fight, or, pressed twice on a page of the hub, quits.</summary>
public sealed class AndroidKeyHandler : Component
{
    private const int PressAgainTip = 5228;
    private const float WarningSeconds = 1f;

    /// <summary>Says that another press quits, which holds for as long as it is there.</summary>
    private Node? m_Warning;

    private static IEnumerable<BaseUi> PanelsFromTheFront =>
        Panels.OpenPanels.Reverse().OrderByDescending(panel => panel.Node.GetInParents<Canvas>()?.SortingOrder);

    public void HandlerEscape()
    {
        var app = Global.gApp;
        bool inHub = app.CurScene is MainScene;
        if (!app.IsRunning || app.gGameCtrl.GetHasGlobalTouchMask() || inHub && app.gGameCtrl.GameGuideMgr.BlocksTaps)
            return;

        if (PanelsFromTheFront.Any(TakesKey))
            m_Warning.OrNull()?.Destroy();
        else if (inHub && Panels.GetTopRespondEscapeUi(UIInfo.PageLevel) is not null)
            RespondEscape();
        else if (app.CurScene is FightScene && BaseScene.GetDtTime() > 0f)
            FightResultManager.instance.ShowPausePanel();
    }

    public void RespondEscape()
    {
        if (m_Warning.IsAlive())
        {
            World.Quit();
            return;
        }

        m_Warning = Global.gApp.gResMgr.InstantiateObj(Wndid.ConfirmOutUI, Panels.GetTopCanvasTsf());
        m_Warning.GetInChildren<Text>()?.Value = Tip.Text(PressAgainTip);
        m_Warning.Destroy(WarningSeconds);
    }

    public void GoHome1() => World.FindService<IHomeScreen>()?.GoHome();

    protected override void OnUpdate()
    {
        // The key would close the popup now.
        if (m_Warning.IsAlive() && Panels.TopPopup is not null)
            m_Warning.Destroy();
        if (Input.BackPressed)
            HandlerEscape();
    }

    /// <summary>
    /// Presses the way out that a panel shows, or closes a popup that has none. A popup that ignores the key keeps it from what it covers.
    /// </summary>
    private bool TakesKey(BaseUi panel)
    {
        var waysOut = panel.Node.GetAllInChildren<Button>().FindAll(button => button.IsWayOut);
        var info = panel.GetUiInfo()!;
        if (waysOut.FindLast(button => World.Get<UiSystem>().TapPoint(button.Node) is not null) is { } shown)
            shown.Click();
        else if (info.UILevel == UIInfo.PageLevel || info is { UnRespondEscape: true, NoTouchMask: true })
            return false;
        else if (waysOut.Count == 0 && !info.UnRespondEscape)
            panel.TouchClose();
        return true;
    }
}
