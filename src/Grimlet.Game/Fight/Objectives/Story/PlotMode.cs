namespace Grimlet.Game;

/// <summary>Stops the fight for a dialogue.</summary>
public sealed class PlotMode : BaseTaskMode
{
    /// <summary>The dialogue.</summary>
    [Tunable] private int m_NewPlotId = -1;

    protected override bool HiddenUntilBegun => true;

    public override void BeginTask()
    {
        HoldPause(true);
        base.BeginTask();
        ShowNewPlot(m_NewPlotId, EndTask);
    }
}
