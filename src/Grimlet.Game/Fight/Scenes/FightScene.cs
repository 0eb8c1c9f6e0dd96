/*
 * Runs a fight from setup to pause and resume, with virtual steps that the kinds of pass override.
 * Init builds the hero, camera, managers and objectives in a fixed order, since later steps use
 * what earlier ones made, then schedules the buff offer and the music. Update scales the frame
 * time once and feeds it to the fight clock, the waves and the timers, so the three stay in step.
 * GameWin and GameLose settle the result a single time through Ended, and OnDestroy reports it and
 * then tears the managers down.
 */
namespace Grimlet.Game;

/// <summary>One fight: it builds the level, owns the fight's managers and keeps its time. Each kind of pass derives from it.</summary>
public partial class FightScene : BaseScene, IFightLoot
{
    /// <summary>How far one sees around the hero, or a boss that makes its entrance, where the view is limited.</summary>
    public const int LimitedViewRadius = 355;

    private const float OpeningDelay = 0.5f;
    /// <summary>
    /// Passed as an ordinary buff duration, and so large that no fight outlasts it.
    /// </summary>
    private const float WholeFight = 100000000f;
    private const string EnergyItem = "PlayerEnergyProp";
    private const float EnergyItemSeconds = 10f;

    protected readonly PassItem m_PassData;
    protected readonly int m_PassMode;
    protected readonly TimerMgr m_TimerMgr = new();

    /// <summary>
    /// Stays false unless a derived scene sets it; the vehicle pass relies on that.
    /// </summary>
    protected bool m_InNormalHandlePass;
    /// <summary>
    /// The managers and the hero are filled in by Init, not by the constructor. Until then their
    /// getters return null in spite of the non-null types.
    /// </summary>
    protected PlayerMgr m_PlayerMgr = null!;
    protected WaveMgr m_WaveMgr = null!;
    protected PropMgr m_PropMgr = null!;
    protected TaskModeMgr m_TaskModeMgr = null!;
    protected PassResDropMgr m_PassResDropMgr = null!;
    protected Node m_MainPlayer = null!;
    protected Player m_MainPlayerComp = null!;

    private readonly ModeEnum m_ModeEnum;
    private float m_CurTime;
    private CrystalCtrl? m_CrystalCtrl;

    public FightScene(PassItem passData, int passMode)
    {
        m_PassData = passData;
        m_PassMode = passMode;
        // Calls an override before the body of any derived constructor has run. The pass data and
        // mode are assigned first so that the override can read them.
        m_ModeEnum = InitPassMode();
    }

    /// <summary>The running fight, for code that cannot run outside one.</summary>
    public static FightScene Current => App.CurScene as FightScene ?? throw new InvalidOperationException("No fight is running.");

    protected static App App => Global.gApp;

    public override void Init()
    {
        base.Init();
        Panels.OpenPanel(Wndid.FightPanel);
        Panels.OpenPanel(Wndid.RewardEffectUi);
        LoadLevel();

        m_PlayerMgr = new PlayerMgr();
        m_WaveMgr = new WaveMgr();
        // The hero has to exist before the wave and task managers are initialised, since both are
        // handed its node. CreateMainPlayer in turn needs m_PlayerMgr, and an override may already
        // use m_TimerMgr, which is created with the scene.
        CreateMainPlayer();
        CreateFightCamera();
        m_PropMgr = new PropMgr();
        m_WaveMgr.Init(m_PassData, m_MainPlayer, m_PassMode);
        InitPlayerData();
        m_TaskModeMgr = new TaskModeMgr();
        m_TaskModeMgr.Init(m_MapGo, m_MainPlayer, m_PassData);
        GeneratePassResDropMgr();
        m_TaskModeMgr.BeginTask();

        // Has to follow CreateFightCamera, because it looks for the darkness effect on the camera.
        LimitView();
        if (m_PassData.enableVIT != 0)
            Events.Broadcast(MsgIds.AddFightUICountItem, EnergyItem, EnergyItem, EnergyItemSeconds);
        m_TimerMgr.After(OpeningDelay, () =>
        {
            // The popup pauses what is playing, so the music starts after it.
            PlayFightBuff();
            PlayBgm();
        });
        TimeScale = Misc.GetTimeScale(m_PassData);
    }

    public override void Update(float dt)
    {
        // Fight time, not real time: at a TimeScale of 2, a dt of 0.02 counts as 0.04, and the
        // opening delay of 0.5 is over after 0.25 real seconds.
        float step = dt * TimeScale;
        m_CurTime += step;
        m_WaveMgr.Update(step);
        m_TimerMgr.Update(step);
    }

    public override void Pause()
    {
        base.Pause();
        m_MainPlayerComp.OrNull()?.GetPlayerData().PausePrtect();
        SetMotionSpeed(0f);
        App.gAudioSource.Pause();
    }

    public override void Resume()
    {
        base.Resume();
        // While another pause is still held, or the scene does not own the clock, motion, sound
        // and time scale are left alone. Otherwise one popup closing would restart the fight
        // behind another.
        if (m_PauseRef > 0 || !OwnsClock)
            return;

        SetMotionSpeed(1f);
        App.gAudioSource.UnPause();
        // Read afresh from the pass data; the value in force before the pause is not remembered.
        TimeScale = Misc.GetTimeScale(m_PassData);
    }

    public override PassType GetSceneType() => (PassType)m_PassData.passType;

    /// <summary>True for every fight on foot; false for the vehicle pass.</summary>
    public override bool IsNormalHandlePass() => m_InNormalHandlePass;

    public override Node GetMainPlayer() => m_MainPlayer;

    public override Player GetMainPlayerComp() => m_MainPlayerComp;

    public override PassItem GetPassData() => m_PassData;

    public override PropMgr GetPropMgr() => m_PropMgr;

    public override WaveMgr GetWaveMgr() => m_WaveMgr;

    public override PlayerMgr GetPlayerMgr() => m_PlayerMgr;

    public override TimerMgr GetTimerMgr() => m_TimerMgr;

    public TaskModeMgr GetTaskMgr() => m_TaskModeMgr;

    public PassResDropMgr GetPassResDropMgr() => m_PassResDropMgr;

    /// <summary>Seconds of fight time so far.</summary>
    public float GetCurTime() => m_CurTime;

    /// <summary>The kill percentage of a running kill objective; -1 for any other.</summary>
    public float GetTaskProgress() => m_TaskModeMgr.GetTaskPogress();

    public void SetCrytalCtrl(CrystalCtrl crystalCtrl) => m_CrystalCtrl = crystalCtrl;

    /// <summary>
    /// Null until SetCrytalCtrl has been called, so callers must allow for it, as the camp does by
    /// falling back to an empty list.
    /// </summary>
    public CrystalCtrl? GetCrytalCtrl() => m_CrystalCtrl.OrNull();

    /// <summary>Seeds the draws of monster kinds and of fight buffs.</summary>
    public virtual int GetWaveRandomSeed() => Clock.Now.Second;

    public void AddDropResIfNotExit(string itemName, int count) => m_MainPlayerComp.GetPlayerData().AddDropResIfNotExit(itemName, count);

    /// <summary>Gives the hero rows of the fight buff table for the whole fight, and tells the player what they do.</summary>
    public virtual void TakeFightBuffs(IReadOnlyList<int> ids)
    {
        foreach (int id in ids)
        {
            var buff = Tables.FightBuff[id];
            // A row may list fewer than three values; the missing ones count as 0, so [5] gives 5,
            // 0, 0.
            float Value(int place) => buff.fightBuffValue.ElementAtOrDefault(place);
            m_MainPlayerComp.GetBuffMgr().AddBuff((BuffType)buff.BuffType, WholeFight, Value(0), Value(1), Value(2));
            FightUI.Current?.SetFightBuff(id, 0, 0);
        }
    }

    protected virtual ModeEnum InitPassMode() => ModeEnum.SPECIAL;

    protected virtual void CreateMainPlayer()
    {
        m_MainPlayer = m_PlayerMgr.CreatePlayer();
        if (s_rainyScenes.Contains(m_PassData.scene))
            App.gResMgr.InstantiateObj(EffectConfig.Xiayu_01, m_MainPlayer);
        m_MainPlayerComp = m_MainPlayer.Require<Player>();
        m_MainPlayerComp.Init();
        m_MainPlayer.Position = GetPlayerBornPos();
    }

    protected virtual void CreateFightCamera()
    {
    }

    protected virtual void InitPlayerData() => m_MainPlayerComp.InitNormalPlayerInfo();

    protected virtual void OfferFightBuffs() => Panels.OpenPanel(Wndid.FightBuffUI, m_PassData);

    /// <summary>
    /// An override must call this or assign the field itself before it plans any drops.
    /// </summary>
    protected virtual void GeneratePassResDropMgr() => m_PassResDropMgr = new PassResDropMgr();

    private void LimitView()
    {
        if (GetCameraObj()?.Get<DarkEffect>() is not { } darkness)
            return;

        darkness.Enabled = m_PassData.limitView != 0;
        if (darkness.Enabled)
            Events.Broadcast(MsgIds.FocusGameObject, m_MainPlayer, true, LimitedViewRadius);
    }

    private void PlayBgm()
    {
        // A missing scene row, or one with a null or empty music name, starts no music.
        if (Tables.SceneDate.Get(m_PassData.sceneID) is { bgmName.Length: > 0 } chapter)
            App.gAudioSource.PlayBgMusic(chapter.bgmName, chapter.bgmVolumn);
    }

    private void PlayFightBuff()
    {
        // Cleared even when no buffs are offered, so that a bonus from an earlier fight does not
        // carry over. The comparison below is strict: at the threshold pass itself there is no
        // offer yet.
        Result.GoldDropBuffAddition = 0;
        if (GetSceneType() != PassType.Car && Passes.GetCurPassId() > Managers.GetADMgr().m_FightBuffOpenPass)
            OfferFightBuffs();
    }

    private void SetMotionSpeed(float speed)
    {
        // Animators are taken from the whole role node, but particles only from the hero, who may
        // be gone by now.
        foreach (var animator in App.gRoleNode.GetAllInChildren<Animator>())
            animator.Speed = speed;
        foreach (var particles in m_MainPlayer.OrNull()?.GetAllInChildren<Particles>() ?? [])
            particles.Speed = speed;
    }
}
