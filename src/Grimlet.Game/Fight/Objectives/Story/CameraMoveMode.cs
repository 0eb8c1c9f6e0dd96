namespace Grimlet.Game;

/// <summary>Stops the fight, pans to its node for a dialogue with the figures below it, and pans back.</summary>
public sealed class CameraMoveMode : BaseTaskMode
{
    /// <summary>Seconds that each pan takes.</summary>
    [Tunable] public float MoveTime = 2f;

    /// <summary>The dialogue.</summary>
    [Tunable] private int m_NewPlotId = -1;

    /// <summary>Whether its figures stay afterwards.</summary>
    [Tunable] private bool m_EndGoState = true;

    /// <summary>Whether they cry instead of waving.</summary>
    [Tunable] private bool m_IsBoyCry;

    protected override bool HiddenUntilBegun => true;

    public override void BeginTask()
    {
        HoldPause(true);
        base.BeginTask();
        PanTo(Node, () => ShowNewPlot(m_NewPlotId, () => PanTo(m_PlayerTsf, Returned)));

        var figures = Node.GetAllInChildren<FightNpcPlayer>();
        figures.ForEach(figure => figure.PlayAnim(m_IsBoyCry ? GameConstVal.Cry : GameConstVal.Greet));
        if (m_IsBoyCry && figures is [.., var last])
            Global.gApp.gResMgr.InstantiateObj(EffectConfig.Npc_BoyCry, last.Node);
    }

    protected override void OnEnded() => Node.Active = m_EndGoState;

    private void PanTo(Node place, Action arrived)
    {
        HoldTouchMask(true);
        Global.gApp.gCameraActs.StartAct(place, Arrive, MoveTime);

        void Arrive()
        {
            HoldTouchMask(false);
            arrived();
        }
    }

    private void Returned()
    {
        Global.gApp.gCameraActs.Ended();
        EndTask();
    }
}
