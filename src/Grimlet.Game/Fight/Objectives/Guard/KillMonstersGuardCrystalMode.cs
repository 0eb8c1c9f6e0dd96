namespace Grimlet.Game;

/// <summary>
/// Clear some waves while the crystals below it last. The arrow leads to one that is bitten off the screen. Target tip: the goal, with the
/// crystals' health.
/// </summary>
public sealed class KillMonstersGuardCrystalMode : ClearWavesMode
{
    /// <summary>Which broken crystals lose the fight.</summary>
    [Tunable] public CrystalRelation CurCrystalRelation = CrystalRelation.And;

    [Bind("Crystals")] private CrystalCtrl m_CrystalCtrl = null!;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.KillMonstersGuardCrystal;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_CrystalCtrl.Node.Active = false;
        Listeners.Add(MsgIds.CrystalDestroy, CrystalDestroy);
        Listeners.Add(MsgIds.CampTotalCrytalHpChange, (_, _, share) => ShowHealth(share));
    }

    public override void BeginTask()
    {
        ShowHealth(1f);
        base.BeginTask();
        m_CrystalCtrl.Node.Active = true;
        m_CrystalCtrl.Init();
        m_CrystalCtrl.BroadCreateCryHpNode();
    }

    protected override void Step()
    {
        base.Step();
        if (m_CrystalCtrl.CallingForHelp is not { } crystal)
            return;

        SetTargetTsf(crystal.Node);
        UpdatePointArrow(true);
    }

    protected override void OnEnding()
    {
        BroadTargetTips("");
        Events.Broadcast(MsgIds.FightUiProgress, NoBar);
        m_CrystalCtrl.BroadDestroyCryHpNode();
    }

    private void ShowHealth(float share) => BroadTargetTips(0, $"{(int)MathF.Ceiling(share * 100)}%");

    private void CrystalDestroy(Node crystal)
    {
        if (IsUnderWay && m_CrystalCtrl.IsLost(CurCrystalRelation))
            Scene.GameLose(DefeatCause.CrystalBroke);
    }
}
