namespace Grimlet.Game;

/// <summary>
/// An objective about the props below it, which cannot be taken before its turn.
/// The arrow leads to the nearest that is left.
/// </summary>
public abstract class CollectingMode : BaseTaskMode
{
    /// <summary>By how many metres another has to be nearer than the arrow's target to take its place, so that it never flickers.</summary>
    private const float WorthTurning = 1.5f;

    protected List<BaseProp> m_Props = [];

    protected override FightTaskUiType FightArrowType => FightTaskUiType.CollectProp;

    protected override bool HiddenUntilBegun => true;

    protected virtual bool ShowsTheWay => true;

    protected int Total { get; private set; }

    protected int Collected => Total - m_Props.Count;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        m_Props = Node.GetAllInChildren<BaseProp>();
        Total = m_Props.Count;
        AllowPickup(false);
        base.Init(mgr, playerGo);
    }

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.GainProp, GainProp);
        AllowPickup(true);
        base.BeginTask();
        ShowCount();
    }

    protected abstract void OnCollected(BaseProp prop);

    protected virtual void AllowPickup(bool allowed) => m_Props.ForEach(prop => prop.Node.Get<Collider>()?.Enabled = allowed);

    protected virtual void ShowCount() => BroadTargetTips(0, Collected, Total);

    protected override void Step()
    {
        SetTargetTsf(ShowsTheWay ? FindNearest()?.Node : null);
        UpdatePointArrow(true);
        TimeLimitUp();
    }

    private BaseProp? FindNearest()
    {
        BaseProp? nearest = null;
        float least = float.MaxValue;
        foreach (var prop in m_Props)
        {
            if (!prop.IsAlive())
                continue;

            float distance = Vector3.Distance(prop.Node.Position, m_PlayerTsf.Position) - (prop.Node == Target ? WorthTurning : 0f);
            if (distance < least)
                (nearest, least) = (prop, distance);
        }

        return nearest;
    }

    private void GainProp(GameProp kind, Node taken)
    {
        if (m_Props.Find(prop => prop.Node == taken) is not { } own)
            return;

        m_Props.Remove(own);
        ShowCount();
        OnCollected(own);
    }
}
