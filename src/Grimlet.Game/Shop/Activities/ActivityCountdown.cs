namespace Grimlet.Game;

/// <summary>The time left in an activity, and a notice once there is none.</summary>
public sealed class ActivityCountdown : Widget
{
    /// <summary>An end further off than this is no deadline to a player.</summary>
    private const double LongestShown = 99 * DateTimeUtil.m_Day_Mills;

    [Bind] private Text m_RealTL = null!;
    [Bind] private Node m_TLText = null!, m_OverTxt = null!;

    public static bool IsWorthShowing(double endTime) => endTime - NowMills <= LongestShown;

    public void Show(double endTime)
    {
        double left = Math.Max(0, endTime - NowMills);
        Node.Active = IsWorthShowing(endTime);
        m_RealTL.Value = Tables.GetTimeLongInCurLanguage(left);
        m_RealTL.Node.Active = m_TLText.Active = left > 0;
        m_OverTxt.Active = left == 0;
    }
}
