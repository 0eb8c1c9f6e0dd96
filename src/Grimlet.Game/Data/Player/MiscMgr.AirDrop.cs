using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The air-drop box that lands on the main screen after a stretch of play.
public sealed partial class MiscMgr
{
    public const int NoFallBox = -1;
    public const int GoldFallBox = 0;
    public const int EnergyFallBox = 1;
    public const int CampFallBox = 2;

    /// <summary>The login day and its count of boxes share one saved number; this separates them.</summary>
    private const int FallBoxDayFactor = 100000;

    /// <summary>The kind of the box that waits to be collected, or <see cref="NoFallBox"/>.</summary>
    public int FallBoxType { get => m_Data.fallBoxType; set => Store(ref m_Data.fallBoxType, value); }

    /// <summary>Playing time gathered before the window last gained focus.</summary>
    public double FallBoxOnLineTime { get => m_Data.fallBoxOnLineTime; set => Store(ref m_Data.fallBoxOnLineTime, value); }
    public double FallBoxFocusTime { get => m_Data.fallBoxFocusTime; set => Store(ref m_Data.fallBoxFocusTime, value); }

    private int FallBoxesToday =>
        m_Data.getTimesEachDay / FallBoxDayFactor == m_Data.sumLoginDay ? m_Data.getTimesEachDay % FallBoxDayFactor : 0;

    public bool CheckHasOnlineReward()
    {
        double played = m_Data.fallBoxOnLineTime + (NowMills - m_Data.fallBoxFocusTime);
        return played >= GeneralSetting.Double(FALL_BOX_DUR) * DateTimeUtil.m_Sec_Mills
            && FallBoxesToday < GeneralSetting.Int(FALL_BOX_MAX);
    }

    /// <summary>The kind of the waiting box, drawn when one is due and kept until it is collected.</summary>
    public int HaveFallBox()
    {
        if (m_Data.fallBoxType == NoFallBox && CheckHasOnlineReward())
            FallBoxType = Rng.Weighted(GeneralSetting.Ints(FALL_BOX_TYPE_WEIGHT));

        return m_Data.fallBoxType;
    }

    /// <summary>Counts the waiting box as collected and restarts the clock for the next.</summary>
    public void FreshOnLineTime()
    {
        double now = NowMills;

        // Leaving the game adds the whole run, so this leaves the time played since now.
        m_Data.totalOnLineTime = m_Data.lastLoginTime - now;
        m_Data.fallBoxFocusTime = now;
        m_Data.fallBoxOnLineTime = 0;
        m_Data.getTimesEachDay = m_Data.sumLoginDay * FallBoxDayFactor + FallBoxesToday + 1;
        FallBoxType = NoFallBox;
    }
}
