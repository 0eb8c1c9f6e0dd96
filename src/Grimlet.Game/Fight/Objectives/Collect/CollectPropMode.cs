namespace Grimlet.Game;

/// <summary>
/// Pick up all its props.
/// Target tip: the goal, with taken and total. Plot tips: at the start; after the first; the second...
/// </summary>
public sealed class CollectPropMode : CollectingMode
{
    public override void BeginTask()
    {
        base.BeginTask();
        BroadPlotTips(0);
    }

    protected override void OnCollected(BaseProp prop)
    {
        BroadPlotTips(Collected);
        if (m_Props.Count == 0)
            EndTask();
    }
}
