/*
 * Runs from the radio being switched on, through a countdown and a landing clip, to the end of the
 * task. OnSwitchedOn starts the countdown, OnCountedDown plays the landing and ends the task a
 * second later, and OnEnding unfolds the turrets.
 */
namespace Grimlet.Game;

/// <summary>The objective of calling for turrets: use the radio and hold out until the helicopter drops them.</summary>
public sealed class ActiveTurretMode : DeviceMode
{
    private const string LandingClip = "helidown";
    private const float LandingTime = 1f;
    private const int DonePlotPosition = 5;

    [Bind] private Node m_TriggerNode = null!;
    [Bind] private Animator m_FireTurretNode = null!;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.ActiveTurret;

    protected override bool ShowsTheWay => base.ShowsTheWay && m_CurProp.Enabled;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_CurProp.Node.Active = false;
    }

    protected override void OnSwitchedOn()
    {
        StartCountDown();
        m_TriggerNode.Active = true;
    }

    protected override void OnCountedDown()
    {
        m_PropEffectNode.Active = false;
        m_FireTurretNode.Node.Active = true;
        m_FireTurretNode.Play(LandingClip);
        After(LandingTime, EndTask);
    }

    protected override void OnEnding()
    {
        m_PropEffectNode.Active = false;
        // The prop may already be gone by now, hence OrNull.
        m_CurProp.OrNull()?.Node.Active = false;
        // Repeated from OnCountedDown, so that the node also shows if the task ends without the
        // countdown having finished.
        m_FireTurretNode.Node.Active = true;
        foreach (var turret in Node.GetAllInChildren<S_FireTurret>(includeInactive: true))
        {
            // Inactive turrets are included in the search, so each is switched on before it starts
            // to unfold.
            turret.Node.Active = true;
            turret.StartBorn();
        }
        BroadPlotTips(DonePlotPosition);
    }
}
