namespace Grimlet.Game;

/// <summary>
/// Kill so many monsters of certain kinds. Target tips: the goal, with needed, killed and needed; when done.
/// Plot tips: at the start, with the count; when done.
/// </summary>
public sealed class KillAppointMonsterMode : HuntingMode
{
    /// <summary>The kinds that count.</summary>
    [Tunable] private int[] m_MonsterIds = [];

    /// <summary>How many have to die.</summary>
    [Tunable] private int m_KillCount = 1;

    /// <summary>Seconds from the last kill to the end, for a boss to fall before something stops the fight.</summary>
    [Tunable] private float m_Aftermath;

    private int m_Killed;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.KillApointMonster;

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.MonsterDead, MonsterDead);
        base.BeginTask();
        ShowCount();
        BroadPlotTips(0, m_KillCount);
        ContinuePlotTips();
    }

    protected override bool IsQuarry(Wave wave, Monster monster) => m_MonsterIds.Contains(monster.GetMonsterId());

    protected override void Step()
    {
        GuideToQuarry();
        if (m_Killed < m_KillCount)
            TimeLimitUp();
    }

    protected override void OnEnding()
    {
        BroadPlotTips(1);
        Node.Active = false;
    }

    private void ShowCount() => BroadTargetTips(0, m_KillCount, m_Killed, m_KillCount);

    private void MonsterDead(int guid, int monsterId, Monster monster)
    {
        if (!m_MonsterIds.Contains(monsterId))
            return;

        m_Killed++;
        ShowCount();
        if (m_Killed != m_KillCount)
            return;

        BroadTargetTips(1);
        if (m_Aftermath > 0f)
            Scene.GetTimerMgr().After(m_Aftermath, EndTask);
        else
            EndTask();
    }
}
