/*
 * Decides whether the camp's activity buildings are open and sets two kinds of camp-time clock for
 * them: when a building breaks, and up to when its activities are paid. Opening a building forces
 * both kinds and saves once. The recalculating methods touch one kind, return whether they set
 * anything, and leave saving to the caller. CheckoutTime fills in missing clocks through the same
 * helpers, and Repair draws a new breaking time with StartWorking.
 */
namespace Grimlet.Game;

// Opening the activity buildings and starting their timers.
public partial class CampNpcBehaviorMgr
{
    public bool GetSliderActiveOpen() => Survivors.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_SLIDER);

    public bool GetMovieActiveOpen() => Survivors.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_MOVIE);

    public bool GetRobortArmOpen() =>
        NpcMgr.StepFinished(DrstrangeGuidStep) && Survivors.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_ROBORTARM);

    /// <summary>
    /// Without a camp panel the request is dropped, not queued.
    /// </summary>
    public void BuildSlider(int plotId) => ICampPanel.Current?.BuildSlider(plotId);

    public void BuildMovie(int plotId) => ICampPanel.Current?.BuildMovie(plotId);

    public void BuildRobotArm(int plotId) => ICampPanel.Current?.BuildRobotArm(plotId);

    public bool ReCalcElementTime(bool foreceFresh) => StartWorking(CampBuilding.BonFire, foreceFresh);

    public bool ReClacSliderTime(bool foreceFresh) => StartWorking(CampBuilding.Slider, foreceFresh);

    public bool ReClacMovieTime(bool foreceFresh) => StartWorking(CampBuilding.Movie, foreceFresh);

    public bool ReCalcCookTime(bool foreceFresh) => StartWorking(CampBuilding.Cook, foreceFresh);

    public bool ReCalcRewardTime(bool forceFresh) => StartPaying(CampBuilding.BonFire, forceFresh);

    public bool ReCalcSliderRewardTime(bool forceFresh) => StartPaying(CampBuilding.Slider, forceFresh);

    public bool ReCalcMovieRewardTime(bool forceFresh) => StartPaying(CampBuilding.Movie, forceFresh);

    public bool ReCalcCookRewardTime(bool forceFresh) => StartPaying(CampBuilding.Cook, forceFresh);

    public void CampBoneFireActStart() => Open(CampBuilding.BonFire);

    public void CampSliderActStart() => Open(CampBuilding.Slider);

    public void CampMovieActStart() => Open(CampBuilding.Movie);

    public void CampCookActStart() => Open(CampBuilding.Cook);

    public double GetBonFireOkTime() => m_Data.BonFireOkTime;

    public double GetSliderOkTime() => m_Data.SliderOkTime;

    public double GetMovieOkTime() => m_Data.MovieOkTime;

    /// <summary>
    /// An open building whose breaking time is still -1 counts as broken in IsBroken, so its clock
    /// must be set once this turns true.
    /// </summary>
    private bool IsOpen(CampBuilding building) => building.DropPoint switch
    {
        CampDropPoint.Slider => GetSliderActiveOpen(),
        CampDropPoint.Movie => GetMovieActiveOpen(),
        CampDropPoint.Cook => NpcMgr.StepFinished(CookStep),
        _ => NpcMgr.StepFinished(BoneFireStep),
    };

    private void Open(CampBuilding building)
    {
        // Forcing overwrites clocks already running, so periods not yet settled go unpaid.
        StartWorking(building, true);
        StartPaying(building, true);
        SaveData();
    }

    /// <summary>Draws the time at which a building will break, unless it has one and this is not forced.</summary>
    private bool StartWorking(CampBuilding building, bool force)
    {
        if (!force && building.OkTime(m_Data) >= 0)
            return false;

        // A draw of 1.5 days at camp time 1000 gives 1000 + 1.5 * 1800 = 3700.
        building.OkTime(m_Data) = DrawDueTime(building.KeepTimeSetting);
        return true;
    }

    /// <summary>Sets the clocks of a building's activities that are not set yet, or all of them when forced.</summary>
    private bool StartPaying(CampBuilding building, bool force)
    {
        double now = GetCampCurTime();
        // The list is fixed before the clocks are written; a lazy query counted afterwards would
        // no longer find the unset ones.
        var started = building.Activities.Where(activity => force || activity.PaidUntil(m_Data) < 0).ToList();
        // The slide counts from the exact moment, as its rounds follow its own start rather than
        // dawn or dusk.
        started.ForEach(activity => activity.PaidUntil(m_Data) = activity == CampActivity.Slide ? now : activity.RoundDown(now));
        return started.Count > 0;
    }
}
