namespace Grimlet.Game;

/// <summary>
/// The camp's own clock, which runs only while the game does, and all that it times: day and night, activities, wear and
/// attacks.
/// </summary>
public partial class CampNpcBehaviorMgr : BaseDataMgr<NPCBhvrDTO>
{
    // The guide steps that open the camp's features.
    public const int OldWomanStep = 0;
    public const int Worker01Step = 1;
    public const int WorkerStep = 2;
    public const int RichGuidStep = 3;
    public const int DrstrangeGuidStep = 4;
    public const int BoneFireStep = 4;
    public const int CampFightStartStep = 4;
    public const int CookStep = 7;

    /// <summary>Seconds of daylight, and of night.</summary>
    public const float DayChangeSkyTime = 900;

    public const float OneDayTime = 1800;

    /// <summary>Seconds between two rounds on the slide.</summary>
    public const float SliderDt = 220;

    public const string CookerName = "Npc_cook";

    /// <summary>The wall-clock moment at which the record's camp time was right.</summary>
    private double m_LastLoginTime;

    public CampNpcBehaviorMgr() => OnInit();

    /// <summary>The group activities.</summary>
    public enum NPCBhvr
    {
        None,
        Warm,
        Taletelling,
        WatchMovie,
        PlaySlide,
        Dance,
        Cook,
    }

    private static CampResDropMgr Drops => Managers.GetCampResDropMgr();

    public override void OnInit()
    {
        Init("npcBehavior");
        m_Data ??= new NPCBhvrDTO();
        m_LastLoginTime = NowMills;
    }

    /// <summary>A restored record's clock runs on from its own time, without the time played on the old one.</summary>
    public override void SetData(NPCBhvrDTO dto)
    {
        m_LastLoginTime = NowMills;
        base.SetData(dto);
    }

    public void AfterInit() => CheckoutTime();

    /// <summary>The start-up step: sets the timers that an open feature still lacks, and starts a new day's counts.</summary>
    public void CheckoutTime()
    {
        // A start that lies ahead, as a save may have it, would keep its activity from starting again.
        foreach (var activity in CampActivity.All)
            activity.LastStart(m_Data) = Math.Min(activity.LastStart(m_Data), GetCampCurTime());

        foreach (var building in CampBuilding.All.Where(IsOpen))
        {
            StartWorking(building, false);
            StartPaying(building, false);
        }

        if (NpcMgr.StepFinished(CampFightStartStep) && m_Data.CampFightTime < 0)
            CalcCampFightTime();

        if (CampDay.HasTurnedSince(m_Data.LastFreshTime))
        {
            m_Data.LastFreshTime = NowMills;
            m_Data.CampFightTimes = 0;
            Array.ForEach(CampBuilding.All, building => building.Repairs(m_Data) = 0);
        }

        SaveData();
    }

    /// <summary>Whether the player has come far enough to have a camp.</summary>
    public bool GetCampSystemOpen() =>
        Tables.CampStepConfig.Get(OldWomanStep) is { } first && FilterFactory.GetInstance().Filter(first.condition);

    /// <summary>The camp time in seconds.</summary>
    public double GetCampCurTime() => Math.Max(0, NowMills - m_LastLoginTime + m_Data.OnLineTime) / 1000;

    public int GetCurDay() => (int)Math.Ceiling(GetCampCurTime() / OneDayTime);

    public CurTimeEnum GetCurDayTime() => HalfAt(GetCampCurTime());

    public CurTimeEnum GetCurDayTimeByTime(double curTime) => curTime > 0 ? HalfAt(curTime) : CurTimeEnum.None;

    /// <summary>Seconds until dawn; -1 by day.</summary>
    public double GetToLightTime() => GetCurDayTime() == CurTimeEnum.DayTime ? -1 : GetToNextTimeTime();

    /// <summary>Seconds until the next dawn or dusk.</summary>
    public double GetToNextTimeTime() => DayChangeSkyTime - GetToLastTime(GetCampCurTime());

    /// <summary>The last dawn or dusk at a camp time.</summary>
    public double GetLastTime(double t) => Math.Floor(t / DayChangeSkyTime) * DayChangeSkyTime;

    /// <summary>The next dawn or dusk at a camp time.</summary>
    public double GetNextTime(double t) => Math.Ceiling(t / DayChangeSkyTime) * DayChangeSkyTime;

    public double GetToLastTime(double t) => t - GetLastTime(t);

    /// <summary>The last dawn at a camp time.</summary>
    public double GetLastDayTime(double t) => Math.Floor(t / OneDayTime) * OneDayTime;

    /// <summary>Saves the camp time as it stands.</summary>
    public void FreshNpcBhvrInfo() => AddOnlineTime(0);

    /// <summary>Moves the camp clock on by milliseconds, and saves.</summary>
    public void AddOnlineTime(double time)
    {
        m_Data.OnLineTime = GetCampCurTime() * 1000 + time;
        m_LastLoginTime = NowMills;
        SaveData();
    }

    private static CurTimeEnum HalfAt(double time) =>
        Math.Ceiling(time / DayChangeSkyTime) % 2 == 1 ? CurTimeEnum.DayTime : CurTimeEnum.Night;

    /// <summary>A camp time that lies a random number of camp days ahead, between the two values of a setting.</summary>
    private double DrawDueTime(string daysSetting)
    {
        float[] days = GeneralSetting.Floats(daysSetting);
        return GetCampCurTime() + Rng.Range(days[0], days[1]) * OneDayTime;
    }
}
