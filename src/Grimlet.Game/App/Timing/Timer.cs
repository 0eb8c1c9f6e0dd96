/*
 * Adds up scaled step time from the owning TimerMgr until the interval is reached, then calls
 * back, having first left the manager's map if that was the last call.
 */
namespace Grimlet.Game;

/// <summary>One interval timer of a <see cref="TimerMgr"/>. It fires at most once a step and carries the overshoot.</summary>
public sealed class Timer(TimerMgr timerMgr, int guid, float dtTime, int callTimes, Action<float, bool> callBack)
{
    public const int RepeatForeverTimes = 0;

    private float m_CurTime;
    private float m_scale = 1f;
    private int m_CurCallTimes;
    private bool m_IsEnd;

    public void Update(float dt)
    {
        m_CurTime += m_scale * dt;
        if (m_CurTime < dtTime)
            return;

        m_CurTime -= dtTime;
        m_CurCallTimes++;
        // Comes before the callback, which would otherwise get false on its last call.
        CheckEnd();
        callBack(dt, m_IsEnd);
    }

    /// <summary>
    /// Not divided by the scale, and negative while a backlog remains: interval 1 after a first
    /// step of 2.5 gives -0.5.
    /// </summary>
    public float GetLeftTime() => dtTime - m_CurTime;

    public void SetTimeScale(float scale) => m_scale = scale;

    public void CheckEnd()
    {
        if (callTimes != RepeatForeverTimes && m_CurCallTimes >= callTimes)
            RemoveSelf();
    }

    public void RemoveSelf()
    {
        timerMgr.RemoveTimer(guid);
        m_IsEnd = true;
    }
}
