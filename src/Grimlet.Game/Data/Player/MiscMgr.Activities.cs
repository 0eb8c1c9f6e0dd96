namespace Grimlet.Game;

// Timed activities: when each one runs, and the quests that live and die with its run.
public sealed partial class MiscMgr
{
    private const string EntryPrefix = "m_";
    private const string SumMoney = "SumMoney";
    private const int NoIssue = -1;

    /// <summary>A top-up run younger than this is spared by <see cref="ClearSumMoney"/>.</summary>
    private const int SumMoneyGraceDays = 7;

    public Dictionary<string, ActivityDTO> ActivityMap { get => m_Data.activityMap; set => Store(ref m_Data.activityMap, value); }
    public int DeleteSumMoneyTask { get => m_Data.deleteSumMoneyTask; set => Store(ref m_Data.deleteSumMoneyTask, value); }
    public int SnowManRed { get => m_Data.snowManRed; set => Store(ref m_Data.snowManRed, value); }

    /// <summary>The activity behind a main-screen entry, whose node is named after it.</summary>
    public string GetActivityId(string param) =>
        param.StartsWith(EntryPrefix, StringComparison.Ordinal) ? param[EntryPrefix.Length..] : param;

    public bool ActivityOpen(string param) => IsOpen(param, GetActivityEndTime);

    public bool ActivityOpen(int countdown, string param) => IsOpen(param, activity => GetActivityEndTime(countdown, activity));

    public bool ActivityOpenByIssue(string param) => IsOpen(param, GetActivityEndTimeByIssue);

    /// <summary>The end of an activity's run, or 0 when the player has no record of it.</summary>
    public double GetActivityEndTime(string param) => FindActivity(param) is { } activity ? GetActivityEndTime(activity) : 0;

    public double GetActivityEndTime(ActivityDTO activityDTO) => GetActivityEndTime(ActivityRow(activityDTO.id).CountDown, activityDTO);

    public double GetActivityEndTime(int countDown, ActivityDTO activityDTO) => EndOfRun(activityDTO, countDown, issue: 0);

    public double GetActivityEndTimeByIssue(ActivityDTO activityDTO) =>
        EndOfRun(activityDTO, ActivityRow(activityDTO.id).CountDown, Math.Max(0, GetActivityIssue(activityDTO)));

    public int GetActivityIssue(string id) => m_Data.activityMap.TryGetValue(id, out var activity) ? GetActivityIssue(activity) : NoIssue;

    /// <summary>Which of the activity's date pairs its run started in; -1 for none.</summary>
    public int GetActivityIssue(ActivityDTO activityDTO) =>
        activityDTO.startTime > 0 ? FindIssue(ActivityRow(activityDTO.id), activityDTO.startTime) : NoIssue;

    /// <summary>Whether quests of a type may progress: those of a closed activity may not.</summary>
    public bool ActivitiesQuestOpen(int type)
    {
        foreach (var (id, types) in Tables.ActivityQuestTypeMap)
        {
            if (types.Contains(type) && !(id == SumMoney ? ActivityOpenByIssue(id) : ActivityOpen(id)))
                return false;
        }

        return true;
    }

    public bool HaveActivityQuestToReceive(string param) =>
        FindActivity(param) is { } activity && QuestTypesOf(activity).Any(Managers.GetQuestMgr().HaveTempQuestTypeToReceive);

    public bool HaveActivityQuestToFinish(string param) =>
        FindActivity(param) is { } activity && QuestTypesOf(activity).Any(Managers.GetQuestMgr().HaveTempQuestTypeToFinish);

    public bool HasBegunActivityQuest(string param) =>
        FindActivity(param) is { } activity && QuestTypesOf(activity).Any(Managers.GetQuestMgr().HasBegunTempQuestType);

    /// <summary>Ends the runs that are over and starts those whose window has come.</summary>
    public void InitActities(bool save)
    {
        double now = NowMills;
        foreach (var row in Tables.ActivityConfig.items)
        {
            m_Data.activityMap.TryAdd(row.id, new ActivityDTO { id = row.id });
            var activity = m_Data.activityMap[row.id];
            if (row.id == SumMoney)
            {
                InitSumMoney(activity, row, now);
                continue;
            }

            FreshRun(activity, row, now);
            FreshActivityQuest(activity);
        }

        SaveIf(save);
    }

    public void FreshActivityQuest(ActivityDTO activityDTO)
    {
        Array.ForEach(QuestTypesOf(activityDTO), Managers.GetQuestMgr().FreshTempQuestType);
        FreshPassReward(activityDTO);
    }

    public void FreshActivityQuestByIssue(ActivityDTO activityDTO, int issue)
    {
        int[] types = QuestTypesOf(activityDTO);
        if (issue != NoIssue && issue < types.Length)
            Managers.GetQuestMgr().FreshTempQuestType(types[issue]);
    }

    public void ClearActivityQuest(ActivityDTO activityDTO)
    {
        Array.ForEach(QuestTypesOf(activityDTO), Managers.GetQuestMgr().ClearTempQuestType);
        ClearPassReward(activityDTO);
    }

    /// <summary>Grants what is claimable of one issue (of all, for -1), then removes the activity's quests.</summary>
    public void ReceiveBeforeClearActivityQuest(ActivityDTO activityDTO, int issue)
    {
        int[] types = QuestTypesOf(activityDTO);
        foreach (int type in issue == NoIssue ? types : types.Skip(issue).Take(1))
            Managers.GetQuestMgr().ReceiveTempQuestType(type);

        ClearActivityQuest(activityDTO);
    }

    /// <summary>Moves the top-up activity from issue to issue, each with a quest type of its own.</summary>
    public void InitSumMoney(ActivityDTO activityDTO, ActivityItem ai, double nowMills)
    {
        int issue = GetActivityIssue(activityDTO);
        if (activityDTO.startTime > 0 && (issue == NoIssue || nowMills > GetActivityEndTimeByIssue(activityDTO)))
        {
            activityDTO.startTime = 0;
            ReceiveBeforeClearActivityQuest(activityDTO, issue);
        }

        // A run with a countdown can end inside its dates, and then the next one begins in the same issue.
        if (activityDTO.startTime == 0)
        {
            issue = FindIssue(ai, nowMills);
            activityDTO.startTime = issue == NoIssue ? 0 : nowMills;
        }

        FreshActivityQuestByIssue(activityDTO, issue);
    }

    /// <summary>Removes, once for each save, stale top-up quests; it waits while the player still has one to claim.</summary>
    public void ClearSumMoney()
    {
        if (m_Data.deleteSumMoneyTask != 0)
            return;

        if (m_Data.activityMap?.GetValueOrDefault(SumMoney) is { } activity && !ActivityOpen(SumMoneyGraceDays, SumMoney))
        {
            if (HaveActivityQuestToReceive(SumMoney))
                return;

            ClearActivityQuest(activity);
        }

        DeleteSumMoneyTask = 1;
    }

    private static ActivityItem ActivityRow(string id) => Tables.ActivityConfig[id];

    private static int[] QuestTypesOf(ActivityDTO activity) => ActivityRow(activity.id).QuestType;

    private static double EndOfRun(ActivityDTO activity, int countDown, int issue) =>
        countDown != 0
            ? DateTimeUtil.EndOf(activity.startTime, countDown)
            : DateWindow.Of(ActivityRow(activity.id).Time, issue).End;

    private static int FindIssue(ActivityItem row, double time)
    {
        for (int issue = 0; issue < row.Time.Length / 2; issue++)
        {
            if (DateWindow.Of(row.Time, issue).RunsAt(time))
                return issue;
        }

        return NoIssue;
    }

    private ActivityDTO? FindActivity(string param) => m_Data.activityMap.GetValueOrDefault(GetActivityId(param));

    private bool IsOpen(string param, Func<ActivityDTO, double> endTime)
    {
        // ForceClose reads backwards: 0 is what keeps an activity closed.
        if (FindActivity(param) is not { } activity || ActivityRow(activity.id).ForceClose == 0)
            return false;

        return activity.startTime != 0 ? NowMills < endTime(activity) : ActivityRow(activity.id).Time.Length == 0;
    }

    /// <summary>A run with a countdown keeps its start after it has run out, so it never starts twice in one window.</summary>
    private void FreshRun(ActivityDTO activity, ActivityItem row, double now)
    {
        if (row.Time.Length < 2)
        {
            activity.startTime = 0;
            return;
        }

        var window = DateWindow.Of(row.Time);
        bool leftWindow = row.CountDown == 0 && (now >= window.End || !window.Includes(activity.startTime));
        if (activity.startTime != 0 && (leftWindow || GetActivityEndTime(activity) < window.Start))
        {
            activity.startTime = 0;
            ClearActivityQuest(activity);
        }

        if (activity.startTime == 0 && window.Surrounds(now))
            activity.startTime = now;
    }
}
