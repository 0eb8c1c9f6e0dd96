namespace Grimlet.Game;

/// <summary>Rescue the one survivor below it, who then has something to say. Target tip: the goal. Plot tip: at the start.</summary>
public sealed class CollectOneNpcMode : CollectingMode
{
    /// <summary>The dialogue after the rescue.</summary>
    [Tunable] private int m_NewPlotId = -1;

    public override void BeginTask()
    {
        base.BeginTask();
        BroadPlotTips(0);
    }

    protected override void ShowCount() => BroadTargetTips(0);

    protected override void OnCollected(BaseProp prop) => ShowNewPlot(m_NewPlotId, EndTask);
}
