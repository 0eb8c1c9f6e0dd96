namespace Grimlet.Game;

/// <summary>
/// Work all its props, whose zones may call ambushes. Target tip: the goal, with done and total.
/// Plot tips: at the start; a second later; when work begins; after each but the last; after the last.
/// </summary>
public sealed class CollectPropModeB : CollectingMode
{
    public override void BeginTask()
    {
        Listeners.Add(MsgIds.CollectingProp, CollectingProp);
        base.BeginTask();
        BroadPlotTips(0);
        After(1f, () => BroadPlotTips(1));
    }

    protected override void AllowPickup(bool allowed)
    {
        base.AllowPickup(allowed);
        SetTriggerEventEnable(allowed);
    }

    protected override void OnCollected(BaseProp prop)
    {
        BroadPlotTips(m_Props.Count > 0 ? 3 : 4);
        if (m_Props.Count == 0)
            EndTask();
    }

    private void CollectingProp(GameProp kind, Node touched)
    {
        if (m_Props.Exists(prop => prop.Node == touched))
            BroadPlotTips(2);
    }
}
