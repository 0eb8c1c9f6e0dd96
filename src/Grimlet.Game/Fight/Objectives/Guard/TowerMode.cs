namespace Grimlet.Game;

/// <summary>
/// Keep monsters from the gate until the countdown ends.
/// Target tips: the goal, with the breach in percent; the countdown's label. Plot tip: as it begins.
/// </summary>
public sealed class TowerMode : HuntingMode
{
    /// <summary>How many monsters at the gate lose the fight.</summary>
    [Tunable] private int m_MaxCount;

    /// <summary>The kinds that count and that the arrow leads to; empty for all, and no arrow.</summary>
    [Tunable] private int[] m_MonsterIds = [];

    private int m_EnterAreaCount;

    protected override bool HiddenUntilBegun => true;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        m_Tips = TextAt(m_TargetTipsId, 1);
        Events.Broadcast(MsgIds.FightUiProgress, NoBar);
        ShowBreach(0f);
        base.Init(mgr, playerGo);
        if (m_MaxCount == 0)
            Log.Error("严重错误 m_MaxCount  ==  0");
    }

    public override void BeginTask()
    {
        base.BeginTask();
        BroadPlotTips(0);
        if (m_MaxCount == 0)
            EndTask();
        else
            Listeners.Add(MsgIds.MonsterEnterTowerArea, MonsterEnterTowerArea);
    }

    protected override bool IsQuarry(Wave wave, Monster monster) => m_MonsterIds.Contains(monster.GetMonsterId());

    protected override void Step()
    {
        GuideToQuarry();
        if (m_CountDownTime > 0f && BroadCoolDown())
            EndTask();
    }

    protected override void OnEnding() => Events.Broadcast(MsgIds.FightUiRedProgress, NoBar);

    protected override void OnEnded() => Node.Active = false;

    private void ShowBreach(float share)
    {
        BroadTargetTips(0, (int)(share * 100));
        Events.Broadcast(MsgIds.FightUiRedProgress, share);
    }

    private void MonsterEnterTowerArea(int kind, Monster monster)
    {
        if (m_MonsterIds.Length > 0 && !m_MonsterIds.Contains(kind))
            return;

        ShowBreach((float)++m_EnterAreaCount / m_MaxCount);
        if (m_EnterAreaCount >= m_MaxCount)
            Scene.GameLose(DefeatCause.GateBreached);
    }
}
