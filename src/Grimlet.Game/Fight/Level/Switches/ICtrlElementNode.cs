namespace Grimlet.Game;

/// <summary>Whether a switchable trap or turret is on.</summary>
public enum EleState
{
    None,
    Open,
    Close,
}

/// <summary>A trap or turret that a station can switch.</summary>
public interface ICtrlElementNode
{
    void SetEleOpen();

    void SetEleClose();

    /// <summary>Takes the state that the level starts it in.</summary>
    void SyncStartEleState(EleState state);
}
