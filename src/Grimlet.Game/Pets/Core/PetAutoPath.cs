namespace Grimlet.Game;

/// <summary>Walks a pet or a survivor to a node or a point, and reports arriving and falling behind.</summary>
public sealed class PetAutoPath : Component
{
    /// <summary>A follower that is out of sight, or is no pet, walks this much faster than the hero.</summary>
    private const float CatchUpFactor = 1.5f;

    private const float SmallFlyerRadius = 0.01f;
    private const float SmallFlyerAgility = 100f;

    private PathFollower m_Follower = null!;
    private Node? m_LockTsf;
    private Vector3 m_DstPos;
    private Player? m_PlayerCompt;
    private BasePet? m_BasePet;
    private Action<bool>? m_EndCallBack;
    private bool m_ReachPlace;
    private bool m_SynPlayerSpeed;
    private float m_MoveSpeed;
    private float m_MoveSpeedScale = 1f;

    /// <summary>Starts or stops following a node. The hero is followed at the hero's own speed.</summary>
    public void SetAutoPathEnable(bool enable, float disOffset, float maxSpeed, Node? lockTsf, Action<bool>? callBack)
    {
        Switch(enable, disOffset, maxSpeed, callBack);
        m_LockTsf = lockTsf;
        m_SynPlayerSpeed = lockTsf is not null && lockTsf == m_PlayerCompt?.Node;
    }

    /// <summary>Starts or stops walking to a point. A node that is being followed wins, so stop first.</summary>
    public void SetAutoPathEnable(bool enable, float disOffset, float maxSpeed, Vector3 dstPos, Action<bool>? callBack)
    {
        Switch(enable, disOffset, maxSpeed, callBack);
        m_DstPos = dstPos;
        m_SynPlayerSpeed = false;
    }

    public void Stop() => SetAutoPathEnable(false, 0.5f, 6f, null, null);

    public void SetSpeedScale(float speedScale) => m_MoveSpeedScale = speedScale;

    public void SetEanbleRotation(bool enableRotation) => m_Follower.Turns = enableRotation;

    /// <summary>Makes the follower tiny and nimble, and blind to other followers.</summary>
    public void SetAutoInfoTypeOne()
    {
        m_Follower.Radius = SmallFlyerRadius;
        m_Follower.Agility = SmallFlyerAgility;
        m_Follower.AvoidNeighbours = 0;
    }

    public void SetReachPlaceState(bool reachPlace)
    {
        if (reachPlace == m_ReachPlace)
            return;

        m_ReachPlace = reachPlace;
        m_EndCallBack?.Invoke(reachPlace);
    }

    public Vector3 GetDstPos() => m_LockTsf.IsAlive() ? m_LockTsf.Position : m_DstPos;

    protected override void OnCreate()
    {
        m_BasePet = Node.Get<BasePet>();
        m_PlayerCompt = Global.gApp.CurScene.GetMainPlayerComp();
        m_Follower = Node.GetOrAdd<PathFollower>();
        m_Follower.MovesEveryStep = true;
        m_Follower.RepathSeconds = 0.2f;
        m_Follower.Radius = Node.Get<CircleCollider>()?.Radius ?? SmallFlyerRadius;
        Stop();
    }

    protected override void OnUpdate()
    {
        var destination = GetDstPos().XY();
        if (!m_Follower.IsSearching)
            m_Follower.Destination = destination;
        if (BaseScene.GetDtTime() <= 0f)
        {
            m_Follower.MaxSpeed = 0f;
            return;
        }

        bool reached = Vector2.DistanceSquared(destination, Node.Position.XY()) <= m_Follower.StopDistance * m_Follower.StopDistance;
        m_Follower.MaxSpeed = reached ? 0f : Speed() * m_MoveSpeedScale;
        SetReachPlaceState(reached);
    }

    private float Speed()
    {
        if (!m_SynPlayerSpeed || m_PlayerCompt is null)
            return m_MoveSpeed;
        return m_PlayerCompt.GetSpeed() * (m_BasePet is { InCameraView: true } ? 1f : CatchUpFactor);
    }

    private void Switch(bool enable, float disOffset, float maxSpeed, Action<bool>? callBack)
    {
        SetReachPlaceState(false);
        m_MoveSpeedScale = 1f;
        m_MoveSpeed = maxSpeed;
        m_EndCallBack = callBack;
        m_Follower.MaxSpeed = 0f;
        m_Follower.Destination = null;
        m_Follower.StopDistance = disOffset;
        m_Follower.Enabled = enable;
        Enabled = enable;
    }
}
