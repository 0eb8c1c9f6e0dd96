namespace Grimlet.Game;

/// <summary>The back key: closes the top popup, pauses a fight, or, pressed twice on a page of the hub, quits.</summary>
public sealed class AndroidKeyHandler : Component
{
    private const int PressAgainTip = 5228;
    private const double DoublePressMills = 1000;
    private const float ToastSeconds = 1f;

    private double m_ClickTime;
    private int m_ClickTimes;

    public void HandlerEscape()
    {
        var app = Global.gApp;
        bool inHub = app.CurScene is MainScene;
        if (!app.IsRunning || app.gGameCtrl.GetHasGlobalTouchMask() || inHub && app.gGameCtrl.GameGuideMgr.IsHaveGuide())
            return;

        if (app.gUiMgr.GetTopRespondEscapeUi(UIInfo.PopupLevel) is { } popup)
        {
            m_ClickTimes = 0;
            popup.TouchClose();
        }
        else if (inHub && app.gUiMgr.GetTopRespondEscapeUi(UIInfo.PageLevel) is not null)
        {
            RespondEscape();
        }
        else if (app.CurScene is FightScene && BaseScene.GetDtTime() > 0f)
        {
            FightResultManager.instance.ShowPausePanel();
        }
    }

    public void RespondEscape()
    {
        double now = DateTimeUtil.NowMills;
        bool pressedTwice = ++m_ClickTimes > 1 && now - m_ClickTime < DoublePressMills;
        m_ClickTime = now;
        if (pressedTwice)
        {
            World.Quit();
            return;
        }

        var toast = Global.gApp.gResMgr.InstantiateObj(Wndid.ConfirmOutUI, Global.gApp.gUiMgr.GetTopCanvasTsf());
        toast.GetInChildren<Text>()?.Value = Tip.Text(PressAgainTip);
        toast.Destroy(ToastSeconds);
    }

    public void GoHome1() => World.FindService<IHomeScreen>()?.GoHome();

    protected override void OnUpdate()
    {
        if (Input.BackPressed)
            HandlerEscape();
    }
}
