namespace Grimlet.Game;

/// <summary>Passes a station's switching on to the trap or turret on its node or below it.</summary>
public sealed class CElement : Component
{
    /// <summary>The state that it starts in.</summary>
    [Tunable] private EleState m_CurEleState = EleState.Open;

    private ICtrlElementNode? m_CtrlElementNode;

    public EleState GeEletState() => m_CurEleState;

    public void RevertEleState()
    {
        if (m_CtrlElementNode is null)
            Log.Error(" no CtrlElement");
        else if (m_CurEleState != EleState.None)
            SetEleState(m_CurEleState == EleState.Open ? EleState.Close : EleState.Open);
    }

    public void SetEleState(EleState state)
    {
        if (state == m_CurEleState)
            return;

        m_CurEleState = state;
        if (state == EleState.Open)
            m_CtrlElementNode?.SetEleOpen();
        else
            m_CtrlElementNode?.SetEleClose();
    }

    protected override void OnCreate()
    {
        m_CtrlElementNode = Node.GetInChildren<ICtrlElementNode>();
        m_CtrlElementNode?.SyncStartEleState(m_CurEleState);
    }
}
