/*
 * Describes each group activity as a fixed row of data: its host building, its period, the setting
 * key for its drops and where they land. The two time fields are delegates that return a reference
 * into whichever NPCBhvrDTO they are given, so a row holds no saved state itself. RoundDown is the
 * only calculation, and aligns a camp time to a grid built from the row's period.
 */
namespace Grimlet.Game;

/// <summary>A group activity as the camp clock sees it: while its building works, it pays drops for every period that passes.</summary>
internal sealed record CampActivity(
    CampBuilding Building,
    CampField<double> PaidUntil,
    CampField<double> LastStart,
    double Period,
    string DropsSetting,
    CampDropPoint DropPoint)
{
    public static readonly CampActivity Warm = new(
        CampBuilding.BonFire,
        data => ref data.LastWarmSettlementRewardTime,
        data => ref data.LastTriggerWarmTime,
        CampNpcBehaviorMgr.DayChangeSkyTime,
        GeneralConfigConstVal.CAMP_FIREWARMBEHAVIORHEARTFALL,
        CampDropPoint.Warm);

    public static readonly CampActivity Dance = new(
        CampBuilding.BonFire,
        data => ref data.LastDanceSettlementRewardTime,
        data => ref data.LastTriggerDanceTime,
        CampNpcBehaviorMgr.OneDayTime,
        GeneralConfigConstVal.CAMP_DANCEBEHAVIORHEARTFALL,
        CampDropPoint.Dance);

    public static readonly CampActivity Taletelling = new(
        CampBuilding.BonFire,
        data => ref data.LastTaleteSettlementRewardTime,
        data => ref data.LastTriggerTaleteTime,
        CampNpcBehaviorMgr.OneDayTime,
        GeneralConfigConstVal.CAMP_FIRESTORYBEHAVIORHEARTFALL,
        CampDropPoint.Taletelling);

    public static readonly CampActivity Movie = new(
        CampBuilding.Movie,
        data => ref data.LastMovieSettlementRewardTime,
        data => ref data.LastTriggerMovieTime,
        CampNpcBehaviorMgr.OneDayTime,
        GeneralConfigConstVal.CAMP_MOVIEBEHAVIORHEARTFALL,
        CampDropPoint.Movie);

    /// <summary>
    /// The period is a constant of its own, neither the day nor the half day of the other rows, so
    /// RoundDown uses half days if SliderDt is shorter.
    /// </summary>
    public static readonly CampActivity Slide = new(
        CampBuilding.Slider,
        data => ref data.LastSliderSelementRewardTime,
        data => ref data.LastTriggerSliderTime,
        CampNpcBehaviorMgr.SliderDt,
        GeneralConfigConstVal.CAMP_SLIDEBEHAVIORHEARTFALL,
        CampDropPoint.Slider);

    public static readonly CampActivity Cook = new(
        CampBuilding.Cook,
        data => ref data.LastCookSettlementRewardTime,
        data => ref data.LastTriggerCookTime,
        CampNpcBehaviorMgr.OneDayTime,
        GeneralConfigConstVal.CAMP_FIRECOOKBEHAVIORHEARTFALL,
        CampDropPoint.Cook);

    /// <summary>
    /// Has to stay below the rows it lists: static fields are initialised in textual order, so
    /// above them it would capture nulls.
    /// </summary>
    public static readonly CampActivity[] All = [Warm, Dance, Taletelling, Movie, Slide, Cook];

    /// <summary>The start of the half day, or for the daily activities of the whole day, in which a camp time lies.</summary>
    public double RoundDown(double time)
    {
        // A period shorter than a half day is raised to one. With a unit of 600, a time of 1500
        // gives floor(2.5) × 600 = 1200, and 1200 itself stays 1200.
        double unit = Math.Max(Period, CampNpcBehaviorMgr.DayChangeSkyTime);
        return Math.Floor(time / unit) * unit;
    }
}
