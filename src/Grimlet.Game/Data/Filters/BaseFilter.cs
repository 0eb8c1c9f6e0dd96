/*
 * Turns progress events into changes of stored records, and answers questions about a condition
 * for its subclasses. Each FilterXxx method that takes an event finds its record by the id in
 * param[0], has Matches compare the parameters, and then writes the new progress and, at the
 * target, the new state. Subclasses mostly replace GetDefault, Progress or CampTaskProgress and
 * leave that path alone. The class has no instance fields, so one object can serve any number of
 * conditions.
 */
using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

/// <summary>
/// Evaluates one type of condition. A condition is [type, parameters..., target] and a progress event is
/// [record id, parameters..., amount]. By default an event with the condition's parameters adds its amount to the record.
/// </summary>
public abstract class BaseFilter
{
    /// <summary>
    /// SetProgress moves a camp task only from the first of these to the second; a task in any
    /// other state keeps it.
    /// </summary>
    private const int CampRunning = 1;
    private const int CampReached = 2;

    /// <summary>Whether the condition is met now.</summary>
    public virtual bool Filter(float[] condition) => false;

    /// <summary>The progress that a new record starts with.</summary>
    public virtual double GetDefault(float[] condition) => 0;

    /// <summary>
    /// Returns true once the event has been applied, even if the target is still far off. With
    /// condition [t, 5, 10], event [12, 5, 3] and quest 12 at 8, progress becomes 11 and the reward
    /// can be taken.
    /// </summary>
    public virtual bool FilterQuest(float[] condition, float[] param)
    {
        // FindQuest comes first because it copes with an empty event. Matches then guarantees
        // equal lengths of at least two, so the last elements read below are never the type or the
        // id.
        if (!FindQuest(param, out var quest) || !Matches(condition, param))
            return false;

        SetProgress(quest, Progress(condition, quest.cur, param[^1]), condition[^1]);
        return true;
    }

    public virtual bool FilterCampTask(float[] condition, double[] param)
    {
        // The lookup goes by quest id and may yield several tasks; null and an empty list both end
        // here.
        if (param.Length == 0 || Survivors.GetNpcQuestItemDTOListByQuestId((int)param[0]) is not { Count: > 0 } tasks)
            return false;
        if (!Matches(condition, param, "FilterCampTask condition.Length != param.Length"))
            return false;

        // Uses CampTaskProgress, so a filter can count camp tasks differently from quests.
        foreach (var task in tasks)
            SetProgress(task, CampTaskProgress(condition, task.cur, param[^1]), condition[^1]);
        return true;
    }

    public virtual bool FilterCampAchievement(float[] condition, double[] param)
    {
        if (param.Length == 0 || Survivors.GetAchievementById((int)param[0]) is not { } achievement)
            return false;
        if (!Matches(condition, param, "FilterQuest condition.Length != param.Length"))
            return false;

        // Goes through Progress, not CampTaskProgress: a filter that overrides only the latter
        // still adds the event's amount here.
        SetProgress(achievement, Progress(condition, achievement.cur, param[^1]), condition[^1]);
        return true;
    }

    public virtual bool FilterSurvivalBadgeQuest(float[] condition, double[] param)
    {
        if (param.Length == 0 || Misc.GetSurvivalBadgeQuestById((int)param[0]) is not { } quest)
            return false;
        if (!Matches(condition, param, "FilterQuest condition.Length != param.Length"))
            return false;

        // Adds the amount directly, so overrides of Progress have no effect on these quests.
        quest.cur += param[^1];
        // Only an unfinished quest changes state, so later events raise cur without reopening a
        // reward. Both state fields move together.
        if (quest.cur >= condition[^1] && quest.state == QuestStateConstVal.UNFINISH)
            quest.state = quest.proState = QuestStateConstVal.CAN_RECEIVE;
        return true;
    }

    /// <summary>What the player still lacks, as a sentence. The next three are shorter forms and the remainder.</summary>
    public virtual string? GetUnfinishTips(float[] condition) => null;

    public virtual string? GetTinyUnfinishTips(float[] condition) => null;

    public virtual string? GetMiddleUnfinishTips(float[] condition) => null;

    public virtual string? GetLeftTips(float[] condition) => null;

    /// <summary>Whether a tutorial step belongs on this very button.</summary>
    public virtual bool JudgeNewbieButton(float[] condition, NewbieGuideItem nConfig, NewbieGuideButton nButton) =>
        nConfig.param == nButton.m_Param;

    protected static bool FindQuest(float[] param, [NotNullWhen(true)] out QuestItemDTO? quest)
    {
        quest = param.Length > 0 ? Managers.GetQuestMgr().GetQuestItemDTO((int)param[0]) : null;
        return quest != null;
    }

    /// <summary>
    /// The state only moves forward. If a held amount reaches a target of 5 and then drops to 3,
    /// cur shows 3 but the reward stays available.
    /// </summary>
    protected static void SetProgress(QuestItemDTO quest, double progress, float target)
    {
        quest.cur = progress;
        if (progress >= target && quest.state == QuestStateConstVal.UNFINISH)
            quest.state = QuestStateConstVal.CAN_RECEIVE;
    }

    /// <summary>A record's progress after an event.</summary>
    protected virtual double Progress(float[] condition, double current, double amount) => current + amount;

    protected virtual double CampTaskProgress(float[] condition, double current, double amount) => Progress(condition, current, amount);

    private static void SetProgress(NpcQuestItemDTO task, double progress, float target)
    {
        task.cur = progress;
        if (progress >= target && task.state == CampRunning)
            task.state = CampReached;
    }

    /// <summary>
    /// Generic because quest events arrive as float and the others as double. Only callers that
    /// pass a complaint get a log line when the lengths differ.
    /// </summary>
    private static bool Matches<T>(float[] condition, T[] param, string? lengthComplaint = null)
        where T : INumber<T>
    {
        if (condition.Length < 2)
            return false;

        if (condition.Length != param.Length)
        {
            if (lengthComplaint != null)
                Log.Info(lengthComplaint);
            return false;
        }

        // Skips the first slot, type against record id, and the last, target against amount. A
        // condition of two elements therefore has nothing to compare and accepts any event of two.
        for (int i = 1; i < condition.Length - 1; i++)
        {
            // Exact comparison after widening to double. A 0 in the condition is no wildcard: it
            // matches only an event that carries 0 in that place.
            if (condition[i] != double.CreateChecked(param[i]))
                return false;
        }

        return true;
    }
}
