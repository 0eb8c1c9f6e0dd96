/*
 * Times one pylon's turn in a chain and leaves the effects and the choice of the next pylon to
 * PylonEleCtrol. A turn goes from CountDown through ActiveWall to Active, then through DestroyWall
 * to Frozen, while a neighbour starts to charge. Init has to come first, since SetPylonState and
 * OnUpdate call the controller.
 */
namespace Grimlet.Game;

/// <summary>The states of a pylon.</summary>
public enum PylonState
{
    None,

    /// <summary>Its wall stands.</summary>
    Active,

    /// <summary>It charges.</summary>
    CountDown,

    Frozen,
}

/// <summary>One pylon of a chain. Rings climb it while it charges, and go out while its wall stands.</summary>
public sealed class PylonEle : Component
{
    private const int TotalStep = 6;

    /// <summary>Seconds that it charges.</summary>
    [Tunable] private float m_ActiveTime = 10f;

    /// <summary>Seconds that its wall stands.</summary>
    [Tunable] private float m_WallLiveTime = 10f;

    private PylonEleCtrol m_PylonEleCtrol = null!;
    private int m_Index;
    private float m_CurTime;

    public PylonState State { get; private set; }

    public int GetIndex() => m_Index;

    public void Init(PylonEleCtrol ctrl, int index)
    {
        m_PylonEleCtrol = ctrl;
        m_Index = index;
        // Set directly, because SetPylonState would also place the chain's effects at this pylon.
        State = PylonState.Frozen;
        Node.Active = false;
    }

    public void DelayInit() => Node.Active = true;

    /// <summary>
    /// The chain shares one set of effects, so the last pylon to call this holds them. That is why
    /// DestroyWall freezes the old pylon before it starts the next.
    /// </summary>
    public void SetPylonState(PylonState state)
    {
        State = state;
        m_CurTime = 0f;
        m_PylonEleCtrol.SetChargingVisible(state == PylonState.CountDown, this);
        m_PylonEleCtrol.SetChargFullVisible(state == PylonState.Active, this);
        m_PylonEleCtrol.AddArrowEffect(state == PylonState.CountDown, this);
        m_PylonEleCtrol.ShowRings(this, state == PylonState.Active ? TotalStep : 0);
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        switch (State)
        {
            case PylonState.CountDown when m_CurTime > m_ActiveTime:
                m_PylonEleCtrol.ActiveWall(this);
                break;
            case PylonState.CountDown:
                // Rounded down, so a ring lights only once its sixth of the time is complete: 5 s
                // of 10 give 3.
                m_PylonEleCtrol.ShowRings(this, (int)(m_CurTime / m_ActiveTime * TotalStep));
                break;
            case PylonState.Active when m_CurTime > m_WallLiveTime:
                m_PylonEleCtrol.DestroyWall(this);
                break;
            case PylonState.Active:
                // Rounded up, so the last ring stays lit nearly to the end: 9 s of 10 leave 0.6,
                // shown as 1.
                m_PylonEleCtrol.ShowRings(this, (int)MathF.Ceiling((1f - m_CurTime / m_WallLiveTime) * TotalStep));
                break;
        }
    }
}
