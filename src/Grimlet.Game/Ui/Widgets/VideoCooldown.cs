namespace Grimlet.Game;

/// <summary>The wait between two rewarded videos of one kind, as it stands at this moment.</summary>
public readonly struct VideoCooldown(double lastVideoMills, int cooldownSeconds)
{
    public const int TipWait = 3059;

    private readonly double m_LeftMills = lastVideoMills + (double)cooldownSeconds * DateTimeUtil.m_Sec_Mills - DateTimeUtil.NowMills;

    public bool IsRunning => m_LeftMills > 0;

    public int SecondsLeft => (int)Math.Round(m_LeftMills / DateTimeUtil.m_Sec_Mills, MidpointRounding.ToEven);

    public string Clock => WJMath.FormateTime(SecondsLeft);

    /// <summary>Whether a video may start now; if not, the player is told why.</summary>
    public bool Allows(int videosLeft)
    {
        if (videosLeft <= 0)
            FloatingTip.Show(CommonTips.TipDoneForToday);
        else if (IsRunning)
            FloatingTip.Show(TipWait, Clock);
        return videosLeft > 0 && !IsRunning;
    }
}
