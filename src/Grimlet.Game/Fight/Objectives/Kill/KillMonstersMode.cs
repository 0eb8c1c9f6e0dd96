namespace Grimlet.Game;

/// <summary>Kill every monster of some waves. Target tip: the goal, with the percentage. Plot tip: when they are all dead.</summary>
public sealed class KillMonstersMode : ClearWavesMode
{
    private const float EarliestDrop = 0.01f;
    private const float LatestDrop = 0.8f;
    private const float LatestGarbage = 0.03f;

    private DropPlan? m_WpnChipDrops;
    private DropPlan? m_CampSourceDrops;
    private DropPlan? m_WpnStepChipDrops;
    private DropPlan? m_GarbageDrops;

    protected override bool HiddenUntilBegun => true;

    private static PassResDropMgr Drops => Scene.GetPassResDropMgr();

    public void SetWpnChipDropCount(int dropId, int count) =>
        m_WpnChipDrops = new DropPlan(count, LatestDrop, () => Drops.AddWpnChipDropProp(dropId));

    public void SetSourceDropCount(int dropId, int count) =>
        m_CampSourceDrops = new DropPlan(count, LatestDrop, () => Drops.AddSourceDropProp(dropId));

    public void SetCampWpnChipResDropCount(int[] dropInfo, int count) =>
        m_WpnStepChipDrops = new DropPlan(count, LatestDrop, () => Drops.AddCampSourceDropProp(dropInfo));

    public void SetGarbagePropCount(int count) => m_GarbageDrops = new DropPlan(count, LatestGarbage, () => Drops.AddGargabeProp());

    protected override void ShowProgress(float ratio)
    {
        BroadTargetTips(0, $"{(int)Progress}%");
        m_WpnChipDrops?.TryDropProp(ratio);
        m_CampSourceDrops?.TryDropProp(ratio);
        m_WpnStepChipDrops?.TryDropProp(ratio);
        m_GarbageDrops?.TryDropProp(ratio);

        // A lone boss has a health bar of his own: this one would stand at 0% until he falls.
        Events.Broadcast(MsgIds.FightUiProgress, QuarryCount > 1 ? ratio : NoBar);
    }

    protected override void OnCleared() => BroadPlotTips(0);

    protected override void OnEnding() => Events.Broadcast(MsgIds.FightUiProgress, NoBar);

    protected override void OnEnded() => Node.Active = false;

    /// <summary>Drops of one kind at random points of the kill progress, one at a time. One that finds no place is tried again.</summary>
    private sealed class DropPlan(int count, float latest, Func<bool> drop)
    {
        private readonly Queue<float> m_Points = new(Enumerable.Range(0, count).Select(_ => Rng.Range(EarliestDrop, latest)).Order());

        public void TryDropProp(float ratio)
        {
            if (m_Points.TryPeek(out float point) && ratio > point && drop())
                m_Points.Dequeue();
        }
    }
}
