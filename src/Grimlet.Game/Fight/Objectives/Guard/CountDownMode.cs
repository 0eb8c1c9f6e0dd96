namespace Grimlet.Game;

/// <summary>Stay alive until the countdown ends. Target tips: the countdown's label; the goal.</summary>
public class CountDownMode : BaseTaskMode
{
    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_Tips = TextAt(m_TargetTipsId, 0);
    }

    public override void BeginTask()
    {
        base.BeginTask();
        BroadTargetTips(1);
    }

    protected override void Step()
    {
        if (BroadCoolDown())
            EndTask();
    }
}
