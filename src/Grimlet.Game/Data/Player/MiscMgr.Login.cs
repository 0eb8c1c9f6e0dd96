using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// Login days and the step that brings every offer and counter up to date at each start.
public sealed partial class MiscMgr
{
    private const int CampDayFirstHour = 6;

    /// <inheritdoc cref="Shortcuts.Today"/>
    public GameDay Today => At(DateTimeUtil.Now, m_Data.today ??= GameDay.Since(m_Data.lastLoginDay));

    /// <inheritdoc cref="Shortcuts.CampDay"/>
    public GameDay CampDay =>
        At(DateTimeUtil.Now.AddHours(-CampDayFirstHour), m_Data.campDay ??= GameDay.Since(Passes.GetData().LastFreshTime));

    /// <summary>The milliseconds until the next <see cref="CampDay"/> begins.</summary>
    public static double UntilNextCampDay
    {
        get
        {
            var campTime = DateTimeUtil.Now.AddHours(-CampDayFirstHour);
            return (campTime.Date.AddDays(1) - campTime).TotalMilliseconds;
        }
    }

    public int StartTimesToday { get => m_Data.startTimesToday; set => Store(ref m_Data.startTimesToday, value); }

    public int GetSumLoginDayNum() => m_Data.sumLoginDay;

    public int GetContinousLoginDayNum() => m_Data.continuousLoginDay;

    public int GetRetainDays() => m_Data.retainDays;

    public long GetLastLoginTime() => (long)m_Data.lastLoginTime;

    /// <summary>The pass the player stood at when the day began; it scales the day's gold rewards.</summary>
    public int GetTodayInitPassId() => m_Data.todayInitPassId;

    public double GetLastOffline() => m_Data.lastOffline;

    /// <summary>Moves the time that offline rewards count from. The next save writes it.</summary>
    public void SetLastOffline(double mills) => m_Data.lastOffline = mills;

    public DateTime GetCreateDate() => DateTimeUtil.GetDate(m_Data.createDate);

    public int GetCreateDays() => DateTimeUtil.DaysSince(m_Data.createDate);

    public bool IsCreateInDay(int day) => NowMills < DateTimeUtil.EndOf(m_Data.createDate, day);

    /// <summary>The bookkeeping of leaving the game. An absence that still has to be paid for goes on.</summary>
    public void FreshMicInfo()
    {
        double now = NowMills;
        m_Data.totalOnLineTime += now - m_Data.lastLoginTime;
        if (!OfflineUI.IsDue)
            m_Data.lastOffline = now;
        SaveData();
    }

    /// <summary>Whether a day has begun or an offer has run out that the login step has not seen, as in a game that stays open.</summary>
    public bool IsLoginStepDue() =>
        Today.HasTurnedSince(m_Data.lastLoginDay)
        || CampDay.HasTurnedSince(Passes.GetData().LastFreshTime)
        || m_Data.activityMap.Values.Where(activity => activity.startTime > 0).Select(GetActivityEndTimeByIssue)
            .Append(SurvivalBadgeEndTime).Append(GetLimitWeaponEndTime()).Append(LoopLimitEndTime)
            .Any(end => m_Data.lastLoginTime < end && end <= NowMills);

    /// <summary>The login step. A new day begins at midnight.</summary>
    public void AfterInit()
    {
        double now = NowMills;
        RecordLoginTime(now);

        bool newDay = Today.HasTurnedSince(m_Data.lastLoginDay);
        if (newDay)
            BeginLoginDay();

        m_Data.startTimesToday++;
        DatePurchases();
        FreshTimeGift(now);
        ReportLoginToQuests();
        FillDefaults(now);
        FreshLoopLimit();
        FreshSeasonPass();
        FreshLimitWeapon(now, newDay);
        FreshLimitSkin(now);
        ClearSumMoney();
        InitActities(save: false);
        InitDailyGift(save: false, force: newDay);
        FreshGemMarket();
        GrantExpiredClientMails(now);
        SaveData();
    }

    private void RecordLoginTime(double now)
    {
        // A run that crashed never recorded its end: count the absence from that run's start.
        if (m_Data.lastOffline > 0 && m_Data.lastOffline < m_Data.lastLoginTime && !OfflineUI.IsDue)
            m_Data.lastOffline = m_Data.lastLoginTime;

        m_Data.lastLoginTime = now;
        m_Data.fallBoxFocusTime = now;
    }

    /// <summary>What was bought while the device showed an impossible date begins when it shows a right one.</summary>
    private void DatePurchases()
    {
        double now = NowMills;
        if (now < GameClock.FirstDay)
            return;

        foreach (var package in new[] { m_Data.vexMonthCard, m_Data.adMonthCard, m_Data.growth1, m_Data.growth2 })
        {
            if (package is not null && !IsPossible(package.startTime))
                package.startTime = TodayMills;
        }

        if (m_Data.survivalBadgeStartTime != 0 && !IsPossible(m_Data.survivalBadgeStartTime))
            m_Data.survivalBadgeStartTime = TodayMills;

        bool IsPossible(double start) => start >= GameClock.FirstDay && start <= now;
    }

    private void BeginLoginDay()
    {
        m_Data.lastLoginDay = NowMills;
        m_Data.sumLoginDay++;
        m_Data.continuousLoginDay = Today.followsOn ? m_Data.continuousLoginDay + 1 : 1;
        m_Data.retainDays = GetCreateDays();
        m_Data.todayInitPassId = Passes.GetCurPassId();
        m_Data.VideoVEXData = DateTimeUtil.Now.Year * 1000 + DateTimeUtil.Now.DayOfYear;

        m_Data.AdEnegyTimes = 0;
        m_Data.AdBoxTimes = 0;
        m_Data.VideoVEXDatatTimes = 0;
        m_Data.EveryDayFP = 0;
        m_Data.startTimesToday = 0;
        m_Data.showTimeGiftToday = 0;
        m_Data.showLimitWeaponToday = 0;
        m_Data.fastToday = 0;
        m_Data.curFastLv = 0;
        m_Data.passRewardRed = 0;
        m_Data.dailyGiftRed = 0;
        SaveData();

        Managers.GetWpnGiftBagMgr().TodayOpen = 0;
    }

    private static void ReportLoginToQuests()
    {
        var quests = Managers.GetQuestMgr();
        quests.QuestChange(FilterTypeConstVal.SUM_LOGIN_DAY, 0);
        quests.QuestChange(FilterTypeConstVal.CONSTIOUS_LOGIN, 0);
        quests.QuestChange(FilterTypeConstVal.TEMP_CONSTIOUS_LOGIN, 1);
    }

    /// <summary>Fills in what a new record cannot know by itself.</summary>
    private void FillDefaults(double now)
    {
        if (string.IsNullOrEmpty(m_Data.language))
            m_Data.language = UiTools.GetLanguage();

        if (m_Data.growthStart == 0)
            m_Data.growthStart = now;

        if (m_Data.todayInitPassId == 0)
            m_Data.todayInitPassId = Passes.GetCurPassId();

        FillSkins();
    }

    private void FillSkins()
    {
        foreach (var skin in Tables.ItemTypeMapData.GetValueOrDefault(ItemTypeConstVal.SKIN) ?? [])
            m_Data.skinMap.TryAdd(skin.id.ToString(), new ItemDTO { itemId = skin.id });

        int defaultSkin = GeneralSetting.Int(DEFAULT_SKIN);
        if (m_Data.skinMap.TryGetValue(defaultSkin.ToString(), out var owned))
            owned.num = 1;

        if (!m_Data.skinMap.ContainsKey(m_Data.curSkin.ToString()))
            m_Data.curSkin = defaultSkin;
    }
}
