namespace Grimlet.Game;

/// <summary>
/// Pick up all its props.
/// Target tip: the goal, with taken and total. Plot tips: at the start; after the first; the second...
/// </summary>
public sealed class CollectPropMode : CollectingMode
{
    private const float Nearby = 12f;

    public override void BeginTask()
    {
        if (m_Props is [var only])
            MoveFromNearby(only.Node);
        base.BeginTask();
        BroadPlotTips(0);
    }

    protected override void OnCollected(BaseProp prop)
    {
        BroadPlotTips(Collected);
        if (m_Props.Count == 0)
            EndTask();
    }

    /// <summary>Where the hero happens to be, it would be his before he has heard of it, so it turns up across the level.</summary>
    private void MoveFromNearby(Node prop)
    {
        if (Vector3.Distance(prop.Position, m_PlayerTsf.Position) < Nearby)
            prop.Position = Scene.NearestWithinReach(-prop.Position);
    }
}
