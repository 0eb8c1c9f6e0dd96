namespace Grimlet.Game;

/// <summary>The hub or one fight. It holds the pause count, and with it the fight clock that all fight logic runs on.</summary>
public abstract partial class BaseScene
{
    private const string CameraMount = "CameraNode/ShakeNode/CameraCtrlNode/AnimNode";

    private static readonly PerGame<float> s_timeScale = new(() => 1f);

    protected int m_PauseRef;

    private Node? m_MainCamera;
    private Camera? m_MainCameraCmpt;

    /// <summary>The speed of fight time: 0 while any pause is held, otherwise 1 or the speed-up factor.</summary>
    public static float TimeScale { get => s_timeScale.Value; set => s_timeScale.Value = value; }

    /// <summary>The length of this frame on the fight clock.</summary>
    public static float GetDtTime() => Time.Delta * TimeScale;

    public virtual void Init()
    {
        Global.gApp.CurScene = this;
        TimeScale = 1f;
        m_PauseRef = 0;
    }

    /// <summary>Called each frame from the scene's second on, with the unscaled frame time.</summary>
    public virtual void Update(float dt)
    {
    }

    public virtual bool IsNormalHandlePass() => false;

    public virtual Node? GetMainPlayer() => null;

    public virtual PassItem? GetPassData() => null;

    /// <summary>Timers that stand still while the scene is paused.</summary>
    public abstract TimerMgr GetTimerMgr();

    /// <summary>The clock is shared, and a scene that has been left must not set it going.</summary>
    protected bool OwnsClock => Global.gApp.CurScene == this;

    /// <summary>Stops the clock. Each pause is matched by one <see cref="Resume"/>.</summary>
    public virtual void Pause()
    {
        m_PauseRef++;
        TimeScale = 0f;
    }

    public virtual void Resume()
    {
        // A popup of the previous scene may give its pause back after the count has started afresh.
        m_PauseRef = Math.Max(0, m_PauseRef - 1);
        if (m_PauseRef == 0 && OwnsClock)
            TimeScale = 1f;
    }

    public virtual void GameLose()
    {
    }

    public virtual void GameWin()
    {
    }

    public virtual void OnDestroy() => m_MainCamera?.Destroy();

    public virtual string GetRoleDeadAnimatorName() => GameConstVal.RoleDead;

    public virtual string GetRoleRebornAnimatorName() => GameConstVal.RoleReborn;

    public virtual string GetShowBossStartName() => GameConstVal.ShowBoss;

    public virtual string GetShowBossEndName() => GameConstVal.ShowBossEnd;

    /// <summary>Makes the scene's camera and mounts it on the rig, which follows, shakes and animates it.</summary>
    public void InitCamera(string path)
    {
        m_MainCamera = Global.gApp.gResMgr.InstantiateObj(path, Global.gApp.gKeepNode.Child(CameraMount));
        m_MainCameraCmpt = m_MainCamera.GetInChildren<Camera>();
    }

    public Node? GetCameraObj() => m_MainCamera.OrNull();

    public Camera? GetCameraCmpt() => m_MainCameraCmpt.OrNull();

    public int GetPauseRef() => m_PauseRef;
}
