namespace Grimlet.Game;

/// <summary>The launch sequence behind the logo: the SDK, the account, the clock check, the daily step and the version check.</summary>
public sealed class LogoUi_Logic : BaseUi
{
    /// <summary>Logged once a frame with this panel has been drawn, which is how a launch is timed.</summary>
    public const string ShownMessage = "The logo's screen is shown.";

    private const float LogoDelay = 0.1f;
    private const float LogoTime = 2.5f;
    private const float CheckTime = 2.15f;
    private const float RecheckTime = 1.3f;
    private const float EnterDelay = 0.067f;
    private const float SdkDelay = 2.2f;
    private const float CrashReporterDelay = 4.2f;

    /// <summary>A version is its major part times this, plus its minor part.</summary>
    private const int MajorVersion = 10000;

    [Bind] private Node m_Logo = null!;
    [Bind] private Node m_Bg = null!;
    [Bind] private Node m_Bg1 = null!;

    private bool m_HaveWeb;

    private static bool ChecksClock => GeneralSetting.Int(GeneralConfigConstVal.WEB_TIME_CHECK_SWITCH) == 1;

    /// <summary>Asks the server for an account if there is none yet, and for its time if the clock is to be checked.</summary>
    public static void GreetServer()
    {
        var timeRequest = ChecksClock ? MessageTypeConstVal.GetServerTime : MessageTypeConstVal.None;
        if (!Managers.GetRemoteSaveMgr().HasAccount)
            MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.AccountLogin, timeRequest);
        else if (ChecksClock)
            MessageHandlerFactory.GetInstance().Request(timeRequest);
    }

    /// <summary>Compares the app's version with the server's; true when that opened an update prompt.</summary>
    public bool NeedUpdate()
    {
        if (Global.gApp.gResMgr.GetGameVersion()?.EngineVersion is not { } local
            || DateTimeUtil.m_ChannelEngineUrl?.engine is not { } server)
        {
            return false;
        }

        if (local / MajorVersion < server / MajorVersion)
        {
            Panels.OpenPanel(Wndid.ForceUpAppUi);
            return true;
        }

        if (local < server && Misc.UpdateTip == 0)
        {
            Panels.OpenPanel<Action>(Wndid.OptionalUpAppUi, EnterGame);
            return true;
        }

        if (local >= server)
            Misc.UpdateTip = 0;
        return false;
    }

    /// <summary>Leaves the logo for the main screen or, on the very first start, straight for the first fight.</summary>
    public void EnterGame()
    {
        Panels.OpenPanel(Wndid.RewardEffectUi);
        Panels.ClosePanel(Wndid.LogoPanel);
        if (Misc.FirstMain == 0 && Passes.GetPassSerial() == 1 && Passes.GetCurPassItem() is { } first)
        {
            Panels.OpenPanel(Wndid.CommonPanel);
            Passes.EnterPass();
            Panels.ClossAllPanel(false);
            Global.gApp.gGameCtrl.ChangeToFightScene(first.id, 0);
            return;
        }

        Panels.CachePanel(Wndid.ShopPanel);
        Panels.OpenPanel(Wndid.MainPanel);
        Panels.OpenPanel(Wndid.CommonPanel);
        ReportLogUtil.instance.SendClickLog(ClickEnum.BOTTOM_MAIN);
    }

    public void EndAction()
    {
        if (!NeedUpdate())
            EnterGame();
    }

    protected override void OnStart() => Log.Info(ShownMessage);

    protected override void InitOnceInfo()
    {
        Log.Info("LogoUi Awake");
        m_Logo.Active = m_Bg.Active = m_Bg1.Active = false;
        Tween.After(Node, LogoDelay, () => m_Logo.Active = true);
        if (!Global.m_SDK)
        {
            Tween.After(Node, SdkDelay, Global.InitSDK);
            Tween.After(Node, CrashReporterDelay, Global.InitCrashReporter);
        }

        m_HaveWeb = OrbisNativeUtil.Instance.HasNetwork;
        Log.Info("OrbisNativeUtil.Instance.GetCurrentNetStatue() = " + OrbisNativeUtil.Instance.GetCurrentNetStatue());

        // After a long absence the last answer is hours old, and would pass for a wrong clock until the new one arrives.
        DateTimeUtil.m_WebDateTime = "";
        GreetServer();
        StartRoutine(Launch());
    }

    /// <summary>Opens a popup that blocks the start, and waits until it reports that all is well.</summary>
    private static Wait Resolved(Action<Action> open)
    {
        bool resolved = false;
        open(() => resolved = true);
        return Wait.Until(() => resolved);
    }

    private IEnumerable<Wait> Launch()
    {
        yield return Wait.Seconds(LogoTime);
        m_Bg.Active = true;
        m_Logo.Active = false;
        Panels.CachePanel(Wndid.WeaponPanel);
        Panels.CachePanel(Wndid.SkillUI);
        Panels.CachePanel(Wndid.CampsiteUI);

        yield return Wait.Seconds(CheckTime);
        if (!m_HaveWeb && !Managers.GetRemoteSaveMgr().HasAccount)
        {
            yield return Resolved(done => Panels.OpenPanel(Wndid.NetWeakUI, done));
            yield return Wait.Seconds(RecheckTime);
        }

        if (ClockVerdict() is var verdict and not CheckNetTypeConstVal.RIGHT)
            yield return Resolved(done => Panels.OpenPanel(Wndid.CheckNetUI, new ClockWarning(verdict, done)));

        Log.Guard(() => Managers.AfterInit(true), this);
        m_Bg1.Active = true;
        yield return Wait.Seconds(EnterDelay);
        EndAction();
    }

    private string ClockVerdict()
    {
        string verdict = ChecksClock ? DateTimeUtil.CheckWebTime(DateTimeUtil.m_WebDateTime) : CheckNetTypeConstVal.RIGHT;

        // With a network, a missing server time has simply not arrived yet.
        return m_HaveWeb && verdict == CheckNetTypeConstVal.NO_NET ? CheckNetTypeConstVal.RIGHT : verdict;
    }
}

/// <summary>
/// The argument of the clock popup: what is wrong (a <see cref="CheckNetTypeConstVal"/>) and what to call once it is right.
/// </summary>
public sealed record ClockWarning(string Verdict, Action RightAction);
