/*
 * Init collects the objectives below the map's task node, sorts them and prepares them; BeginTask
 * starts the first after a short delay. From then on TaskCompleted drives the sequence, moving
 * m_CurTaskIndex forward and beginning the next objective, or winning after the last. A resumed
 * challenge first replays its finished objectives to find where to start. Init must come before
 * BeginTask, since it fills the list and the pass that the replay reads.
 */
namespace Grimlet.Game;

/// <summary>Runs a level's objectives one after another, and wins the fight when the last is complete.</summary>
public sealed class TaskModeMgr
{
    private const string TaskNodeName = "TaskNode";
    private const float StartDelay = 0.1f;

    private List<BaseTaskMode> m_TaskModes = [];
    private PassItem m_CurPassItem = null!;
    private int m_CurTaskIndex;

    public void Init(Node mapTsf, Node player, PassItem passItem)
    {
        m_CurPassItem = passItem;
        var taskNode = mapTsf.Find(TaskNodeName);
        var found = taskNode?.GetAllInChildren<BaseTaskMode>() ?? [];
        if (found.Count == 0)
            Log.Info(taskNode is null ? " waning   no task Mode " : " waning   no tasks ");

        // The time limit runs beside the others: it is taken out of the list and begun at once, so
        // it neither holds up the sequence nor counts as its last objective.
        if (found.Find(task => task is CountDownSimble) is { } timeLimit)
        {
            found.Remove(timeLimit);
            timeLimit.Init(this, player);
            timeLimit.BeginTask();
        }

        // OrderBy is stable, so objectives with equal indices keep the order in which they were
        // found.
        m_TaskModes = [.. found.OrderBy(task => task.GetIndex())];
        for (int i = 0; i < m_TaskModes.Count; i++)
        {
            m_TaskModes[i].SetOrderIndex(i + 1);
            m_TaskModes[i].Init(this, player);
        }
    }

    public void BeginTask() => FightScene.Current.GetTimerMgr().After(StartDelay, BeginFirst);

    public void TaskCompleted(int taskId)
    {
        Log.Info($"Objective {taskId} is done");
        // Only the current objective may move the sequence on; a report from another, or with none
        // current, is just logged.
        if (GetCurTaskMode()?.GetIndex() != taskId)
            Log.Info("=== not is cur Task error=== ");
        else if (m_CurTaskIndex == m_TaskModes.Count - 1)
            FightScene.Current.GameWin();
        else if (!FightScene.Current.Ended)
            m_TaskModes[++m_CurTaskIndex].BeginTask();
    }

    public void TimeOver() => FightScene.Current.GameLose(DefeatCause.TimeRanOut);

    /// <summary>
    /// Null when the index lies outside the list, as with an empty list or the -1 set during a
    /// replay.
    /// </summary>
    public BaseTaskMode? GetCurTaskMode() => m_TaskModes.ElementAtOrDefault(m_CurTaskIndex);

    public List<BaseTaskMode> GetAllTaskMode() => m_TaskModes;

    public float GetTaskPogress() => GetCurTaskMode() is KillMonstersMode kill ? kill.Progress : -1f;

    public void Destroy() => m_TaskModes.ForEach(task => task.Teardown());

    private void BeginFirst()
    {
        int first = FightScene.Current is ChallengeFightScene ? GenerateChallengePassIndex() : 0;
        // A replay that ends behind the last objective returns the list's length, so the last one
        // is begun again: with 5 objectives, 5 becomes 4. An empty list gives -1, and nothing
        // begins.
        m_CurTaskIndex = Math.Min(first, m_TaskModes.Count - 1);
        GetCurTaskMode()?.BeginTask();
    }

    /// <summary>Silently runs through what a resumed challenge has behind it, and returns where to go on.</summary>
    private int GenerateChallengePassIndex()
    {
        int steps = (int)Passes.GetChallengeBreakProgress(m_CurPassItem.id);
        // A step count above the number of checkpoints would run the loop below off the end of the
        // list, so it starts from the beginning instead.
        if (steps < 1 || steps > m_TaskModes.Count(task => task is ChallengeStepFinishMode))
            return 0;

        // With no current objective, ending one does not begin the next.
        m_CurTaskIndex = -1;
        var waves = FightScene.Current.GetWaveMgr();
        waves.PauseTaskTrigger();
        int next = 0;
        // Each checkpoint uses up one step. For kill, checkpoint, kill, checkpoint with one step
        // done, the first two are begun and ended, and 2 is returned.
        while (steps > 0)
        {
            var task = m_TaskModes[next++];
            task.StopBroadTips();
            task.BeginTask();
            task.EndTask();
            if (task is ChallengeStepFinishMode)
                steps--;
        }
        waves.ResumeTaskTrigger();
        return next;
    }
}
