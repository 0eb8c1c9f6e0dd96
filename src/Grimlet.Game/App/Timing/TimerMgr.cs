namespace Grimlet.Game;

/// <summary>Interval timers on whatever clock the owner steps them with.</summary>
public sealed class TimerMgr
{
    private const float Never = 100000000f;

    private readonly SafeMap<int, Timer> m_TimerMap = new();
    private int m_Guid;

    /// <summary>
    /// Starts a timer and returns its id. The callback gets the step's delta and whether this is its last call; 0 calls repeat for ever.
    /// </summary>
    public int AddTimer(float dtTime, int callTimes, Action<float, bool> callBack)
    {
        int guid = GetNewGuid();
        m_TimerMap.Add(guid, new Timer(this, guid, dtTime, callTimes, callBack));
        return guid;
    }

    /// <summary>Starts a timer that fires once.</summary>
    public int After(float seconds, Action action) => AddTimer(seconds, 1, (_, _) => action());

    public void RemoveTimer(int guid) => m_TimerMap.Remove(guid);

    public void Update(float dt)
    {
        if (dt > 0f)
            m_TimerMap.Update(dt, static (timer, step) => timer.Update(step));
    }

    /// <summary>Steps at least as far as the next timer's call, to skip idle time.</summary>
    public void UpdateToRecentOne(float dt)
    {
        if (dt > 0f)
            Update(Math.Max(dt, GetRencentTime()));
    }

    /// <summary>The time until the next timer fires.</summary>
    public float GetRencentTime()
    {
        float soonest = Never;
        foreach (var timer in m_TimerMap.GetAll().Values)
            soonest = Math.Min(soonest, timer.GetLeftTime());
        return soonest;
    }

    public int GetNewGuid() => ++m_Guid;

    public void SetTimerScale(int guid, float scale) => GetTimer(guid)?.SetTimeScale(scale);

    public Timer? GetTimer(int guid) => m_TimerMap.Get(guid);

    public void Destroy() => m_TimerMap.OnDestroy();
}
