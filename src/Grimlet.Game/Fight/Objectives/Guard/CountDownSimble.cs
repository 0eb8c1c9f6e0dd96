namespace Grimlet.Game;

/// <summary>A time limit on the whole level, which runs beside its objectives. Target tip: the countdown's label.</summary>
public sealed class CountDownSimble : BaseTaskMode
{
    private bool m_StartCountDown;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_Tips = TextAt(m_TargetTipsId, 0);
    }

    public override void BeginTask() => m_StartCountDown = true;

    // It never counts as under way, so the base does not step it.
    protected override void OnLateUpdate()
    {
        if (m_StartCountDown && BaseScene.GetDtTime() > 0f && !Scene.Ended)
            TimeLimitUp();
    }
}
