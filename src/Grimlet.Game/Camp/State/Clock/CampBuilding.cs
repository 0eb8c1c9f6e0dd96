/*
 * Describes each building that wears out as a row of setting keys, a repair reason and delegates
 * into the saved record. The delegates return by reference, so the same one both reads a field and
 * assigns it. The link to activities is kept on their side: each CampActivity names its building,
 * and Activities searches for those that name this one.
 */
namespace Grimlet.Game;

/// <summary>Picks one field of the camp clock's record, to read or write.</summary>
internal delegate ref T CampField<T>(NPCBhvrDTO data);

/// <summary>A building that hosts group activities, wears out and is repaired: its fields in the record and its settings.</summary>
internal sealed record CampBuilding(
    CampField<double> OkTime,
    CampField<int> Repairs,
    string KeepTimeSetting,
    string PriceSetting,
    string DropsSetting,
    int RepairReason,
    CampDropPoint DropPoint)
{
    /// <summary>
    /// Warm, Dance and Taletelling all name this building, so they share its one OkTime and repair
    /// count; its drop point is that of Warm.
    /// </summary>
    public static readonly CampBuilding BonFire = new(
        data => ref data.BonFireOkTime,
        data => ref data.BonFireRepairTimes,
        GeneralConfigConstVal.CAMP_FIREKEEPTIME,
        GeneralConfigConstVal.CAMP_FIREREPAIRTAKE,
        GeneralConfigConstVal.CAMP_FIREREPAIRFALL,
        BehaviorTypeConstVal.CAMP_REPAIR_FIRE,
        CampDropPoint.Warm);

    public static readonly CampBuilding Slider = new(
        data => ref data.SliderOkTime,
        data => ref data.SliderRepairTimes,
        GeneralConfigConstVal.CAMP_SLIDEKEEPTIME,
        GeneralConfigConstVal.CAMP_SLIDEREPAIRTAKE,
        GeneralConfigConstVal.CAMP_SLIDEREPAIRFALL,
        BehaviorTypeConstVal.CAMP_REPAIR_SLIDER,
        CampDropPoint.Slider);

    public static readonly CampBuilding Movie = new(
        data => ref data.MovieOkTime,
        data => ref data.MovieRepairTimes,
        GeneralConfigConstVal.CAMP_MOVIEKEEPTIME,
        GeneralConfigConstVal.CAMP_MOVIEREPAIRTAKE,
        GeneralConfigConstVal.CAMP_MOVIEREPAIRFALL,
        BehaviorTypeConstVal.CAMP_REPAIR_MOVIE,
        CampDropPoint.Movie);

    public static readonly CampBuilding Cook = new(
        data => ref data.CookOkTime,
        data => ref data.CookRepairTimes,
        GeneralConfigConstVal.CAMP_COOKKEEPTIME,
        GeneralConfigConstVal.CAMP_COOKREPAIRTAKE,
        GeneralConfigConstVal.CAMP_COOKREPAIRFALL,
        BehaviorTypeConstVal.CAMP_REPAIR_COOK,
        CampDropPoint.Cook);

    public static readonly CampBuilding[] All = [BonFire, Slider, Movie, Cook];

    /// <summary>
    /// Evaluated at each enumeration, not stored in a static field: the activity rows read the
    /// buildings while they are initialised, so a static lookup here would make the two types
    /// depend on each other in a circle. BonFire yields three activities, the other buildings one
    /// each.
    /// </summary>
    public IEnumerable<CampActivity> Activities => CampActivity.All.Where(activity => activity.Building == this);
}
