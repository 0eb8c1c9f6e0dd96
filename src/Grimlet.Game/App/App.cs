namespace Grimlet.Game;

/// <summary>The application: the managers, and the nodes that outlive every scene. It is reached as <see cref="Global.gApp"/>.</summary>
public sealed partial class App
{
    /// <summary>Where pooled objects wait, far out of sight.</summary>
    public static readonly Vector3 ParkingSpot = new(1000f, 0f, 0f);

    private const int ClearFrames = 5;
    private const int RebuildAtFrame = 2;

    private int m_CurClearFrame = ClearFrames;
    private bool m_NeedClearRes;

    public ResMgr gResMgr { get; private set; } = null!;

    public GameDatas gGameData { get; private set; } = null!;

    public MsgDispatcher gMsgDispatcher { get; private set; } = null!;

    public SystemMgr gSystemMgr { get; private set; } = null!;

    public UiMgr gUiMgr { get; private set; } = null!;

    public GameCtrl gGameCtrl { get; private set; } = null!;

    /// <summary>Timers on real time, which run through pauses and scene changes.</summary>
    public TimerMgr gTimerMgr { get; private set; } = null!;

    public AudioSourceController gAudioSource { get; private set; } = null!;

    public Node gKeepNode { get; private set; } = null!;

    /// <summary>The parent of the hero and the other actors of a fight.</summary>
    public Node gRoleNode { get; private set; } = null!;

    public Node gMapNode { get; private set; } = null!;

    /// <summary>The parent of projectiles and effects.</summary>
    public Node gBulletNode { get; private set; } = null!;

    /// <summary>The part of the camera rig that follows the hero.</summary>
    public AutoCam gCamCompt { get; private set; } = null!;

    /// <summary>The part that plays pans and close-ups.</summary>
    public MoveToBoss gCameraActs { get; private set; } = null!;

    public ShakecameraControl gShakeCompt { get; private set; } = null!;

    /// <summary>The light where no map brings its own.</summary>
    public Sunlight gLightCompt { get; private set; } = null!;

    public Node gUICamera { get; private set; } = null!;

    public Camera gUICameraCmpt { get; private set; } = null!;

    /// <summary>The hub or the running fight; the hub from the moment the managers exist.</summary>
    public BaseScene CurScene { get; set; } = null!;

    /// <summary>False while start-up still waits for consent; the managers do not exist until then.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Requests the release of the last scene's leftovers, which is spread over the next frames.</summary>
    public bool NeedClearRes
    {
        get => m_NeedClearRes;
        set
        {
            m_NeedClearRes = value;
            m_CurClearFrame = ClearFrames;
        }
    }

    public void Awake(Node keepNode)
    {
        Log.Info("InitNode");
        InitNode(keepNode);
        Log.Info("InitOther");
        InitOther();
        Log.Info("Run");
        Run();
    }

    public void Update(float dt)
    {
        if (!IsRunning)
            return;

        gGameCtrl.Update(dt);
        gTimerMgr.Update(dt);
        gUiMgr.Update();
        if (m_NeedClearRes)
            StepRelease();
    }

    /// <summary>Deletes the player's data. The raised index keeps the server's older copy from coming back.</summary>
    public void ClearData()
    {
        gSystemMgr.ClearData();
        gSystemMgr.GetRemoteSaveMgr().ForgetCopies();
        gSystemMgr.AfterInit(true);
    }

    /// <summary>Reloads every data manager from its file.</summary>
    public void ResetData() => gSystemMgr.ResetData();

    /// <summary>Open, the hero, monsters and pets throw shadows; closed, only the hero does.</summary>
    public void SetShadowMaskOpenState(bool enable) =>
        Sunlight.ShadowLayers = enable ? GameConstVal.ShadowCullingMask : GameConstVal.NoShadowCullingMask;

    /// <summary>Replaces the bullet and role parents, and so rids the game of everything under them.</summary>
    public void DestroyFightNode()
    {
        if (!gKeepNode.IsAlive())
            return;
        gBulletNode = Replace(gBulletNode, GameConstVal.BulletNodeName);
        gRoleNode = Replace(gRoleNode, GameConstVal.RoleNodeName);
    }

    /// <summary>Whether a popup may open by itself now: only over a quiet page of the hub.</summary>
    public bool CheckCanOpenAutoUI() =>
        CurScene is MainScene
        && !gGameCtrl.GetHasGlobalTouchMask()
        && !gGameCtrl.GameGuideMgr.IsHaveGuide()
        && gUiMgr.GetTopUi() is not null
        && gUiMgr.TopPopup is null;

    private void InitNode(Node keepNode)
    {
        gKeepNode = keepNode;
        gRoleNode = keepNode.Child(GameConstVal.RoleNodeName);
        gCamCompt = keepNode.Child("CameraNode/ShakeNode/CameraCtrlNode").Require<AutoCam>();
        gCameraActs = gCamCompt.Node.Require<MoveToBoss>();
        gShakeCompt = keepNode.Child("CameraNode/ShakeNode").Require<ShakecameraControl>();
        gLightCompt = keepNode.Child("DireLight").Require<Sunlight>();
        gUICamera = keepNode.Child("CameraNode/UICamera");
        gUICameraCmpt = gUICamera.Require<Camera>();
        gMapNode = keepNode.Child("MapNode");
        gBulletNode = keepNode.Child(GameConstVal.BulletNodeName);
        gAudioSource = keepNode.Child("Global").Require<AudioSourceController>();
    }

    private void InitOther()
    {
        gResMgr = new ResEditorMgr();
        gGameData = new GameDatas(gResMgr);
        gMsgDispatcher = new MsgDispatcher();
        gSystemMgr = new SystemMgr();
        gUiMgr = new UiMgr();
        gGameCtrl = new GameCtrl();
        gTimerMgr = new TimerMgr();
    }

    private void Run()
    {
        IsRunning = true;
        gResMgr.InstantiateObj(SaveNotice.Template, gUiMgr.GetTopCanvasTsf());
        gGameCtrl.ChangeToMainScene(true);
    }

    private void StepRelease()
    {
        m_CurClearFrame--;
        if (m_CurClearFrame == RebuildAtFrame)
        {
            if (CurScene is MainScene)
            {
                DestroyFightNode();
                World.Current.ReleaseMemory();
            }
            else
            {
                World.Current.CollectGarbage();
            }
        }
        else if (m_CurClearFrame < 0)
        {
            NeedClearRes = false;
        }
    }

    private Node Replace(Node old, string name)
    {
        var fresh = new Node(name, gKeepNode);
        old.Active = false;
        old.Destroy();
        return fresh;
    }
}
