/*
 * Completion hangs on one message: the TriggerCollider broadcast that names this objective's own
 * zone shows the arrival tip and ends it. Until then each step keeps the guide arrow pointing at
 * that zone.
 */
namespace Grimlet.Game;

/// <summary>Walk to a marked spot. Target tip: the goal. Plot tips: at the start; five seconds later; on arrival.</summary>
public sealed class ReachAssignedPointMode : BaseTaskMode
{
    private const float ReminderSeconds = 5f;

    [Bind("TriggerNode")] private TriggerEvent m_TriggerEvent = null!;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.ArrivePoint;

    protected override bool HiddenUntilBegun => true;

    public override void BeginTask()
    {
        SetTargetTsf(m_TriggerEvent.Node);
        Listeners.Add(MsgIds.TriggerCollider, TriggerCollider);
        base.BeginTask();
        BroadTargetTips(0);
        BroadPlotTips(0);
        After(ReminderSeconds, () => BroadPlotTips(1));
    }

    protected override void Step() => UpdatePointArrow(true);

    protected override void OnEnding() => Node.Active = false;

    private void TriggerCollider(int triggerId, Node zone)
    {
        // The broadcast says which zone it concerns, so one that names another zone must not
        // complete this objective.
        if (zone != m_TriggerEvent.Node)
            return;
        BroadPlotTips(2);
        EndTask();
    }
}
