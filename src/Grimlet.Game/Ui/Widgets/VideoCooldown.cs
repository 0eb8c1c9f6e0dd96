namespace Grimlet.Game;

/// <summary>The wait between two rewarded videos of one kind, as it stands at this moment.</summary>
public readonly struct VideoCooldown(double lastVideoMills, int cooldownSeconds)
{
    public const int TipWait = 3059;

    private const int TipTomorrow = 3065;

    private readonly double m_LeftMills = lastVideoMills + (double)cooldownSeconds * DateTimeUtil.m_Sec_Mills - DateTimeUtil.NowMills;

    public bool IsRunning => m_LeftMills > 0;

    public int SecondsLeft => (int)Math.Round(m_LeftMills / DateTimeUtil.m_Sec_Mills, MidpointRounding.ToEven);

    public string Clock => WJMath.FormateTime(SecondsLeft);

    /// <summary>How many of the day's videos the player need not wait for.</summary>
    public int Ready(int videosLeft) => IsRunning ? 0 : videosLeft;

    /// <summary>Shows on a button whether one of the day's videos is left for it.</summary>
    /// <param name="tip">What it says while there is.</param>
    public static void ShowLeft(Button button, int videosLeft, int tip)
    {
        button.Label?.Tip = videosLeft > 0 ? tip : TipTomorrow;
        PriceTag.ShowBill(button, isShort: videosLeft <= 0);
    }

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
