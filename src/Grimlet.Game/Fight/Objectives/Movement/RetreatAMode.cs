/*
 * DeviceMode runs the first half: taking the prop starts the countdown, and its end calls
 * OnCountedDown here. That brings in the helicopter, moves the arrow's target to the boarding zone
 * and, after the landing, switches that zone on. The TriggerCollider message for the zone ends the
 * objective, and OnEnded then ties the hero to the craft.
 */
namespace Grimlet.Game;

/// <summary>
/// Call the helicopter, hold out until it lands, and board it. It lifts off with the hero.
/// The sixth plot tip and the third target tip are for the landing, the seventh plot tip for boarding.
/// </summary>
public sealed class RetreatAMode : DeviceMode
{
    private const string LandingClip = "helidown";
    private const string TakeOffClip = "heliup";
    private const float LandingSeconds = 1f;

    [Bind] private Node m_TriggerNode1 = null!;
    [Bind("HelicopterNode")] private Animator m_Helicopter = null!;
    [Bind("HelicopterNode/TriggerNode2")] private TriggerEvent m_Boarding = null!;
    [Bind("HelicopterNode/Craft")] private Node m_Craft = null!;

    private bool m_HelicopterArrived;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.ArriveHelicopter;

    /// <summary>
    /// The base rule stops the arrow once the prop is gone, so this flag brings it back for the
    /// walk to the helicopter.
    /// </summary>
    protected override bool ShowsTheWay => m_HelicopterArrived || base.ShowsTheWay;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        // The prop stays out of sight until DeviceMode.BeginTask activates it.
        m_CurProp.Node.Active = false;
    }

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.TriggerCollider, TriggerCollider);
        base.BeginTask();
    }

    protected override void OnSwitchedOn()
    {
        StartCountDown();
        m_TriggerNode1.Active = true;
    }

    protected override void OnCountedDown()
    {
        m_PropEffectNode.Active = false;
        m_Helicopter.Node.Active = true;
        m_Helicopter.Play(LandingClip);
        SetTargetTsf(m_Boarding.Node);
        m_HelicopterArrived = true;
        // The zone and the landing tips wait until the landing clip has played for a second.
        After(LandingSeconds, () =>
        {
            m_Boarding.Node.Active = true;
            BroadTargetTips(2);
            BroadPlotTips(5);
        });
    }

    protected override void OnEnded()
    {
        m_Boarding.Node.Active = false;
        m_Helicopter.Play(TakeOffClip);
        Scene.GetMainPlayerComp().Board();
        StartRoutine(CarryHero());
    }

    private IEnumerable<Wait> CarryHero()
    {
        // Copies the craft's place to the hero every frame, with Z held at 0, for as long as the
        // hero's node is alive.
        while (m_PlayerTsf.IsAlive())
        {
            m_PlayerTsf.Position = m_Craft.Position.WithZ(0f);
            yield return Wait.NextFrame;
        }
    }

    private void TriggerCollider(int triggerId, Node zone)
    {
        if (zone != m_Boarding.Node)
            return;
        BroadPlotTips(6);
        EndTask();
    }
}
