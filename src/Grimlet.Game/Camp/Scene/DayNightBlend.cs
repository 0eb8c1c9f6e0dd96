namespace Grimlet.Game;

/// <summary>Follows the camp's clock, and fades between day and night when it turns.</summary>
public abstract class DayNightBlend : Component
{
    private const float SoonSeconds = 0.5f;

    private float m_Night;
    private float m_Goal;
    private float m_CheckTime;

    /// <summary>1 while it is night in the camp, else 0.</summary>
    public static float NightByClock => Camp.GetCurDayTime() == CurTimeEnum.Night ? 1f : 0f;

    /// <summary>Seconds between two looks at the clock.</summary>
    protected virtual float CheckDayDtTime => 5f;

    /// <summary>Seconds for a whole fade.</summary>
    protected virtual float ChangeTime => 2f;

    /// <param name="night">From 0 for full day to 1 for full night.</param>
    protected abstract void Show(float night);

    protected void CheckSoon() => m_CheckTime = CheckDayDtTime - SoonSeconds;

    protected override void OnStart()
    {
        m_Night = m_Goal = NightByClock;
        Show(m_Night);
    }

    protected override void OnUpdate()
    {
        m_CheckTime += Time.Delta;
        if (m_CheckTime > CheckDayDtTime)
        {
            m_CheckTime = 0f;
            m_Goal = NightByClock;
        }

        if (m_Night == m_Goal)
            return;
        m_Night = Maths.MoveTowards(m_Night, m_Goal, Time.Delta / ChangeTime);
        Show(m_Night);
    }
}
