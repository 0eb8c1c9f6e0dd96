namespace Grimlet.Game;

/// <summary>Waits a moment, runs off the screen and, once out of sight, hands its line to the HUD and disappears.</summary>
public abstract class FleeingBehavior : FightNpcBaseBehavior
{
    private const float DestroyTime = 0.5f;

    private readonly EscapeRoute m_Route = new();

    /// <summary>The tip with his line; 0 for none.</summary>
    protected int m_PlotId;

    private float m_CurTime;

    protected abstract float WaitTime { get; }

    protected virtual bool IsLeaving => true;

    public void SetCurPlotId(int plotId) => m_PlotId = plotId;

    public override void StartBehavior()
    {
        m_CurTime = 0;
        m_Route.Forget();
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (!IsLeaving || dt <= 0)
            return;

        m_CurTime += dt;
        if (m_CurTime < WaitTime)
        {
            Stand();
            return;
        }
        m_FightNpcPlayer.PlayAnim(GameConstVal.Run);
        m_Route.Follow(Node, FleeSpeed);
        if (m_FightNpcPlayer.InCameraView)
            m_CurTime = WaitTime;
        else if (m_CurTime > WaitTime + DestroyTime)
            Vanish();
    }

    private void Vanish()
    {
        m_FightNpcPlayer.BroadPlotTips(m_PlotId);
        Halt();
        Panels.ClosePanel(Wndid.FightNpcPlotUi);
        m_FightNpcPlayer.DestroySelf();
    }
}
