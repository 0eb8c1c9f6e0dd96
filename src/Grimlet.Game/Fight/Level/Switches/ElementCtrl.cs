namespace Grimlet.Game;

/// <summary>The states of a switch station.</summary>
public enum EleCtrlState
{
    None,
    Charging,
    UnCharging,
    Active,
    Close,
}

/// <summary>A switch station: it charges while the hero stands on it, then flips its traps and turrets for a while.</summary>
public abstract class ElementCtrl : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>How many times it can be used.</summary>
    [Tunable] public int ActiveTimes = 1;

    /// <summary>The item that a use would cost. A station that names one never charges.</summary>
    [Tunable] public int ConsumId;

    /// <summary>Seconds that the hero has to stand on it.</summary>
    [Tunable] public float ChargeTime = 0.01f;

    /// <summary>Seconds until the elements flip back.</summary>
    [Tunable] public float LiveTime = 10f;

    [Bind] private Node m_ElementNode = null!;

    private List<CElement> m_Elements = [];
    private int m_LeftActiveTimes;
    private float m_CurChargeTime;
    private float m_CurLiveTime;

    public EleCtrlState State { get; private set; }

    public bool CheckMatEnough() => ConsumId == 0;

    public void RevertEleState() => m_Elements.ForEach(element => element.RevertEleState());

    /// <summary>Spends a use and flips the elements.</summary>
    public void EleActive()
    {
        m_LeftActiveTimes--;
        RevertEleState();
        PowerIncreaseEnd();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (State is EleCtrlState.None or EleCtrlState.UnCharging && other.IsHeroOrRide())
            State = EleCtrlState.Charging;
    }

    public void OnTriggerExit(Collider other)
    {
        if (State == EleCtrlState.Charging && other.IsHeroOrRide())
            State = EleCtrlState.UnCharging;
    }

    protected abstract void Init();

    protected abstract void PowerIncrease(float percent);

    protected abstract void PowerIncreaseEnd();

    protected abstract void PowerDecrease(float percent);

    protected abstract void PowerDecreaseEnd();

    /// <summary>The elements have flipped back, and it can be used again.</summary>
    protected abstract void TimeOver();

    /// <summary>The elements have flipped back for the last time.</summary>
    protected abstract void Close();

    protected override void OnCreate()
    {
        m_Elements = m_ElementNode.GetAllInChildren<CElement>();
        m_LeftActiveTimes = ActiveTimes;
        Init();
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (dt <= 0f)
            return;

        if (State == EleCtrlState.Charging && CheckMatEnough())
            Charge(dt);
        else if (State == EleCtrlState.UnCharging)
            Drain(dt);
        else if (State == EleCtrlState.Active)
            RunDown(dt);
    }

    private void Charge(float dt)
    {
        m_CurChargeTime += dt;
        if (m_CurChargeTime < ChargeTime)
        {
            PowerIncrease(m_CurChargeTime / ChargeTime);
            return;
        }

        m_CurChargeTime = 0f;
        State = EleCtrlState.Active;
        EleActive();
    }

    private void Drain(float dt)
    {
        m_CurChargeTime = Math.Max(0f, m_CurChargeTime - dt);
        if (m_CurChargeTime > 0f)
        {
            PowerDecrease(m_CurChargeTime / ChargeTime);
            return;
        }

        State = EleCtrlState.None;
        PowerDecreaseEnd();
    }

    private void RunDown(float dt)
    {
        m_CurLiveTime += dt;
        if (m_CurLiveTime < LiveTime)
            return;

        m_CurLiveTime = 0f;
        State = m_LeftActiveTimes > 0 ? EleCtrlState.None : EleCtrlState.Close;
        RevertEleState();
        if (State == EleCtrlState.None)
            TimeOver();
        else
            Close();
    }
}
