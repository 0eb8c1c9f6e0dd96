namespace Grimlet.Game;

/// <summary>The conditions on which a <see cref="FightWinCondition"/> can win a fight.</summary>
public enum GameWinType
{
    None,
    KillAllMonster,
    KillAppointMonster,
    KeepLive,
    KillAppointWave,
    ActiveProps,
}

/// <summary>Wins a fight that has no objectives: when all waves have ended or, given props, when those are all activated.</summary>
public sealed class FightWinCondition
{
    private readonly Subscriptions m_Listeners = new();
    private readonly FightScene m_FightScene;
    private readonly GameWinType m_GameType;
    private readonly PropTally m_ActiveProps;

    /// <param name="activeProps">Pairs of prop id and count.</param>
    public FightWinCondition(PassItem passData, FightScene scene, params int[] activeProps)
    {
        PassData = passData;
        m_FightScene = scene;
        m_ActiveProps = new PropTally(activeProps);
        m_GameType = activeProps.Length > 0 ? GameWinType.ActiveProps : GameWinType.KillAllMonster;
        if (m_GameType == GameWinType.ActiveProps)
            m_Listeners.Add(MsgIds.ActiveProp, ActiveProp);
        else
            m_Listeners.Add(MsgIds.AllWaveEnded, scene.GameWin);
    }

    public PassItem PassData { get; }

    public GameWinType GetPlayType() => m_GameType;

    public void Destroy() => m_Listeners.Clear();

    private void ActiveProp(int propId)
    {
        if (m_ActiveProps.CountOff(propId))
            m_FightScene.GameWin();
    }
}
