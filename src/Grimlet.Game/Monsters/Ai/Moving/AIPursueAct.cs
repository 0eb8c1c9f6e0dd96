/*
 * Moves the monster towards its target in one of two ways. Init and OnEnable put it in the queue
 * of PathInit, and until its turn MoveImp steers it straight; when TakeTurn accepts, BeAutoPath
 * switches on a PathFollower, and MoveImp then just feeds that with goal and speed. DisablePath
 * undoes this and frees the place, after which the act has to queue again. m_PushAutoPath is true
 * while it waits or follows.
 */
namespace Grimlet.Game;

/// <summary>The chase: straight at the target until <see cref="PathInit"/> grants it a path.</summary>
public partial class AIPursueAct : AiBase
{
    private const float SeenRepathTime = 0.2f;
    private const float UnseenRepathTime = 0.5f;
    private const float UnusableRepathTime = 0.8f;
    private const float SeenAvoidTime = 0.4f;
    private const float UnseenAvoidTime = 1f;
    /// <summary>
    /// The turning rate grows with speed, 96 per unit: a base speed of 5 gives 480.
    /// </summary>
    private const float TurnSpeedPerSpeed = 240f / 2.5f;

    private PathFollower? m_AiPath;
    private float m_BaseSpeed;
    private bool m_PushAutoPath;
    private bool m_IsNoUsePath;

    public bool IsFollowingPath => m_AiPath is { Enabled: true };

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        m_BaseSpeed = monster.GetMonsterSpeed();
        InitCrystalSearch();
        QueueForPath();
    }

    public virtual void MoveToRole() => MoveImp(GetTargetNode().Position);

    public Node GetTargetNode() => m_DefendsCamp ? FindCrytal() : m_Monster.GetTargetNode();

    /// <summary>Starts to follow a path.</summary>
    public void BeAutoPath()
    {
        var toTarget = (GetTargetNode().Position - MonsterPosition).XY();
        // Made once and then reused, so pathCall is subscribed a single time.
        m_AiPath ??= AddFollower();
        m_AiPath.Enabled = true;
        m_AiPath.TurnSpeed = m_BaseSpeed * TurnSpeedPerSpeed;
        m_AiPath.Velocity = toTarget.Normalized() * m_BaseSpeed;
        m_AiPath.GoTo(MonsterPosition.XY() + toTarget);
        m_Monster.Face(toTarget);
        PathInit.Take(this);
    }

    public void DisablePath()
    {
        // An act that is still waiting leaves here with m_PushAutoPath set, and so keeps its one
        // place in the queue.
        if (m_AiPath is not { Enabled: true })
            return;

        m_PushAutoPath = false;
        // Follow may have left the monster a trigger and narrowed its collider; both are put back
        // before the straight chase resumes.
        m_Monster.SetIsTrigger(false);
        SetSqueezed(m_AiPath, false);
        m_AiPath.MaxSpeed = 0f;
        m_AiPath.Enabled = false;
        PathInit.Release(this);
    }

    /// <summary>It has come to the head of the queue; true if it takes the path.</summary>
    internal bool TakeTurn()
    {
        // False leaves the timer of PathInit as it is, so the next in the queue is tried without
        // another full wait.
        if (!this.IsAlive() || IsFollowingPath)
            return false;

        // One that is busy now queues again when it next chases.
        m_PushAutoPath = IsRunning;
        if (IsRunning)
            BeAutoPath();
        return IsRunning;
    }

    protected override void OnEnable()
    {
        if (GetDtTime() <= 0f)
            return;

        QueueForPath();
        MoveToRole();
    }

    protected override void OnDisable() => DisablePath();

    protected override void OnUpdate()
    {
        // With time stopped a follower keeps its path and only loses its speed, which the next
        // MoveToRole gives back.
        if (GetDtTime() > 0f)
            MoveToRole();
        else if (m_AiPath is { Enabled: true })
            m_AiPath.MaxSpeed = 0f;
        else if (m_Monster.IsAlive())
            Stop();
    }

    protected void MoveImp(Vector3 targetPos)
    {
        var offset = (targetPos - MonsterPosition).XY();
        // Within ArrivalDistance the speed is zero, and in the straight chase the monster then
        // keeps the way it faces.
        float speed = offset.Length() > ArrivalDistance ? m_BaseSpeed * BaseScene.TimeScale : 0f;
        if (m_AiPath is { Enabled: true })
        {
            Follow(m_AiPath, targetPos.XY(), speed);
            return;
        }

        m_Monster.SetSpeed(offset.Normalized() * speed);
        if (speed > 0f)
            m_Monster.Face(offset);
    }

    /// <summary>Where nobody sees it, it plans less often and slips through the crowd.</summary>
    private void Follow(PathFollower follower, Vector2 target, float speed)
    {
        bool isSeen = m_Monster.InShadowView;
        m_Monster.SetIsTrigger(!isSeen);
        follower.RepathSeconds = m_IsNoUsePath ? UnusableRepathTime : isSeen ? SeenRepathTime : UnseenRepathTime;
        follower.AvoidSeconds = isSeen ? SeenAvoidTime : UnseenAvoidTime;
        // SpeedFactor is multiplied in here, while the straight chase hands SetSpeed the speed
        // without it.
        follower.MaxSpeed = speed * m_Monster.SpeedFactor;
        // A search that is under way keeps the goal it began with; a newer one waits for a later
        // update.
        if (!follower.IsSearching)
            follower.Destination = target;
        SqueezeWhenWedged(follower);
    }

    private void QueueForPath()
    {
        // Without this check an act that is enabled again and again would hold several places in
        // the queue.
        if (m_PushAutoPath)
            return;

        m_PushAutoPath = true;
        PathInit.Enqueue(this);
    }

    private PathFollower AddFollower() => Node.Add<PathFollower>(follower =>
    {
        follower.Radius = m_Monster.Radius;
        follower.PathFound += pathCall;
    });

    /// <summary>A path that does not begin where the monster stands is of little use, and is asked for less often.</summary>
    private void pathCall(IReadOnlyList<Vector2> path)
    {
        const float tolerance = 0.1f;
        if (path.Count > 0)
            m_IsNoUsePath = path[0].Length() - MonsterPosition.Length() > tolerance;
    }
}
