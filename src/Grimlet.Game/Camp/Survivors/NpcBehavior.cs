namespace Grimlet.Game;

/// <summary>A survivor in the camp. Left alone, it picks one pastime after another and strolls in straight lines.</summary>
public partial class NpcBehavior : Component, ICollisionEnter
{
    private const string SpeedParameter = "Speed";

    /// <summary>A time that never runs out: the animation lasts until something ends it.</summary>
    private const float Held = float.PositiveInfinity;

    private const float UnlockedIdleTime = 0.1f;

    private static readonly Vector3 s_awayPosition = new(10_000, 0, 0);

    /// <summary>The state of each pastime; the first is the idle.</summary>
    [Tunable] public string[] AnimName = [];

    /// <summary>The weight of each in the draw.</summary>
    [Tunable] public int[] AnimRate = [];

    /// <summary>The seconds that each lasts.</summary>
    [Tunable] public int[] AnimTime = [];

    /// <summary>The walking speed during each; 0 stands still.</summary>
    [Tunable] public int[] AnimSpeed = [];

    protected string m_CurAnimName = "";

    [Bind("Model")] private Animator m_Animator = null!;
    [Bind("Model")] private ModelRenderer m_SkinnedMeshRender = null!;
    [Bind(".")] private Body m_Rigidbody2D = null!;
    [Bind(".")] private CircleCollider m_Collision2D = null!;
    [Bind("TaskNode")] private Node m_TaskUiNode = null!;
    [Bind("SitNode")] private Node m_TaskUiSitNode = null!;

    private NpcQuestItemDTO m_TaskItem = new("");
    private int m_TaskIndex;
    private int m_Speed;
    private Vector2 m_SpeedVec;
    private float m_AnimTime;
    private bool m_LockNpc;
    private Vector3 m_RecordPos;

    private bool IsRuinedCampWorker =>
        IsTargetNpc(SpecialItemIdConstVal.NPC_WORKER01_STR) && Camp.GetCampBuildActiveSelf() < 1;

    /// <summary>Whether it stays about one place: with something for the player, or in company.</summary>
    public bool IsSettled => m_LockNpc || WaitsForPlayer;

    private bool WaitsForPlayer => DiamondsReady > 0 || m_TaskItem.state == NpcState.UnReceived || IsRuinedCampWorker;

    public string GetNpcId() => m_TaskItem.npcId;

    public bool IsTargetNpc(string npcName) => m_TaskItem.npcId == npcName;

    public CampNpcItem GetCampNpcItem() => Tables.CampNpcConfig[m_TaskItem.npcId];

    /// <summary>The anchor over its head.</summary>
    public Node GetTaskUINode() => m_TaskUiNode;

    /// <summary>The anchor over its head while it sits.</summary>
    public Node GetTaskUISitNode() => m_TaskUiSitNode;

    /// <summary>Starts one of its pastimes, in a random direction.</summary>
    public virtual void PlayAnim(int index)
    {
        if (m_LockNpc)
            return;

        m_AnimTime = AnimTime[index];
        m_Speed = AnimSpeed[index];
        PlayAnim(AnimName[index], false);
        m_SpeedVec = Maths.Direction(Rng.Range(0, 360)) * m_Speed;
    }

    /// <summary>Starts a state; one that is playing already starts again only when forced.</summary>
    public void PlayAnim(string name, bool force)
    {
        if (Node.ActiveInTree)
            PlayState(name, force, 0f);
    }

    public void PlayAnimFromEnd(string name, bool force) => PlayState(name, force, 1f);

    /// <summary>Sets the rate of sitting down; -1 stands up.</summary>
    public void SetSpeed(float speed) => m_Animator.SetFloat(SpeedParameter, speed);

    public void Face(Vector3 direction)
    {
        if (direction.XY() != Vector2.Zero)
            Node.LocalEuler = new Vector3(0, 0, direction.XY().Angle() - 90f);
    }

    public void PlayIdle()
    {
        PlayAnim(0);
        if (WaitsForPlayer)
            m_AnimTime = Held;
    }

    public void ResetOriAnim() => PlayIdle();

    public void PlayCheerAnim(float time)
    {
        if (IsTargetNpc(GameConstVal.Npc_OldWoman))
            return;

        PlayAnim(GameConstVal.Cheer, false);
        m_SpeedVec = Vector2.Zero;
        m_AnimTime = time;
    }

    /// <summary>Cheers until <see cref="ResetOriAnim"/>.</summary>
    public void PlayCheerAnim(bool freshHeart)
    {
        if (freshHeart)
            FreshDropRedHeart();
        PlayCheerAnim(Held);
    }

    /// <summary>A locked survivor is moved by others: it neither strolls nor answers taps, and the rest walk through it.</summary>
    public void SetNpcLock(bool isLocked)
    {
        m_LockNpc = isLocked;
        m_Speed = 0;
        m_Rigidbody2D.Type = BodyType.Static;
        m_Collision2D.IsTrigger = isLocked;
        SetTaskNodeState(true);
        m_WorkerRewardNode.OrNull()?.Node.Active = !isLocked;
        if (!isLocked)
            Resume(UnlockedIdleTime);
    }

    /// <summary>Keeps the builder waiting while the lodge lies in ruins; true while he does.</summary>
    public bool GenerateUiNodeState()
    {
        bool waits = IsRuinedCampWorker;
        if (!IsTargetNpc(SpecialItemIdConstVal.NPC_WORKER01_STR) || waits == m_LockNpc)
            return waits;

        PlayIdle();
        SetNpcLock(waits);
        return waits;
    }

    /// <summary>Takes a worker out of sight for the length of a repair, or brings him back.</summary>
    public void SetWorkerActive(bool visible)
    {
        bool isAway = Node.Position.X >= s_awayPosition.X / 2;
        if (!NpcMgr.IsWorker(GetNpcId()) || visible != isAway)
            return;

        if (!visible)
            m_RecordPos = Node.Position;
        Node.Position = visible ? m_RecordPos : s_awayPosition;
    }

    public bool CanJoinActivity(bool cook) => !m_LockNpc && !WaitsForPlayer && (cook || GetCampNpcItem().joinActivity != 0);

    void ICollisionEnter.OnCollisionEnter(Collider other)
    {
        if (!m_LockNpc)
            m_SpeedVec = -m_SpeedVec;
    }

    protected override void OnCreate() => SetSpeed(1f);

    protected override void OnUpdate()
    {
        FreshDropsIfDue();
        if (m_LockNpc)
            return;

        m_AnimTime -= BaseScene.GetDtTime();
        if (m_AnimTime < 0f && Rng.Weighted(AnimRate) is >= 0 and var pastime)
            PlayAnim(pastime);

        m_Rigidbody2D.Type = m_Speed == 0 ? BodyType.Static : BodyType.Dynamic;
        if (m_Speed == 0)
            return;

        Face(m_SpeedVec.WithZ());
        m_Rigidbody2D.Velocity = m_SpeedVec;
    }

    private void PlayState(string name, bool force, float from)
    {
        if (name.Length == 0 || (name == m_CurAnimName && !force))
            return;

        m_CurAnimName = name;
        m_Animator.Play(name, normalizedTime: from);
    }

    private void HoldIdle()
    {
        PlayAnim(0);
        m_AnimTime = Held;
    }

    /// <summary>Goes back to its pastimes after a moment, unless it waits for the player.</summary>
    private void Resume(float idleTime)
    {
        PlayAnim(0);
        m_AnimTime = WaitsForPlayer ? Held : idleTime;
    }
}
