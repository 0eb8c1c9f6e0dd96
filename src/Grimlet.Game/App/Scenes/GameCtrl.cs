namespace Grimlet.Game;

/// <summary>
/// Switches between the hub and fights, and owns what outlives both: tips, the guide, the pools and the global touch mask.
/// </summary>
public sealed partial class GameCtrl
{
    private const string HubScene = "binansuo_03";
    private const int HubFrameRate = 60;
    private const int FightFrameRate = 30;

    private readonly TimerMgr m_TimerMgr = new();
    private FrameCtrl? m_FrameCtrl;
    private TouchMask? m_GlobalMask;

    public GameTipsMgr GameTipsMgr { get; } = new();

    public GameGuideMgr GameGuideMgr { get; } = new();

    public EffectCacheMgr EffectCache { get; } = new();

    public BulletCacheMgr BulletCache { get; } = new();

    /// <summary>The length of a frame that is on time.</summary>
    public float FrameDtTime { get; private set; }

    private static App App => Global.gApp;

    public void Update(float dt)
    {
        m_FrameCtrl?.Update(dt);
        m_TimerMgr.Update(dt);
        m_GlobalMask.OrNull()?.Refresh();
    }

    /// <summary>Enters the hub; with <paramref name="fromLogo"/>, by way of the logo and its start checks.</summary>
    public void ChangeToMainScene(bool fromLogo)
    {
        bool backToCamp = !fromLogo && App.CurScene is CampFightScene;
        SetTargetFrame(HubFrameRate);
        App.gMsgDispatcher.Cleanup();
        App.gUiMgr.ClossAllPanel(false);
        World.Current.LoadScene(HubScene);

        var scene = new MainScene();
        ChangeCtrl(new MainFrameCtrl(scene));
        Log.Info("CacheAndOpenUI");
        scene.CacheAndOpenUI(fromLogo);
        World.Current.CollectGarbage();
        if (backToCamp)
            App.gUiMgr.GetOpenPanelCompent<MainUi>(Wndid.MainPanel)?.ChangeToCampUi();
    }

    /// <summary>Enters the fight of a pass; the caller has closed the panels. An unknown pass is logged and changes nothing.</summary>
    public void ChangeToFightScene(int passId, int passMode = 0)
    {
        if (App.gGameData.PassData.Get(passId) is not { } pass || SceneFactory(pass) is null)
        {
            Log.Error($"Pass {passId} does not exist or is of no known kind.");
            return;
        }

        LoadFight(pass, passMode);
    }

    /// <summary>Enters the fight of a pass record, which need not be one of the table's.</summary>
    public void LoadFight(PassItem pass, int passMode = 0)
    {
        SetTargetFrame(FightFrameRate);
        App.gMsgDispatcher.Cleanup();
        World.Current.LoadScene(pass.scene);
        ChangeToFightScene(pass, passMode);
        World.Current.CollectGarbage();
    }

    /// <summary>Switches to the fight of a pass without loading its level.</summary>
    public void ChangeToFightScene(PassItem passData, int passMode)
    {
        if (SceneFactory(passData) is { } create)
            ChangeCtrl(new FightFrameCtrl(create(passData, passMode)));
    }

    /// <summary>Switches to a fight of no particular kind, without loading its level.</summary>
    public void ChangeToCarFightScene(PassItem passData) => ChangeCtrl(new FightFrameCtrl(new FightScene(passData, 0)));

    public void ChangeCtrl(FrameCtrl frameCtrl)
    {
        DestroyCurFrame();
        m_FrameCtrl = frameCtrl;
        frameCtrl.Init();
    }

    public void DestroyCurFrame()
    {
        Time.Scale = 1f;
        BaseScene.TimeScale = 1f;
        EffectCache.Clear();
        BulletCache.Clear();
        App.gResMgr.UnLoadAssets();
        m_FrameCtrl?.OnDestroy();
        m_FrameCtrl = null;
        Time.Scale = 1f;
    }

    public FrameCtrl? GetFrameCtrl() => m_FrameCtrl;

    public void SetTargetFrame(int targetFrame)
    {
        Time.TargetRate = targetFrame;
        FrameDtTime = 1f / targetFrame;
    }

    /// <summary>
    /// Blocks all input until the holder gives it back with <see cref="RemoveGlobalTouchMask"/>, is destroyed or is hidden. Without a
    /// holder only the giving back counts, also after a scene change.
    /// </summary>
    /// <param name="onSceneClock">Whether the holder waits for scene time. Input then comes back while that stands still.</param>
    /// <param name="letsTapsThrough">Whether it keeps only popups and the back key away: for a show that the player may walk out of.</param>
    public void AddGlobalTouchMask(Component? holder = null, bool onSceneClock = false, bool letsTapsThrough = false)
    {
        m_GlobalMask ??= TouchMask.CreateUnder(App.gUiMgr.GetTopCanvasTsf());
        m_GlobalMask.AddRef(holder, onSceneClock, letsTapsThrough);
    }

    public void RemoveGlobalTouchMask(Component? holder = null) => m_GlobalMask.OrNull()?.RemoveRef(holder);

    public bool GetHasGlobalTouchMask() => m_GlobalMask.OrNull()?.Refresh() ?? false;

    private static Func<PassItem, int, BaseScene>? SceneFactory(PassItem pass) => pass.passType switch
    {
        PassTypeConstVal.Normal => (data, mode) => new MainFightScene(data, mode),
        PassTypeConstVal.CampDefence => (data, mode) => new CampFightScene(data, mode),
        PassTypeConstVal.Branch => (data, mode) => new BranchFightScene(data, mode),
        PassTypeConstVal.Hard => (data, mode) => new HartFightScene(data, mode),
        PassTypeConstVal.Challenge => (data, mode) => new ChallengeFightScene(data, mode),
        PassTypeConstVal.EvilChallenge => (data, mode) => new EOChallengeFightScene(data, mode),
        PassTypeConstVal.EvilDominate => (data, mode) => new EODominateFightScene(data, mode),
        PassTypeConstVal.Vehicle => (data, mode) => new CarFightScene(data, mode),
        _ => null,
    };
}
