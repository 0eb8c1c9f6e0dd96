namespace Grimlet.Game;

/// <summary>A survivor's figure in a fight. Props and objectives direct it by setting its behaviour.</summary>
public abstract partial class FightNpcPlayer : Component, IVisibilityListener
{
    protected NpcBehaviorType m_BehaviorType;
    protected FightNpcBaseBehavior? m_CurBehavior;

    [Bind("Figure")] private Animator m_Animator = null!;
    [Bind(".")] private Body m_Rigidbody2D = null!;
    [Bind(".")] private CircleCollider m_Collider2D = null!;
    [Bind("TaskNode")] private Node m_TaskUiNode = null!;

    private string m_CurAnimName = "";

    /// <summary>What a figure can be told to do.</summary>
    public enum NpcBehaviorType
    {
        None,
        Trapped,
        Rescuing,
        Rescued,
        FoolAppear,
        CloseToRole,
        FarAwayRole,
        FollowRole,
    }

    public bool InCameraView { get; private set; }

    /// <summary>The hero's node.</summary>
    public Node PlayerGo { get; private set; } = null!;

    public virtual void Init(Node? playerGo) => PlayerGo = playerGo ?? Global.gApp.CurScene.GetMainPlayer()!;

    /// <summary>Shows how far its rescue has come, from 0 to 1.</summary>
    public abstract void FreshProgress(float progress);

    /// <summary>Starts a behaviour from its beginning, also when it is the current one.</summary>
    public void SetBehavior(NpcBehaviorType type)
    {
        m_BehaviorType = type;
        InitBehavior();
    }

    public void EndCurBehavior()
    {
        var ending = m_CurBehavior;
        m_CurBehavior = null;
        ending?.EndBehavior();
    }

    public void PlayAnim(string name)
    {
        if (name == m_CurAnimName)
            return;

        m_CurAnimName = name;
        m_Animator.Play(name);
    }

    public PetAutoPath GetAutoPathComp() => Node.GetOrAdd<PetAutoPath>();

    /// <summary>The place above its head that widgets follow.</summary>
    public Node GetTaskUINode() => m_TaskUiNode;

    public void BroadPlotTips(int plotId)
    {
        if (plotId > 0)
            Events.Broadcast(MsgIds.ShowFightPlotByID, plotId);
    }

    public void SetSpeed(float x, float y) => m_Rigidbody2D.Velocity = new Vector2(x, y);

    public void SetCollisionType(BodyType type) => m_Rigidbody2D.Type = type;

    public void SetCollionEnable(bool enable)
    {
        m_Collider2D.Enabled = enable;
        SetSpeed(0, 0);
    }

    public int GetNpcId() => 1;

    public void DestroySelf() => Node.Destroy();

    void IVisibilityListener.OnBecameVisible() => InCameraView = true;

    void IVisibilityListener.OnBecameInvisible() => InCameraView = false;

    protected abstract void InitBehavior();
}
