namespace Grimlet.Game;

/// <summary>Keep the crystals below it whole until the countdown ends. Target tips: the countdown's label; the goal.</summary>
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
        Listeners.Add(MsgIds.CrystalDestroy, CrystalDestroy);
    }

    private void CrystalDestroy(Node crystal)
    {
        if (m_CrystalCtrl.IsLost(CurCrystalRelation))
            Scene.GameLose(DefeatCause.CrystalBroke);
    }
}
