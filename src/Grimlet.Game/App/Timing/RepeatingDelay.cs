namespace Grimlet.Game;

/// <summary>Calls an action after a delay, a set number of times, then removes itself. A subclass says which clock it counts.</summary>
public abstract class RepeatingDelay : Component
{
    /// <summary>Seconds until the next call.</summary>
    [Tunable] public float LiveTime = 1f;

    private float m_CurTime;
    private Action? m_Acton;
    private int m_CallTimes = 1;
    private int m_HasCallTimes;
    private float m_TimeOffset;

    protected abstract float DtTime { get; }

    /// <summary>0 or less calls until the node goes.</summary>
    public void SetCallTimes(int callTimes) => m_CallTimes = callTimes;

    /// <summary>Lengthens the gap by this much after every call.</summary>
    public void SetLiveOffset(float offset) => m_TimeOffset = offset;

    public void SetLiveTime(float liveTime) => LiveTime = liveTime;

    /// <summary>Starts the running delay again.</summary>
    public void ResteTime() => m_CurTime = 0f;

    public float GetLiveTime() => LiveTime;

    public float GetTimeOffset() => m_TimeOffset;

    protected void Arm(Action? action, float time)
    {
        m_CurTime = 0f;
        LiveTime = time;
        m_Acton = action;
    }

    protected override void OnUpdate()
    {
        m_CurTime += DtTime;
        if (m_CurTime < LiveTime)
            return;

        m_CurTime -= LiveTime;
        LiveTime += m_TimeOffset;
        Log.Guard(m_Acton, this);
        if (++m_HasCallTimes == m_CallTimes)
            Destroy();
    }
}
