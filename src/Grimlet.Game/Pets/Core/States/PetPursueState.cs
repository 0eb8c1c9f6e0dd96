namespace Grimlet.Game;

/// <summary>Follows the hero, and looks for something better to do at intervals.</summary>
public class PetPursueState : PetBaseState
{
    /// <summary>The speed at which anything but the hero is followed.</summary>
    [Tunable] public float PursueSpeed;

    /// <summary>Seconds between two looks for a target.</summary>
    [Tunable] public float AtkCheckTime;

    /// <summary>The pet stops this far from the hero.</summary>
    [Tunable] public float ReachPlayerPlace = 3f;

    protected bool m_ReachPlace;
    private float m_CurStateTime;

    /// <summary>Seconds between two choices of the running or the standing clip; none for a pet that keeps its clip.</summary>
    protected virtual float? GaitInterval => null;

    /// <summary>Whether the pet looks for work only while it stands at the hero's side.</summary>
    protected virtual bool ChecksOnlyAtRest => false;

    public override bool CheckState() => true;

    public override void StartState()
    {
        m_ReachPlace = false;
        m_CurTime = 0f;
        m_EnterState = true;
        StartFollowing();
    }

    public override void EndState()
    {
        m_Pet.GetAutoPathComp().Stop();
        m_EnterState = false;
    }

    public override bool CheckCanEnterOtherState() => TryLock() || TryFlash();

    /// <summary>Makes the next step look for a target.</summary>
    public void SetCheckAtkImmediately() => m_CurTime = AtkCheckTime + 0.05f;

    protected virtual void StartFollowing() => Follow(m_PlayerGo);

    protected void Follow(Node target) =>
        m_Pet.GetAutoPathComp().SetAutoPathEnable(true, ReachPlayerPlace, PursueSpeed, target, PursueCallBack);

    protected virtual void PursueCallBack(bool reachPlace)
    {
        m_ReachPlace = reachPlace;
        m_CurStateTime = 0f;
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (!m_EnterState || dt <= 0f)
            return;

        if (!ChecksOnlyAtRest)
            m_CurTime += dt;
        if (m_CurTime >= AtkCheckTime)
        {
            m_CurTime -= AtkCheckTime;
            if (CheckCanEnterOtherState())
                return;
        }

        if (ChecksOnlyAtRest && m_ReachPlace)
            m_CurTime += dt;
        RefreshGait(dt);
    }

    private void RefreshGait(float dt)
    {
        m_CurStateTime += dt;
        if (GaitInterval is not { } interval || m_CurStateTime <= interval)
            return;

        m_CurStateTime = 0f;
        m_Pet.PlayAnim(m_ReachPlace ? GameConstVal.Idle : GameConstVal.Run);
    }
}
