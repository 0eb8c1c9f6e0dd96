using System.Globalization;

namespace Grimlet.Game;

/// <summary>The root of the game: holds start-up back until the player consents, then steps the <see cref="App"/> every frame.</summary>
public sealed class Global : Component
{
    public const string BootScene = "Boot";

    private const string PrefabPrefix = "Prefabs/";
    private const string SimulatorsTemplate = "Debug/Simulators";
    private const string CrashReporterIdSetting = "crash_reporter_app_id";
    private const string DefaultCrashReporterId = "e4a7f1c2d6";

    /// <summary>Up to this system version the permissions have to be asked for.</summary>
    private const int LastVersionAskingPermission = 23;

    private const double LongAbsenceMills = DateTimeUtil.m_Hour_Secs * DateTimeUtil.m_Sec_Mills;

    private static readonly PerGame<App> s_app = new(() => new App());
    private static readonly PerGame<bool> s_sdkStarted = new(() => false);
    private static readonly PerGame<StartMode> s_mode = new(() => StartMode.Play);

    /// <summary>0 when no absence is running.</summary>
    private double m_LeaveFocusMills;

    private bool m_GDPR;

    public static App gApp => s_app.Value;

    /// <summary>Whether the publisher's SDK layer has been started.</summary>
    public static bool m_SDK => s_sdkStarted.Value;

    /// <summary>Whether the game was started with the cheat panels on offer.</summary>
    public static bool IsDebug => s_mode.Value == StartMode.Debug;

    /// <summary>Starts the game in a world whose host has provided the phone's services.</summary>
    public static void Launch(World world, StartMode mode = StartMode.Play)
    {
        s_mode.Value = mode;
        ComponentRegistry.Register(typeof(Global).Assembly);
        world.LoadScene(BootScene);
    }

    /// <summary>Has the tables made ready in the background while the window opens, and then the panels, actors and effects.</summary>
    public static void Preload(ContentLibrary content) => new Thread(() =>
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Log.Guard(() =>
        {
            ComponentRegistry.Register(typeof(Global).Assembly);
            content.Catalog<TableCatalog>().Preload();
            Preloader.Run(content, PrefabPrefix);
        });
    })
    { IsBackground = true, Name = "Preloader" }.Start();

    public static void InitSDK()
    {
        Log.Info("InitSDK start");
        ORBISAnalyticsManager.setDebug(false);
        ORBISAnalyticsManager.Initialize();
        ORBISAnalyticsManager.track();
        OrbisUtils.Initialize().setAttributionDeviceId();

        if (OrbisGDPRUtils.Instance is not null)
            Log.Info("SdkIntegrateManager OrbisGDPRUtils.Instance != null");
        SdkIntegrateManager.Initialize(OrbisGDPRUtils.Instance?.checkIfGDPRAgreedAdStayInformed() ?? true);
        ReportLogUtil.instance.SendUserDataLog(UserDataAction.LOGIN, gApp.gSystemMgr.GetBaseAttrMgr().GetData().name, 0);
        gApp.gKeepNode.Add<Login>();
        World.Current.Service<ICrashReporter>().SetDebugMode(false);
        s_sdkStarted.Value = true;
        Log.Info("InitSDK end");
    }

    public static void InitCrashReporter() =>
        World.Current.Service<ICrashReporter>().Start(Settings.GetText(CrashReporterIdSetting, DefaultCrashReporterId));

    /// <summary>
    /// In a game that stays open, renews what a day or the end of an offer renews, as if the player had quit and come straight back. It
    /// happens in his sight, but never under an open popup.
    /// </summary>
    public static void RepeatLoginStepIfDue()
    {
        if (!gApp.CheckCanOpenAutoUI() || !Misc.IsLoginStepDue())
            return;

        CountSupplyBoxTime();
        Misc.FreshMicInfo();
        gApp.gSystemMgr.AfterInit(false);
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>Starts over from the logo with the saves reloaded, so that the start checks and the daily steps run again.</summary>
    public void CheckTimeRight()
    {
        m_LeaveFocusMills = 0;
        gApp.ResetData();
        gApp.gGameCtrl.GameGuideMgr.ClearAll();
        if (gApp.CurScene is MainScene)
            gApp.gUiMgr.ClossAllPanel(true);

        // At once, so that nothing can be paid for on a screen that is about to go.
        gApp.gGameCtrl.ChangeToMainScene(true);
    }

    protected override void OnCreate()
    {
        Rng.Reseed(Clock.Now.Second);
        Node.Root.KeptAcrossScenes = true;
        OrbisGDPRUtils.onGDPRAgreeEvent += OnConsent;
        OrbisGDPRUtils.Initialize();
    }

    protected override void OnStart() => Node.Add<AndroidKeyHandler>();

    protected override void OnUpdate()
    {
        // What is played before the clock is set back counts.
        _ = DateTimeUtil.NowMills;
        gApp.Update(Time.Delta);
        if (IsDebug && gApp.IsRunning && Input.WasPressed(Key.F1))
            DebugUIFight.Toggle();
        if (!m_GDPR)
            return;

        m_GDPR = false;
        InitAll();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!gApp.IsRunning)
            return;

        if (!focused)
        {
            // The machine may have slept since the last frame.
            m_LeaveFocusMills = DateTimeUtil.GameClock.latest;
            CountSupplyBoxTime();
            return;
        }

        // The player may be back in another time zone than the one in which the game was started.
        TimeZoneInfo.ClearCachedData();
        double now = DateTimeUtil.NowMills;
        Misc.FallBoxFocusTime = now;
        double away = now - m_LeaveFocusMills;
        if (m_LeaveFocusMills == 0 || away <= LongAbsenceMills)
            return;

        // Time away that is not paid yet goes on counting.
        if (!OfflineUI.IsDue)
            Misc.SetLastOffline(m_LeaveFocusMills);
        Misc.SaveData();
        CheckTimeRight();
    }

    protected override void OnQuit()
    {
        if (!gApp.IsRunning || Misc.m_DeleteData != 0)
            return;

        // Time away from an unfocused window was not spent playing.
        if (World.HasFocus)
            CountSupplyBoxTime();
        Misc.FreshMicInfo();
        Camp.FreshNpcBhvrInfo();
        ELKLogMgr.GetInstance().SendELKLog4Destroy();
    }

    private static void CountSupplyBoxTime()
    {
        double now = DateTimeUtil.GameClock.latest;
        Misc.FallBoxOnLineTime += now - Misc.FallBoxFocusTime;
        Misc.FallBoxFocusTime = now;
    }

    private void InitAll()
    {
        Log.Info("InitAll");
        gApp.Awake(Node.Root);
        if (s_mode.Value != StartMode.Simulators)
            return;

        gApp.gUiMgr.ClossAllPanel(true);
        gApp.gResMgr.InstantiateObj(SimulatorsTemplate, gApp.gUiMgr.GetUiCanvasTsf());
    }

    private void OnConsent(bool result)
    {
        Log.Info($"OrbisGDPRUtils.onGDPRAgreeEvent result = {result}");
        bool mustAsk = int.TryParse(OrbisNativeUtil.Instance.GetOSVersion(), CultureInfo.InvariantCulture, out int version)
            && version <= LastVersionAskingPermission;
        if (!result || !mustAsk)
        {
            ProceedOrQuit(result);
            return;
        }

        OrbisPermissonUtils.androidPermissonEvent += ProceedOrQuit;
        OrbisPermissonUtils.requestAndroidPermisson();
    }

    private void ProceedOrQuit(bool allowed)
    {
        if (allowed)
            m_GDPR = !gApp.IsRunning;
        else
            World.Quit();
    }
}
