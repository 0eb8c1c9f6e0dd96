/*
 * Maps the switch's state to unfolding or disarming. A turret that starts open is first hidden for
 * a moment by Reveal, and unfolds in its callback.
 */
namespace Grimlet.Game;

/// <summary>A turret of the level, which a switch turns on and off any number of times.</summary>
public sealed class CtrlEleFireTurret : DeployingTurret, ICtrlElementNode
{
    private EleState m_CurEleState;

    public void SyncStartEleState(EleState state)
    {
        if (state == EleState.Close)
            SetEleClose();
        if (state != EleState.Open)
            return;

        m_CurEleState = state;
        // The state is read again after the delay, because SetEleClose may have run meanwhile;
        // otherwise a closed turret would unfold.
        Reveal(() =>
        {
            m_AtkRange.Active = m_CurEleState == EleState.Open;
            if (m_CurEleState == EleState.Open)
                StartBorn();
        });
    }

    public void SetEleOpen()
    {
        m_CurEleState = EleState.Open;
        m_AtkRange.Active = true;
        StartBorn();
    }

    public void SetEleClose()
    {
        m_CurEleState = EleState.Close;
        m_AtkRange.Active = false;
        Disarm(GameConstVal.Idle);
    }
}
