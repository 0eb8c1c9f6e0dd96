namespace Grimlet.Game;

/// <summary>The screen of a timed activity. It may be opened with the activity's id, and otherwise shows its usual one.</summary>
public abstract class ActivityPanel(string usualActivity) : HubPopup
{
    [Bind] private ActivityCountdown m_Countdown = null!;

    protected string m_Key { get; private set; } = usualActivity;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is string { Length: > 0 } entry)
            m_Key = Misc.GetActivityId(entry);

        double end = Misc.GetActivityEndTime(m_Key);
        EverySecond(() => m_Countdown.Show(end));
        InitUI();
    }

    /// <summary>Where a quest stands in its list: claimable ones first, then unfinished ones, then those that were claimed.</summary>
    protected static int GetShowIdx(int state) => state switch
    {
        QuestStateConstVal.CAN_RECEIVE => 0,
        QuestStateConstVal.RECEIVED => 2,
        _ => 1,
    };

    protected abstract void InitUI();
}
