namespace Grimlet.Game;

/// <summary>Fits the cap on live monsters to the machine: it rises while frames are on time and drops when they are late.</summary>
public sealed class DynamicCalMst
{
    private const int StartCount = 100;
    private const int MaxCount = 500;
    private const int MinCount = 15;
    private const int MaxHeadroom = 15;
    private const int SlowCutback = 5;
    private const int WindowSteps = 3;
    private const float SmoothMeanStep = 0.034f;
    private const float SlowStep = 0.038f;

    private readonly WaveMgr m_WaveMgr;
    private bool m_IsSmooth = true;
    private float m_WindowTime;
    private int m_WindowSteps;
    private int m_Headroom;

    public DynamicCalMst(WaveMgr waveMgr)
    {
        m_WaveMgr = waveMgr;
        waveMgr.MaxCreateCount = StartCount;
    }

    /// <param name="dt">The real length of the frame.</param>
    public void Update(float dt)
    {
        if (dt <= 0f)
            return;

        m_WindowTime += dt;
        if (dt >= SlowStep || ++m_WindowSteps == WindowSteps)
        {
            m_IsSmooth = dt < SlowStep && m_WindowTime / WindowSteps <= SmoothMeanStep;
            m_WindowTime = 0f;
            m_WindowSteps = 0;
        }

        int live = m_WaveMgr.CurCreateMonsterCount;
        m_Headroom = m_IsSmooth ? Math.Min(m_Headroom + 1, MaxHeadroom) : 0;
        m_WaveMgr.MaxCreateCount = m_IsSmooth ? Math.Min(live + m_Headroom, MaxCount) : Math.Max(live - SlowCutback, MinCount);
    }
}
