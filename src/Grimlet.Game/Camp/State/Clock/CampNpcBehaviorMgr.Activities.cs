namespace Grimlet.Game;

// The group activities. One that nobody watches pays by the period; a watched one pays for itself and then restarts its clock
// through toNext.
public partial class CampNpcBehaviorMgr
{
    public double GetLastWarmTime() => m_Data.LastTriggerWarmTime;

    public double GetLastDanceTime() => m_Data.LastTriggerDanceTime;

    public double GetLastTriggerTaleteleTime() => m_Data.LastTriggerTaleteTime;

    public double GetLastTriggerMovieTime() => m_Data.LastTriggerMovieTime;

    public double GetLastTriggerSliderTime() => m_Data.LastTriggerSliderTime;

    public double GetLastTriggerCookTime() => m_Data.LastTriggerCookTime;

    public void SaveWarmTime() => NoteStart(CampActivity.Warm);

    public void SaveDanceTime() => NoteStart(CampActivity.Dance);

    public void SaveTaleteTime() => NoteStart(CampActivity.Taletelling);

    public void SaveMovieTime() => NoteStart(CampActivity.Movie);

    public void SaveSliderTime() => NoteStart(CampActivity.Slide);

    public void SaveCookTime() => NoteStart(CampActivity.Cook);

    public bool CalcWarmReward(bool toNext) => CalcReward(CampActivity.Warm, toNext);

    public bool CalcDanceReward(bool toNext) => CalcReward(CampActivity.Dance, toNext);

    public bool CalcTaletellingReward(bool toNext) => CalcReward(CampActivity.Taletelling, toNext);

    public bool CalcMovieReward(bool toNext) => CalcReward(CampActivity.Movie, toNext);

    public bool CalcSlideRward(bool toNext) => CalcReward(CampActivity.Slide, toNext);

    public bool CalcCookReward(bool toNext) => CalcReward(CampActivity.Cook, toNext);

    /// <summary>Draws drops and lays them on the ground at a point.</summary>
    public void DropRes(CampResDrop_paramsItem row, int dropCount, CampDropPoint dropPoint) => Drops.Scatter(row, dropCount, dropPoint);

    private void DropScaled(int count, CampDropPoint point)
    {
        var row = Drops.GetResDropItem();
        DropRes(row, (int)(count * row.bhvrDropTimes), point);
    }

    private void NoteStart(CampActivity activity)
    {
        activity.LastStart(m_Data) = GetCampCurTime();
        FreshNpcBhvrInfo();
    }

    private bool CalcReward(CampActivity activity, bool toNext)
    {
        if (!toNext)
            return Settle(activity);

        double start = activity.LastStart(m_Data);
        activity.PaidUntil(m_Data) = activity == CampActivity.Slide ? Math.Min(start + SliderDt, m_Data.SliderOkTime) : GetNextTime(start);

        // Warming and dancing wait for more than a whole period; the others settle on the dot.
        bool waitsLonger = activity == CampActivity.Warm || activity == CampActivity.Dance;
        if (!waitsLonger || GetCampCurTime() - activity.PaidUntil(m_Data) > activity.Period)
            Settle(activity);

        SaveData();
        return true;
    }

    /// <summary>Pays the whole periods that have passed while the building worked. The caller saves this record.</summary>
    private bool Settle(CampActivity activity)
    {
        double workedUntil = Math.Min(GetCampCurTime(), activity.Building.OkTime(m_Data));
        int periods = (int)Math.Floor((workedUntil - activity.PaidUntil(m_Data)) / activity.Period);
        if (periods < 1)
            return false;

        activity.PaidUntil(m_Data) += periods * activity.Period;
        DropScaled(periods * GeneralSetting.Int(activity.DropsSetting), activity.DropPoint);
        return true;
    }
}
