/*
 * Runs the camp page from opening to closing. InitOnceInfo makes the 3D scene and hands it, with
 * the lists of monsters and survivors, to the helpers that share them; it has to come before Init,
 * which needs Scene. Init shows the scene, redraws the page, chooses the story and adds the
 * listeners. OnUpdate then fills the slots one a frame, and once they are full runs the opening
 * refresh and the waiting story. Recycle and Release both end in Hide, which turns off what Init
 * turned on.
 */
namespace Grimlet.Game;

/// <summary>The camp's page. It brings the 3D camp with it, hangs its buttons over the things there and runs the life in it.</summary>
public sealed partial class CampsiteUI : BaseUi, ICampPanel
{
    private const float HeartSeconds = 30f;
    private const float LevelUpSeconds = 1.1f;
    private const float BuildSeconds = 3f;

    private static readonly PerGame<CampsiteUI?> s_current = new(() => null);

    [Bind(".")] private RedHeartPickRecord m_RedHeartPickRecord = null!;
    [Bind(".")] private CampNpcBhvrRewardCheck m_NpcBhvrReward = null!;
    [Bind] private Node m_TaskStateNode = null!, m_AddPeople = null!;
    [Bind] private Text m_addPerpleNum = null!, m_newNum = null!;

    private CampScene? m_Scene;

    /// <summary>The guide step or achievement that plays once everyone has appeared. Input is held meanwhile.</summary>
    private Action? m_WhenPopulated;

    /// <summary>The camp panel, if it has been opened since the last change of scene.</summary>
    public static CampsiteUI? Current => s_current.Value.OrNull();

    /// <summary>
    /// Throws before InitOnceInfo has run. Code that may run without a scene, such as Hide and
    /// OnUpdate, uses m_Scene with a null check instead.
    /// </summary>
    public CampScene Scene => m_Scene ?? throw new InvalidOperationException("The camp has not been opened yet.");

    [Bind("RedHeartNode")] public CampDropField DropField { get; private set; } = null!;

    /// <summary>Where what the survivors say hangs, which a close view keeps.</summary>
    [Bind] public Node SpeechNode { get; private set; } = null!;

    public Node GetTaskStateNodeTsf() => m_TaskStateNode;

    /// <summary>Holds the buttons that are pinned over the camp.</summary>
    public Node Signs => m_Signs;

    public Node GetFightNode() => Scene.FightNode;

    public RedHeartPickRecord GetHeartRecordTool() => m_RedHeartPickRecord;

    public CampNpcBhvrRewardCheck GetHeartRewardTools() => m_NpcBhvrReward;

    public Vector3 GetOldWomanTaskNodeUiPos() => m_OldWamonIconBtn.Node.Position;

    public void PlayDialogue(int dialogueId, Action? onClosed) => DialogueUI.Play(dialogueId, onClosed);

    /// <summary>Opens or pays the achievement whose turn it is.</summary>
    public Action? NextAchievement() => Survivors.CheckAchievement() ?? ClaimOfFinishedAchievement();

    public void FreshCampDropRes(bool newNeedDelay) => m_NpcBhvrReward.FreshCampDropRes(newNeedDelay);

    public void StartGuideStep(int step)
    {
        // The component of the running step goes before the next one is added.
        Node.Get<CampNewGuidBase>()?.Destroy();
        CampNewGuidBase.AddTo(Node, step).StartCampStep(step);
    }

    /// <summary>Blocks input for some seconds, then goes on.</summary>
    public void HoldInput(float seconds, Action then, bool ignoreSceneTimeScale = true)
    {
        // The delay itself is the key of the touch mask, so overlapping holds each remove their
        // own. The mask goes before the continuation runs, which may therefore start another hold.
        var delay = Node.Add<DelayCallBack>();
        delay.SetAction(() =>
        {
            Global.gApp.gGameCtrl.RemoveGlobalTouchMask(delay);
            then();
        }, seconds, ignoreSceneTimeScale);
        // The flag is turned round because the mask asks the opposite question; both then run on
        // the same clock.
        Global.gApp.gGameCtrl.AddGlobalTouchMask(delay, onSceneClock: !ignoreSceneTimeScale);
    }

    /// <summary>Shows what has been built once its dust settles.</summary>
    public void Unveil(Action show, Action then, bool ignoreSceneTimeScale = true) =>
        HoldInput(BuildSeconds, show + then, ignoreSceneTimeScale);

    /// <summary>Plays an effect at a point of the camp.</summary>
    public void ShowEffect(string path, Vector3 position) => Global.gApp.gResMgr.InstantiateObj(path, Scene.FightNode).Position = position;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // Has to come before FreshNodeInfo, which returns at once while the scene is hidden.
        Scene.Node.Active = true;
        Global.gApp.gLightCompt.Enabled = false;
        Global.gApp.gAudioSource.EnsureBgMusic(AudioConfig.CampMusic);
        Survivors.FreshCampInfo();
        FreshNodeInfo();
        if (Misc.GetIsFirstOpenCampUi())
            Survivors.FirstEnterFresh();
        // Compares references, not contents: a new list object means that the slots were drawn
        // anew. On a first opening InitOnceInfo has just taken the list, so unless it was replaced
        // since, OnUpdate makes the survivors one by one.
        if (m_CurTaskList != Survivors.NpcQuestList)
            FreshAllNpcTaskState();

        FreshBillboardText();
        QueueStory();
        // Has to follow FreshAllNpcTaskState, as it overwrites the refresh flag set there.
        CheckLevelUp();
        m_RedHeartPickRecord.Flush(true);
        m_NpcBhvrReward.FreshResReward();
        // Added at each opening and cleared in Hide; without that, a reopened page would answer
        // each message more than once.
        Listeners.Add(MsgIds.TaskStateChanged, TaskStateChanged);
        Listeners.Add(MsgIds.UIFresh, FreshCampStateInfo);
        Listeners.Add(MsgIds.UIFresh, FreshGuardInfo);
        SendWorkerToRuin();
        AnnounceNewcomers();
        m_CarIcon.Node.Active = Passes.FreshAndGetBranchPassCountByCamp() > 0;
        m_newNum.Value = $"{Passes.GetLeftEnterCarPassCount()}";
    }

    public override void Recycle()
    {
        base.Recycle();
        Hide();
        Global.gApp.gAudioSource.EnsureBgMusic(AudioConfig.HubMusic);
    }

    public override void Release()
    {
        // Needs the scene, so it comes before the scene is destroyed. It can run a second time
        // after Recycle.
        Hide();
        m_Scene?.Node.Destroy();
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        s_current.Value = this;
        m_Scene = Global.gApp.gResMgr.Instantiate<CampScene>(CampScene.Path);

        // After a fight the camp can open in the very frame that ends with the hub's scene being loaded.
        m_Scene.Node.KeptAcrossScenes = true;
        m_Scene.Guard.SetMonsterList(m_Monsters);
        DropField.Init(m_Scene.FightNode, Residents);
        m_NpcBhvrReward.Init(this, m_Scene);
        m_ResourceRows = new RowPool<CampsiteUI_ResourceItemUI>(m_ResourceItemUI);
        m_GuardRewardNodeComp.Init(m_Scene.Guard.Node);
        BindButtons();
        Survivors.NpcLeave();
        // Read after NpcLeave, so that changes made there are in the list.
        m_CurTaskList = Survivors.NpcQuestList;
        DelayCallBack.On(Node, HeartSeconds, FreshDropRedHeartData, ignoreSceneTimeScale: true, callTimes: 0);
    }

    protected override void OnUpdate()
    {
        if (m_Scene is null)
            return;

        if (m_CreateIndex < m_CurTaskList.Count)
            CreateNpc();
        // A second test and not an else: the frame that makes the last survivor goes straight on
        // to the opening refresh.
        if (m_CreateIndex >= m_CurTaskList.Count)
            UpdatePopulated();

        UpdateEnemies();
        FreshBillboardText();
        UpdateGuardBubble();
        CheckClick();
    }

    private void UpdatePopulated()
    {
        if (m_OpeningRefreshDue)
            RefreshAtOpening();
        if (m_WhenPopulated is not { } story)
            return;

        // Cleared and unmasked before the call, so that the story runs once and may itself queue
        // another or hold input.
        m_WhenPopulated = null;
        RemoveTouchMask();
        story();
    }

    private void QueueStory()
    {
        var guide = Managers.GetCampGuidMgr();
        int step = guide.GetCurGuidStep();
        // A guide step of 0 or more goes before achievements. If neither has anything, the field
        // stays null and input isn't masked.
        m_WhenPopulated = step >= 0 ? guide.StartCurGuidStep : NextAchievement();
        if (m_WhenPopulated is not null)
            AddTouchMask();
        if (step < 0)
            return;

        // The boy is absent only during the step in which he is missing. The state is saved as
        // well as applied, because he may not have been made yet and CreateNpc reads it then.
        bool boyIsHome = step != CampGuidMgr.BoyMissingStep;
        if (Survivors.GetShowBoyNpcState() != boyIsHome)
            Survivors.SetShowBoyNpc(boyIsHome);
        m_BoyBav?.Node.Active = boyIsHome;
    }

    /// <summary>
    /// The achievement is chosen now, but the icon's position is read only when the claim runs,
    /// once the survivors are there.
    /// </summary>
    private Action? ClaimOfFinishedAchievement() =>
        Survivors.CheckAchieve() is { } chain ? () => Survivors.CheckReceiveAchieve(chain, GetOldWomanTaskNodeUiPos()) : null;

    private void CheckLevelUp()
    {
        int level = Survivors.CalCampLevel();
        // With level 2 shown and level 3 reached this is false, and the refresh waits until the
        // effects have had 1.1 seconds. With level 3 shown it is true and the refresh comes as
        // soon as everyone is there.
        m_OpeningRefreshDue = Survivors.CampShowLevel >= level;
        if (m_OpeningRefreshDue)
            return;

        Managers.GetCampGuidMgr().GetBuidPoss().ForEach(spot => ShowEffect(EffectConfig.Binansuo_shengji, spot));
        BuffUpdateUI(level);
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.CampUp);
        HoldInput(LevelUpSeconds, () =>
        {
            m_OpeningRefreshDue = true;
            InTurn(ShowLevelUp);
        });
    }

    private static void ShowLevelUp()
    {
        // Recorded only when the panel opens, so a level-up that was cut short before this is
        // announced at the next opening.
        Survivors.CampShowLevel = Survivors.CalCampLevel();
        Panels.OpenPanel(Wndid.CampToUpgrade);
    }

    private void AnnounceNewcomers()
    {
        double newcomers = Survivors.GetNewNpcAddCount();
        m_AddPeople.Active = newcomers > 0;
        if (newcomers <= 0)
            return;

        m_addPerpleNum.Value = $"+{newcomers}";
        // Reset once shown, so that the same newcomers aren't announced twice.
        Survivors.ResetNpcAddCount();
    }

    private void Hide()
    {
        Camp.FreshNpcBhvrInfo();
        // Flushes pickups still on record before the page goes out of sight.
        m_RedHeartPickRecord.Flush(true);
        Global.gApp.gLightCompt.Enabled = true;
        CommonUI.Current?.SetHeartNodeEnable(false);
        m_Scene?.Node.Active = false;
        Listeners.Clear();
        DestroyMonster();
    }
}
