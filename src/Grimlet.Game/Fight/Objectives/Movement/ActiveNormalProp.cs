namespace Grimlet.Game;

/// <summary>Switch a device on and hold out while it works. Its zone may call a wave. The sixth plot tip is for the end.</summary>
public sealed class ActiveNormalProp : DeviceMode
{
    [Bind] private Node m_TriggerNode = null!;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.CollectProp;

    // The device works by itself from now on, so no arrow calls the hero back to it.
    protected override void OnSwitchedOn()
    {
        m_TriggerNode.Active = true;
        SetTargetTsf(null);
    }

    protected override void OnCountedDown() => EndTask();

    protected override void OnEnding() => BroadPlotTips(5);
}
