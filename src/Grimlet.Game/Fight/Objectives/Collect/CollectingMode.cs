namespace Grimlet.Game;

/// <summary>
/// An objective about the props below it, which cannot be taken before its turn.
/// The arrow leads to the first that is left.
/// </summary>
public abstract class CollectingMode : BaseTaskMode
{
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
        var next = ShowsTheWay && m_Props.Count > 0 ? m_Props[0].OrNull() : null;
        SetTargetTsf(next?.Node);
        UpdatePointArrow(next is { InCameraView: false });
        TimeLimitUp();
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
