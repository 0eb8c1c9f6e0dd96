namespace Grimlet.Game;

/// <summary>
/// The saved camp clock and all that it times. Times are seconds of camp time unless noted; a negative one is not set yet.
/// </summary>
public class NPCBhvrDTO
{
    /// <summary>The moment of the last daily reset, in wall-clock milliseconds.</summary>
    public double LastFreshTime;

    /// <summary>The camp time at the last save, in milliseconds.</summary>
    public double OnLineTime;

    // When each activity last began.
    public double LastTriggerWarmTime;
    public double LastTriggerDanceTime;
    public double LastTriggerTaleteTime;
    public double LastTriggerSliderTime;
    public double LastTriggerMovieTime;
    public double LastTriggerCookTime;

    // Up to when each activity has been paid.
    public double LastWarmSettlementRewardTime = -1;
    public double LastDanceSettlementRewardTime = -1;
    public double LastTaleteSettlementRewardTime = -1;
    public double LastSliderSelementRewardTime = -1;
    public double LastMovieSettlementRewardTime = -1;
    public double LastCookSettlementRewardTime = -1;

    // When each building breaks.
    public double MovieOkTime = -1;
    public double BonFireOkTime = -1;
    public double SliderOkTime = -1;
    public double CookOkTime = -1;

    /// <summary>When the next defence falls due.</summary>
    public double CampFightTime = -1;

    /// <summary>When the offered defence was put off, in wall-clock milliseconds.</summary>
    public double CampWaitTime = -1;

    /// <summary>The main building: 1 intact, 0 ruined.</summary>
    public int CampBuildState = 1;

    /// <summary>Whether the box that beaten raiders left behind is still unopened.</summary>
    public bool CoinBoxWaits;

    // Today's counts.
    public int MovieRepairTimes;
    public int BonFireRepairTimes;
    public int SliderRepairTimes;
    public int CookRepairTimes;
    public int CampFightTimes;
}
