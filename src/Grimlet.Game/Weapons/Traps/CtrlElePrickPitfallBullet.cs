namespace Grimlet.Game;

/// <summary>Spikes that a switch sets going. Switched off, they stop the next time that they are down.</summary>
public sealed class CtrlElePrickPitfallBullet : PrickPitfall, ICtrlElementNode
{
    private bool m_IsOpen;

    public void SetEleOpen() => SyncStartEleState(EleState.Open);

    public void SetEleClose() => SyncStartEleState(EleState.Close);

    public void SyncStartEleState(EleState state) => m_IsOpen = state == EleState.Open;

    protected override void Step()
    {
        base.Step();
        SetMoving(m_IsOpen || AreSpikesUp);
    }
}
