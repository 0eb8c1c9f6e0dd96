namespace Grimlet.Game;

/// <summary>
/// Keep the crystals below it from breaking until the countdown ends. The arrow leads to one that is bitten off the screen.
/// Target tips: the countdown's label; the goal.
/// </summary>
public sealed class CountDownGuardCrystalMode : CountDownMode
{
    /// <summary>Which broken crystals lose the fight.</summary>
    [Tunable] public CrystalRelation CurCrystalRelation = CrystalRelation.And;

    [Bind("Crystals")] private CrystalCtrl m_CrystalCtrl = null!;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.CountDownGuardCrystalMode;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_CrystalCtrl.Node.Active = false;
    }

    public override void BeginTask()
    {
        base.BeginTask();
        m_CrystalCtrl.Node.Active = true;
        m_CrystalCtrl.Init();
        m_CrystalCtrl.ShowGauges();
        Listeners.Add(MsgIds.CrystalDestroy, CrystalDestroy);
    }

    protected override void Step()
    {
        SetTargetTsf(m_CrystalCtrl.CallingForHelp?.Node);
        UpdatePointArrow(true);
        base.Step();
    }

    protected override void OnEnding() => m_CrystalCtrl.BroadDestroyCryHpNode();

    private void CrystalDestroy(Node crystal)
    {
        if (m_CrystalCtrl.IsLost(CurCrystalRelation))
            Scene.GameLose(DefeatCause.CrystalBroke);
    }
}
