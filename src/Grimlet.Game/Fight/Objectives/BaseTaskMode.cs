namespace Grimlet.Game;

/// <summary>One objective of a level. It talks to the HUD and to the waves only through events.</summary>
public abstract partial class BaseTaskMode : Component
{
    /// <summary>The value that hides one of the HUD's progress bars.</summary>
    protected const float NoBar = -1f;

    private const int NoIconToLight = -1001;
    private const int TipDistance = 128132;
    private const float NoArrow = -100f;
    private const float ArrowReach = 500f;

    /// <summary>Orders the level's objectives, and is the number by which a wave's trigger names this one.</summary>
    [Tunable] protected int m_Index;

    protected TaskModeMgr m_TaskModeMgr = null!;
    protected Node m_PlayerTsf = null!;
    protected Node? m_TargetTsf;

    private TaskState m_TaskState;
    private int m_OrderIndex;
    private bool m_HoldsPause;

    /// <summary>Which broken crystals lose the fight.</summary>
    public enum CrystalRelation
    {
        None,

        /// <summary>All of them.</summary>
        And,

        /// <summary>Any one.</summary>
        Or,
    }

    /// <summary>How far it has come, for those that count kills: 0 to 100.</summary>
    public float Progress { get; set; }

    /// <summary>What the guide arrow points at.</summary>
    public Node? Target => m_TargetTsf.OrNull();

    protected static FightScene Scene => FightScene.Current;

    protected virtual FightTaskUiType FightArrowType => FightTaskUiType.Empty;

    /// <summary>The sign on the guide arrow.</summary>
    protected virtual FightTaskUiType ArrowSign => FightArrowType;

    /// <summary>Whether its node, with all that is below it, stays hidden until its turn.</summary>
    protected virtual bool HiddenUntilBegun => false;

    /// <summary>What it listens to until it ends.</summary>
    protected Subscriptions Listeners { get; } = new();

    protected bool IsUnderWay => m_TaskState == TaskState.Begin;

    public int GetIndex() => m_Index;

    public void SetOrderIndex(int orderIndex) => m_OrderIndex = orderIndex;

    public TaskState GetCurTaskState() => m_TaskState;

    public virtual void SetTargetTsf(Node? target) => m_TargetTsf = target;

    public virtual void Init(TaskModeMgr mgr, Node playerGo)
    {
        m_TaskState = TaskState.Wait;
        m_TaskModeMgr = mgr;
        m_PlayerTsf = playerGo;
        m_OriCountDownTime = m_CountDownTime;
        if (HiddenUntilBegun)
            Node.Active = false;
        Events.Broadcast(MsgIds.CreateTaskIcon, m_OrderIndex, FightArrowType);
    }

    public virtual void BeginTask()
    {
        Node.Active = true;
        m_TaskState = TaskState.Begin;
        Events.Broadcast(MsgIds.TaskModeBegin, m_Index);
        Events.Broadcast(MsgIds.TaskIconLight, NoIconToLight, FightArrowType);
    }

    /// <summary>Completes it, if it is under way.</summary>
    public void EndTask()
    {
        if (!IsUnderWay)
            return;

        OnEnding();
        Teardown();
        HoldPause(false);
        UpdatePointArrow(false);
        m_TaskState = TaskState.Ended;
        SetTargetTsf(null);
        ClearCountDownTips();
        Events.Broadcast(MsgIds.TaskModeEnd, m_Index);
        Events.Broadcast(MsgIds.TaskIconLight, m_OrderIndex, FightArrowType);
        m_TaskModeMgr.TaskCompleted(m_Index);
        OnEnded();
    }

    /// <summary>Lets go of what would outlive the fight.</summary>
    public void Teardown()
    {
        Listeners.Clear();
        HoldTouchMask(false);
    }

    /// <summary>Just before it counts as ended.</summary>
    protected virtual void OnEnding()
    {
    }

    /// <summary>After the next objective has begun, or the fight is won.</summary>
    protected virtual void OnEnded()
    {
    }

    /// <summary>Each frame while it is under way and the fight clock runs.</summary>
    protected virtual void Step()
    {
    }

    protected sealed override void OnUpdate()
    {
        if (IsUnderWay && BaseScene.GetDtTime() > 0f)
            Step();
    }

    /// <summary>Points the guide arrow at the target for as long as the player cannot see it.</summary>
    protected void UpdatePointArrow(bool visible)
    {
        if (!IsUnderWay || !Scene.IsNormalHandlePass())
            return;

        var way = visible && Target is { } target && !Sight.IsClear(target.Position) ? (target.Position - m_PlayerTsf.Position).WithZ(0f) : new Vector3(ArrowReach);
        if (way.Length() < ArrowReach)
        {
            Events.Broadcast(MsgIds.PointArrowAngle,
                WJMath.SignedAngleBetween(way, Vector3.UnitY), Tip.Text(TipDistance, (int)way.Length()), ArrowSign);
        }
        else
        {
            Events.Broadcast(MsgIds.PointArrowAngle, NoArrow, "", FightArrowType);
        }
    }

    protected void SetTriggerEventEnable(bool enable)
    {
        foreach (var zone in Node.GetAllInChildren<TriggerEvent>(includeInactive: true))
            zone.Node.Get<Collider>()?.Enabled = enable;
    }

    /// <summary>Does something after some seconds of real time, unless the node is hidden first.</summary>
    protected void After(float seconds, Action action)
    {
        StartRoutine(Steps());

        IEnumerable<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Takes or gives back this objective's one pause. Its end gives it back too.</summary>
    protected void HoldPause(bool hold)
    {
        if (hold == m_HoldsPause)
            return;

        m_HoldsPause = hold;
        if (hold)
            Scene.Pause();
        else
            Scene.Resume();
    }

    /// <summary>Takes or gives back this objective's one hold on all input. Its end and the fight's give it back too.</summary>
    protected void HoldTouchMask(bool hold)
    {
        // One that has not stopped the fight acts in fight time, and has to wait when something else stops it.
        if (hold)
            Global.gApp.gGameCtrl.AddGlobalTouchMask(this, onSceneClock: !m_HoldsPause);
        else
            Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);
    }
}
