namespace Grimlet.Game;

/// <summary>
/// An objective that starts with a device to switch on, which sets a countdown going. Target tips: the goal; while it works.
/// Plot tips: at the start; when work begins; when it is on; the countdown's label.
/// </summary>
public abstract class DeviceMode : BaseTaskMode
{
    private const int LabelPosition = 3;

    [Bind("NormalProp")] protected BaseProp m_CurProp = null!;
    [Bind("NormalPropEffect")] protected Node m_PropEffectNode = null!;

    private bool m_StartCountDown;

    protected virtual bool ShowsTheWay => m_CurProp.IsAlive();

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_Tips = TextAt(m_PlotTipsId, LabelPosition);
        m_CurProp.Node.Require<Collider>().Enabled = false;
        SetTargetTsf(m_CurProp.Node);
    }

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.CollectingProp, CollectingProp);
        Listeners.Add(MsgIds.GainProp, GainProp);
        base.BeginTask();
        BroadTargetTips(0);
        BroadPlotTips(0);
        m_CurProp.Node.Active = true;
        m_CurProp.Node.Require<Collider>().Enabled = true;
    }

    protected abstract void OnSwitchedOn();

    protected abstract void OnCountedDown();

    protected override void Step()
    {
        UpdatePointArrow(ShowsTheWay);
        if (!m_StartCountDown || !BroadCoolDown())
            return;

        m_StartCountDown = false;
        OnCountedDown();
    }

    private void CollectingProp(GameProp kind, Node prop)
    {
        if (prop == m_CurProp.Node)
            BroadPlotTips(1);
    }

    private void GainProp(GameProp kind, Node prop)
    {
        if (prop != m_CurProp.Node)
            return;

        BroadTargetTips(1);
        BroadPlotTips(2);
        m_StartCountDown = true;
        m_PropEffectNode.Active = true;
        OnSwitchedOn();
    }
}
