/*
 * Splits FleeingBehavior into two phases by m_StartBackAct: while it is false the figure runs to
 * the hero and the base's update does nothing, and once it is true the base waits, flees and
 * vanishes.
 */
namespace Grimlet.Game;

/// <summary>Runs up to the hero, says something in a bubble and runs off again.</summary>
public sealed class FightFoolAppearBehavior : FleeingBehavior
{
    private bool m_StartBackAct;

    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.FoolAppear;

    /// <summary>
    /// Counted from arrival, since the base's clock stands still until IsLeaving is true.
    /// </summary>
    protected override float WaitTime => 1;

    protected override bool IsLeaving => m_StartBackAct;

    public override void StartBehavior()
    {
        base.StartBehavior();
        m_StartBackAct = false;
        RunToHero(OnReach);
    }

    public override void EndBehavior()
    {
        base.EndBehavior();
        // Marks the approach as over, so that a late arrival opens no bubble.
        m_StartBackAct = true;
        Halt();
    }

    private void OnReach(bool arrived)
    {
        if (!arrived || m_StartBackAct)
            return;

        m_StartBackAct = true;
        Panels.OpenPanel(Wndid.FightNpcPlotUi);
        var bubble = Panels.GetPanelCompent<FightNpcPlotUi>(Wndid.FightNpcPlotUi);
        bubble?.SetFollowNode(m_FightNpcPlayer.GetTaskUINode());
        bubble?.Announce(m_PlotId);
    }
}
