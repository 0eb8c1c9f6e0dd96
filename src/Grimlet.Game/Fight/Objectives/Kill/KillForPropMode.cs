namespace Grimlet.Game;

/// <summary>
/// Kill a monster and pick up what it leaves. Target tips: the hunt; the pick-up.
/// Plot tips: at the start; when it is first seen; when it dies; when the prop is taken.
/// </summary>
public sealed class KillForPropMode : BaseTaskMode
{
    /// <summary>The kind that carries the prop.</summary>
    [Tunable] private int m_AppointMonsterId;

    /// <summary>The prop that it leaves.</summary>
    [Tunable] private GameProp m_GameProp;

    private Monster? m_Monster;
    private bool m_Sighted;
    private bool m_Killed;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.KillApointMonster;

    protected override FightTaskUiType ArrowSign => m_Killed ? FightTaskUiType.CollectProp : FightArrowType;

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.MonsterDead, MonsterDead);
        Listeners.Add(MsgIds.GainProp, GainProp);
        base.BeginTask();
        BroadTargetTips(0);
        BroadPlotTips(0);
    }

    public override void SetTargetTsf(Node? target)
    {
        base.SetTargetTsf(target);
        m_Monster = target?.Get<Monster>();
    }

    protected override void Step()
    {
        if (Target is null)
            SetTargetTsf(Scene.GetWaveMgr().GetMonsterById(m_AppointMonsterId)?.Node);
        UpdatePointArrow(true);
        if (!m_Sighted && m_Monster.OrNull() is { InCameraView: true })
        {
            m_Sighted = true;
            BroadPlotTips(1);
        }
        TimeLimitUp();
    }

    protected override void OnEnding() => Node.Active = false;

    private void MonsterDead(int guid, int monsterId, Monster monster)
    {
        if (m_Killed || monsterId != m_AppointMonsterId)
            return;

        m_Killed = true;
        BroadPlotTips(2);
        BroadTargetTips(1);

        // Out of sight monsters walk through houses, and may die in one.
        var spot = Scene.NearestWithinReach(monster.Node.Position);
        SetTargetTsf(Scene.GetPropMgr().AddAppointProp(spot, m_GameProp.ToString()));
    }

    private void GainProp(GameProp kind, Node prop)
    {
        if (kind != m_GameProp)
            return;
        BroadPlotTips(3);
        EndTask();
    }
}
